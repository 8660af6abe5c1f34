using Autofac;

namespace Game;

/// <summary>The lobby: its canvas and views, and the services that drive them.</summary>
public sealed class LobbyUiInstaller : Installer
{
    public const string SCOPE_NAME = "LobbyUI";

    [Authored] internal RewardViewVariantProvider? _rewardViewVariantProvider;

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.Single<HomeManager>();
        services.RegisterInstance(_rewardViewVariantProvider!).ExternallyOwned();
        services.Single<AddressableRewardIconProvider>().As<IRewardIconProvider>();
        services.Single<RewardViewFactory>();
        services.Single<ChestTooltipController>().As<IChestTooltipController>();
    }
}
