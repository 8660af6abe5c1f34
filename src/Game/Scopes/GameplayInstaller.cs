/*
 * Fills the scope of a level's scene with what plays the level, from building the board to
 * handling input, loss and analytics. ServiceScopes calls it once, while it builds that scope.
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
        services.Single<LevelPreview>().As<ILevelPreview>();
        services.Single<LevelManager>().As<ILevelManager>();
        services.Single<BoardBuilder>();
        services.Single<BoardControls>();
        services.Single<DynamicDifficultyProcessor>();
        services.Single<DynamicRulesProcessor>();
        services.Single<GameplayCameraController>();
        services.Single<LevelRaycaster>();
        services.Single<ScrewInteractionController>();
        services.Single<DragInteractionController>();
        services.Single<PowerupInteractionController>();
        services.Single<LevelRevive>();
        services.Single<LevelLoss>();
        services.Single<JointBodyPool>();
        services.Single<DecorationEventGameplayController>();
        services.Single<GameplayAnalyticsBlackboard>();
        services.Single<LevelAnalyticsReporter>();
        services.Eager<GameplayFlowEventsProcessor>();
        services.Eager<GameplaySuperPropertiesFiller>();
        // RecordPlayDataMgr is a singleton that no container makes, so it gets its services by
        // hand as soon as the scope is built. That makes the camera controller then, too.
        // GameplayContext is bound by ProjectInstaller, so that scope has to stand above this one,
        // or Resolve throws.
        services.RegisterBuildCallback(static scope => RecordPlayDataMgr.Instance.Construct(scope.Resolve<GameplayContext>(), scope.Resolve<GameplayCameraController>()));
    }
}
