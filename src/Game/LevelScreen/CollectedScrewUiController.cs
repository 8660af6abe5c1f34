/*
 * Moves the screw progress bar when a level starts and whenever SHOW_UNLOCK_SCREWS is published.
 * Both ways lead through ShowUnlockScrews, which schedules a Count; Count reads the totals from
 * the level area only when it fires, then moves the bar and passes the number left to analytics.
 * Dispose ends both subscriptions and stops a count that still waits.
 */
using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>Lets the bar of the level screen tell how many screws are out.</summary>
public sealed class CollectedScrewUiController : IDisposable
{
    /// <summary>Whole bars in a second.</summary>
    const float ChargeSpeed = 1f;

    /// <summary>An update that hasn't come by then will never come.</summary>
    const double Patience = 1;

    readonly ProgressBarWithSecondaryText _progressBar;
    readonly GameplayContext _gameplayContext;
    readonly GameplayAnalyticsBlackboard _gameplayAnalyticsBlackboard;
    Motion? _update;
    double _lastUnlockScrewsTime;
    /// <summary>
    /// Where the next movement of the bar starts, so it must go back to 0 with each level.
    /// </summary>
    int _currentProgressShown;

    public CollectedScrewUiController(GameplayCanvas canvas, GameplayContext gameplayContext, GameplayAnalyticsBlackboard blackboard)
    {
        (_progressBar, _gameplayContext, _gameplayAnalyticsBlackboard) = (canvas.ScrewProgressBar, gameplayContext, blackboard);
        gameplayContext.LevelStarted += OnLevelStart;
        CrossCtxEvtManager.AddEvtListener(CrossConst.SHOW_UNLOCK_SCREWS, ShowUnlockScrews);
    }

    public void Dispose()
    {
        _gameplayContext.LevelStarted -= OnLevelStart;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.SHOW_UNLOCK_SCREWS, ShowUnlockScrews);
        _update?.Stop();
    }

    void OnLevelStart()
    {
        _currentProgressShown = 0;
        _progressBar.SetSecondaryText(_gameplayContext.Reward.ToString(CultureInfo.InvariantCulture));
        ShowUnlockScrews(0);
    }

    // Several screws in a short while are one update.
    void ShowUnlockScrews(object? milliseconds)
    {
        var now = App.Current.Clock.RealNow;
        // A request within a second of a waiting update can be dropped, because that update counts
        // the screws when it fires and so includes the later ones.
        if (_update is { IsRunning: true } && now - _lastUnlockScrewsTime < Patience)
            return;
        _lastUnlockScrewsTime = now;
        // An argument of 400 waits 0.4 s and moves at ChargeSpeed; 0, or anything that isn't an
        // int, counts without delay and passes speed 0.
        var delay = milliseconds as int? ?? 0;
        _update = Motion.After(delay * 0.001f, () => Count(delay < 1 ? 0f : ChargeSpeed)).Unscaled();
    }

    void Count(float speed)
    {
        if (!_gameplayContext.IsBegan || _gameplayContext.LevelArea.OrNull() is not { } area)
            return;
        // With 20 screws and 5 left the bar goes to 15 of 20; a completed board counts as 0 left.
        var left = area.IsAllTakeCompleted ? 0 : area.GetLeftScrewCount();
        SetProgress(area.SumScrewCount - left, area.SumScrewCount, speed);
        _gameplayAnalyticsBlackboard.LevelScrewsLeft = VsqAnalyticsMgr.Instance.TotalScrewsLeft = left;
    }

    void SetProgress(int collected, int max, float speed)
    {
        if (max <= 0)
            return;
        _progressBar.SetProgress(_currentProgressShown, collected, max, speed).Forget();
        _currentProgressShown = collected;
    }
}
