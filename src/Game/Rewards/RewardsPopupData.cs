/*
 * Carries what a rewards popup needs to its view: the rewards and two services are handed on just
 * as they were given, while popup type and callbacks go to the base class.
 */
namespace Game;

public sealed class RewardsPopupData(
    string popupType, Action<int>? closeCallback, IReadOnlyList<RewardModel> rewards, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator,
    Action? openCallback = null) : PopupData(popupType, closeCallback, openCallback)
{
    public IReadOnlyList<RewardModel> Rewards => rewards;

    /// <summary>Shows coins, in place of the usual picture.</summary>
    public Sprite? Coins { get; init; }

    public RewardViewFactory RewardViewFactory => rewardViewFactory;
    public AToBAggregator AToBAggregator => aToBAggregator;
}
