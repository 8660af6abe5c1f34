namespace Game;

/// <summary>Shows the player what they have bought, over whatever window sold it.</summary>
public sealed class BoughtRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/shop_reward_screen";
    const string MembersPopup = "CoreGameplay/vip_reward_screen";

    /// <param name="coins">How the card that sold them has shown the coins.</param>
    public Task Show(IReadOnlyList<RewardData> rewards, Sprite? coins = null)
    {
        var isMember = rewards.Any(static reward => reward.type == ERewardType.kNoAdsAndSkipRV);
        RewardModel[] things = [.. rewards.Where(RewardData.HasKey).Select(RewardData.ToModel)];
        return things.Length > 0 || isMember ? Show(isMember ? MembersPopup : Popup, things, coins) : Task.CompletedTask;
    }

    /// <inheritdoc cref="Show(IReadOnlyList{RewardData}, Sprite)"/>
    public Task Show(IReadOnlyList<RewardModel> rewards, Sprite? coins) => Show(Popup, rewards, coins);

    /// <summary>Ends when the player has seen what the offer gave that has just closed.</summary>
    public async Task WhenSeen()
    {
        // It may open only now.
        await Frames.Next();
        await Frames.Until(() => !popupSystem.IsAnyPopupOpen());
    }

    // Popups that lie below the selling window stay out of sight: all of them rise with this one.
    Task Show(string popup, IReadOnlyList<RewardModel> rewards, Sprite? coins) =>
        popupSystem.ShowPopup(new RewardsPopupData(popup, closeCallback: null, rewards, rewardViewFactory, aToBAggregator) { Coins = coins, IsAboveWindows = true }, priority: 1);
}
