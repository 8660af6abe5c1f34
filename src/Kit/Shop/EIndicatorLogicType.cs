namespace Kit;

/// <summary>When the shop's button says that there is something to be had without money.</summary>
public enum EIndicatorLogicType
{
    Never,

    /// <summary>Until the player has seen it.</summary>
    Seen,
    Always,
}
