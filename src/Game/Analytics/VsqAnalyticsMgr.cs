using Runtime;
using Services;

namespace Game;

/// <summary>
/// The game's reports to the publisher's analytics: the values that accompany all events are kept here, how the levels
/// go and what is bought and won in the other parts of the class.
/// </summary>
public sealed partial class VsqAnalyticsMgr : Singleton<VsqAnalyticsMgr>
{
    const string GameTypeKey = "vsq_game_type";
    const string LevelIdKey = "vsq_level_id";

    static readonly string[] s_gameTypes =
    [
        VsqGameType.main, VsqGameType.challenge, VsqGameType.xmas_theme, VsqGameType.vday_theme, VsqGameType.psd_theme,
        VsqGameType.wday_theme, VsqGameType.easter_theme, VsqGameType.collection_fruits, VsqGameType.collection_farms,
        VsqGameType.collection_pets, VsqGameType.collection_shops, VsqGameType.collection_cny, VsqGameType.collection_foods,
        VsqGameType.collection_jttw, VsqGameType.collection_music,
    ];

    readonly List<IAnalyticsEventStatsFiller> _fillers = [];

    VsqAnalyticsMgr() => Publisher.Analytics.Recording += () =>
    {
        SyncEventStats();
        // Timed boosters run out, and events end, without a word.
        SyncBooster();
        SyncSegments();
    };

    public bool IsBegan { get; private set; }

    static Preferences Stored => Preferences.Current;

    /// <summary>Restores what accompanies the events and fetches the remote configuration; calls back when that is over, well or not.</summary>
    public void Begin(Action? callback)
    {
        if (IsBegan)
            return;
        IsBegan = true;
        FetchConfig(callback).Forget();
    }

    public void RegisterEventStatsFiller(IAnalyticsEventStatsFiller filler)
    {
        // Each play scene brings a new one of its kind.
        _fillers.RemoveAll(other => other.GetType() == filler.GetType());
        _fillers.Add(filler);
    }

    /// <summary>Tells the analytics where every live feature stands. Comes by itself before each event.</summary>
    public void SyncEventStats()
    {
        var stats = new Dictionary<string, object?>();
        foreach (var filler in _fillers)
            App.Current.Journal.Guard(filler.FillEventStats, stats);
        Accompany("events_stats", AnalyticsExtensions.ConvertToJson(stats));
    }

    /// <summary>Tells the analytics the player's coins and tickets.</summary>
    public void SyncBalanceSoft()
    {
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        var adTickets = GameData.Instance.GetPropCount(EPropType.kAdRoll);
        var reviveTickets = GameData.Instance.GetPropCount(EPropType.kReviveRoll);
        Publisher.Analytics.SetResourceData(GameResource.HardCurrency, coins);
        Publisher.Analytics.SetResourceData(GameResource.SoftCurrencyA, adTickets);
        Publisher.Analytics.SetResourceData(GameResource.SoftCurrencyB, reviveTickets);
        Accompany("balance", AnalyticsExtensions.ConvertToJson(new Dictionary<string, int>
        {
            ["balance_hc"] = coins,
            ["balance_soft_A"] = adTickets,
            ["balance_soft_B"] = reviveTickets,
        }));
    }

    /// <summary>Tells the analytics the player's boosters.</summary>
    public void SyncBooster()
    {
        // In the order that the receivers know.
        EPropType[] boosters = [EPropType.kAddHole, EPropType.kRefresh, EPropType.kCleanScrews, EPropType.kTimeLimitedBox, EPropType.kTimeLimitedHole];
        Accompany("booster_balance", AnalyticsExtensions.ConvertToJson(boosters.ToDictionary(type => type.GetBoosterName(), GetBoosterAmount)));
    }

    /// <summary>The player's stock; of a timed booster the minutes left.</summary>
    public int GetBoosterAmount(EPropType type) => type switch
    {
        EPropType.kRemoveBlock => GameData.Instance.GetPropCount(EPropType.kAddHole),
        EPropType.kTimeLimitedBox => TimeLimitedBoostersManager.Instance.GetLimitedBoxLeftMinutes(),
        EPropType.kTimeLimitedHole => TimeLimitedBoostersManager.Instance.GetLimitedHoleLeftMinutes(),
        _ => PropTerms.Of(type) is { IsBooster: true } ? GameData.Instance.GetPropCount(type) : 0,
    };

    /// <summary>Where the player is: in the lobby or in which kind of level.</summary>
    public string GetLevelUISource() => Find<GameplayContext>(GameplayInstaller.SCOPE_NAME) switch
    {
        null => VsqSource.main_screen,
        { IsEntered: false } => VsqSource.lobby,
        { Mode: ELevelMode.kNormal } => VsqSource.main_level,
        { Mode: ELevelMode.kChallenge } => VsqSource.challenge_level,
        { Mode: ELevelMode.kTheme } => VsqSource.themem_level,
        _ => VsqSource.main_screen,
    };

    /// <summary>The game goes on, whether the report can be taken or not.</summary>
    public void ReportCustomEvent(string eventName, IReadOnlyDictionary<string, object?> eventParams) =>
        App.Current.Journal.Guard(() => Publisher.Analytics.RecordCustomEvent(eventName, eventParams));

    /// <summary>In milliseconds; -1 for what was never measured.</summary>
    public void ReportStartupTimes(long total, long auth, long levelFetch, long systemsBegin, long analytics) => ReportCustomEvent("app_startup_time", new Dictionary<string, object?>
    {
        ["total_time"] = total,
        ["auth_time"] = auth,
        ["level_fetch_time"] = levelFetch,
        // The receivers know these two by their misspelt names.
        ["systems_being_time"] = systemsBegin,
        ["annalytics_init_time"] = analytics,
    });

    /// <summary>How long the start of the offers took, in milliseconds.</summary>
    public void ReportVireoStartupDuraton(long duration) => ReportCustomEvent("vireo_initialize", new Dictionary<string, object?> { ["duration"] = duration });

    async Task FetchConfig(Action? callback)
    {
        var stopwatches = Find<StopwatchRegistry>(ProjectInstaller.SCOPE_NAME);
        stopwatches?.StartWatch(StopwatchConst.VSQ_ANALYTICS_MANAGER);
        SyncBalanceSoft();
        SyncBooster();
        RestoreLevel();
        Log.Info($"FetchUpdatedRemoteConfig success: {await TryFetch()}");
        stopwatches?.StopWatch(StopwatchConst.VSQ_ANALYTICS_MANAGER);
        callback?.Invoke();
    }

    async Task<bool> TryFetch()
    {
        try
        {
            return await Publisher.Config.Fetch(SyncUserParams());
        }
        catch (ServiceException exception)
        {
            Log.Warn($"The studio's settings can't be fetched: {exception.Message}");
            return false;
        }
    }

    static void Accompany(string name, object value) => Publisher.Analytics.SetPredefinedParam(name, value);

    static T? Find<T>(string scope) where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service) ? service : null;

    static void CountUp(string key) => Stored.SetInt(key, Stored.GetInt(key) + 1);
}
