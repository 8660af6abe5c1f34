using Newtonsoft.Json;

namespace Game;

/// <summary>A pinata: what it takes to break it, and what is in it.</summary>
public sealed record MileStoneConfig
{
    /// <summary>Its name within the cycle.</summary>
    public int milestoneNumber { get; init; }

    /// <summary>Beyond what the one before it needs.</summary>
    public int eventCurrencyNeeded { get; init => field = Math.Max(0, value); }

    public IReadOnlyList<ChaseReward> rewards { get; init; } = [];

    /// <summary>Since the cycle began.</summary>
    [JsonIgnore] public int TotalCurrencyNeededForReward { get; internal set; }

    /// <summary>The coins in it.</summary>
    [JsonIgnore] public int TotalHCRewards => rewards.Where(static reward => reward.ConvertToReportKey() == "hc").Sum(static reward => reward.amount);

    /// <summary>What the game can give of it.</summary>
    public List<RewardData> ConvertToRewardDatas() => [.. rewards.Select(static reward => reward.ConvertToRewardData()).OfType<RewardData>()];
}
