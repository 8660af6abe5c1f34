using Newtonsoft.Json;

namespace Kit;

public sealed class PassSave : ISave
{
    [JsonProperty("points")] public int Points { get; set; }
    [JsonProperty("lastClaimedMilestoneId")] public string? LastClaimedMilestoneId { get; set; }
    [JsonProperty("lastClaimedTier")] public string? LastClaimedTier { get; set; }
    [JsonProperty("isAfterFTUE")] public bool IsAfterFTUE { get; set; }
    [JsonProperty("seasonPassStartedSent")] public bool SeasonPassStartedSent { get; set; }

    /// <summary>The end that the season had when it was played last.</summary>
    [JsonProperty("endTime")] public DateTime? EndTime { get; set; }

    /// <summary>Another season has followed it.</summary>
    [JsonProperty("wasLeft")] public bool WasLeft { get; set; }

    /// <summary>
    /// Whether a season with this end is a new one under an old name. With the same end it goes on: the clock was
    /// wrong, and another season has run in the meantime.
    /// </summary>
    public bool HasComeBack(DateTime? endTime) => WasLeft && (endTime == null || endTime != EndTime);
}
