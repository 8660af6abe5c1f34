namespace Kit;

/// <summary>What is in a gift, side by side. A game may show it by its own rewards.</summary>
public class CustomerSupportBundleView : Component
{
    [Authored] internal SceneObject? _rewardViewTemplate;
    [Authored] internal Transform _rewardsParent = null!;

    readonly List<OfferRewardView> _rewardViews = [];

    public Transform RewardsParent => _rewardsParent;

    public virtual void SetupRewards(IReadOnlyList<RewardModel> rewards)
    {
        foreach (var view in _rewardViews)
            view.Object.Destroy();
        _rewardViews.Clear();
        foreach (var reward in rewards)
        {
            var view = _rewardViewTemplate!.Copy(_rewardsParent).Get<OfferRewardView>()!;
            view.Object.SetActive(true);
            view.Init(reward, enableShine: false);
            _rewardViews.Add(view);
        }
    }

    /// <summary>Lets the rewards go to the player; ends when all have.</summary>
    public virtual async Task Collect()
    {
        foreach (var view in _rewardViews)
            await view.CreateCollectEffect();
    }

    /// <summary>Tells the game what was given. Rewards that fly by the kit's own effect do it themselves.</summary>
    protected void Announce(IEnumerable<RewardModel> rewards)
    {
        var given = new List<RewardGivenModel>();
        foreach (var reward in rewards)
            if (reward.TryGetRewardAction(out var action))
                given.Add(new(action, reward.GetIntegerValue(), reward.RewardType));
        if (given.Count > 0)
            QuorvinVireo.Api.InvokeOnRewardGiven(Transform.Position, given);
    }
}
