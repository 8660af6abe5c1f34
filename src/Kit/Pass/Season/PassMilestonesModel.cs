namespace Kit;

/// <summary>The milestones of a season in their order, and where its bar stands between them.</summary>
public sealed class PassMilestonesModel(IReadOnlyList<ConfigPassMilestone> milestones, PassFeatureModel model)
{
    const int UnlimitedClaims = 100_000;

    readonly List<PassMilestoneModel> _milestones = [.. milestones.Where(static milestone => milestone.IsSound).DistinctBy(static milestone => milestone.MilestoneId)
        .Select(milestone => new PassMilestoneModel(milestone, model))];

    public PassFeatureModel PassModel => model;
    public IReadOnlyList<PassMilestoneModel> Milestones => _milestones;
    public int MilestonesCount => _milestones.Count;

    /// <summary>The keys of the last milestone; 0 without any.</summary>
    public int LastMilestonePoints => _milestones is [.., var last] ? last.BarRequired : 0;

    /// <summary>The keys between the last two milestones. A single one counts from the beginning.</summary>
    public int LastMilestoneDeltaPoints => LastMilestonePoints - (_milestones is [.., var before, _] ? before.BarRequired : 0);

    public bool IsLastMilestoneReached => IsLastMilestoneReachedFromPoints(model.TotalPoints);
    public int UnlockedCount => GetUnlockedCount(model.TotalPoints);
    public bool CanClaimRewardFromRegularMilestones => _milestones.Any(milestone => milestone.CanAnythingBeClaimed);

    public bool CanClaimRewardFromAnyMilestone =>
        CanClaimRewardFromRegularMilestones || model.BonusMilestone is { IsSingle: false, IsEnabled: true, PossibleClaimCount: > 0 };

    public int ClaimableRewardsCount =>
        _milestones.Sum(milestone => milestone.ClaimableCount) + (model.BonusMilestone.IsEnabled ? model.BonusMilestone.PossibleClaimCount : 0);

    /// <summary>0 also when nothing was claimed.</summary>
    public int LastClaimedRewardIndex => _milestones.FindLastIndex(milestone => milestone.IsAnythingClaimed) is var index and >= 0 ? index : 0;

    /// <summary>Where the player finds the next reward, or took the last one.</summary>
    public int FirstAvailableToClaimRewardIndex => GetFirstAvailableToClaimRewardIndex(model.TotalPoints);

    public int IndexOf(PassMilestoneModel milestone) => _milestones.IndexOf(milestone);

    public bool IsLastMilestoneReachedFromPoints(int points) => points >= LastMilestonePoints;

    public int GetUnlockedCount(int points) => _milestones.TakeWhile(milestone => milestone.GetIsReached(points)).Count();

    public int GetUnlockedCountDelta(int oldPoints, int newPoints) => GetUnlockedCount(newPoints) - GetUnlockedCount(oldPoints);

    public int GetFirstAvailableToClaimRewardIndex(int points) =>
        _milestones.FindIndex(milestone => milestone.GetCanAnythingBeClaimed(points)) is var index and >= 0 ? index : LastClaimedRewardIndex;

    /// <summary>The next milestone; -1 after the last one.</summary>
    public int GetMilestoneIndex(int points) => GetUnlockedCount(points) is var next && next < MilestonesCount ? next : -1;

    /// <summary>The next milestone, or the last one after it.</summary>
    public int GetLastReachedMilestoneIndex(int points) => Math.Min(GetUnlockedCount(points), MilestonesCount - 1);

    /// <summary>How much of the whole bar is full, from 0 to 1. Each milestone has an equal part of it.</summary>
    public float GetMilestonesPercent(int points)
    {
        if (IsLastMilestoneReachedFromPoints(points))
            return 1f;
        var next = _milestones.TakeWhile(milestone => milestone.BarRequired < points).Count();
        var start = next == 0 ? 0 : _milestones[next - 1].BarRequired;
        var part = (points - start) / (float)Math.Max(1, _milestones[next].BarRequired - start);
        return (Math.Clamp(part, 0f, 1f) + next) / MilestonesCount;
    }

    /// <summary>Keys since the last milestone; 0 when there is no next one.</summary>
    public int GetLeftValuePoints(int points) => IsLastMilestoneReachedFromPoints(points) ? 0 : points - GetLastReachedPoints(points);

    /// <summary>Keys between the last milestone and the next one; 0 when there is none.</summary>
    public int GetRightValuePoints(int points) =>
        IsLastMilestoneReachedFromPoints(points) ? 0 : _milestones[GetUnlockedCount(points)].BarRequired - GetLastReachedPoints(points);

    /// <summary>The last position that these keys have reached.</summary>
    public MilestoneInfo GetLeftMilestoneInfo(int points)
    {
        var reached = GetUnlockedCount(points);
        if (reached < MilestonesCount || !model.BonusMilestone.IsEnabled)
            return reached == 0 ? new(0, -1, IsGhost: true) : new(_milestones[reached - 1].BarRequired, reached - 1);
        var (step, limit, steps) = GetBonusSteps(points);
        return new(LastMilestonePoints + steps * step, MilestonesCount + Math.Min(steps, limit - 1), IsBonus: true);
    }

    /// <summary>The next position to reach.</summary>
    public MilestoneInfo GetRightMilestoneInfo(int points)
    {
        var reached = GetUnlockedCount(points);
        if (reached < MilestonesCount)
            return new(_milestones[reached].BarRequired, reached);
        if (!model.BonusMilestone.IsEnabled)
            return new(0, -1, IsGhost: true);
        var (step, limit, steps) = GetBonusSteps(points);
        return steps < limit
            ? new(LastMilestonePoints + (steps + 1) * step, MilestonesCount + steps, IsBonus: true)
            : new(0, -1, IsGhost: true, IsBonus: true);
    }

    public IReadOnlyList<RewardModel> TryClaimAll() => [.. _milestones.SelectMany(milestone => milestone.TryClaimAll())];

    int GetLastReachedPoints(int points) => GetUnlockedCount(points) is var reached and > 0 ? _milestones[reached - 1].BarRequired : 0;

    (int Step, int Limit, int Steps) GetBonusSteps(int points)
    {
        var bonus = model.BonusMilestone;
        var step = QvoOverrides.UseBonusBankDelta ? bonus.DeltaRequired : LastMilestoneDeltaPoints;
        var limit = bonus.MaxClaimCount == -1 ? UnlimitedClaims : bonus.MaxClaimCount;
        return (step, limit, step > 0 ? Math.Min((points - LastMilestonePoints) / step, limit) : limit);
    }
}
