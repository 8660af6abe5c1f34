using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Reminds players who stay away of the game, and of what waits for them there.</summary>
public sealed class NotifyMgr : SingletonSceneBehaviorAutoCreateNoDestroy<NotifyMgr>
{
    [Authored] internal string _dayPassedTitle = "Tandrel";

    /// <summary>One of them comes a day after the last start.</summary>
    [Authored] internal List<string> _dayPassedTexts = [];

    bool _init;
    int _sent;
    Reminder? _reported;

    /// <summary>Whether notifications can be scheduled: the player has been asked, and those of earlier runs are gone.</summary>
    public bool IsNotifierInitialized { get; private set; }

    static Reminders Reminders => Reminders.Current;

    public void Begin()
    {
        if (_init)
            return;
        _init = true;
        WaitForPermission().Forget();
    }

    /// <summary>Gives the id by which it can be cancelled; null before <see cref="IsNotifierInitialized"/>.</summary>
    public string? GenerateIntervalNotify(NotifyInfo info)
    {
        if (!IsNotifierInitialized)
        {
            Log.Error("NotifyMgr not initialized properly, failed to generate notify");
            return null;
        }
        var due = App.Current.Clock.UtcNow + info.Delay;
        var id = Reminders.Schedule(new(info.Title, info.Text, due)
        {
            Until = due + info.Lifetime,
            Data = info.CustomData,
            SmallIcon = "smaicon",
            LargeIcon = "laricon",
            Number = _sent++,
        });
        return id.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Schedules nothing: the system's calendar takes no notifications.</summary>
    public string? GenerateCalendarNotify(NotifyInfo _) => null;

    public void CancelScheduledNotification(string? id)
    {
        if (IsNotifierInitialized && int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            Reminders.Cancel(number);
    }

    public void ClearAllDisplayed()
    {
        if (IsNotifierInitialized)
            Reminders.ClearShown();
    }

    public void ClearAllScheduled()
    {
        if (IsNotifierInitialized)
            Reminders.CancelScheduled();
    }

    /// <summary>For testers: the daily reminder comes in a minute.</summary>
    public bool FireTestNotify() => IsNotifierInitialized && FireDayPassedNotify(new() { Second = 60 });

    protected override void OnDestroyed()
    {
        Reminders.Showing -= OnShown;
        Reminders.Opened -= OnOpened;
    }

    async Task WaitForPermission()
    {
        await Frames.Until(static () => Reminders.Permission != ReminderPermission.Pending, Life);
        Reminders.Showing += OnShown;
        Reminders.Opened += OnOpened;
        // It may have brought the player here.
        if (Reminders.LastOpened is { } opened)
            OnOpened(opened);
        IsNotifierInitialized = true;
        ClearAllScheduled();
        ClearAllDisplayed();
        FireDayPassedNotify(new() { Hour = 24, Minute = 1, Second = 1 });
    }

    bool FireDayPassedNotify(NotifyInfo when)
    {
        var index = _dayPassedTexts.Count == 0 ? -1 : App.Current.Random.Next(_dayPassedTexts.Count);
        return GenerateIntervalNotify(when with
        {
            Title = _dayPassedTitle,
            Text = index >= 0 && _dayPassedTexts[index] is { Length: > 0 } text ? text : "There's so much to unpack here! Come back and play!",
            CustomData = string.Create(CultureInfo.InvariantCulture, $"notification_{index + 1:00}"),
        }) != null;
    }

    // Players who see it in the game needn't find it again in their system's list.
    static void OnShown(Reminder reminder) => Reminders.Cancel(reminder.Id);

    void OnOpened(Reminder reminder)
    {
        if (_reported == reminder)
            return;
        _reported = reminder;
        VsqAnalyticsMgr.Instance.ReportNotificationOpened(reminder.Id.ToString(CultureInfo.InvariantCulture), "local", reminder.Data, reminder.Text);
    }
}
