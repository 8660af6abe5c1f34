using Services;

namespace Game;

/// <summary>
/// The result of a won level, one thing after another: the wins in a row, the coins that the player may multiply, what they
/// got in the end, and the ways on.
/// </summary>
public sealed class WinLevelPopup : PopupView
{
    const string LOBBY_HIDE_LEVEL_KEY = "hide_lobby_button_until_level";

    [Authored] internal MultiplierCoinBar _multiplierCoinBar = null!;
    [Authored] internal WinStreakBannerUIController _winStreakBanner = null!;
    [Authored] internal WinLevelPopupRewards _rewards = null!;
    [Authored] internal WinLevelProgress _progress = null!;

    // Over the title: some stars for the eye, or all wins of a row that is complete. A row with gaps would look like a poor mark.
    [Authored] internal XRayStarCounterUI _starCounter = null!;
    [Authored] internal SceneObject _plainStars = null!;

    [Authored] internal Button _next = null!;
    [Authored] internal Button _lobby = null!;

    /// <summary>The toy that was taken apart, whole once more.</summary>
    [Authored] internal Image _toy = null!;

    /// <summary>Brings the rewards and the ways on.</summary>
    [Authored] internal string _nextStepTrigger = "NextStep";

    /// <summary>The popup's farewell, while the rewards are collected.</summary>
    [Authored] internal string _hideTrigger = "Hide";

    GameplayContext _gameplayContext = null!;
    WinStreakManager _winStreakManager = null!;
    BankManager _bankManager = null!;
    LevelIconProvider _icons = null!;
    DecorationEventGameplayController _decoration = null!;
    QRVVireoPassBridge? _pass;
    Sprite? _usualToy;

    public override string PopupName => "win_level";

    static int WonLevel => Math.Max(1, GameData.Instance.CurId - 1);

    bool IsMainLevel => _gameplayContext.Mode == ELevelMode.kNormal;

    /// <summary>This win made the row long enough.</summary>
    bool HasWonXRay => _winStreakManager.XRayIsActive && _winStreakManager.CheckShowStar();

    public void Construct(
        GameplayContext gameplayContext, WinStreakManager winStreakManager, BankManager bankManager, LevelIconProvider icons, DecorationEventGameplayController decoration,
        QRVVireoPassBridge? pass = null) =>
        (_gameplayContext, _winStreakManager, _bankManager, _icons, _decoration, _pass) = (gameplayContext, winStreakManager, bankManager, icons, decoration, pass);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _next.Interactable = _lobby.Interactable = false;
        var (next, lobby) = WaysOn(GameData.Instance.CurId, Publisher.Config.GetConfigValue(LOBBY_HIDE_LEVEL_KEY, 1), IsMainLevel && _pass is not { HasFtue: true });
        _next.Object.SetActive(next);
        _lobby.Object.SetActive(lobby);
        ShowStars();
        ShowToy().Forget();
        ShowWinStreak().Forget();
    }

    /// <summary>Which buttons lead on. New players are kept in the game.</summary>
    /// <param name="mayGoOn">Not after a level that has no next one, nor when something in the lobby waits to be shown.</param>
    internal static (bool Next, bool Lobby) WaysOn(int level, int lastWithoutLobby, bool mayGoOn) =>
        (mayGoOn || level <= lastWithoutLobby, level > lastWithoutLobby);

    protected override void OnCreated()
    {
        _usualToy = _toy.Sprite;
        _winStreakBanner.Completed += OnWinStreakCompleted;
        _multiplierCoinBar.Completed += OnMultiplierBarCompleted;
        _next.Clicked.Add(() => Leave(() => GoOn(IsMainLevel)).Forget());
        _lobby.Clicked.Add(() => Leave(GoToLobby).Forget());
    }

    void ShowStars()
    {
        _plainStars.SetActive(!HasWonXRay);
        _starCounter.Object.SetActive(HasWonXRay);
        if (HasWonXRay)
            _starCounter.Init(_winStreakManager);
    }

    async Task ShowToy()
    {
        _toy.Sprite = _usualToy;
        if (IsMainLevel && await _icons.GetAssetAsync(_gameplayContext.Id, EGameMode.Area) is { } icon && _toy.Exists())
            _toy.Sprite = icon;
    }

    async Task ShowWinStreak()
    {
        await Frames.Next(Life);
        if (!_winStreakManager.CheckShowWinStreak(WonLevel))
        {
            _winStreakBanner.SkipInstant();
            return;
        }
        var (steps, wins) = (_winStreakManager.GetWinStreakStageTotalCount(), _winStreakManager.GetWinStreakCount());
        if (_winStreakManager.CheckShowStar())
            _winStreakBanner.Init(steps, Math.Max(0, (wins - 1) % steps), (wins - 1) % steps + 1);
        else
            _winStreakBanner.InitFull(steps);
    }

    void OnWinStreakCompleted()
    {
        _winStreakBanner.Hide();
        _multiplierCoinBar.Init(_gameplayContext);
    }

    void OnMultiplierBarCompleted()
    {
        _next.Interactable = _lobby.Interactable = true;
        // One that the win has filled was seen a moment ago.
        var bankIncrease = _bankManager.IsBankOpened() && !_bankManager.IsMaxReached() ? _bankManager.GetDeltaCount(_gameplayContext.AreaId) : 0;
        _rewards.Load(
            _multiplierCoinBar.AwardedCoins, _multiplierCoinBar.BaseCoins, _multiplierCoinBar.AppliedMultiplier, bankIncrease, HasWonXRay);
        _rewards.ShowTokens(_decoration.AvailableAmount, _decoration.TokenAddress).Forget();
        _progress.Show(_gameplayContext.CurLevelWinProgress);
        _popupAnimator!.SetTrigger(_nextStepTrigger);
    }

    async Task Leave(Action goOn)
    {
        if (!_next.Interactable)
            return;
        _next.Interactable = _lobby.Interactable = false;
        _popupAnimator!.SetTrigger(_hideTrigger);
        _progress.Leave();
        if (ScopeRegistry.Instance.TryResolveInScope<LevelUIController>(GameplayUiInstaller.SCOPE_NAME, out var level))
            level.Hide();
        if (ScopeRegistry.Instance.TryResolveInScope<BadgeSpawner>(LobbyUiInstaller.SCOPE_NAME, out var badges))
            badges.PlayHide();
        await _rewards.PlayCollectAnimation();
        UIUtility.TryCoffeeBeforeInterAd(goOn);
        OnCloseButtonPressed();
    }

    internal static void GoToLobby()
    {
        if (!ThemeReminder.PopUpThemeOffer())
            UIUtility.GotoReturn(isRVMissed: true);
    }

    /// <param name="isMainLevel">The win counts for the boxes, which come first.</param>
    internal static void GoOn(bool isMainLevel) => WinMediator.Show(isMainLevel, static isPlaying =>
    {
        if (isPlaying)
            UIUtility.GotoNext(isRVMissed: true);
        else
            UIUtility.GotoReturn(isRVMissed: true);
    });
}
