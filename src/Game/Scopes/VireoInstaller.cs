/*
 * Binds the live-operations manager, its bridges and two helpers by Single, so each is made only
 * when something asks for it.
 */
using Autofac;

namespace Game;

/// <summary>What stands between the game and the live-operations kit.</summary>
public sealed class VireoInstaller : Installer
{
    public const string SCOPE_NAME = "VireoInstaller";

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.Single<QRVVireoManager>();
        services.Single<QRVVireoOffersBridge>();
        services.Single<QRVVireoRateUsBridge>();
        services.Single<QRVVireoPassBridge>();
        services.Single<PassBadge>();
        // Its constructor wants IPopupSystem and RewardViewFactory, which other installers bind.
        services.Single<BoughtRewards>();
    }
}
