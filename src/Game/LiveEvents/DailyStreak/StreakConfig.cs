using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The terms of the daily streak. A run that has begun keeps those it began with, whatever the studio sets meanwhile.
/// </summary>
public sealed record StreakConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; init; } = true;
    [JsonProperty("event_duration_minutes")] public int EventDurationMinutes { get; init => field = Math.Max(1, value); } = 1440;

    /// <summary>How long players whose time ran out wait for the next run.</summary>
    [JsonProperty("event_cooldown_seconds")] public int EventCooldownSeconds { get; init; } = 60;

    /// <summary>With the player.</summary>
    [JsonProperty("participants_amount")] public int ParticipantsAmount { get; init; } = 100;

    /// <summary>The wins in a row that it takes. Each is a stone on the road, and nobody comes further than the last of these.</summary>
    [JsonProperty("milestones_amount")] public int MilestonesAmount { get; init => field = Math.Clamp(value, 1, 100); } = 7;

    [JsonProperty("min_level")] public int MinLevel { get; init; } = 5;
    [JsonProperty("theme")] public ThemeConfig Theme { get; init; } = new();

    /// <summary>What all who get to the end share.</summary>
    [JsonProperty("final_rewards")] public IReadOnlyList<StreakReward> FinalRewards { get; init; } = [];

    [JsonProperty("milestone_reach_rates")] public IReadOnlyList<MilestoneReachRate> MilestoneReachRates { get; init; } = [];

    [JsonIgnore] public long DurationSeconds => EventDurationMinutes * 60L;

    /// <summary>The first entry of a milestone counts.</summary>
    public MilestoneReachRange? GetReachRate(int milestone) => MilestoneReachRates.FirstOrDefault(rate => rate.Milestone == milestone)?.ReachRate;
}
