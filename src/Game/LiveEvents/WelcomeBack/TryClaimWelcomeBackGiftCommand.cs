namespace Game;

/// <summary>Shows the gift that waits for a player who came back. The popup hands it over when it closes.</summary>
public sealed class TryClaimWelcomeBackGiftCommand(
    IWelcomeBackService gift, IPopupSystem popups, RewardViewFactory rewardViews, AToBAggregator landings, GameplayContext gameplayContext)
{
    /// <param name="closed">Called once, when the player has seen it.</param>
    /// <returns>False when nothing waits.</returns>
    public bool Execute(Action closed)
    {
        if (!gift.HasWelcomeBackGift || gift.WelcomeBackGiftRewards is not { Count: > 0 } rewards)
            return false;
        Show(rewards, closed).Forget();
        return true;
    }

    async Task Show(IReadOnlyList<RewardModel> rewards, Action closed)
    {
        await App.Current.Content.LoadInBackground<Template>(WelcomeBackPopup.Address);
        // The player may be in a level by now; the gift waits for them.
        if (gameplayContext.IsEntered || !await popups.ShowPopup(new RewardsPopupData(WelcomeBackPopup.Address, _ => closed(), rewards, rewardViews, landings)))
            closed();
    }
}
