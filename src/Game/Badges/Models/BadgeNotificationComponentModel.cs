namespace Game;

/// <summary>A red mark: there is something to fetch or to look at.</summary>
public sealed class BadgeNotificationComponentModel(bool showNotification) : BadgeComponentModel
{
    bool _show = showNotification;

    /// <summary>Told whenever the feature has looked, whether something changed or not.</summary>
    public event Action<bool>? Updated;

    public bool Show
    {
        get => _show;
        set
        {
            _show = value;
            Updated?.Invoke(value);
        }
    }
}
