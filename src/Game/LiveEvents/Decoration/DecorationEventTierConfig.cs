using Newtonsoft.Json;

namespace Game;

/// <summary>Things that are bought before those of the next tier, and the reward for all of them.</summary>
public sealed record DecorationEventTierConfig
{
    /// <summary>From 1.</summary>
    [JsonProperty("tier_id")] public int EventTier { get; init; }
    [JsonProperty("tier_rewards")] public IReadOnlyList<RewardModel> Rewards { get; init; } = [];
    [JsonProperty("items")] public IReadOnlyList<DecorationEventItemConfig> Items { get; init; } = [];
}
