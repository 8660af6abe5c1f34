using Newtonsoft.Json;

namespace Kit;

/// <summary>What a season owes the player, should another follow it now.</summary>
public sealed record SnapshotData
{
    [JsonProperty("seasonId")] public string SeasonId { get; init; } = "";
    [JsonProperty("milestoneRewards")] public IReadOnlyList<ConfigReward> MilestoneRewards { get; init; } = [];
    [JsonProperty("bonusRewards")] public IReadOnlyList<ConfigReward> BonusRewards { get; init; } = [];

    /// <summary>The claims that these rewards stand for; the season must know of them if it goes on after all.</summary>
    [JsonProperty("milestoneClaims")] public IReadOnlyList<MilestoneClaim> MilestoneClaims { get; init; } = [];
    [JsonProperty("bonusClaims")] public int BonusClaims { get; init; }

    /// <summary>Other seasons that owe something. Only the first one in the record has them.</summary>
    [JsonProperty("otherSeasons")] public IReadOnlyList<SnapshotData> OtherSeasons { get; init; } = [];

    [JsonIgnore] public bool IsEmpty => MilestoneRewards.Count == 0 && BonusRewards.Count == 0;

    public sealed record MilestoneClaim(string MilestoneId, EPassTier Tier);
}
