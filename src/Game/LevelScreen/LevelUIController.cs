using Kit;
using Runtime;

namespace Game;

/// <summary>
/// Connects the level screen with the level: readies it at each start, leads the player in, lets boosters work, and
/// shows what happens on the board.
/// </summary>
public sealed partial class LevelUIController : IDisposable
{
    const int HardLevel = 2;
    const float NewsSeconds = 4f;

    /// <summary>Under this name the kit knows the place for buttons beside a level.</summary>
    internal const string LevelContainer = "level";

    readonly GameplayContext _gameplayContext;
    readonly ILevelManager _levelMgr;
    readonly PowerupInteractionController _powerupService;
    readonly ScrewInteractionController _screwService;
    readonly GameplayCameraController _cameraController;
    readonly WinStreakManager _winStreakManager;
    readonly ChaseManager _chaseManager;
    readonly IPopupSystem _popupSystem;
    readonly LevelAnalyticsReporter _analyticsReporter;
    readonly LevelTutorialController _tutorialController;
    readonly LevelView _view;
    readonly ResourceCollectedPresenter _resourceCollectedPresenter;
    readonly BankIntroduction _bankIntroduction;
    readonly QRVVireoRateUsBridge _rateUsBridge;
    readonly QRVVireoOffersBridge _offersBridge;
    readonly QRVVireoManager _vireoManager;

    /// <summary>Ends with the level on the screen: whatever waits for it goes no further.</summary>
    CancellationTokenSource _level = new();

    /// <summary>Those that the player had at the beginning of the level have come into it.</summary>
    bool _hasTimedBoosters;

    /// <summary>The player got another one since.</summary>
    bool _isTimedBoosterDue;

    public LevelUIController(
        LevelView view, GameplayContext context, ILevelManager levelMgr, PowerupInteractionController powerups, ScrewInteractionController screws,
        GameplayCameraController camera, WinStreakManager winStreak, ChaseManager chase, IPopupSystem popups, LevelAnalyticsReporter analytics,
        LevelTutorialController tutorials, ResourceCollectedPresenter collected, BankIntroduction bankIntroduction,
        QRVVireoRateUsBridge rateUsBridge, QRVVireoOffersBridge offersBridge, QRVVireoManager vireoManager)
    {
        (_view, _gameplayContext, _levelMgr, _powerupService, _screwService) = (view, context, levelMgr, powerups, screws);
        (_cameraController, _winStreakManager, _chaseManager, _popupSystem) = (camera, winStreak, chase, popups);
        (_analyticsReporter, _tutorialController, _resourceCollectedPresenter) = (analytics, tutorials, collected);
        (_bankIntroduction, _rateUsBridge, _offersBridge, _vireoManager) = (bankIntroduction, rateUsBridge, offersBridge, vireoManager);
        ListenToView();
        ListenToLevel();
        view.Object.SetActive(false);
    }

    static GameData Player => GameData.Instance;
    static Desktop Table => Desktop.Instance!;

    /// <summary>Takes the screen away, with the table on it.</summary>
    public void Hide()
    {
        LeaveLevel();
        _view.KillAllTweens();
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LEVEL_BLUR);
        Desktop.Instance.OrNull()?.Clear();
        _tutorialController.HideForLevelExit();
        _view.KillFlyObjects();
        _view.PlayHide();
    }

    public Transform? GetXRayTarget() => _view.GetXRayTarget();

    public void Dispose()
    {
        LeaveLevel();
        StopListeningToLevel();
    }

    /// <summary>The very first level has nothing but the board and its boxes.</summary>
    bool CanShowBoosters => _gameplayContext is not { Mode: ELevelMode.kNormal, AreaId: <= 1 };

    CancellationToken LeaveLevel()
    {
        _level.Cancel();
        _level = new();
        QuorvinVireo.Api.Pass().HoldsKeys = false;
        return _level.Token;
    }

    void OnLevelStart()
    {
        if (_gameplayContext.LevelArea.OrNull() is not { } area)
            return;
        var level = LeaveLevel();
        _hasTimedBoosters = false;
        QuorvinVireo.Api.Pass().HoldsKeys = true;
        _view.Object.SetActive(true);
        _view.ApplyInitialState();
        QuorvinVireo.Api.SetContainer(LevelContainer, _view.ShopPlace);
        ShowShop();
        _view.ShowGameInfo(Player.GMEnabled);
        _view.SetLevelNumber(_gameplayContext.Id);
        if (_gameplayContext.Mode == ELevelMode.kChallenge && ChallengeManager.Instance.NamePlayedDay() is { Length: > 0 } day)
            _view.SetLevelName(day);
        _tutorialController.SetScaleTutorialActive(false);
        _resourceCollectedPresenter.LockAppearAnimations();
        _view.SetZoomSlider(_cameraController.GetZoomProgress());
        _view.RefreshUnlockWrappers();
        RefreshBoosters();
        _analyticsReporter.ResetFeatureSteps();
        _analyticsReporter.ReportLevelStarted(_gameplayContext.Id, area);
        if (_gameplayContext.Mode == ELevelMode.kTheme)
            _view.ShowThemeProgressBar(ThemeMgr.Instance.CurrentActivity, _gameplayContext.Id);
        BringTable();
        Player.RVFreeHoleCount = Player.RVFreeHammerCount = Player.RVFreeCleanCount = 999;
        _view.SetZoomVisible(CanShowBoosters);
        ShowUnlockRole();
        _view.ShowHammerTip(false, CanShowBoosters);
        _tutorialController.HideAllTutorials();
        _screwService.CreateChaseScrews(_chaseManager.GetActiveLevelCollectableCount(_gameplayContext.Mode, _gameplayContext.Id));
        LeadIn(area, level).Forget();
    }

    void ShowShop() => _view.ShowShop(_vireoManager.IsShopAvailable());

    void BringTable()
    {
        Table.SetLocation(_view.DesktopAnchor);
        Table.BoxQueue.OpenOwnedBoxes();
        Table.BoxQueue.TryShowExtraBox();
        Table.BoxQueue.MoveInAgain();
    }

    // The lobby shows the furniture where it is what the player works for.
    void ShowUnlockRole()
    {
        if (_gameplayContext.Mode == ELevelMode.kNormal && !GameABTestMgr.IsOn(EGameOption.kIsLobbyUI) && Player.GetCurUnlockCollect() is { } item)
            _view.ShowUnlockRole(item, GetLevelProgress());
        else
            _view.HideUnlockRole();
    }

    // What would still have been shown comes too late. First the player sees what the level has brought.
    void OnLevelOver(bool isWon)
    {
        LeaveLevel();
        QuorvinVireo.Api.Pass().HoldsKeys = true;
    }

    float GetLevelProgress() => _gameplayContext.LevelArea.OrNull()?.GetScrewProgress() ?? 0f;

    /// <summary>What the player sees before they play, one thing after the other.</summary>
    async Task LeadIn(LevelArea area, CancellationToken level)
    {
        await Shown(_cameraController.ProductShow, level);
        _view.SetZoomSlider(_cameraController.GetZoomProgress());
        await ShownAtRest(done => _rateUsBridge.ShowOnLevelStart(Player.CurId, done), level);
        await ShownAtRest(_offersBridge.ShowOnLevelStart, level);
        if (!TakeContinued(area) && IsHardLevel())
            await Shown(_view.ShowHardTimer, level);
        await ShowTimeLimitedBoosters(level);
        _hasTimedBoosters = true;
        if (_winStreakManager.ShouldPopWinStreakTip())
            await ShownAtRest(done => ShowWinStreakTip(done).Forget(), level);
        QuorvinVireo.Api.Pass().HoldsKeys = false;
        OnRefreshXRay();
        _tutorialController.BeginScalePacing();
        if (_gameplayContext.Mode != ELevelMode.kNormal)
            return;
        _tutorialController.SetScaleTutorialActive(false);
        if (Player.GetRollCount() > 0)
            await ShownAtRest(static done => UpdateRollMediator.Show(done, uiSource: ""), level);
        _tutorialController.ShowClickScrewTutorial(_gameplayContext.AreaId < 2);
        await Shown(_view.TryDisplayUnlocks, level);
        _tutorialController.SetScaleTutorialActive(true);
        if (ObstacleNews.Take(area) is { } news)
            _view.ShowPropTip(news, NewsSeconds);
        _bankIntroduction.TryShow(static () => { });
    }

    // The level rests meanwhile. One that is lost under the window may be bought back, so the rest ends with the wait for it.
    async Task ShownAtRest(Action<Action> show, CancellationToken level)
    {
        _levelMgr.Pause();
        try
        {
            await Shown(show, level);
        }
        finally
        {
            _levelMgr.Resume();
        }
    }

    Task ShowTimeLimitedBoosters(CancellationToken level)
    {
        var hasBox = Table.BoxQueue.LimitedBoxUsed || Table.BoxQueue.IsLimitedBoxUnlock();
        var hasHole = Table.HoleQueue.IsLimitedHoleUnlock();
        _resourceCollectedPresenter.UnlockAppearAnimationsAsync(LimitedPromptMediator.ShouldShow(hasBox, hasHole)).Forget();
        return Shown(done => LimitedPromptMediator.Show(hasBox, hasHole, done), level);
    }

    async Task ShowWinStreakTip(Action done)
    {
        if (!await _popupSystem.ShowPopup(new PopupData(WinStreakPopup.Address, _ => done())))
            done();
    }

    /// <summary>Whether the player goes on with a board on which they had begun; asked once.</summary>
    static bool TakeContinued(LevelArea area)
    {
        var left = area.IsAllTakeCompleted ? 0 : area.GetLeftScrewCount();
        if (!RecordPlayDataMgr.Instance.IsTipContinue || left >= area.SumScrewCount)
            return false;
        RecordPlayDataMgr.Instance.IsTipContinue = false;
        return true;
    }

    static bool IsHardLevel() => Player.FlowMode == ELevelMode.kNormal
        && ConfigPool.Get<ConfigTables.LevelConfig>().GetLevelByID(Player.GetCurConfigId())?.Difficulty == HardLevel;

    // What is shown calls back when it has gone, or is taken away with the level.
    static Task Shown(Action<Action> show, CancellationToken level)
    {
        var done = new TaskCompletionSource();
        show(() => done.TrySetResult());
        return done.Task.WaitAsync(level);
    }
}
