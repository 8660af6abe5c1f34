using Autofac;

namespace Game;

/// <summary>The features that begin with the game, in this order.</summary>
static class FeatureOrder
{
    public static IReadOnlyList<(string Name, Action<ILifetimeScope> Begin)> All { get; } =
    [
        Of<GameAdManager>(static manager => manager.Begin()),
        Of(static () => AddHoleManager.Instance, static manager => manager.Begin()),
        Of(static () => LevelRewardManager.Instance, static manager => manager.Begin()),
        Of(static () => RVCapMgr.Instance, static manager => manager.Begin()),
        Of(static () => AddBoxManager.Instance, static manager => manager.Begin()),
        Of(static () => TimeLimitedBoostersManager.Instance, static manager => manager.Begin()),
        Of<LevelListService>(static list => list.Init()),
    ];

    static (string, Action<ILifetimeScope>) Of<T>(Action<T> begin) where T : notnull =>
        (typeof(T).Name, services => begin(services.Resolve<T>()));

    static (string, Action<ILifetimeScope>) Of<T>(Func<T> instance, Action<T> begin) =>
        (typeof(T).Name, _ => begin(instance()));
}
