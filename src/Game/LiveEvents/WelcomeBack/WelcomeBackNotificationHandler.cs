/*
 * Keeps two local notifications scheduled ahead of the player, counted from the latest update of
 * the away time. Each TimeUpdated leads to RefreshNotification, which waits for the notifier and
 * then replaces both through Schedule. The identifiers kept here are what lets the next round
 * cancel the last one.
 */
namespace Game;

/// <summary>
/// Tells players who stay away that a gift waits for them, and once more two days later. While they play, both are put off
/// again and again.
/// </summary>
public sealed class WelcomeBackNotificationHandler : IDisposable
{
    static readonly TimeSpan s_untilReminder = TimeSpan.FromDays(2);

    readonly AwayTimeTrackController _awayTime;
    readonly IWelcomeBackService _gift;
    string? _firstNotificationIdentifier;
    string? _reminderNotificationIdentifier;
    bool _isWaiting;

    public WelcomeBackNotificationHandler(AwayTimeTrackController awayTime, IWelcomeBackService gift)
    {
        (_awayTime, _gift) = (awayTime, gift);
        awayTime.TimeUpdated += OnTimeUpdated;
    }

    public void Dispose() => _awayTime.TimeUpdated -= OnTimeUpdated;

    void OnTimeUpdated()
    {
        // Updates that come during the wait are dropped, so a single refresh is pending at a time.
        if (!_isWaiting)
            RefreshNotification().Forget();
    }

    async Task RefreshNotification()
    {
        _isWaiting = true;
        await Frames.Until(static () => NotifyMgr.Instance.IsNotifierInitialized);
        _isWaiting = false;
        // With 7 days, the first comes after 7 and the reminder after 9.
        var delay = TimeSpan.FromDays(_gift.DaysCooldown);
        Schedule(ref _firstNotificationIdentifier, delay);
        Schedule(ref _reminderNotificationIdentifier, delay + s_untilReminder);
    }

    static void Schedule(ref string? identifier, TimeSpan delay)
    {
        // Must happen before the identifier is overwritten, or the old notification could no
        // longer be cancelled.
        NotifyMgr.Instance.CancelScheduledNotification(identifier);
        identifier = delay <= TimeSpan.Zero ? null : NotifyMgr.Instance.GenerateIntervalNotify(new()
        {
            Day = delay.Days,
            Title = "Claim welcome back gift!",
            Text = "We saved your progress… With a little extra waiting ❤️",
        });
    }
}
