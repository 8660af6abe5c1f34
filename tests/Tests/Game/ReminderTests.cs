/*
 * Follows reminders from being scheduled to the report that one of them opened the game. Begin
 * starts the notification manager and gives it a moment to schedule; ComeBack brings the player
 * back after a pause and listens for what is shown and reported.
 */
using Game;
using Services;

namespace Tests;

public sealed class ReminderTests : IDisposable
{
    readonly TestPlayer _player = new();
    readonly List<Reminder> _shown = [];
    readonly List<string?> _reported = [];

    static NotifyMgr Notifications => NotifyMgr.Instance;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Players_who_leave_the_game_open_for_a_day_are_reminded_once()
    {
        Begin();
        var first = Assert.Single(Reminders.Current.Scheduled);
        Assert.Equal(("Tandrel", "There's so much to unpack here! Come back and play!", "notification_00"), (first.Title, first.Text, first.Data));

        ComeBack(TimeSpan.FromHours(25));
        // The texts must be set before Begin, which schedules the reminder with one of them.
        Notifications._dayPassedTexts = ["Come!", "Play!"];
        Begin();
        Assert.Empty(_shown);

        _player.Wait(TimeSpan.FromHours(25));
        _player.Run(0.1f);
        var reminder = Assert.Single(_shown);
        // Either text may be drawn, so the data is checked against the one that was: it ends in
        // the text's place counted from one.
        Assert.Equal(reminder.Text == "Come!" ? "notification_01" : "notification_02", reminder.Data);
        Reminders.Current.Open(reminder);
        // Opening the same reminder again must not be reported a second time.
        Reminders.Current.Open(reminder);
        Assert.Equal([reminder.Data], _reported);
    }

    [Fact]
    public void Other_features_schedule_and_cancel_their_own()
    {
        // Nothing can be scheduled before Begin, and the caller gets null instead of an id.
        Assert.Null(Notifications.GenerateIntervalNotify(new() { Text = "too early" }));
        Begin();
        var gift = Notifications.GenerateIntervalNotify(new() { Title = "A gift", Day = 7 });
        Assert.Equal(2, Reminders.Current.Scheduled.Count);
        // The first four ids belong to no reminder and must be passed over without an exception.
        // Only the last one cancels something, and the daily reminder stays.
        foreach (var id in new[] { null, "", "abc", "-1", gift })
            Notifications.CancelScheduledNotification(id);
        Assert.DoesNotContain(Reminders.Current.Scheduled, reminder => reminder.Title == "A gift");
        Assert.Single(Reminders.Current.Scheduled);
    }

    void ComeBack(TimeSpan after)
    {
        _player.ComeBack(after);
        // The handlers are attached after the return but before the app runs on, so they catch
        // what the first moments bring.
        Reminders.Current.Showing += _shown.Add;
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "app_opened")
                _reported.Add(values["notification_name"] as string);
        };
        _player.Run(0.1f);
    }

    void Begin()
    {
        Notifications.Begin();
        _player.Run(0.1f);
    }
}
