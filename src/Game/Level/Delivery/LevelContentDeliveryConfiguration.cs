namespace Game;

/// <summary>
/// How far ahead levels are fetched. Those of the first bucket come with the game; the others follow in buckets of
/// equal size.
/// </summary>
public sealed record LevelContentDeliveryConfiguration
{
    /// <summary>The levels below this one are the first bucket.</summary>
    public int InitialLevelBucketSize { get; init; } = 20;

    /// <summary>Also how many levels are fetched at a time.</summary>
    public int LevelBucketSize { get; init; } = 10;

    /// <summary>So many levels before the next bucket its first ones are fetched.</summary>
    public int LevelDownloadOffset { get; init; } = 5;
}
