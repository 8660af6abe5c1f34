namespace Game;

/// <summary>Shows the player what they have bought, over whatever window sold it.</summary>
public sealed class BoughtRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/shop_reward_screen";
    const string MembersPopup = "CoreGameplay/vip_reward_screen";

    public Task Show(IReadOnlyList<RewardData> rewards)
    {
        var isMember = rewards.Any(static reward => reward.type == ERewardType.kNoAdsAndSkipRV);
        RewardModel[] things = [.. rewards.Where(RewardData.HasKey).Select(RewardData.ToModel)];
        return things.Length > 0 || isMember ? Show(isMember ? MembersPopup : Popup, things) : Task.CompletedTask;
    }

    public Task Show(IReadOnlyList<RewardModel> rewards) => Show(Popup, rewards);

    Task Show(string popup, IReadOnlyList<RewardModel> rewards) =>
        popupSystem.ShowPopup(new RewardsPopupData(popup, closeCallback: null, rewards, rewardViewFactory, aToBAggregator) { IsAboveWindows = true });
}
