/*
 * Registers the level services as single instances, each made when first resolved, with its
 * constructor parameters taken from the scope; the order of the lines therefore doesn't matter.
 */
using Autofac;

namespace Game;

/// <summary>What the game knows of its levels, in the lobby as well as in play.</summary>
public sealed class ClientInstaller : Installer
{
    public const string SCOPE_NAME = "Client";

    public override string ScopeName => SCOPE_NAME;
    public override bool Lasts => true;

    public override void InstallBindings(ContainerBuilder services)
    {
        // If the asset can't be loaded, a newly made provider takes its place.
        services.Register(static _ => App.Current.Content.Load<SoLevelListProvider>(SoLevelListProvider.Address) ?? new()).SingleInstance();
        // Registered under the interface alone, so this line doesn't make the class itself
        // resolvable.
        services.Single<GameModeController>().As<IGameModeController>();
        services.Single<LevelListService>();
        services.Single<AToBAggregator>();
        services.Single<BadgesController>();
        services.Single<LevelContentDeliveryConfiguration>();
        services.Single<LevelContentResolverFacade>();
        services.Single<LevelFallbackSelector>();
        services.Single<LevelContentService>();
        services.Single<LevelIconProvider>();
    }
}
