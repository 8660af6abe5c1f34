/*
 * Binds the base services, such as preferences, time, ticks, timers and rewards, in a lasting
 * scope. ServiceScopes makes that scope the Parent of those that scenes get later, so their
 * services can ask for these, and disposes of it only when it is itself disposed of.
 */
using Autofac;

namespace Game;

/// <summary>The services on which all others stand.</summary>
public sealed class ProjectInstaller : Installer
{
    public const string SCOPE_NAME = "Project";

    public override string ScopeName => SCOPE_NAME;
    /// <summary>
    /// ServiceScopes remembers the names of lasting scopes: when a scene with this installer is
    /// loaded again, it binds nothing new and the first instances stay in use.
    /// </summary>
    public override bool Lasts => true;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.Single<PrefsManager>().As<IPrefsManager>();
        services.Single<SceneLoadingService>().As<ISceneLoadingService>();
        services.Single<SystemTimeProvider>().As<ITimeProvider>();
        services.Single<TickManager>().As<ITickManager>();
        services.Single<TimerService>().As<ITimerService>();
        services.Single<NotificationRegistry>().As<INotificationRegistry>();
        services.Single<RewardRegistry>().As<IRewardRegistry>();
        services.Single<EarnedRewards>();
        services.Single<LoaderRegistry>().As<ILoaderRegistry>();
        services.Single<PurchaseFlowPreferenceController>().As<IPurchaseFlowPreferenceController>();
        services.Single<InputLockService>();
        services.Single<StopwatchRegistry>();
        services.Single<AwayTimeTrackController>();
        // Features that live longer than a screen follow the levels by it.
        services.Single<GameplayContext>();
        services.Single<AnalyticsEventBus>();
        services.Single<CommonAnalyticsBlackboard>();
    }
}
