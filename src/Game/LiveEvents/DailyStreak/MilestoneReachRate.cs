using Newtonsoft.Json;

namespace Game;

/// <summary>How many of the others get to a milestone. They are counted from 1.</summary>
public sealed record MilestoneReachRate
{
    [JsonProperty("milestone")] public int Milestone { get; init; }
    [JsonProperty("reach_rate")] public MilestoneReachRange ReachRate { get; init; } = new();
}

/// <summary>The share of all others, from 0 to 1, lies somewhere in between.</summary>
public sealed record MilestoneReachRange
{
    [JsonProperty("min")] public float Min { get; init; } = 1f;
    [JsonProperty("max")] public float Max { get; init; } = 1f;
}
