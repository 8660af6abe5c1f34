namespace Runtime;

/// <summary>What lies between a window and those below it.</summary>
public enum EnumMaskStatus
{
    kNone,

    /// <summary>A shade that keeps touches away from what lies below.</summary>
    kOnlyShow,

    /// <summary>A shade that closes the window when it is touched.</summary>
    kTouchClose,

    /// <summary>The same, unseen.</summary>
    kTouchCloseAlpha,
}
