/*
 * Reads what an earlier version left owed and turns it into SnapshotData: ToSnapshot converts both
 * lists through ToConfigReward, and PassLegacyMigration adds the result to the unclaimed rewards.
 */
using Newtonsoft.Json;

namespace Kit;

/// <summary>What a season owed in the earlier version of the pass.</summary>
sealed record PassLegacyUnclaimedSnapshot
{
    public string SeasonId { get; init; } = "";
    public PassLegacyUnclaimedReward[] Rewards { get; init; } = [];
    public PassLegacyReward[] BonusRewards { get; init; } = [];

    /// <summary>
    /// OfType drops entries without a reward: three entries, one of them with null, give two
    /// milestone rewards.
    /// </summary>
    public SnapshotData ToSnapshot() => new()
    {
        SeasonId = SeasonId,
        MilestoneRewards = [.. Rewards.Select(entry => entry.Reward).OfType<PassLegacyReward>().Select(reward => reward.ToConfigReward())],
        BonusRewards = [.. BonusRewards.Select(reward => reward.ToConfigReward())],
    };

    public sealed record PassLegacyUnclaimedReward(PassLegacyReward? Reward);

    public sealed record PassLegacyReward
    {
        [JsonProperty("parameters")] public Dictionary<string, string> Parameters { get; init; } = [];
        [JsonProperty("title")] public string Title { get; init; } = "";
        [JsonProperty("type")] public string Type { get; init; } = "";
        [JsonProperty("icon")] public string Icon { get; init; } = "";

        /// <summary>
        /// Only the parameters' values go on, in the dictionary's enumeration order; their keys are
        /// dropped.
        /// </summary>
        public ConfigReward ToConfigReward() => new() { RewardType = Type, IconId = Icon, TitleId = Title, Arguments = [.. Parameters.Values] };
    }
}
