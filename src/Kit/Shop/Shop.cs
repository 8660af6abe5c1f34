using Services;

namespace Kit;

/// <summary>The shop: the first of its layouts that runs. It opens in the queue of windows, or where the game has put it.</summary>
public sealed class Shop : FeatureSDKBase
{
    const string PropertiesKey = "qvoShopProperties";
    const int INIT_RETRY_MAX_COUNT = 5;

    readonly ShopAnalytics _analytics = new();
    List<ShopModel> _shopModels = [];
    ShopPendingWindowParent? _place;
    int _retryInitCount;

    public static Shop Current => App.Current.State<Shop>();

    /// <summary>Another of its layouts runs, or none. With settings that came late, the first one begins long after the start.</summary>
    public event Action? LayoutChanged;

    /// <summary>There is something new in it, or no longer.</summary>
    public event Action? IndicatorChanged;
    public event Action? WindowShownEvent;
    public event Action? WindowHiddenEvent;

    public override EFeature FeatureType => EFeature.Shop;

    /// <summary>After the offers that it shows.</summary>
    public override int InitializationOrder => 100;

    /// <summary>None while no layout runs.</summary>
    public ShopModel? ActiveModel => _shopModels.Find(model => model.CurrentActive);
    public string? GetShopId() => ActiveModel?.ID;
    public bool IsShopAvailable() => ActiveModel != null;
    public bool IsIndicatorActive() => ActiveModel?.ShouldShowIndicator == true;
    public bool IsShopWindowShown() => ShownWindow != null;

    static ShopWindowView? ShownWindow => QuorvinVireo.Api.WindowController.CurrentlyShownWindow.OrNull() as ShopWindowView;

    [StartHook]
    internal static void Register() => QuorvinVireo.Api.RegisterFeature(Current);

    public override void OnLevelChanged(int level) { }

    public override void SetGameAsReady() => _analytics.SetGameAsReady();

    public void OpenShopWindow(ETriggeredBy triggeredBy, string? customTriggeredBy = null) => ActiveModel?.ForcePop(triggeredBy, customTriggeredBy);

    public void CloseShopWindow() => ShownWindow?.Hide();

    /// <summary>Puts the window into a place of the game's own, also before it was ever made, whichever layout will run then.</summary>
    public void SetParent(Transform parent, bool shouldStretch, bool isActive)
    {
        if (IsShopWindowShown())
        {
            VireoLogger.LogError("Cannot set the shop parent while the shop window is active. Close the shop window before calling SetParent.");
            return;
        }
        _place = new(parent, shouldStretch, isActive);
        _shopModels.ForEach(Place);
    }

    protected override async Task<bool> OnInitialize(bool local)
    {
        var models = await ShopInitializer.Initialize(local);
        if (models.Count == 0)
        {
            VireoAnalytics.SendRemoteFetchFailed(EFeature.Shop, "config_empty");
            RetryInitialize(local).Forget();
            return false;
        }
        VireoAnalytics.SendRemoteFetchSuccess(EFeature.Shop);
        _shopModels = models;
        var windows = QuorvinVireo.Api.WindowController;
        windows.OpenWindowEvent += model => TellOf(model, WindowShownEvent);
        windows.CloseWindowEvent += model => TellOf(model, WindowHiddenEvent);
        _shopModels.ForEach(Follow);
        TellOfLayout();
        return true;
    }

    void Follow(ShopModel layout)
    {
        Place(layout);
        layout.ActivateEvent += _ => TellOfLayout();
        layout.DeactivateEvent += _ => TellOfLayout();
        layout.ShowIndicatorEvent += TellOfIndicator;
        layout.HideIndicatorEvent += TellOfIndicator;
    }

    void Place(ShopModel layout)
    {
        if (_place != null)
            ((ShopWindowController)QuorvinVireo.Api.WindowController.GetOrCreateController(layout)!).SetParent(_place);
    }

    void TellOfLayout() => App.Current.Journal.Tell(LayoutChanged, static listener => listener());

    void TellOfIndicator() => App.Current.Journal.Tell(IndicatorChanged, static listener => listener());

    static void TellOf(BaseEventModel model, Action? listeners)
    {
        if (model is ShopModel)
            App.Current.Journal.Tell(listeners, static listener => listener());
    }

    // The settings may not have come yet when the game started.
    async Task RetryInitialize(bool local)
    {
        if (_retryInitCount > INIT_RETRY_MAX_COUNT)
        {
            VireoLogger.LogWarning("Reached maximum retry count attempts");
            return;
        }
        _retryInitCount++;
        VireoLogger.Log("Retrying to fetch shop keys");
        await Publisher.Config.Fetch(PropertiesKey);
        await Frames.Next();
        await OnInitialize(local);
    }
}
