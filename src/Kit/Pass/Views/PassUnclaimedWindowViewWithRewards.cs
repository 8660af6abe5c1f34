/*
 * OnShow builds one view for each kind of owed reward, from GetOwed, which only looks and claims
 * nothing. On hiding, the base class calls Claim and then Present, where the views built earlier
 * fly off; Present therefore ignores the list it is given. GetOwed and Claim must choose their
 * source alike, the previous season's milestone rewards before those of Season, or the player
 * would see other rewards than they get.
 */
using System.Globalization;
using Runtime;

namespace Kit;

/// <summary>The same with all rewards in sight, which fly to their counters when the player leaves. A bonus isn't among them: the game pays it out.</summary>
public sealed class PassUnclaimedWindowViewWithRewards : PassUnclaimedWindowView
{
    [Authored] internal Transform _holder = null!;
    [Authored] internal PassRewardView _rewardViewTemplate = null!;

    readonly List<PassRewardView> _views = [];

    protected override void OnShow()
    {
        base.OnShow();
        // Without this, a second showing would put its views beside the old ones.
        foreach (var old in _views)
            old.Object.Destroy();
        _views.Clear();
        // Rewards of the same type and tier share a view. Where TierOf gives null their amounts
        // are added up; otherwise the first stands for its group.
        foreach (var same in GetOwed().GroupBy(static reward => (reward.RewardType, Tier: PassRewardAction.TierOf(reward.Config))))
        {
            var view = _rewardViewTemplate.Object.Copy(_holder).Get<PassRewardView>()!;
            view.Object.SetActive(true);
            view.Init(same.Key.Tier == null ? Sum([.. same]) : same.First(), enableShine: true);
            _views.Add(view);
        }
    }

    protected override IReadOnlyList<RewardModel> Claim() => PassUnclaimedRewardsSnapshot.HasPreviousSeasonMilestoneRewards
        ? PassUnclaimedRewardsSnapshot.ClaimPreviousSeasonMilestoneRewards()
        : Season?.Milestones.TryClaimAll() ?? [];

    protected override Task Present(IReadOnlyList<RewardModel> rewards) => Task.WhenAll(_views.Select(view => view.CreateCollectEffect()));

    IEnumerable<RewardModel> GetOwed()
    {
        if (PassUnclaimedRewardsSnapshot.HasPreviousSeasonMilestoneRewards)
            return PassUnclaimedRewardsSnapshot.PeekPreviousSeasonMilestoneRewards();
        return
            from milestone in Season?.Milestones.Milestones ?? []
            from tier in PassMilestoneModel.Rows
            where milestone.CanBeClaimed(tier)
            from reward in milestone.GetMilestoneRewards(tier)
            select reward;
    }

    /// <summary>In the words of the pass: "1h" and "2h" are "3h".</summary>
    static RewardModel Sum(RewardModel[] same)
    {
        // Amounts 5 and 10 make one = 5 and all = 15, so a title "5 gems" becomes "15 gems". A
        // single reward, or a sum of 0, comes back unchanged.
        var (first, one, all) = (same[0], same[0].GetIntegerValue(), same.Sum(reward => reward.GetIntegerValue()));
        if (same.Length == 1 || all == 0)
            return first;
        return new(first.Config with { TitleId = first.Title.Replace(GameUtil.Grouped(one), GameUtil.Grouped(all)), Arguments = [all.ToString(CultureInfo.InvariantCulture)] });
    }
}
