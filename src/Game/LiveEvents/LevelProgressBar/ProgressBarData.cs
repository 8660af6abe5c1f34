using Newtonsoft.Json;

namespace Game;

/// <summary>How far the player has come along the milestones.</summary>
public sealed record ProgressBarData
{
    /// <summary>The one ahead, as it was when the way to it began; null until then.</summary>
    [JsonProperty("milestone")] public ProgressMilestoneConfig? Milestone { get; init; }

    /// <summary>Drawn ahead for the milestone after this one, so that the player gets what they were shown.</summary>
    [JsonProperty("nextReward")] public ProgressReward? NextReward { get; init; }

    /// <summary>Always 0, as the stored text has it.</summary>
    [JsonProperty("start_level")] public int StartLevel { get; init; }

    /// <summary>The player has seen the bar.</summary>
    [JsonProperty("tip")] public bool IsTipSeen { get; init; }

    /// <summary>Where the way to the milestone began; 0 for the first level that counts.</summary>
    [JsonProperty("lastLevel")] public int LastLevel { get; init; }
}
