namespace Game;

/// <summary>What a place of the box row shows. Saved by number.</summary>
public enum EBoxState
{
    /// <summary>Nothing: the place is hidden.</summary>
    kNone,

    /// <summary>A box that opens for a video.</summary>
    kRVLock,

    /// <summary>A box that opens after some screws have left the board.</summary>
    kScrewLock,

    /// <summary>An open box of a colour.</summary>
    kNormal,

    /// <summary>A full box that is about to leave.</summary>
    kFinish,

    /// <summary>The extra box, on offer for coins.</summary>
    kExtraLock,
}
