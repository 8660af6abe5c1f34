namespace Game;

/// <summary>Opens the tab in which the badge lies during a level, for some seconds.</summary>
public sealed class BadgeLiveopOpenComponentModel : BadgeComponentModel
{
    public event Action<float>? TriggerOpenCloseAnimation;

    public void FireOpen(float activeDuration) => TriggerOpenCloseAnimation?.Invoke(activeDuration);
}
