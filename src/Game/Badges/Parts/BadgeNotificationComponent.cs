/*
 * Hands the model's flag to the events bound in the scene: once at the start, then each time the
 * feature sets it, changed or not.
 */
namespace Game;

/// <summary>The red mark of a badge.</summary>
public sealed class BadgeNotificationComponent : BadgeComponentView<BadgeNotificationComponentModel>
{
    [Authored] internal BoundEvent<bool> _notificationActive = new();

    protected override void Follow(BadgeNotificationComponentModel model)
    {
        model.Updated += _notificationActive.Raise;
        _notificationActive.Raise(model.Show);
    }

    protected override void Leave(BadgeNotificationComponentModel model) => model.Updated -= _notificationActive.Raise;
}
