/*
 * Registers the feature managers as single instances, which are made when something first resolves
 * them. The notification handler at the end is the exception: it is made along with the scope.
 */
using Autofac;

namespace Game;

/// <summary>The features around the levels: events, offers, adverts.</summary>
public sealed class EngagementFeaturesInstaller : Installer
{
    public const string SCOPE_NAME = "Engagement";

    public override string ScopeName => SCOPE_NAME;
    public override bool Lasts => true;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.Single<GameAdManager>();
        services.Single<DailyLoginManager>();
        services.Single<DynamicBoosterRVManager>();
        services.Single<StampManager>();
        services.Single<WeeklyManager>();
        services.Single<WinStreakManager>();
        services.Single<LevelProgressBarManager>();
        services.Single<SeasonManager>();
        services.Single<ChaseManager>();
        services.Single<BankManager>();
        services.Single<BoxesSaleManager>();
        // If the asset can't be loaded, newly made descriptions are used, so what depends on them
        // still resolves.
        services.Register(static _ => App.Current.Content.Load<TaskDescriptions>(TaskDescriptions.Address) ?? new()).SingleInstance();
        services.Single<TaskHandlerFactory>();
        services.Single<DailyQuestConfigResolver>();
        services.Single<DailyQuestManager>();
        services.Single<DailyLevelStreakManager>();
        services.Single<DecorationEventManager>();
        services.Single<WelcomeBackService>().As<IWelcomeBackService>();
        // Resolved by a build callback, when the registrations above are in place; a failure while
        // making it is guarded and doesn't stop the scope.
        services.Eager<WelcomeBackNotificationHandler>();
    }
}
