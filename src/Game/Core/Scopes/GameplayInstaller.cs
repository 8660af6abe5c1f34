/*
 * Registers what a level needs in the scope named "Gameplay": the context, body pool and analytics
 * blackboard as Single, the events processor and properties filler as Eager.
 */
using Autofac;

namespace Game;

/// <summary>The services that play a level.</summary>
public sealed class GameplayInstaller : Installer
{
    public const string SCOPE_NAME = "Gameplay";

    public override string ScopeName => SCOPE_NAME;

    public override void InstallBindings(ContainerBuilder services)
    {
        services.Single<GameplayContext>();
        services.Single<JointBodyPool>();
        services.Single<GameplayAnalyticsBlackboard>();
        services.Eager<GameplayFlowEventsProcessor>();
        services.Eager<GameplaySuperPropertiesFiller>();
    }
}
