using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>
/// What the game asks of the season pass: <c>QuorvinVireo.Api.Pass().TotalPoints()</c>. Without a running season the
/// answers are those of a player who has none.
/// </summary>
public static class BootstrapPass
{
    public static Pass Pass(this QuorvinVireo sdk) => Kit.Pass.Current;

    extension(Pass pass)
    {
        /// <summary>Says where the keys of a won level begin their flight.</summary>
        public void SetKeyParent(Transform parent) => pass.KeyParent = parent;

        /// <summary>Says how many levels the player has won, without keys for the last one.</summary>
        public void SetLevel(int wonLevels) => pass.SetInternalLevel(wonLevels);

        /// <summary>Tells when the player has come to the level from which they earn keys. Who asks twice is told once.</summary>
        public void SubscribeToUnlock(Action action)
        {
            pass.UnlockedEvent -= action;
            pass.UnlockedEvent += action;
        }

        public void UnsubscribeFromUnlock(Action action) => pass.UnlockedEvent -= action;

        public bool IsSeasonActive() => pass.FirstActivePass is { IsActive: true };
        public bool IsSeasonOver(string? seasonId) => pass.GetPassById(seasonId) is { IsSeasonIsOver: true };
        public string? SeasonId() => pass.FirstActivePass?.ID;
        public TimeSpan SeasonTimeLeft() => pass.FirstActivePass?.TimeLeft ?? TimeSpan.Zero;
        public string SeasonSegment() => pass.FirstActivePass?.Segment ?? "";
        public string? ThemeId(string? seasonId) => pass.GetPassById(seasonId)?.ThemeID;
        public string? FallbackThemeId(string? seasonId) => pass.GetPassById(seasonId)?.FallbackThemeID;

        /// <summary>The season that the player was in last; empty for none.</summary>
        public string LastKnownSeasonId() => PassSeasonProgress.CurrentSeasonId;

        /// <summary>The season that the player was in with an earlier version of the pass; empty for none.</summary>
        public string LegacySeasonId() => PassLegacyMigration.LegacySeasonId;

        public int TotalPoints() => pass.FirstActivePass?.TotalPoints ?? 0;
        public int MilestonesCount() => pass.FirstActivePass?.Milestones.MilestonesCount ?? 0;
        public int MilestonesUnlockedCount() => pass.FirstActivePass?.Milestones.UnlockedCount ?? 0;
        public bool HasClaimableMilestone() => pass.HasClaimableMilestones;
        public void AddDebugPoints(int points) => pass.DebugAddPoints(points);

        /// <summary>The player knows how the pass works, or has none.</summary>
        public bool IsAfterFtue() => pass.FirstActivePass?.IsAfterFTUE ?? true;

        /// <summary>The season's beginning was reported.</summary>
        public bool IsSeasonPassStartedSent() => pass.FirstActivePass is { IsSeasonPassStartedSent: true };

        /// <summary>Who has learnt the pass in one season knows it in all.</summary>
        public void SyncFtueSuppression()
        {
            if (pass.FirstActivePass is not { } season)
                return;
            if (season.IsAfterFTUE)
                PassFtueSuppression.MarkSeen();
            else if (PassFtueSuppression.HasSeenFtue)
                season.MarkPassFTUE();
        }

        /// <summary>An earlier season, or this one after its end, owes rewards of milestones.</summary>
        public bool HasClaimableUnclaimedRewards(string? seasonId) =>
            pass.GetPassById(seasonId) is { } season &&
            (PassUnclaimedRewardsSnapshot.HasPreviousSeasonMilestoneRewards || (!season.IsActive && season.Milestones.CanClaimRewardFromRegularMilestones));

        /// <summary>What the bonus milestone of the running season would give now.</summary>
        public int GetLiveBonusAmount() => pass.FirstActivePass?.BonusMilestone is { IsEnabled: true } bonus ? GetBonusPreviewAmount(bonus) : 0;

        /// <summary>An earlier season, or this one after its end, owes a bonus.</summary>
        public bool HasClaimableBonus(string? seasonId) =>
            pass.GetPassById(seasonId) is { } season &&
            (PassUnclaimedRewardsSnapshot.HasPreviousSeasonBonusRewards || (season.IsSeasonIsOver && GetBonusPreviewAmount(season.BonusMilestone) > 0));

        /// <summary>What <see cref="ClaimBonus"/> would give.</summary>
        public int GetClaimableBonusPreviewAmount(string? seasonId)
        {
            if (pass.GetPassById(seasonId) is not { } season)
                return 0;
            return PassUnclaimedRewardsSnapshot.HasPreviousSeasonBonusRewards
                ? PassUnclaimedRewardsSnapshot.PeekPreviousSeasonBonusRewards().Sum(reward => reward.GetIntegerValue())
                : GetBonusPreviewAmount(season.BonusMilestone);
        }

        /// <summary>Gives the player the bonus that is owed.</summary>
        /// <returns>How much it was.</returns>
        public int ClaimBonus(string? seasonId)
        {
            if (pass.GetPassById(seasonId) is not { } season)
                return 0;
            if (PassUnclaimedRewardsSnapshot.HasPreviousSeasonBonusRewards)
                return PassUnclaimedRewardsSnapshot.ClaimPreviousSeasonBonusRewards().Sum(reward => reward.GetIntegerValue());
            var bonus = season.BonusMilestone;
            if (bonus.ForceCoinsBank)
                return bonus.TryClaimAllForCoinsBank();
            var amount = GetBonusPreviewAmount(bonus);
            for (var claims = bonus.PossibleClaimCount; claims > 0; claims--)
                bonus.TryClaim();
            return amount;
        }

        /// <summary>The pass's button in a container, once it is there.</summary>
        public bool TryGetWidgetViewObject(string containerKey, [NotNullWhen(true)] out SceneObject? view)
        {
            view = pass.FirstActivePass is { } season ? QuorvinVireo.Api.GetWidgetController(containerKey, season)?.ViewTransform?.Object : null;
            return view != null;
        }
    }

    static int GetBonusPreviewAmount(PassBonusMilestoneModel bonus) => bonus.PossibleClaimCount *
        (bonus.ForceCoinsBank ? bonus.ClaimRewardCoins : bonus.Rewards is [var first, ..] ? first.GetIntegerValue() : 0);
}
