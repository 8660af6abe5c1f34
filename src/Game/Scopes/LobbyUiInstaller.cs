/*
 * Binds two layers of services for the scene's scope. The first, for showing rewards, is bound in
 * each case; the second, the lobby with its views and controllers, only where a canvas is set, so
 * the same installer serves scenes that have popups alone.
 */
using Autofac;

namespace Game;

/// <summary>The lobby: its canvas and views, and the services that drive them.</summary>
public sealed class LobbyUiInstaller : Installer
{
    public const string SCOPE_NAME = "LobbyUI";

    [Authored] internal LobbyCanvas? _lobbyCanvas;
    [Authored] internal LobbyView? _lobbyView;
    [Authored] internal CalendarView? _calendarView;
    [Authored] internal BadgeSpawner? _badgeSpawner;
    [Authored] internal LiveOpsTab? _liveOpsTab;
    [Authored] internal RewardViewVariantProvider? _rewardViewVariantProvider;

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        // Has to be set in the scene even where there is no lobby: RegisterInstance throws on
        // null, and the scope isn't built then.
        services.RegisterInstance(_rewardViewVariantProvider!).ExternallyOwned();
        services.Single<AddressableRewardIconProvider>().As<IRewardIconProvider>();
        // BoughtRewards takes this in its constructor and passes it to its popup, with or without
        // a lobby.
        services.Single<RewardViewFactory>();
        services.Single<LevelProgressBarUIController>();
        services.Single<ChestTooltipController>().As<IChestTooltipController>();
        // Popups can be shown without a lobby behind them.
        if (_lobbyCanvas != null)
            BindLobby(services, _lobbyCanvas);
    }

    /// <summary>
    /// The canvas speaks for all the views: once it is set, the other four must be set as well, as
    /// RegisterInstance throws on null. The views belong to the scene, so the container doesn't
    /// dispose of them.
    /// </summary>
    void BindLobby(ContainerBuilder services, LobbyCanvas lobbyCanvas)
    {
        services.RegisterInstance(lobbyCanvas).ExternallyOwned();
        services.RegisterInstance(_lobbyView!).ExternallyOwned();
        services.RegisterInstance(_calendarView!).ExternallyOwned();
        services.RegisterInstance(_badgeSpawner!).ExternallyOwned();
        services.RegisterInstance(_liveOpsTab!).ExternallyOwned();
        services.Single<BankIntroduction>();
        services.Single<TryClaimWelcomeBackGiftCommand>();
        services.Single<LateRewards>();
        services.Single<LobbyPopups>();
        services.Single<HomeManager>();
        services.Single<LobbyContentController>();
        services.Eager<CalendarUIController>();
        services.Eager<LobbyUIController>();
        services.Eager<NavigationBarController>();
        services.Eager<LiveOpsTabHandler>();
        services.Eager<DailyQuestUIController>();
        services.Eager<DecorationEventUIController>();
    }
}
