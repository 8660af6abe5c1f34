namespace Kit;

/// <summary>How many pictures of rewards scatter, and how far.</summary>
public sealed class SpawnObjectfForScatterConfig : Asset
{
    [Authored] internal float _minRadius;
    [Authored] internal float _maxRadius;

    /// <summary>Has an image.</summary>
    [Authored] internal Template? _rewardIconPrefab;

    [Authored] internal int _rewardAmount;

    public float MinRadius => _minRadius;
    public float MaxRadius => _maxRadius;
    public Template? RewardIconPrefab => _rewardIconPrefab;
    public int RewardAmount => _rewardAmount;
}
