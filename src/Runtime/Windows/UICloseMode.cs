namespace Runtime;

public enum UICloseMode
{
    PopAll,
    PopWin,

    /// <summary>Is kept out of sight, and shown again as it was.</summary>
    Hide,

    /// <summary>Stays where it is and only gives up the focus.</summary>
    Move,
    Recycle,
}
