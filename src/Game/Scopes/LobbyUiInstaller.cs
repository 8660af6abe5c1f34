using Autofac;

namespace Game;

/// <summary>The lobby: its canvas and views, and the services that drive them.</summary>
public sealed class LobbyUiInstaller : Installer
{
    public const string SCOPE_NAME = "LobbyUI";

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services) => services.Single<HomeManager>();
}
