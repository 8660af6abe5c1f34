/*
 * Leads from the end of a level to its result popup or back to the lobby. It listens to the
 * context from construction until Dispose. A win is booked and reported, then a chain of callbacks
 * runs: board animation, room unlock for normal levels, collected bank, pinatas, daily streak,
 * stamp card, win popup. Each step must call the next, or the player gets no result. A loss opens
 * the revive popup and is booked only when the context confirms the failure.
 */
using Runtime;

namespace Game;

/// <summary>
/// What follows the end of a level. A win is booked at once; then the board and the new furniture say goodbye, and the
/// result opens. A loss is booked when the player has let every way back pass.
/// </summary>
public sealed class LevelResultFlowController : IDisposable
{
    const string LEVEL_REVIVE_POPUP_KEY = "CoreGameplay/level_revive";
    const string LEVEL_WIN_POPUP_KEY = "CoreGameplay/win_level_popup";
    /// <summary>
    /// Names the lock that HandleLevelWon sets. It is lifted in OnAreaOverPlayed for normal levels,
    /// in GotoResult, and in Dispose if the scene goes before either.
    /// </summary>
    const string WIN_LEVEL_INPUT_LOCK_KEY = "win_level";

    readonly GameplayContext _gameplayContext;
    readonly IPopupSystem _popupSystem;
    readonly InputLockService _inputLockService;
    readonly WinStreakManager _winStreakManager;
    readonly WeeklyManager _weeklyManager;
    readonly BankManager _bankManager;
    readonly ChaseManager _chaseManager;
    readonly DailyLevelStreakManager _dailyLevelStreakManager;
    readonly StampManager _stampManager;
    readonly SeasonManager _seasonManager;
    readonly LevelLoss _levelLoss;
    readonly LevelAnalyticsReporter _analyticsReporter;
    readonly LevelTutorialController _tutorialController;
    readonly LevelView _view;
    readonly GameplayAnalyticsBlackboard _gameplayAnalyticsBlackboard;

    public LevelResultFlowController(
        GameplayContext context, IPopupSystem popups, InputLockService inputLocks, WinStreakManager winStreak, WeeklyManager weekly, BankManager bank, ChaseManager chase,
        DailyLevelStreakManager dailyStreak, StampManager stamps, LevelAnalyticsReporter analytics, LevelTutorialController tutorials, LevelView view, GameplayAnalyticsBlackboard blackboard,
        SeasonManager seasons, LevelLoss levelLoss)
    {
        (_gameplayContext, _popupSystem, _inputLockService, _winStreakManager, _weeklyManager) = (context, popups, inputLocks, winStreak, weekly);
        (_analyticsReporter, _tutorialController, _view, _gameplayAnalyticsBlackboard) = (analytics, tutorials, view, blackboard);
        (_bankManager, _chaseManager, _dailyLevelStreakManager, _stampManager, _seasonManager, _levelLoss) = (bank, chase, dailyStreak, stamps, seasons, levelLoss);
        context.LevelOver += OnLevelResult;
        context.LevelFailedConfirmed += OnFailConfirmed;
    }

    static GameData Player => GameData.Instance;

    public void Dispose()
    {
        _gameplayContext.LevelOver -= OnLevelResult;
        _gameplayContext.LevelFailedConfirmed -= OnFailConfirmed;
        _inputLockService.RemoveLock(WIN_LEVEL_INPUT_LOCK_KEY);
    }

    void OnLevelResult(bool success)
    {
        CloseWindows();
        if (success)
            HandleLevelWon();
        else
            HandleLevelFailed();
    }

    void HandleLevelFailed()
    {
        // The saved play goes at once, but streaks and fail counts stay untouched until
        // OnFailConfirmed, since the player may still revive.
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        GameSoundMgr.PlayAudio(GameAudioType.Die);
        Open(LEVEL_REVIVE_POPUP_KEY).Forget();
    }

    void OnFailConfirmed()
    {
        // LevelLoss.Book expects to be called in a stored step, so that its changes are kept
        // together with the reset of the ad limit.
        Preferences.Current.Together(() =>
        {
            RVCapMgr.Instance.ResetRVLimited();
            _levelLoss.Book(isGivenUp: false);
        });
        _analyticsReporter.ReportLevelFailed();
        _gameplayAnalyticsBlackboard.Reset();
    }

    void HandleLevelWon()
    {
        GameSoundMgr.PlayAudio(GameAudioType.Win);
        // Blocks input during the board's farewell, so that taps can't interfere before the next
        // step is ready.
        _inputLockService.AddLock(WIN_LEVEL_INPUT_LOCK_KEY, timeoutSeconds: 0);
        _tutorialController.SetScaleTutorialActive(false);
        _gameplayAnalyticsBlackboard.LevelScrewsLeft = VsqAnalyticsMgr.Instance.TotalScrewsLeft = 0;
        // Booking comes before reports and animations: Report reads the CurId that BookWin has
        // raised, and a scene left early has its win already.
        Preferences.Current.Together(BookWin);
        // Whoever hears of it can't keep the player from their result.
        App.Current.Journal.Guard(Report);
        // Guarded apart from Report, so that a failure in one doesn't keep the other from running.
        App.Current.Journal.Guard(() => _weeklyManager.OnLevelCompleted(_gameplayContext.Mode));
        _gameplayContext.LevelArea!.PlayAreaOver(OnAreaOverPlayed);
        // Cleared only after Report has run, so that the reports can still use the figures of this
        // level.
        _gameplayAnalyticsBlackboard.Reset();
    }

    // The coins wait for the player to take them, as they are or multiplied.
    void BookWin()
    {
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        // Set aside rather than added to the player's coins. When a completed room skips the win
        // popup, OnFurnitureMovedIn settles them.
        Player.AddDelayGoldCount(_gameplayContext.Reward);
        _dailyLevelStreakManager.OnLevelWon();
        // Runs before the normal case below raises CurId, so the streak gets the id from before
        // this win. Moving it down would pass the next level instead.
        _winStreakManager.AddWinStreak(Player.CurId);
        _bankManager.AddBankProgress(_bankManager.GetDeltaCount(_gameplayContext.AreaId));
        switch (_gameplayContext.Mode)
        {
            case ELevelMode.kTheme:
                ThemeMgr.Instance.CurrentActivity?.SetChallengeFinish();
                break;
            case ELevelMode.kChallenge:
                ChallengeManager.Instance.OnChallengeComplete();
                break;
            // Only a normal level moves the main road. Winning level 9 with CurId 9 gives 10; with
            // CurId 12 it stays 12, as the larger number wins.
            case ELevelMode.kNormal:
                Player.SetLevelInfos(_gameplayContext.Id, isSuccess: true, _gameplayContext.CurGamePlayMode, _gameplayContext.Mode);
                // Another device may have gone further meanwhile.
                Player.SetCurId(Math.Max(Player.CurId, _gameplayContext.Id + 1), saveToCloud: true);
                Player.SetCurWinTimes(Player.GetCurWinTimes() + 1);
                _seasonManager.AddFinishLevelNum(win: true);
                ThemeReminder.CountWonLevel();
                break;
        }
    }

    void Report()
    {
        switch (_gameplayContext.Mode)
        {
            case ELevelMode.kTheme:
                _analyticsReporter.ReportThemeWon();
                break;
            case ELevelMode.kChallenge:
                _analyticsReporter.ReportChallengeWon();
                break;
            case ELevelMode.kNormal:
                DynamicStoreProduct.FetchDynamicPackConfig().Forget();
                _analyticsReporter.ReportMainLevelWon();
                CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
                // CurId is the level reached by this win, not the one just played: after level 9
                // it looks for a skin at 10.
                if (Player.FindUnlockSkinByNormal(Player.CurId) is { } skin)
                    _analyticsReporter.ReportSkinUnlocked(skin.Id);
                break;
        }
    }

    void OnAreaOverPlayed()
    {
        // Themed and challenge levels bring no furniture, so they go straight to the result with
        // the input lock still on; GotoResult lifts it.
        if (_gameplayContext.Mode != ELevelMode.kNormal)
        {
            GotoResult();
            return;
        }
        // The room covers the screen, and may ask for a tap.
        _inputLockService.RemoveLock(WIN_LEVEL_INPUT_LOCK_KEY);
        _view.StartRoomUnlockAnimation(_gameplayContext.Id, OnFurnitureMovedIn);
    }

    // A room that is complete now is shown in the lobby.
    void OnFurnitureMovedIn()
    {
        // Kept on the player because the room is celebrated in another scene; the result popup is
        // then skipped.
        Player.IsShowRoomCompleted = Player.IsRoomCompleted(_view.GetUnlockCollect());
        if (!Player.IsShowRoomCompleted)
        {
            _view.FadeRoomPreview();
            GotoResult();
            return;
        }
        // The win popup isn't shown on this path, so the coins set aside in BookWin are paid out
        // and reported here, without a multiplier.
        Player.SyncDelayGoldCount();
        App.Current.Journal.Guard(() => VsqAnalyticsMgr.Instance.CollectLevelReward(_gameplayContext.Reward));
        UIUtility.GotoReturn();
    }

    /// <summary>
    /// Closes windows once more, as some may have opened during the animations, and lifts the lock
    /// before the first window that needs a tap.
    /// </summary>
    void GotoResult()
    {
        CloseWindows();
        _inputLockService.RemoveLock(WIN_LEVEL_INPUT_LOCK_KEY);
        _bankManager.ShowCollected(ShowPinatas);
    }

    /// <summary>
    /// TakeArrived is evaluated before the window is shown, and ShowDailyStreak is passed on as the
    /// step that follows it.
    /// </summary>
    void ShowPinatas() => PinataClaimMediator.Show(_chaseManager, _chaseManager.TakeArrived(), _gameplayContext.CurChaseCollectTarget, ShowDailyStreak);

    void ShowDailyStreak()
    {
        // When true comes back, the popup has taken over and ShowStampCard follows as its
        // callback; calling it here too would run the rest of the chain twice.
        if (!_dailyLevelStreakManager.TryShowMainPopupForLevelResult(won: true, ShowStampCard))
            ShowStampCard();
    }

    void ShowStampCard()
    {
        // The card appears only when a circle is finished, and without a close button, so that the
        // way on leads through its callback to the result.
        if (_stampManager.CheckFinishCircle())
            StampMediator.Show(_stampManager, OpenResult, showCloseBtn: false);
        else
            OpenResult();
    }

    void OpenResult() => Open(LEVEL_WIN_POPUP_KEY).Forget();

    /// <summary>Without its result the level would never end.</summary>
    async Task Open(string popup)
    {
        // Leaves only if the popup failed to show, the level is still over and no other popup is
        // open. A player who was revived meanwhile, or has another window to answer, stays here.
        if (!await _popupSystem.ShowPopup(new PopupData(popup)) && _gameplayContext.IsOver && !_popupSystem.IsAnyPopupOpen())
            UIUtility.GotoReturn();
    }

    /// <summary>
    /// Called when a level ends and again before its result, so that no settings, shop or give-up
    /// window stays over what comes next.
    /// </summary>
    void CloseWindows()
    {
        _popupSystem.CloseAllPopups();
        UIManager.Instance.CloseUI(BaseSettingMediator.s_view);
        UIManager.Instance.CloseUI(GiveupMediator.s_view);
        UIManager.Instance.CloseUI(ShopMediator.s_view);
        UIManager.Instance.CloseUI(StampMediator.s_view);
        UIManager.Instance.CloseUI(GuideMediator.s_view);
    }
}
