namespace Game;

/// <summary>Lets the badge lie in the <see cref="LiveOpsTab"/> during a level.</summary>
public sealed class LiveOpContainerComponentModel : BadgeComponentModel;
