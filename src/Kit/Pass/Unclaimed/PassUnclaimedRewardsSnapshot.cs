using Runtime;

namespace Kit;

/// <summary>
/// Keeps for each season what the player could claim in it and hasn't. Of the current one it follows each change; when
/// another season has followed, with other settings, the rewards can still be claimed here.
/// </summary>
public static class PassUnclaimedRewardsSnapshot
{
    const string KEY = "Pass.UnclaimedRewardsSnapshot";

    // No window comes for what the game doesn't know yet. It waits here, or goes with the others and waits elsewhere.
    public static bool HasPreviousSeasonMilestoneRewards => PeekPreviousSeasonMilestoneRewards().Count > 0;
    public static bool HasPreviousSeasonBonusRewards => PeekPreviousSeasonBonusRewards().Count > 0;
    public static bool HasPreviousSeasonRewards => HasPreviousSeasonMilestoneRewards || HasPreviousSeasonBonusRewards;

    static IEnumerable<SnapshotData> Previous => Load().Where(season => !PassSeasonProgress.IsCurrentSeason(season.SeasonId));

    public static IReadOnlyList<RewardModel> PeekPreviousSeasonMilestoneRewards() => RewardModel.Sound(RewardModel.Of(Previous.SelectMany(season => season.MilestoneRewards)));

    public static IReadOnlyList<RewardModel> PeekPreviousSeasonBonusRewards() => RewardModel.Sound(RewardModel.Of(Previous.SelectMany(season => season.BonusRewards)));

    /// <summary>Gives the player what earlier seasons owe for their milestones.</summary>
    public static IReadOnlyList<RewardModel> ClaimPreviousSeasonMilestoneRewards() => Claim("milestone", season => season.MilestoneRewards, season =>
    {
        foreach (var claim in season.MilestoneClaims)
            PassMilestoneModel.BookClaim(season.SeasonId, claim.MilestoneId, claim.Tier);
        return season with { MilestoneRewards = [], MilestoneClaims = [] };
    });

    public static IReadOnlyList<RewardModel> ClaimPreviousSeasonBonusRewards() => Claim("bonus", season => season.BonusRewards, season =>
    {
        if (season.BonusClaims > 0)
            PassBonusMilestoneModel.BookClaims(season.SeasonId, season.BonusClaims);
        return season with { BonusRewards = [], BonusClaims = 0 };
    });

    public static IReadOnlyList<RewardModel> ClaimPreviousSeason() => [.. ClaimPreviousSeasonMilestoneRewards(), .. ClaimPreviousSeasonBonusRewards()];

    /// <summary>Follows the current season; called after each change of its keys, claims and tiers.</summary>
    internal static void Update(PassFeatureModel season)
    {
        if (PassSeasonProgress.IsCurrentSeason(season))
            Save([.. Load().Where(other => other.SeasonId != season.ID), Take(season, season.HasTier)]);
    }

    /// <summary>What the player could claim with these tiers.</summary>
    internal static SnapshotData Take(PassFeatureModel season, Func<EPassTier, bool> hasTier)
    {
        var claims = (
            from milestone in season.Milestones.Milestones
            where milestone.IsReached
            from tier in PassMilestoneModel.Rows
            where hasTier(tier) && !milestone.SaveObject.IsClaimed(tier)
            select (Milestone: milestone, Tier: tier)).ToArray();
        var bonus = season.BonusMilestone;
        var bonusClaims = bonus.IsEnabled && bonus.IsUnlockedBy(hasTier) ? bonus.ReachedClaimCount : 0;
        return new()
        {
            SeasonId = season.ID,
            MilestoneRewards = [.. claims.SelectMany(claim => claim.Milestone.Rewards.GetOwed(claim.Tier)).Select(reward => reward.Config)],
            MilestoneClaims = [.. claims.Select(claim => new SnapshotData.MilestoneClaim(claim.Milestone.MilestoneId, claim.Tier))],
            BonusRewards = bonusClaims > 0 ? [.. bonus.GetRewards(bonusClaims)] : [],
            BonusClaims = bonusClaims,
        };
    }

    /// <summary>Adds what a season owes beside the rest.</summary>
    internal static void Add(SnapshotData owed) => Save([owed, .. Load()]);

    /// <summary>A new season comes under the name of this one, which still owes what it owed.</summary>
    internal static void SetApart(string seasonId) => Save(
        [.. Load().Select(season => season.SeasonId == seasonId ? season with { SeasonId = seasonId + "@", MilestoneClaims = [], BonusClaims = 0 } : season)]);

    static IReadOnlyList<RewardModel> Claim(string kind, Func<SnapshotData, IReadOnlyList<ConfigReward>> rewardsOf, Func<SnapshotData, SnapshotData> book)
    {
        var seasons = Load().ToArray();
        var owing = Array.FindAll(seasons, season => rewardsOf(season).Count > 0 && !PassSeasonProgress.IsCurrentSeason(season.SeasonId));
        var rewards = RewardModel.Of(owing.SelectMany(rewardsOf));
        if (rewards.Length == 0)
            return [];
        var given = RewardModel.Sound(rewards);
        Preferences.Current.Together(() =>
        {
            Save([.. seasons.Select(season => owing.Contains(season) ? book(season) : season)]);
            foreach (var reward in rewards)
                reward.Grant();
        });
        VireoLogger.Log($"Claimed {rewards.Length} unclaimed Pass {kind} rewards from season '{string.Join(", ", owing.Select(season => season.SeasonId))}' in Claim All window.");
        return given;
    }

    static IEnumerable<SnapshotData> Load()
    {
        if (!Preferences.Current.Has(KEY))
            return [];
        var first = SavedRecord.Load(KEY, static () => new SnapshotData());
        return first.OtherSeasons.Prepend(first with { OtherSeasons = [] }).Where(season => !season.IsEmpty);
    }

    static void Save(IReadOnlyList<SnapshotData> seasons)
    {
        var owing = seasons.Where(season => !season.IsEmpty).ToArray();
        if (owing is [var first, .. var others])
            SavedRecord.Save(KEY, first with { OtherSeasons = others });
        else
            Preferences.Current.Delete(KEY);
    }
}
