namespace Game;

/// <summary>Shows the player what they have bought, over whatever window sold it.</summary>
public sealed class BoughtRewards(IPopupSystem popupSystem, PopupViewManager popupLayer, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/shop_reward_screen";
    const string MembersPopup = "CoreGameplay/vip_reward_screen";

    /// <summary>Of the popups meanwhile: over the shop and ordinary windows.</summary>
    const int Order = 1500;

    readonly int _usualOrder = popupLayer.SortingOrder;

    public Task Show(IReadOnlyList<RewardData> rewards)
    {
        var isMember = rewards.Any(static reward => reward.type == ERewardType.kNoAdsAndSkipRV);
        RewardModel[] things = [.. rewards.Where(RewardData.HasKey).Select(RewardData.ToModel)];
        return things.Length > 0 || isMember ? Show(isMember ? MembersPopup : Popup, things) : Task.CompletedTask;
    }

    public Task Show(IReadOnlyList<RewardModel> rewards) => Show(Popup, rewards);

    async Task Show(string popup, IReadOnlyList<RewardModel> rewards)
    {
        popupLayer.SortingOrder = Order;
        if (!await popupSystem.ShowPopup(new RewardsPopupData(popup, _ => PutPopupsBack(), rewards, rewardViewFactory, aToBAggregator)))
            PutPopupsBack();
    }

    void PutPopupsBack() => popupLayer.SortingOrder = _usualOrder;
}
