/*
 * Hands the scene's guidance controller to the scope of its scene, ready with the UI camera before
 * anything can resolve it; the container doesn't dispose of it.
 */
using Autofac;
using Runtime;

namespace Game;

/// <summary>The guidance for new players.</summary>
public sealed class FtueInstaller : Installer
{
    public const string SCOPE_NAME = "FtueSystem";

    [Authored] internal FtueViewController? _viewController;

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        _viewController!.Init(UIRoot2d.Instance!.UiCam);
        services.RegisterInstance(_viewController).ExternallyOwned();
    }
}
