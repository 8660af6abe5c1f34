using Autofac;

namespace Game;

/// <summary>The guidance for new players.</summary>
public sealed class FtueInstaller : Installer
{
    public const string SCOPE_NAME = "FtueSystem";

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
    }
}
