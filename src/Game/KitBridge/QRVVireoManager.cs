using Kit;
using Runtime;

namespace Game;

/// <summary>Starts the live-operations kit for this game, gives it its places in the lobby, and opens and closes its shop.</summary>
public sealed class QRVVireoManager : IDisposable
{
    /// <summary>Where the lobby and the level have buttons of the kit, and whose.</summary>
    static readonly Dictionary<string, EFeature> s_places = new()
    {
        ["top-left"] = EFeature.Offers,
        ["middle-left"] = EFeature.None,
        ["top-right"] = EFeature.Shop,
        [LevelUIController.LevelContainer] = EFeature.Shop,
        [PassBadge.PASS_WIDGET_CONTAINER_KEY] = EFeature.Pass,
    };

    readonly IPopupSystem _popupSystem;
    readonly LobbyCanvas _lobbyCanvas;
    readonly IPurchaseFlowPreferenceController _purchaseFlowPreference;
    readonly ILoaderRegistry _loaderRegistry;
    readonly GameplayContext _gameplayContext;
    readonly LevelRest _levelRest = new();
    bool _began;
    SceneObject? _shopIndicator;
    CancellationTokenSource? _delayedShopClose;

    public QRVVireoManager(
        IPopupSystem popupSystem, LobbyCanvas lobbyCanvas, IPurchaseFlowPreferenceController purchaseFlowPreference, ILoaderRegistry loaderRegistry,
        GameplayContext gameplayContext)
    {
        (_popupSystem, _lobbyCanvas, _purchaseFlowPreference, _loaderRegistry) = (popupSystem, lobbyCanvas, purchaseFlowPreference, loaderRegistry);
        _gameplayContext = gameplayContext;
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnHomeStart);
        _gameplayContext.LevelStarted += OnLevelStarted;
        GameData.Instance.CurIdChanged += OnCurIdChanged;
    }

    public event Action<ETriggeredBy>? ShopOpenned;
    public event Action? ShopClosed;

    public bool IsInitialized { get; private set; }
    public bool IsShopOpen { get; private set; }

    static QuorvinVireo Kit => QuorvinVireo.Api;

    /// <summary>Comes to an end also when the kit can't run; the game goes on without offers then.</summary>
    public async Task Begin()
    {
        if (_began)
            return;
        _began = true;
        var start = App.Current.Clock.RealNow;
        Kit.SetLevelGroupMapping(static _ => "normal");
        Kit.SetWindowParentAsRectTransform(true);
        Kit.SetPlaces(s_places);
        Kit.SetProperty("level", GameData.Instance.CurId);
        // Until the player is in the lobby, and its own windows are done.
        Kit.HoldsWindows = true;
        // They open by themselves, and may have been loaded too late. A level that waits for them rests.
        Kit.SetWindowCondition(
            model => model is not (OfferModel or CustomerSupportModel or PassStartModel or PassUnclaimedModel or RateUSModel)
                || _gameplayContext is not { IsEntered: true, IsPause: false });
        Kit.SetPurchaseType("iap", new FacadeIAP_PurcahseAction(_purchaseFlowPreference, _popupSystem, _loaderRegistry));
        try
        {
            await QvoCoreApi.Initialize(Kit);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"QuorvinVireo.Api.Initialize FAIL. {exception.Message}");
        }
        FindPlaces();
        FollowShop();
        ShowShop();
        QvoCoreApi.SetGameAsReady(Kit);
        IsInitialized = true;
        VsqAnalyticsMgr.Instance.ReportVireoStartupDuraton((long)((App.Current.Clock.RealNow - start) * 1000));
    }

    public bool IsShopAvailable() => Kit.Shop().IsShopAvailable();

    public void OpenShop(ETriggeredBy shouldActAs)
    {
        StopDelayedClose();
        if (!IsInitialized)
        {
            Log.Warn("QRVVireoManager: Cannot open shop, SDK not initialized yet.");
            return;
        }
        if (IsShopOpen)
            return;
        Kit.Shop().OpenShopWindow(shouldActAs);
        if (shouldActAs == ETriggeredBy.DeveloperApi)
            SetWidgetState(false);
    }

    /// <param name="delaySeconds">Another screen may need this long to cover it.</param>
    public void CloseShop(float delaySeconds = 0f)
    {
        StopDelayedClose();
        if (!IsInitialized)
            Log.Warn("QRVVireoManager: Cannot close shop, SDK not initialized yet.");
        else if (delaySeconds <= 0f)
            Kit.Shop().CloseShopWindow();
        else
            CloseShopDelayed(delaySeconds, (_delayedShopClose = new()).Token).Forget();
    }

    /// <summary>The sign that is to say when there is something for nothing in the shop.</summary>
    public void SetupShop(SceneObject indicator)
    {
        _shopIndicator = indicator;
        ShowIndicator();
    }

    /// <summary>Shows the shop's own button in the lobby.</summary>
    public void SetWidgetState(bool isShown) => _lobbyCanvas.ShopWidgetParent.Object.SetActive(isShown);

    public void Dispose()
    {
        StopDelayedClose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnHomeStart);
        _gameplayContext.LevelStarted -= OnLevelStarted;
        GameData.Instance.CurIdChanged -= OnCurIdChanged;
        Kit.Broadcaster.Remove<ShopOpenEvent>(OnShopOpened);
        Kit.Shop().LayoutChanged -= ShowShop;
        Kit.Shop().IndicatorChanged -= ShowIndicator;
    }

    void FindPlaces()
    {
        Kit.SetContainer("middle-left", _lobbyCanvas.MiddleLeft);
        Kit.SetContainer("top-left", _lobbyCanvas.TopLeft);
        Kit.Shop().SetParent(_lobbyCanvas.ShopParent, shouldStretch: true, isActive: false);
        QvoCoreApi.SetWindowParent(Kit, _lobbyCanvas.OfferParent);
    }

    void FollowShop()
    {
        Kit.Broadcaster.Add<ShopOpenEvent>(OnShopOpened);
        Kit.Shop().WindowHiddenEvent += OnShopClosed;
        // Its settings may come when the player is in the lobby already, and its layout may change there.
        Kit.Shop().LayoutChanged += ShowShop;
        Kit.Shop().IndicatorChanged += ShowIndicator;
    }

    void ShowShop()
    {
        Kit.SetContainer("top-right", _lobbyCanvas.ShopWidgetParent);
        if (!IsShopOpen)
            SetWidgetState(IsShopAvailable());
        ShowIndicator();
    }

    void ShowIndicator() => _shopIndicator.OrNull()?.SetActive(Kit.Shop().IsIndicatorActive());

    void OnShopOpened(ShopOpenEvent opened)
    {
        StopDelayedClose();
        _levelRest.Begin();
        IsShopOpen = true;
        _lobbyCanvas.IsShopOnTop = opened.TriggeredBy != ETriggeredBy.DeveloperApi;
        App.Current.Journal.Tell(ShopOpenned, listener => listener(opened.TriggeredBy));
    }

    void OnShopClosed()
    {
        _levelRest.End();
        IsShopOpen = false;
        SetWidgetState(IsShopAvailable());
        App.Current.Journal.Tell(ShopClosed, static listener => listener());
    }

    static void OnHomeStart(object? argument) => Kit.SetPreviousScreen(Consts.LOBBY);

    static void OnLevelStarted()
    {
        Kit.SetPreviousScreen(Consts.MAIN_LEVEL);
        Kit.HoldsWindows = true;
    }

    // Heard before the win is booked: a main level is one more, and those beside the road leave the number as it is.
    void OnLevelResult(object? result)
    {
        if (result is LevelFinishContext { IsSuccess: true })
            Kit.NotifyLevel("", GameData.Instance.WonLevels + (_gameplayContext.Mode == ELevelMode.kNormal ? 1 : 0));
    }

    static void OnCurIdChanged(int level) => Kit.SetProperty("level", level);

    async Task CloseShopDelayed(float seconds, CancellationToken token)
    {
        await Frames.Seconds(seconds, token);
        if (IsShopOpen)
            Kit.Shop().CloseShopWindow();
    }

    void StopDelayedClose()
    {
        _delayedShopClose?.Cancel();
        _delayedShopClose = null;
    }
}
