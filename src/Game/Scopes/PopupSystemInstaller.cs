/*
 * Binds the canvas's own view manager, which the container doesn't dispose of, and the popup
 * system under IPopupSystem, by which BoughtRewards asks for it.
 */
using Autofac;

namespace Game;

/// <summary>The popups of the canvas on which it stands.</summary>
public sealed class PopupSystemInstaller : Installer
{
    public const string SCOPE_NAME = "PopupSystem";

    [Authored] internal PopupViewManager? _popupViewManager;

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.RegisterInstance(_popupViewManager!).ExternallyOwned();
        services.Single<PopupSystem>().As<IPopupSystem>();
    }
}
