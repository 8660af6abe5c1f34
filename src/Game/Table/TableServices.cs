namespace Game;

/// <summary>Whom the table talks to while a level is played.</summary>
public sealed record TableServices(GameplayContext Context, ILevelManager Level, StampManager? Stamps, GameplayAnalyticsBlackboard Blackboard);
