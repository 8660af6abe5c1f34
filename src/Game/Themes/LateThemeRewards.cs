namespace Game;

/// <summary>Shows in the lobby what the player has reached in a season and hadn't taken from its map in time.</summary>
public sealed class LateThemeRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/reward_screen";

    public bool TryShow(Action next)
    {
        // Friends have moved in by themselves.
        RewardModel[] rewards = [.. ThemeMgr.Instance.PopLeftRewards().Where(RewardData.HasKey).Select(RewardData.ToModel)];
        if (rewards.Length == 0)
            return false;
        Show(rewards, next).Forget();
        return true;
    }

    async Task Show(IReadOnlyList<RewardModel> rewards, Action closed)
    {
        if (!await popupSystem.ShowPopup(new RewardsPopupData(Popup, _ => closed(), rewards, rewardViewFactory, aToBAggregator)))
            closed();
    }
}
