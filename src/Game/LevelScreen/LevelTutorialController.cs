/*
 * Drives the tutorials of the level view from published events. The first lessons form a chain:
 * the screw hand, then turning, whose end opens the zoom lesson, which ends in NotifyZoomUsed.
 * Each lesson reports its step only if it was visible when it ended. Separately, once
 * BeginScalePacing has run, PaceHints checks each SECOND_CHANGED event and starts or stops the
 * booster hints. Dispose must run to remove the four listeners.
 */
using Runtime;

namespace Game;

/// <summary>Leads new players through their first screws, turns and zooms, and suggests a booster to those who are stuck.</summary>
public sealed class LevelTutorialController : IDisposable
{
    // The steps in which the reports count.
    const int ClickScrew = 0, Rotate = 1, Zoom = 2;

    readonly LevelView _view;
    readonly GameplayContext _gameplayContext;
    readonly LevelAnalyticsReporter _analyticsReporter;
    bool _isScaleTutorialActive;
    /// <summary>
    /// Start of the current quiet spell; a hint that is playing keeps moving it forward.
    /// </summary>
    double _scaleTutorialLastTimeInSeconds;

    public LevelTutorialController(LevelView view, GameplayContext context, LevelAnalyticsReporter analytics)
    {
        (_view, _gameplayContext, _analyticsReporter) = (view, context, analytics);
        CrossCtxEvtManager.AddEvtListener(CrossConst.TU_CLICK_SCREW, OnClickScrew);
        CrossCtxEvtManager.AddEvtListener(CrossConst.TU_ROTATE_AREA, OnRotateArea);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, PaceHints);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LEFT_ONE_HOLE, OnLeftOneHole);
    }

    static double Now => App.Current.Clock.Now;

    LevelConfig Level => _gameplayContext.LevelConfig;

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.TU_CLICK_SCREW, OnClickScrew);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.TU_ROTATE_AREA, OnRotateArea);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, PaceHints);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.LEFT_ONE_HOLE, OnLeftOneHole);
    }

    /// <summary>From the moment at which a hand points at the first screw, the board stands still until its front is empty.</summary>
    public void ShowClickScrewTutorial(bool show)
    {
        if (show)
        {
            // Turning and pinching are both locked while the hand points; ShowZoomTutorial sets
            // pinching again.
            Level.DragRotator.OrNull()?.IsRotatable = false;
            Level.PinchScaler.OrNull()?.IsScaleable = false;
            _view.ShowClickScrewTutorial(_gameplayContext.LevelArea!.GetFirstScrewPoint());
        }
        else if (_view.IsClickScrewTutorialVisible)
        {
            _view.HideClickScrewTutorial();
            _analyticsReporter.ReportFeatureStepCompleted(ClickScrew);
        }
    }

    /// <summary>The zoom is the next thing to try.</summary>
    public void ShowRotateTutorial(bool show)
    {
        // Read before the view changes, since hiding would lose it. Without it, a hide request for
        // a lesson that never showed would report a step and open the zoom lesson.
        var wasShown = _view.IsRotateTutorialVisible;
        _view.ShowRotateTutorial(show);
        if (show)
        {
            Level.DragRotator.OrNull()?.IsAutoEnabled = false;
        }
        else if (wasShown)
        {
            _analyticsReporter.ReportFeatureStepCompleted(Rotate);
            Level.DragRotator.OrNull()?.IsAutoEnabled = true;
            ShowZoomTutorial(true);
        }
    }

    public void ShowZoomTutorial(bool show)
    {
        // Set on hiding, too: ending the lesson doesn't lock the zoom, it leaves it as the option
        // says.
        Level.PinchScaler.OrNull()?.IsScaleable = GameABTestMgr.IsOn(EGameOption.kEnablePinchScale);
        _view.ShowZoomTutorial(show);
    }

    public void NotifyZoomUsed()
    {
        // Zooming outside the lesson must not count as a completed step.
        if (!_view.IsZoomTutorialVisible)
            return;
        ShowZoomTutorial(false);
        _analyticsReporter.ReportFeatureStepCompleted(Zoom);
    }

    public void HideAllTutorials()
    {
        ShowClickScrewTutorial(false);
        // Goes to the view directly, because ShowRotateTutorial(false) of this class would report
        // the step and open the zoom lesson. The screw lesson above does report if it was visible.
        _view.ShowRotateTutorial(false);
        ShowZoomTutorial(false);
    }

    /// <summary>The level is left, whatever the player has learnt.</summary>
    public void HideForLevelExit()
    {
        // Both calls go past this class's own methods, so leaving a level reports no step as
        // completed.
        _view.HideClickScrewTutorial();
        _view.ShowRotateTutorial(false);
    }

    /// <summary>From now on a player who is stuck gets hints.</summary>
    public void BeginScalePacing()
    {
        _isScaleTutorialActive = true;
        // Starting the clock here makes the first hint wait a full interval.
        _scaleTutorialLastTimeInSeconds = Now;
    }

    public void SetScaleTutorialActive(bool active) => _isScaleTutorialActive = active;

    void OnClickScrew(object? show) => ShowClickScrewTutorial(show is true);
    void OnRotateArea(object? show) => ShowRotateTutorial(show is true);

    void PaceHints()
    {
        // Without a table there are no holes to judge, so the tick is skipped and the clock stays
        // as it is.
        if (!_isScaleTutorialActive || Desktop.Instance.OrNull() is not { HoleQueue: var holes })
            return;
        if (_view.IsOneTutorialPlaying)
        {
            // The interval counts from the last tick at which a hint was playing. If that was at
            // 100 s and the interval is 10 s, the next hole hint can start at 110 s.
            _scaleTutorialLastTimeInSeconds = Now;
            // This hint is for the last free hole, so it stops as soon as two or more can take a
            // screw.
            if (holes.GetPutableHoleCount() > 1)
                _view.StopOneTutorial();
        }
        else if (_view.IsHoleTutorialPlaying)
        {
            _scaleTutorialLastTimeInSeconds = Now;
            // Once no more holes can be added, the hint has nothing left to suggest.
            if (holes.IsMaxed())
                _view.StopHoleTutorial();
        }
        else if (_view.IsHoleUnlocked && !holes.IsMaxed() && Now - _scaleTutorialLastTimeInSeconds >= _view.HoleTutorialInterval)
        {
            _view.PlayHoleTutorial();
        }
    }

    void OnLeftOneHole()
    {
        // The timer shows in any case; only the hint depends on pacing being active.
        _view.ShowOneHoleTimer();
        if (_isScaleTutorialActive)
            _view.PlayOneHoleTutorial();
    }
}
