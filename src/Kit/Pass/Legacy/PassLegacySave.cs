/*
 * Holds a season's progress as the earlier version stored it; MigrateSeason merges it into
 * PassSave, where either flag counts as the start having been sent.
 */
using Newtonsoft.Json;

namespace Kit;

sealed record PassLegacySave
{
    [JsonProperty("points")] public int Points { get; init; }
    [JsonProperty("lastClaimedMilestoneId")] public string? LastClaimedMilestoneId { get; init; }
    [JsonProperty("lastClaimedTier")] public string? LastClaimedTier { get; init; }
    [JsonProperty("seasonPassStartedSent")] public bool SeasonPassStartedSent { get; init; }
    [JsonProperty("seasonPassSeen")] public bool SeasonPassSeen { get; init; }
}
