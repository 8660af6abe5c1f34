using Services;

namespace Kit;

public sealed partial class QuorvinVireo
{
    /// <summary>Whether the settings that came with the program count instead of the remote ones.</summary>
    public const bool IsLocalConfig = false;

    readonly List<(string Id, Func<CallToAction, CallToAction> Fallback)> _fallbackList = [];

    Task? _server;

    internal void SetRewardFallback(string id, Func<CallToAction, CallToAction> fallback) => _fallbackList.Add((id, fallback));

    /// <summary>Asks the server for newer content and for the time, once.</summary>
    internal Task AskServer() => _server ??= Task.WhenAll(
        Timed("AddressablesService.CheckAndUpdateCatalogAsync", AddressablesService.CheckAndUpdateCatalogAsync),
        Timed("ServerTimeFetcher.TrySyncServerTime", ServerTimeFetcher.TrySyncServerTime));

    /// <summary>Reads the settings and starts every feature, one after the other. Called once, when the game has registered what it has.</summary>
    internal async Task Initialize()
    {
        VireoUtil.LogRemoteConfigState();
        Publisher.Analytics.SetPredefinedParam(QvoConstants.VIREO_SDK_VERSION, QvoConstants.SDK_VERSION);
        OnCallToAction ??= DefaultOnCallToAction;
        WindowController.CreateWindowParent(IsWindowParentRectTransform);
        if (RewardCollectViewer.Instance == null)
            _packed.LoadPrefab<Template>("CollectEffectCamera")?.Copy();
        CallToAction.SetFallbackList(_fallbackList);
        // Before the server is asked, which can take seconds: who is told of a link later misses it.
        DeepLinkService.Listen();
        await AskServer();
        Products = VireoUtil.LoadAndDeserialize<IAPProductsGlobalData>(IsLocalConfig, "qvoIapProducts", "LocalConfig/iapConfig", "iap_products");
        if (VireoUtil.LoadAndDeserialize<DeepLinkConfig>(IsLocalConfig, "qvoDeepLinkConfig", "LocalConfig/DeepLink/Config") is { } links)
            DeepLinkService.Initialize(links);
        // Nothing of the start needs it, and it asks the server three times.
        PlayerIdentityService.InitializeAsync(
            VireoUtil.LoadAndDeserialize<PlayerIdentityConfig>(IsLocalConfig, "qvoPlayerIdentityConfig", "LocalConfig/PlayerIdentity/Config")).Forget();
        foreach (var feature in _features.OrderBy(feature => feature.InitializationOrder).ToArray())
        {
            // New settings may have come while the one before was starting.
            VireoUtil.LogRemoteConfigState();
            await Timed(feature.GetType().Name, () => feature.Initialize(IsLocalConfig));
        }
        BuildTriggers(IsLocalConfig);
        // Funnels count what is handed over now.
        Cashier.Open();
        VireoAnalytics.SendSdkInitialized();
        IsInitialized = true;
        DebugPanel.AddLines("Kit", AddDebugLines);
    }

    /// <summary>The game is on the screen and can show what the kit has for the player.</summary>
    internal void SetGameAsReady()
    {
        foreach (var feature in _features)
            App.Current.Journal.Guard(feature.SetGameAsReady);
        FireQueuedTriggers();
    }

    void AddDebugLines(IDebugPanel panel)
    {
        panel.CreateStatus("Core API IsWindowShown", () => this.IsWindowShown());
        panel.CreateDebugButton("Core API PauseWindowQueue", this.PauseWindowQueue);
        panel.CreateDebugButton("Core API UnpauseWindowQueue", this.UnpauseWindowQueue);
        panel.CreateDebugButton("Core API HideWindowContainer", this.HideWindowContainer);
        panel.CreateDebugButton("Core API ShowWindowContainer", this.ShowWindowContainer);
        foreach (var id in GameTriggerIds)
            panel.CreateDebugButton("Fire " + id, () => FireTrigger(id));
    }

    static async Task Timed(string step, Func<Task> run)
    {
        var clock = App.Current.Options.TimeProvider;
        var start = clock.GetTimestamp();
        await run();
        VireoLogger.LogTimeTaken($"Time taken for {step}", clock.GetElapsedTime(start));
    }
}
