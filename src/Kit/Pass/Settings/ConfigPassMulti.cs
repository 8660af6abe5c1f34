using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>The seasons: the running one, those that have ended, and those to come.</summary>
public sealed record ConfigPassMulti
{
    [JsonProperty("events")] public ConfigPass?[]? PassSlots { get; init; } = [];
}

[Essential]
public sealed record ConfigPass : BaseConfigEvent
{
    [JsonProperty("enabled")] public bool IsEnabled { get; init; } = true;

    /// <summary>The level from which the player has a season at all.</summary>
    [JsonProperty("minLevel")] public int MinLevel { get; init; }

    /// <summary>The level from which the player earns keys.</summary>
    [JsonProperty("unlockLevel")] public int UnlockLevel { get; init; }

    /// <summary>Of older settings; nothing depends on it.</summary>
    [JsonProperty("notificationDelayTime")] public int NotificationDelayTime { get; init; }

    [JsonProperty("enableCollectAllButton")] public bool IsCollectAllButtonEnabled { get; init; } = true;
    [JsonProperty("bonusMilestone")] public ConfigPassBonusMilestone? BonusMilestone { get; init; } = new();
    [JsonProperty("tiers")] public ConfigPassTiers? Tiers { get; init; } = new();

    /// <summary>In the order of the keys that they need.</summary>
    [JsonProperty("milestones")] public IReadOnlyList<ConfigPassMilestone> Milestones { get; init; } = [];

    [JsonProperty("passWidget")] public ConfigPassWidget? PassWidget { get; init; } = new();

    /// <summary>For the reports: to which group of players the season belongs.</summary>
    [JsonProperty("segment")] public string Segment { get; init; } = "";
}

public sealed record ConfigPassWidget
{
    [JsonProperty("infoButton")] public bool IsInfoButtonEnabled { get; init; } = true;
    [JsonProperty("milestoneStatus")] public bool IsMilestoneStatusEnabled { get; init; } = true;
    [JsonProperty("progressionBar")] public bool IsProgressBarEnabled { get; init; } = true;
}
