/*
 * Starts the analytics publisher and then the live-operations kit, and joins both to the demo's
 * labels, tabs and testers' panel. OnCreated fills the amounts and calls Initialize, which starts
 * the publisher; its BecameReady event leads to OnReady. There reward types, purchase types and
 * properties are registered before the kit's own initialisation is awaited, while window parent,
 * offers and shop follow after it. OnDoneEvent is raised once all of that stands, and the debug
 * lines come last.
 */
using Kit;
using Services;

namespace Gallery;

/// <summary>
/// The live-operations kit without a game around it: play money, places for its buttons, a shop behind a tab. What a game
/// has to say to the kit stands here in its order. The testers' panel fires the triggers that bring the offers.
/// </summary>
sealed class GenericDemo : Component
{
    [Authored] internal Transform _collectRewardHolder = null!;
    [Authored] internal DemoLevelManager _demoLevelManager = null!;
    [Authored] internal Text _amountGems = null!;
    [Authored] internal Text _amountCash = null!;
    [Authored] internal Text _amountCoins = null!;
    [Authored] internal ScreenSwitcherView _screenSwitcher = null!;
    [Authored] internal Transform _shopParent = null!;
    [Authored] internal Transform _topRightContainer = null!;
    [Authored] internal Transform _offerWidgetParent = null!;
    [Authored] internal Transform _passWidgetParent = null!;
    [Authored] internal Transform _keyParent = null!;
    [Authored] internal Transform _windowParent = null!;
    [Authored] internal SceneObject _customIndicator = null!;

    /// <summary>Where its events belong, test or release; empty leaves that to the publisher.</summary>
    [Authored] internal string _environmentName = "";

    /// <summary>
    /// Set by the first Initialize, so that later calls neither subscribe OnReady again nor restart
    /// the publisher.
    /// </summary>
    bool _startInitialization;
    /// <summary>
    /// Shared by both time measurements: StartClock overwrites it when the second one begins.
    /// </summary>
    long _startedAt;
    /// <summary>
    /// Health and damage start at 0, are sent to the kit in OnReady and change only through the
    /// debug buttons.
    /// </summary>
    int _health;
    int _damage;

    /// <summary>Everything has been said to the kit.</summary>
    public event Action? OnDoneEvent;

    static QuorvinVireo Api => QuorvinVireo.Api;

    public void Initialize()
    {
        if (_startInitialization)
            return;
        _startInitialization = true;
        App.Current.State<Picture>().FrameRate = 60;
        DebugView.Init();
        // Subscribed before Start below, so the signal can't come before there is a listener. The
        // event doesn't wait for the task, hence Forget.
        Publisher.Analytics.BecameReady += () => OnReady().Forget();
        StartClock();
        // An empty name sets no parameter. Otherwise it has to be set before Start.
        if (_environmentName != "")
            Publisher.Analytics.SetPredefinedParam("CvxVsqEnvironmentName", _environmentName);
        Publisher.Analytics.Start();
    }

    /// <summary>
    /// Rewrites all three labels, whichever purse changed, since the change events share this one
    /// handler.
    /// </summary>
    public void UpdateCurrencyView()
    {
        _amountGems.Value = $"{TestGemsReward.Pref}";
        _amountCoins.Value = $"{TestCoinsReward.Pref}";
        _amountCash.Value = $"{TestCashReward.Pref}";
    }

    /// <summary>
    /// The arms are tried in order, so the second one covers 2 to 5: level 1 is normal, 2 and 5 are
    /// hard, 6 is super hard.
    /// </summary>
    public static string GroupOf(int level) => level switch
    {
        < 2 => "normal_levels",
        <= 5 => "hard_levels",
        _ => "super_hard_levels",
    };

    protected override void OnCreated()
    {
        TestCoinsReward.OnChanged += UpdateCurrencyView;
        TestCashReward.OnChanged += UpdateCurrencyView;
        TestGemsReward.OnChanged += UpdateCurrencyView;
        App.Current.Scenes.Keep(Object);
        // The events only tell of changes, so the first amounts are written here.
        UpdateCurrencyView();
        Initialize();
    }

    /// <summary>
    /// Runs when the publisher is ready. The order matters: what stands above the awaited call is
    /// known to the kit while it initialises, and what stands below relies on that having finished.
    /// </summary>
    async Task OnReady()
    {
        LogTimeTaken("Calvix Initialized!");
        Api.SetLevelGroupMapping(GroupOf);
        Api.SetWindowParentAsRectTransform(true);
        Api.SetRewardType("cash", new TestCashReward());
        Api.SetRewardType("coins", new TestCoinsReward());
        Api.SetRewardType("tickets", new TestTicketsReward());
        Api.SetRewardType("gems", new TestGemsReward());
        Api.SetRewardType("unconsumable_mega_reward_1", new TestMega1Reward());
        Api.SetRewardType("unconsumable_mega_reward_2", new TestMega2Reward());
        // Both names lead to the same kind of purchase action, each with an instance of its own.
        Api.SetPurchaseType("cash", new Cash_PurchaseAction());
        Api.SetPurchaseType("hc", new Cash_PurchaseAction());
        Api.SetCollectRewardHolder(_collectRewardHolder);
        Api.SetProperty("health", _health);
        Api.SetProperty("damage", _damage);
        Api.SetContainer("shop", _shopParent);
        // Restarted here, so that the second figure covers the kit's initialisation alone and not
        // the wait for the publisher.
        StartClock();
        await QvoCoreApi.Initialize(Api);
        LogTimeTaken("Vireo Initialized!");

        QvoCoreApi.SetWindowParent(Api, _windowParent);
        QvoCoreApi.SetGameAsReady(Api);
        Api.Pass().SetKeyParent(_keyParent);
        Api.SetProperty("level", 4);
        // Offers pause while the container for their buttons is set and resume once it is there.
        Api.Offers().StopShowingOffers();
        Api.SetContainer("bottom-left", _offerWidgetParent);
        Api.Offers().StartShowingOffers();
        FollowShop();
        // The same column as for "bottom-left", so buttons for either place end up together.
        Api.SetContainer("top-left", _offerWidgetParent);
        Api.SetContainer("top-center", _passWidgetParent);
        Api.SetContainer("top-right", _topRightContainer);
        // Raised after the last container is set, so a trigger fired by a listener finds places
        // for its widgets.
        OnDoneEvent?.Invoke();
        DebugPanel.AddLines("Demo", AddDebugFunctions);
    }

    /// <summary>
    /// Joins tabs and shop in both directions. The tabs open and close the shop, and the shop's
    /// events colour the tabs. This can't run in circles, because the Activate methods only tint
    /// and raise no event.
    /// </summary>
    void FollowShop()
    {
        var shop = Api.Shop();
        // Below the tabs, so that they lead back.
        shop.SetParent(_shopParent, shouldStretch: true, isActive: false);
        _screenSwitcher.OnMainScreenButton += shop.CloseShopWindow;
        _screenSwitcher.OnShopScreenButton += () => shop.OpenShopWindow(ETriggeredBy.WidgetClick);
        shop.WindowShownEvent += _screenSwitcher.ActivateShopScreen;
        shop.WindowHiddenEvent += _screenSwitcher.ActivateMainScreen;
        // Sets the dot once by hand, since the event reports only later changes.
        _customIndicator.SetActive(shop.IsIndicatorActive());
        shop.IndicatorChanged += () => _customIndicator.SetActive(shop.IsIndicatorActive());
    }

    void AddDebugFunctions(IDebugPanel panel)
    {
        panel.CreateStatus("cash", static () => TestCashReward.Pref);
        panel.CreateStatus("coins", static () => TestCoinsReward.Pref);
        panel.CreateStatus("tickets", static () => TestTicketsReward.Pref);
        panel.CreateStatus("gems", static () => TestGemsReward.Pref);
        panel.CreateStatus("unconsumable_mega_reward_1", static () => TestMega1Reward.Pref);
        panel.CreateStatus("unconsumable_mega_reward_2", static () => TestMega2Reward.Pref);
        panel.CreateDebugButton("Earn 1000 coins", static () => TestCoinsReward.Pref += 1000);
        panel.CreateDebugButton("Give 500 cash", static () => Grant("cash", "500"));
        // These names must match the gameTriggerId values in DemoPage, or the buttons fire
        // something that isn't configured.
        foreach (var trigger in new[] { "personal-trigger", "decoy-trigger", "endless-trigger" })
            panel.CreateDebugButton($"Fire {trigger}", () => QvoCoreApi.FireTrigger(Api, trigger));
        // Each pass has its own step, so the two buttons keep +1 and -1, and the format shows the
        // sign. From 0, a tap on the first stores 1 and sends 1.
        foreach (var step in new[] { 1, -1 })
            panel.CreateDebugButton($"Set property health {step:+0;-0}", () => Api.SetProperty("health", _health += step));
        foreach (var step in new[] { 1, -1 })
            panel.CreateDebugButton($"Set property damage {step:+0;-0}", () => Api.SetProperty("damage", _damage += step));
        panel.CreateStatus("health", () => _health);
        panel.CreateStatus("damage", () => _damage);
        panel.CreateDebugButton("Increase Level", _demoLevelManager.IncreaseLevel);
    }

    /// <summary>
    /// Grants a reward by the name it was registered under in OnReady. A name that the kit doesn't
    /// know does nothing.
    /// </summary>
    static void Grant(string type, params string[] arguments)
    {
        if (QvoCoreApi.TryGetRewardAction(Api, type, out var action))
            action.Grant(arguments, 1);
    }

    void StartClock() => _startedAt = App.Current.Options.TimeProvider.GetTimestamp();

    void LogTimeTaken(string message) => VireoLogger.LogTimeTaken(message, App.Current.Options.TimeProvider.GetElapsedTime(_startedAt));
}
