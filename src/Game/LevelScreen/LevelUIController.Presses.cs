/*
 * Turns what the view reports into work on the level. ListenToView ties the view's events to their
 * handlers once, from the constructor; most go through Press, which shakes the device first, while
 * the zoom slider and the choice of play mode reach theirs directly. Boosters meet in
 * HandleClickProp, which looks at the state of the level and the player's stock before one is
 * used. A new play mode leads to Restart, which waits on the token of the current level.
 */
namespace Game;

/// <summary>What the player presses.</summary>
public sealed partial class LevelUIController
{
    const float RestartDelay = 0.1f;

    void ListenToView()
    {
        _view.SettingsPressed += () => Press(OnClickSetting);
        _view.AddHolePressed += () => Press(() => HandleClickProp(EPropType.kAddHole));
        _view.RemoveBlockPressed += () => Press(OnClickRefreshScrews);
        _view.CleanScrewsPressed += () => Press(OnClickCleanScrews);
        _view.BigPressed += () => Press(OnClickBig);
        _view.SmallPressed += () => Press(() => _cameraController.ZoomCamera(-1, adjust: true, control: true));
        _view.MiddlePressed += () => Press(_cameraController.ZoomMiddle, GameShakeMgr.Selection);
        _view.CloseHammerPressed += () => Press(OnClickCloseTipHammer);
        _view.ZoomChanged += OnZoomChanged;
        _view.PlayModePressed += ChangePlayMode;
    }

    static void Press(Action action, int feeling = GameShakeMgr.Light)
    {
        GameShakeMgr.Shake(feeling);
        action();
    }

    void OnClickSetting() => _popupSystem.ShowPopup(new SettingsPopupData(SettingsPopup.Address, isInGameplay: true)).Forget();

    void OnClickRefreshScrews()
    {
        // While a refresh still runs, or with no board, the press is dropped without even a tip.
        if (_powerupService.IsRefreshing || _gameplayContext.LevelArea.OrNull() is not { } area)
            return;
        if (area.HasRefresheableColors())
            HandleClickProp(EPropType.kRefresh, _view.PlayRemoveBlockActivateAnim);
        else
            _view.ShowPropTip("No colors to refresh");
    }

    void OnClickCleanScrews()
    {
        if (Table.HoleQueue.HasCleaneableHoles())
            HandleClickProp(EPropType.kCleanScrews);
        else
            _view.ShowPropTip("There are no screw in the waiting holes");
    }

    void OnClickBig()
    {
        _cameraController.ZoomCamera(1, adjust: true, control: true);
        _tutorialController.NotifyZoomUsed();
    }

    void OnZoomChanged(float progress)
    {
        _cameraController.SetZoomProgress(progress);
        _tutorialController.NotifyZoomUsed();
    }

    void OnClickCloseTipHammer()
    {
        // Brings the boosters back, except on the first normal level, where CanShowBoosters is
        // false.
        _view.ShowHammerTip(false, CanShowBoosters);
        _gameplayContext.IsRemoveBlock = false;
    }

    void HandleClickProp(EPropType type, Action? btnAnimation = null)
    {
        if (!_gameplayContext.IsStarted || _gameplayContext.IsOver)
            return;
        if (Player.GetPropCount(type) == 0)
        {
            PropMediator.Show(type);
            return;
        }
        // Comes after both checks, so a button with nothing in stock opens its window without the
        // animation.
        btnAnimation?.Invoke();
        // The first press only takes the hammer in hand; it's paid for when it strikes.
        var isUsed = type != EPropType.kAddHole;
        _powerupService.UseProp(type, isUsed ? 1 : 0, isUsed);
    }

    void ChangePlayMode(EGamePlayMode mode)
    {
        // Choosing the mode already in play must stop here, since the rest deletes the recorded
        // play data and restarts the level.
        if (mode == _gameplayContext.CurLevelPlayMode)
            return;
        _gameplayContext.CurLevelPlayMode = mode;
        _view.RefreshDifficultyButtons(mode, $"Difficulty:{mode}");
        Restart(_level.Token).Forget();
    }

    async Task Restart(CancellationToken level)
    {
        _analyticsReporter.ReportManualRestart();
        _view.ShowGameInfo(false);
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        // Leaving the level cancels this token, so a restart still waiting here goes no further.
        await Frames.RealSeconds(RestartDelay, level);
        _gameplayContext.IsManualPlayMode = true;
        _levelMgr.Restart();
    }
}
