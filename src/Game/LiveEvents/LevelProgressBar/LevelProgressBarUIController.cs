using Runtime;

namespace Game;

/// <summary>
/// Hands over what waits at a reached milestone: in a level by the bars that are seen there, in the lobby in a window of its
/// own. Afterwards all bars show the way to the next one.
/// </summary>
public sealed class LevelProgressBarUIController : IDisposable
{
    const string RewardPopup = "CoreGameplay/reward_screen";

    readonly LevelProgressBarManager _manager;
    readonly GameplayContext _gameplayContext;
    readonly IPopupSystem _popupSystem;
    readonly RewardViewFactory _rewardViewFactory;
    readonly AToBAggregator _aToBAggregator;

    /// <summary>Those that are seen.</summary>
    readonly List<LevelSegmentedProgressBar> _bars = [];

    public LevelProgressBarUIController(
        LevelProgressBarManager manager, GameplayContext gameplayContext, IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
    {
        (_manager, _gameplayContext, _popupSystem, _rewardViewFactory, _aToBAggregator) = (manager, gameplayContext, popupSystem, rewardViewFactory, aToBAggregator);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LEVEL_PROGRESS_NEXT, Refresh);
    }

    public void Dispose() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.LEVEL_PROGRESS_NEXT, Refresh);

    public void Register(LevelSegmentedProgressBar bar) => _bars.Add(bar);

    public void Unregister(LevelSegmentedProgressBar bar) => _bars.Remove(bar);

    /// <summary>What a bar shows; null while there is no milestone.</summary>
    public ProgressBarPresentationInfo? GetPresentation(int levels)
    {
        var shown = _manager.GetPresentation(levels);
        if (shown != null)
            _manager.OnTipCompleted();
        return shown;
    }

    /// <param name="next">Called once, when the player has seen what they got.</param>
    /// <returns>False when there is nothing to get.</returns>
    public bool TryClaimReward(Action next)
    {
        if (_manager.ClaimReward() is not { } reward)
            return false;
        if (_gameplayContext.IsEntered)
            LetFly(GoOn).Forget();
        else
            Show(reward, GoOn).Forget();
        return true;

        void GoOn()
        {
            Refresh();
            next();
        }
    }

    async Task LetFly(Action landed)
    {
        await Task.WhenAll(_bars.Select(static bar => bar.PlayRewardClaimAnimation()));
        landed();
    }

    async Task Show(RewardModel reward, Action closed)
    {
        if (!await _popupSystem.ShowPopup(new RewardsPopupData(RewardPopup, _ => closed(), [reward], _rewardViewFactory, _aToBAggregator)))
            closed();
    }

    // One without a way to show goes, and so leaves the list.
    void Refresh()
    {
        foreach (var bar in _bars.ToArray())
            bar.Refresh().Forget();
    }
}
