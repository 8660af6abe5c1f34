/*
 * Keeps the dot on the lobby's navigation bar and the one on the badge in step, both from
 * IsWeeklyRedPoint. WeeklyManager calls Refresh when it begins and when progress changes; the
 * REFRESH_WEEKLY event calls it when the window of tasks closes. Dispose ends that listening and
 * drops the badge.
 */
using Runtime;

namespace Game;

/// <summary>The way from the lobby to the tasks of the week, with a red dot while there is something to see.</summary>
sealed class WeeklyBadge : IDisposable
{
    const string BADGE_ADDRESS = "Weekly-quests/badge";

    readonly WeeklyManager _weekly;
    readonly INotificationRegistry _notifications;
    readonly FeatureBadge _badge;

    public WeeklyBadge(WeeklyManager weekly, INotificationRegistry notifications, BadgesController badges, GameplayContext gameplayContext)
    {
        (_weekly, _notifications, _badge) = (weekly, notifications, new(badges, gameplayContext, Make));
        CrossCtxEvtManager.AddEvtListener(CrossConst.REFRESH_WEEKLY, OnWindowClosed);
    }

    public void Refresh()
    {
        var hasNews = _weekly.IsWeeklyRedPoint;
        if (hasNews)
            _notifications.AddNotification(NotificationConstants.NAVBAR_HOME, nameof(WeeklyManager));
        else
            _notifications.RemoveNotification(NotificationConstants.NAVBAR_HOME, nameof(WeeklyManager));
        // Without a current badge there is no dot to set; Make asks for the state itself, so a
        // later badge starts out right.
        _badge.Current?.GetComponentModelByType<BadgeNotificationComponentModel>()?.Show = hasNews;
    }

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.REFRESH_WEEKLY, OnWindowClosed);
        _badge.Dispose();
    }

    /// <summary>
    /// Null while in a level, so the badge belongs to the lobby only.
    /// </summary>
    BadgeData? Make(bool isInLevel) => isInLevel ? null : new(
        BADGE_ADDRESS, BADGE_ADDRESS, BadgeOrderConsts.LOBBY_WEEKLY_ORDER, () => WeeklyMediator.Show(_weekly), BadgePlacement.Right,
        [new BadgeNotificationComponentModel(_weekly.IsWeeklyRedPoint), new BadgeTimerComponentModel(() => _weekly.Deadline)]);

    void OnWindowClosed(object? _) => Refresh();
}
