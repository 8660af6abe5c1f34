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

    /// <summary>Ends when the player has seen what the offer gave that has just closed.</summary>
    public async Task WhenSeen()
    {
        // It may open only now.
        await Frames.Next();
        await Frames.Until(() => !popupSystem.IsAnyPopupOpen());
    }

    // Popups that lie below the selling window stay out of sight: all of them rise with this one.
    Task Show(string popup, IReadOnlyList<RewardModel> rewards) =>
        popupSystem.ShowPopup(new RewardsPopupData(popup, closeCallback: null, rewards, rewardViewFactory, aToBAggregator) { IsAboveWindows = true }, priority: 1);
}
