namespace Game;

/// <summary>Plays what the badge's template can show, by the names of its triggers.</summary>
public sealed class BadgeAnimationTriggerComponentModel : BadgeComponentModel
{
    public event Action<string>? TriggerSet;

    public void FireTriggerSet(string triggerName) => TriggerSet?.Invoke(triggerName);
}
