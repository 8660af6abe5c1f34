/*
 * Turns a support gift into one reward view each: SetupRewards builds the views and keeps the
 * rewards, and Collect later announces those same rewards and fades those views, so it has
 * something to work on only after SetupRewards.
 */
using Kit;
using KitReward = Kit.RewardModel;

namespace Game;

/// <summary>Shows a gift of the support by the game's own rewards.</summary>
public sealed class TandrelCustomerSupportBundleView : CustomerSupportBundleView
{
    [Authored] internal Template _baseRewardViewTemplate = null!;
    [Authored] internal float _delayAfterCollectInSeconds;

    readonly List<RewardView> _baseRewardViews = [];
    IReadOnlyList<KitReward> _rewards = [];

    public override void SetupRewards(IReadOnlyList<KitReward> rewards)
    {
        // A repeated setup starts afresh; otherwise old views would stay beside the new ones and
        // fade with them.
        foreach (var view in _baseRewardViews)
            view.Object.Destroy();
        _baseRewardViews.Clear();
        _rewards = rewards;
        foreach (var reward in rewards)
            _baseRewardViews.Add(Show(reward));
    }

    public override async Task Collect()
    {
        Announce(_rewards);
        // All fade at once, so this lasts as long as the slowest one; the delay is added after it.
        await Task.WhenAll(_baseRewardViews.Select(static view => view.FadeCollectAsync()));
        await Frames.Seconds(_delayAfterCollectInSeconds, Life);
    }

    RewardView Show(KitReward reward)
    {
        var view = _baseRewardViewTemplate.Copy(RewardsParent).Get<RewardView>()!;
        // They go with the window, also when nobody takes them.
        view.Get<CanvasGroup>()!.IgnoresOuter = false;
        // A missing sprite is only logged; the view is still loaded and scaled.
        if (!reward.TryGetSprite(out var sprite, out var scale))
            VireoLogger.LogError($"[CustomerSupport] No sprite registered for reward icon id '{reward.SpriteKey}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        // Only an empty title shows the amount; any other text takes its place.
        if (reward.Title == "")
            view.Load(reward.GetIntegerValue(), reward.RewardType, sprite, RewardViewFactory.EPrefix.None);
        else
            view.Load(reward.Title, reward.RewardType, sprite);
        view.SetRewardIconScale(scale);
        return view;
    }
}
