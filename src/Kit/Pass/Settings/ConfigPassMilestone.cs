using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigPassMilestone
{
    [JsonProperty("milestoneId")] public string MilestoneId { get; init; } = "";

    /// <summary>Counted from the beginning of the season.</summary>
    [JsonProperty("requiredKeys")] public int BarRequired { get; init; }

    [JsonProperty("rewards")] public ConfigPassRewardTiers Rewards { get; init; } = new();

    /// <summary>Of older settings; nothing depends on it.</summary>
    [JsonProperty("enableInfoButton")] public bool EnableInfoButton { get; init; } = true;

    /// <summary>By its id is remembered what was claimed of it, and there must be a row to claim.</summary>
    [JsonIgnore] public bool IsSound => MilestoneId != "" && Rewards is not { Free: null, Premium: null };
}

public sealed record ConfigPassRewardTiers
{
    [JsonProperty("free")] public ConfigPassMilestoneTier? Free { get; init; } = new();
    [JsonProperty("premium")] public ConfigPassMilestoneTier? Premium { get; init; } = new();
    [JsonProperty("premiumPlus")] public ConfigPassMilestoneTier? PremiumPlus { get; init; } = new();
}

public sealed record ConfigPassMilestoneTier
{
    [JsonProperty("items")] public IReadOnlyList<ConfigReward> Rewards { get; init; } = [];

    /// <summary>The picture of its place in the window.</summary>
    [JsonProperty("sprite")] public string Sprite { get; init; } = "";
}
