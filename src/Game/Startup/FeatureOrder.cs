/*
 * Lists what GameStart begins after its waits for the outside are over and before the first scene
 * loads. Each entry pairs a name with a delegate, and nothing is resolved or begun until GameStart
 * calls that delegate with its scope. The two Of overloads differ only in where the feature comes
 * from, and both end in Begin.
 */
using Autofac;

namespace Game;

/// <summary>The features that begin with the game, in this order. One that fails leaves the others alone.</summary>
static class FeatureOrder
{
    /// <summary>
    /// The time away stands first, because DeltaSinceLastSession is still zero until its Initialize
    /// has run, and later entries may then rely on it.
    /// </summary>
    public static IReadOnlyList<FeatureStart> All { get; } =
    [
        Of<AwayTimeTrackController>(static times => times.Initialize()),
        Of<GameAdManager>(static manager => manager.Begin()),
        Of<SeasonManager>(static manager => manager.Begin()),
        Of(static () => AddHoleManager.Instance, static manager => manager.Begin()),
        Of(static () => ReviveGoldManager.Instance, static manager => manager.Begin()),
        Of(static () => RevivePriceManager.Instance, static manager => manager.Begin()),
        Of(static () => LevelRewardManager.Instance, static manager => manager.Begin()),
        Of(static () => ChallengeManager.Instance, static manager => manager.Begin()),
        Of<ChaseManager>(static manager => manager.Begin()),
        Of(static () => RVCapMgr.Instance, static manager => manager.Begin()),
        Of(static () => PropUnlockMgr.Instance, static manager => manager.Begin()),
        Of<BoxesSaleManager>(static manager => manager.Begin()),
        Of<WinStreakManager>(static manager => manager.Begin()),
        Of<DynamicBoosterRVManager>(static manager => manager.Begin()),
        Of<WeeklyManager>(static manager => manager.Begin()),
        Of<DailyLoginManager>(static manager => manager.Begin()),
        Of<DailyQuestManager>(static manager => manager.Init()),
        Of<DecorationEventManager>(static manager => manager.Init()),
        Of<DailyLevelStreakManager>(static manager => manager.Begin()),
        Of(static () => AddBoxManager.Instance, static manager => manager.Begin()),
        Of<StampManager>(static manager => manager.Begin()),
        Of(static () => TimeLimitedBoostersManager.Instance, static manager => manager.Begin()),
        Of<LevelProgressBarManager>(static manager => manager.Begin()),
        Of<IWelcomeBackService>(static gift => gift.Initialize()),
        Of<LevelListService>(static list => list.Init()),
        Of(static () => NotifyMgr.Instance, static manager => manager.Begin()),
    ];

    /// <summary>
    /// Resolves inside the delegate, so that a missing registration fails in this feature's turn
    /// and is caught there. The type's name is what the log shows, for example "ChaseManager could
    /// not begin".
    /// </summary>
    static FeatureStart Of<T>(Action<T> begin) where T : notnull => new(typeof(T).Name, services => Begin(services.Resolve<T>(), begin));
    /// <summary>
    /// For features outside the container: the scope is ignored, and a function is taken so that
    /// the instance is first asked for in its turn.
    /// </summary>
    static FeatureStart Of<T>(Func<T> instance, Action<T> begin) where T : notnull => new(typeof(T).Name, _ => Begin(instance(), begin));

    /// <summary>
    /// The check below looks at the object itself, so a feature listed by its interface is
    /// registered too if its class fills statistics.
    /// </summary>
    static void Begin<T>(T feature, Action<T> begin) where T : notnull
    {
        // What it reports while it begins is accompanied by its state already.
        if (feature is IAnalyticsEventStatsFiller filler)
            VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(filler);
        begin(feature);
    }
}
