namespace Game;

/// <summary>What a level asks of the table.</summary>
public sealed record TableSetup
{
    public IReadOnlyList<BoxInfo> Boxes { get; init; } = [];

    /// <summary>The colours of the first boxes, if their order is fixed.</summary>
    public IReadOnlyList<EScrewType>? FirstBoxes { get; init; }

    public IReadOnlyList<LimitInfo> HardBoxes { get; init; } = [];
    public int OpenBoxCount { get; init; } = 2;

    /// <summary>Those of the open boxes that would be locked if the player didn't own them all.</summary>
    public int OwnedBoxCount { get; init; }

    /// <summary>Boxes that open for a video.</summary>
    public int VideoBoxCount { get; init; }

    /// <summary>
    /// How many screws must leave the board before a box opens. The first entry belongs to the place of the video boxes,
    /// the second to the timed box; neither is read.
    /// </summary>
    public IReadOnlyList<int> LockCounts { get; init; } = [];

    public int OpenHoleCount { get; init; } = 5;

    /// <summary>The lock of one more hole behind the open ones.</summary>
    public HoleLock? HoleLock { get; init; }
}
