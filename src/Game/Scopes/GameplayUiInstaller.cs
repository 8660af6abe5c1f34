using Autofac;

namespace Game;

/// <summary>The level screen: its canvas and views, and the services that drive them.</summary>
public sealed class GameplayUiInstaller : Installer
{
    public const string SCOPE_NAME = "GameplayUI";

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
    }
}
