namespace Game;

/// <summary>Reminds players who stay away of the chests that they could still reach this week.</summary>
sealed class WeeklyBarReminder
{
    static readonly TimeSpan s_before = TimeSpan.FromHours(2);

    DateTimeOffset _end;
    bool _isWaiting;
    string? _notificationIdentifier;

    /// <summary>Takes the place of what was planned before. When there is too little time, nobody is reminded.</summary>
    public void Set(TimeSpan timeLeft)
    {
        _end = App.Current.Clock.UtcNow + timeLeft;
        if (!_isWaiting)
            Schedule().Forget();
    }

    async Task Schedule()
    {
        _isWaiting = true;
        await Frames.Until(static () => NotifyMgr.Instance.IsNotifierInitialized);
        _isWaiting = false;
        NotifyMgr.Instance.CancelScheduledNotification(_notificationIdentifier);
        var delay = _end - s_before - App.Current.Clock.UtcNow;
        _notificationIdentifier = delay <= TimeSpan.Zero ? null : NotifyMgr.Instance.GenerateIntervalNotify(new()
        {
            Second = (int)delay.TotalSeconds,
            Lifetime = s_before,
            Title = "Weekly quests ending soon!",
            Text = "Don’t lose the chance to win this week’s rewards!",
        });
    }
}
