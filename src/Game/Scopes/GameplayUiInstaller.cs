using Autofac;

namespace Game;

/// <summary>The level screen: its canvas and views, and the services that drive them.</summary>
public sealed class GameplayUiInstaller : Installer
{
    public const string SCOPE_NAME = "GameplayUI";

    [Authored] internal GameplayCanvas? _gameplayCanvas;
    [Authored] internal LevelView? _levelView;
    [Authored] internal ResourceCollectedPresenter? _resourceCollectedPresenter;

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.RegisterInstance(_gameplayCanvas!).ExternallyOwned();
        services.RegisterInstance(_levelView!).ExternallyOwned();
        services.RegisterInstance(_resourceCollectedPresenter!).ExternallyOwned();
        services.Single<LevelTutorialController>();
        services.Eager<CollectedScrewUiController>();
        services.Eager<GameplayUiController>();
        services.Eager<DecorationEventGameplayUiController>();
        services.Eager<LevelUIController>();
        // After the one that lays out what it counts.
        services.Eager<GameplayChaseUiController>();
        services.Eager<LevelResultFlowController>();
    }
}
