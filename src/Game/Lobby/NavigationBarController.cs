using Kit;
using Runtime;

namespace Game;

/// <summary>Shows the bar of tabs while the player is in the lobby, and what each tab stands for.</summary>
public sealed class NavigationBarController : IDisposable
{
    const string PREFAB_PATH = "lobby/navigation-bar";

    readonly LobbyCanvas _lobbyCanvas;
    readonly IGameModeController _gameModeController;
    readonly LobbyContentController _contentController;
    readonly QRVVireoManager _vireoManager;
    readonly GameplayContext _gameplayContext;
    readonly ILevelPreview _levelPreview;
    readonly IPrefabProvider _prefabProvider = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Addressable);

    NavigationBarView? _instance;
    bool _isCreatingInstance;
    bool _isChallengeLocked = true;

    /// <summary>The lobby opens with it the next time, too.</summary>
    ENavigationBarButtonId _lastNavigationButtonId = ENavigationBarButtonId.Home;

    /// <summary>The player is in the lobby, whether the bar has come or not.</summary>
    bool _isWanted;

    bool _isHidden = true;

    /// <summary>Behind the shop.</summary>
    Motion? _roomLeaving;

    public NavigationBarController(
        LobbyCanvas lobbyCanvas, IGameModeController gameModeController, LobbyContentController contentController, QRVVireoManager vireoManager,
        GameplayContext gameplayContext, ILevelPreview levelPreview)
    {
        (_lobbyCanvas, _gameModeController, _contentController, _vireoManager) = (lobbyCanvas, gameModeController, contentController, vireoManager);
        (_gameplayContext, _levelPreview) = (gameplayContext, levelPreview);
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnHomeStart);
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_SWITCH, OnHomeSwitch);
        gameplayContext.LevelStartedLoading += OnLevelStartedLoading;
        gameplayContext.LevelStarted += OnLevelStarted;
        levelPreview.PreviewLevelStarted += OnHomeOut;
        vireoManager.ShopOpenned += OnShopOpened;
        vireoManager.ShopClosed += OnShopClosed;
    }

    public void Hide(bool animated)
    {
        _isWanted = false;
        if (_isHidden)
            return;
        _isHidden = true;
        _instance.OrNull()?.Hide(animated);
    }

    /// <summary>Goes to a tab, if it's open.</summary>
    public void SwitchScreen(ENavigationBarButtonId id)
    {
        // What it sells comes over the network.
        if (id == ENavigationBarButtonId.Shop && !_vireoManager.IsShopAvailable())
            UIUtility.ShowToast("You need internet access to open the shop.");
        else
            _instance.OrNull()?.SwitchScreen(id);
    }

    public void Dispose()
    {
        _roomLeaving?.Stop();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnHomeStart);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_SWITCH, OnHomeSwitch);
        _gameplayContext.LevelStartedLoading -= OnLevelStartedLoading;
        _gameplayContext.LevelStarted -= OnLevelStarted;
        _levelPreview.PreviewLevelStarted -= OnHomeOut;
        _vireoManager.ShopOpenned -= OnShopOpened;
        _vireoManager.ShopClosed -= OnShopClosed;
    }

    void OnHomeStart(object? _)
    {
        // The last visit may not have ended with a level.
        Hide(animated: false);
        _isWanted = true;
        Show().Forget();
    }

    void OnHomeSwitch(object? function)
    {
        if (function is EFuncType.kChallenge)
            SwitchScreen(ENavigationBarButtonId.Challenges);
    }

    // Other buttons lead to the shop as well, and the player may close it by itself; the bar says where they are.
    void OnShopOpened(ETriggeredBy _)
    {
        if (!_isHidden && _lastNavigationButtonId != ENavigationBarButtonId.Shop)
            SwitchScreen(ENavigationBarButtonId.Shop);
    }

    void OnShopClosed()
    {
        if (!_isHidden && _lastNavigationButtonId == ENavigationBarButtonId.Shop)
            SwitchScreen(ENavigationBarButtonId.Home);
    }

    // The player may have to wait for the board, and has left the lobby by then.
    void OnLevelStartedLoading()
    {
        if (_gameplayContext.IsEntered)
            Hide(animated: false);
    }

    void OnLevelStarted() => Hide(animated: false);
    void OnHomeOut() => Hide(animated: true);

    async Task Show()
    {
        if (_instance.IsMissing() && !_isCreatingInstance)
            await CreateInstance();
        if (!_isWanted || !_isHidden || _instance.OrNull() is not { } bar)
            return;
        _isHidden = false;
        if (_isChallengeLocked)
        {
            _isChallengeLocked = !GameData.Instance.IsFuncUnlock(EFuncType.kChallenge);
            bar.GetButtonById(ENavigationBarButtonId.Challenges)?.SetOpeningLevel(GameData.Instance.FirstLevelWithChallenges);
            bar.SetLockedState(_isChallengeLocked, ENavigationBarButtonId.Challenges);
        }
        SwitchContent(_lastNavigationButtonId, waitForDelay: true, isTransition: true);
        bar.Show(isAnimated: true);
    }

    async Task CreateInstance()
    {
        _isCreatingInstance = true;
        try
        {
            var template = await _prefabProvider.LoadPrefabAsync<Template>(PREFAB_PATH);
            _instance = template?.Copy(_lobbyCanvas.Canvas.Transform).Get<NavigationBarView>();
        }
        finally
        {
            // A bar that couldn't come is tried again at the next visit.
            _isCreatingInstance = false;
        }
        if (_instance == null)
            return;
        // Over the lobby's screens, and below the offers that open there.
        _instance.Transform.SiblingIndex = _lobbyCanvas.OfferParent.SiblingIndex;
        _instance.ScreenChanged += OnScreenChanged;
        _instance.NavigationButtonPressed += SwitchScreen;
        _instance.Initialize();
        if (_instance.GetButtonById(ENavigationBarButtonId.Shop) is { } shop)
            _vireoManager.SetupShop(shop.RedPoint.Object);
    }

    void OnScreenChanged(ENavigationBarButtonId id) => SwitchContent(id, waitForDelay: false, isTransition: false);

    void SwitchContent(ENavigationBarButtonId id, bool waitForDelay, bool isTransition)
    {
        _lastNavigationButtonId = id;
        // One that was opened by another button is left by its own, and the room is seen while it goes.
        var isShopComing = id == ENavigationBarButtonId.Shop && !_vireoManager.IsShopOpen;
        _contentController.UpdateContent((ELobbyContentId)id, waitForDelay, isTransition);
        HideRoom(isShopComing, isHome: id == ENavigationBarButtonId.Home);
        if (id != ENavigationBarButtonId.Shop)
            _gameModeController.SetGameMode(id == ENavigationBarButtonId.Home ? EGameMode.Area : EGameMode.Challenges);
    }

    // The shop leaves the game's mode as it is, by which the room comes and goes. Nobody sees it there, and it needn't be drawn.
    void HideRoom(bool isShopComing, bool isHome)
    {
        if (_gameModeController.CurrentGameMode != EGameMode.Area)
            return;
        var wasHidden = _roomLeaving != null;
        _roomLeaving?.Stop();
        _roomLeaving = isShopComing ? Motion.After(HomeView.PageComes, () => _levelPreview.Preview(false)) : null;
        if (wasHidden && isHome)
            _levelPreview.Preview(true);
    }
}
