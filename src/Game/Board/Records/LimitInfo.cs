namespace Game;

/// <summary>From a share of the screws on, some of the next boxes may be hard ones: of a colour that is hard to reach.</summary>
public sealed class LimitInfo
{
    public float limitProgress = 0.5f;

    /// <summary>How many boxes are drawn under this rule.</summary>
    public int boxCount = 3;

    public float probabilityToGetHardBox = 1f;
}
