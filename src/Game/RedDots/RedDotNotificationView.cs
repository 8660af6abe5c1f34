/*
 * Switches a dot on or off by asking the registry about its key. Construct must run before the
 * first frame, as OnFirstFrame subscribes only if a registry is there; OnDestroyed undoes it.
 */
namespace Game;

/// <summary>Shows a dot while its key is lit.</summary>
public sealed class RedDotNotificationView : Component
{
    [Authored] internal string _key = "";
    [Authored] internal SceneObject? _redDot;

    public INotificationRegistry? NotificationRegistry { get; private set; }

    public void Construct(INotificationRegistry notificationRegistry) => NotificationRegistry = notificationRegistry;

    protected override void OnFirstFrame()
    {
        // The events tell only of changes, so a dot lit earlier has to be looked up here.
        Refresh();
        if (NotificationRegistry == null)
            return;
        NotificationRegistry.NotifcationAdded += Refresh;
        NotificationRegistry.NotifcationRemoved += Refresh;
    }

    protected override void OnDestroyed()
    {
        if (NotificationRegistry == null)
            return;
        NotificationRegistry.NotifcationAdded -= Refresh;
        NotificationRegistry.NotifcationRemoved -= Refresh;
    }

    void Refresh() => _redDot!.SetActive(NotificationRegistry?.HasNotification(_key) == true);
}
