namespace Game;

public sealed class RewardsPopupData(
    string popupType, Action<int>? closeCallback, IReadOnlyList<RewardModel> rewards, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator,
    Action? openCallback = null) : PopupData(popupType, closeCallback, openCallback)
{
    public IReadOnlyList<RewardModel> Rewards => rewards;
    public RewardViewFactory RewardViewFactory => rewardViewFactory;
    public AToBAggregator AToBAggregator => aToBAggregator;
}
