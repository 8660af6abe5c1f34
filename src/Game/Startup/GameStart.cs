/*
 * Runs the start as one sequence from the first frame: local steps, a check that the build may
 * run, the waits for outside services, the features, and at last the play scene. Steps that finish
 * at once go through Try, which logs an exception and goes on; steps that take time go through
 * Await, which also limits how long they are waited for. The order matters, since the switches
 * decide whether the start goes on, and the features must have begun before the wrapper scene
 * loads. OnAreaLoaded then hands over to AreaMgr, which takes the start picture away.
 */
using System.Globalization;
using Autofac;
using Kit;
using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>
/// Takes the game from the moment at which the runtime stands to its first screen. Nothing that it waits for can keep the
/// player out: each wait ends, and what fails or comes too late is told in one line and left behind.
/// </summary>
public sealed class GameStart : Component
{
    /// <summary>
    /// All five are seconds of real time for Await. The first three waits overlap and together take
    /// about 9 s at most, not 19; the boards and the offers follow one after the other and can add
    /// 3 and 10.
    /// </summary>
    const float AnalyticsPatience = 5f;
    const float CloudPatience = 5f;
    const float SettingsPatience = 9f;
    const float BoardsPatience = 3f;
    const float OffersPatience = 10f;
    const int On = 1;
    const int Off = 0;

    ILifetimeScope _services = null!;
    ISceneLoadingService _sceneLoadingService = null!;
    StopwatchRegistry _stopwatchRegistry = null!;

    /// <summary>What begins with the game, in this order.</summary>
    internal IReadOnlyList<FeatureStart> Features { get; set; } = FeatureOrder.All;

    static AnalysisManager Analysis => VantorSdkCenter.Instance.AnalysisMgr;

    /// <summary>
    /// Has to be called before the first frame, because Run uses these services from then on.
    /// </summary>
    public void Construct(ILifetimeScope services, ISceneLoadingService sceneLoadingService, StopwatchRegistry stopwatchRegistry) =>
        (_services, _sceneLoadingService, _stopwatchRegistry) = (services, sceneLoadingService, stopwatchRegistry);

    protected override void OnFirstFrame() => Run().Forget();

    async Task Run()
    {
        Try("The start picture", LoadingMediator.OpenLoading);
        Try("The testers' panel", DebugView.Init);
        Try("The way between the screens", () => AppFacade.Instance.RegisterGlobalMediator(new GameManager(_sceneLoadingService)));
        // Must come before IsAllowed: a switch that was never set reads as -1, which is not On,
        // and the start would end there.
        Try("The switches", SetSwitches);
        Try("The rules for adverts", RequestAdvertRules);
        if (!IsAllowed())
            return;
        Try("The player's clock", static () => GameData.Instance.OnSecondTimer());
        await HearFromOutside();
        await EnterScene();
    }

    // Nobody outside waits for another, and what comes next is read meanwhile.
    async Task HearFromOutside()
    {
        // Begins at once but is awaited only at the end of the method, like the two below, so that
        // their times run side by side and the scenes are prepared meanwhile.
        var analytics = Await("the analytics", AnalyticsPatience, _ => Frames.Until(static () => Analysis.InitProgress() >= 1f, Life));
        var (copy, settings) = (SignIn(), FetchSettings());
        Try("The offers' server", static () => QvoCoreApi.AskServer(QuorvinVireo.Api));
        _sceneLoadingService.Prepare(SceneNameConstants.WRAPPER);
        _sceneLoadingService.Prepare(SceneNameConstants.AREA);
        AssetBundleManager.LoadResourcesQAsync([("Level", "Desktop"), ("Audio", "bg")]).Forget();
        await analytics;
        await copy;
        await settings;
    }

    static void SetSwitches()
    {
        foreach (var row in ConfigPool.Get<FuncSwitchConfig>().Datas)
            SwitchManager.Instance.SetSwitch(row.EnumType, row.State);
        // Turned round: an AdSwitch of 1 gives ADS 0, and any other value gives 1. It comes after
        // the loop so that the player's own choice wins over a row for ADS in the table.
        SwitchManager.Instance.SetSwitch((int)SwitchState.ADS, GameData.Instance.AdSwitch == On ? Off : On);
    }

    /// <summary>A build that isn't valid any more doesn't get past its start picture.</summary>
    static bool IsAllowed()
    {
        // Only a 1 lets the game go on; 0 and the -1 of a missing row both stop it.
        var isAllowed = SwitchManager.Instance.GetSwitch((int)SwitchState.VALID) == On;
        Log.Info("Toggle Game Access Permission Status : " + (isAllowed ? "On" : "Off"));
        return isAllowed;
    }

    async Task SignIn()
    {
        // A cloud that always answers late would never give anything back.
        Try("The copy that the cloud gave last", GameData.Instance.ApplyGameData);
        _stopwatchRegistry.StartWatch(StopwatchConst.AUTH_DURATION);
        // The token goes on to the loading, which can tell by it that the start has already moved
        // on without the cloud's copy.
        await Await("the player's copy in the cloud", CloudPatience, static async tooLate =>
        {
            if (await SocialManager.Instance.Authenticate())
                await SocialManager.Instance.LoadGameDataFromCloud(tooLate);
        });
        // Reached after a timeout as well, so the reported duration then is about the 5 s of
        // patience.
        _stopwatchRegistry.StopWatch(StopwatchConst.AUTH_DURATION);
    }

    async Task FetchSettings()
    {
        // Set by the analytics' callback and polled each frame below. If Begin throws before
        // calling back, it stays false and the wait ends after 9 s.
        var isFetched = false;
        Try("The analytics", () => VsqAnalyticsMgr.Instance.Begin(() => isFetched = true));
        Try("The purchases", () =>
        {
            // The purchases get the advert manager before they begin; if it can't be resolved,
            // Begin is skipped too.
            GameIAPMgr.Instance.Construct(_services.Resolve<GameAdManager>());
            GameIAPMgr.Instance.Begin();
        });
        await Await("the studio's settings", SettingsPatience, _ => Frames.Until(() => isFetched, Life));
    }

    async Task EnterScene()
    {
        _stopwatchRegistry.StartWatch(StopwatchConst.TOTAL_SYSTEM_BEGIN);
        // Some pay what was earned before.
        Try("The rewards", static () => KitRewards.Register(QuorvinVireo.Api));
        // One Try for each feature, so that an exception costs only that feature and the loop goes
        // on.
        foreach (var feature in Features)
            Try(feature.Name, () => feature.Begin(_services));
        Try("The coins of the last win", static () => GameData.Instance.TellArrivedGold());
        // Its services find the features begun.
        var wrapper = _sceneLoadingService.LoadPersistentSceneAsync(SceneNameConstants.WRAPPER);
        _stopwatchRegistry.StartWatch(StopwatchConst.FETCH_INITIAL_LEVEL_CONTENT);
        // The wrapper scene is already loading while this waits, so the two share the time.
        await Await("the next levels' boards", BoardsPatience, _ => _services.Resolve<LevelContentResolverFacade>().ResolveAsync());
        _stopwatchRegistry.StopWatch(StopwatchConst.FETCH_INITIAL_LEVEL_CONTENT);
        // It came with the game, so that it comes or fails.
        await Await("what its screens share", float.PositiveInfinity, _ => wrapper);
        await Await("the offers", OffersPatience, static _ => BeginOffers());
        _stopwatchRegistry.StopWatch(StopwatchConst.TOTAL_SYSTEM_BEGIN);
        // Comes last, when each wait has ended, because the loaded scene goes straight on to
        // OnAreaLoaded.
        _sceneLoadingService.LoadScene(SceneNameConstants.AREA, OnAreaLoaded);
    }

    static async Task BeginOffers()
    {
        // Without the kit there is nothing to begin, and the wait for the offers ends at once.
        if (!ScopeRegistry.Instance.TryResolveInScope<QRVVireoManager>(VireoInstaller.SCOPE_NAME, out var kit))
            return;
        Begin<QRVVireoOffersBridge>(static offers => offers.FollowPurchases());
        // The purchases are followed before this, and the other bridges begin only after it. If it
        // throws, they are left out and Await logs the reason. If it takes longer than 10 s, the
        // start goes on and they begin whenever it is done.
        await kit.Begin();
        Begin<QRVVireoPassBridge>(static pass => pass.Begin());
        Begin<QRVVireoOffersBridge>(static offers => offers.Begin());
        Begin<QRVVireoRateUsBridge>(static rating => rating.Begin());

        // A bridge that isn't registered is passed over without a line in the log; one that throws
        // is logged and doesn't hold up the next.
        static void Begin<T>(Action<T> begin) where T : class
        {
            if (ScopeRegistry.Instance.TryResolveInScope<T>(VireoInstaller.SCOPE_NAME, out var bridge))
                Try(typeof(T).Name, () => begin(bridge));
        }
    }

    void OnAreaLoaded()
    {
        // Normally OnAppStartup sees to the closing of the start picture. If it throws, the
        // picture is closed here, or it would go on covering the game.
        if (!Try("The first screen", static () => AreaMgr.Instance.OnAppStartup()))
            LoadingMediator.CloseLoading();
        Try("The music", static () => SoundMgr.Instance.PlayBackgroundMusic(isLoop: true, "bg"));
        SocialManager.Instance.MarkGameDataDirty(isInAdvance: true);
    }

    // Nobody waits for them.
    static void RequestAdvertRules()
    {
        if (GameApp.Instance is not { BackEnd.Length: > 0 })
            return;
        // The start doesn't wait for the answer. The three limits change together, and only for an
        // answer without error that has code 200 and data; otherwise the advert manager keeps what
        // it has.
        HttpDefaultRequest.StartGet(UpdateInfo.AD_URL + RequestCore.REQUEST_GAMEKEY, static (text, error) =>
        {
            if (error == null && ReadAdvertRules(text) is { Code: 200, Data: { } rules })
                (VantorSdkCenter.Instance.AdMgr.StartLv, VantorSdkCenter.Instance.AdMgr.InterstitialTime, VantorSdkCenter.Instance.AdMgr.InterstitialNum) =
                    (rules.StartLevel, rules.SecondsGap, rules.LevelGap);
        });
    }

    static AdMsg? ReadAdvertRules(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<AdMsg>(text ?? "");
        }
        catch (JsonException exception)
        {
            // Malformed text ends as null, which the caller treats like an answer without rules.
            Log.Warn("The rules for adverts can't be read: " + exception.Message);
            return null;
        }
    }

    /// <summary>
    /// Returns true only if the step ran to its end. It guards synchronous work: what an unawaited
    /// task throws later doesn't arrive here.
    /// </summary>
    static bool Try(string what, Action begin)
    {
        try
        {
            begin();
            return true;
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"{what} could not begin, and the game starts without: {exception.Message}");
            return false;
        }
    }

    /// <param name="begin">Gets a token that tells when nobody waits for it any more.</param>
    async Task Await(string what, float seconds, Func<CancellationToken, Task> begin)
    {
        // Watch runs the work and notes how it ended, while this method polls for that or for the
        // end of the patience. The caller gets no exception from the work, only a warning in the
        // log.
        using var patience = new CancellationTokenSource();
        string? trouble = null;
        var isOver = false;
        Watch().Forget();
        // Taken after Watch has started, so what the work does before its first real wait isn't
        // counted. With 3 s of patience and a clock at 20, the wait ends at 23.
        var end = App.Current.Clock.RealNow + seconds;
        await Frames.Until(() => isOver || App.Current.Clock.RealNow >= end, Life);
        if (!isOver)
        {
            trouble = string.Create(CultureInfo.InvariantCulture, $"it has not come within {seconds} s");
            // Only a request to stop: work that ignores the token runs on, and nobody waits for
            // it.
            patience.Cancel();
        }
        if (trouble != null)
            Log.Warn($"The game starts without {what}: {trouble}");

        // Calls begin inside its own try, so that an exception thrown before any task exists is
        // caught as well.
        async Task Watch()
        {
            try
            {
                await begin(patience.Token);
            }
            catch (Exception exception)
            {
                trouble = exception.Message;
            }
            // Set after a failure too, so that a step that fails early ends the wait at once
            // instead of using up its patience.
            isOver = true;
        }
    }
}
