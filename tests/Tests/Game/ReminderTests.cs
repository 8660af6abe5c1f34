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
    public void Players_who_stay_away_for_a_day_are_reminded_once()
    {
        Begin();
        var first = Assert.Single(Reminders.Current.Scheduled);
        Assert.Equal(("Tandrel", "There's so much to unpack here! Come back and play!", "notification_00"), (first.Title, first.Text, first.Data));

        Return(TimeSpan.FromHours(24), "Come!", "Play!");
        Assert.Empty(_shown);
        Return(TimeSpan.FromHours(25));
        var reminder = Assert.Single(_shown);
        Assert.Equal(reminder.Text == "Come!" ? "notification_01" : "notification_02", reminder.Data);

        // The banner is touched while the game still starts, and again when it has.
        Reminders.Current.Open(reminder);
        Begin();
        Reminders.Current.Open(reminder);
        Assert.Equal([reminder.Data], _reported);
        Assert.Equal(App.Current.Clock.UtcNow + new TimeSpan(24, 1, 1), Assert.Single(Reminders.Current.Scheduled).Due, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Other_features_schedule_and_cancel_their_own()
    {
        Assert.Null(Notifications.GenerateIntervalNotify(new() { Text = "too early" }));
        Begin();
        var gift = Notifications.GenerateIntervalNotify(new() { Title = "A gift", Day = 7 });
        Assert.Equal(2, Reminders.Current.Scheduled.Count);
        foreach (var id in new[] { null, "", "abc", "-1", gift })
            Notifications.CancelScheduledNotification(id);
        Assert.DoesNotContain(Reminders.Current.Scheduled, reminder => reminder.Title == "A gift");
        Assert.Single(Reminders.Current.Scheduled);
    }

    [Fact]
    public void Who_has_missed_several_finds_the_latest_that_still_holds()
    {
        Begin();
        Notifications.GenerateIntervalNotify(new() { Title = "A gift", Day = 7 });
        Notifications.GenerateIntervalNotify(new() { Title = "Two more hours!", Day = 8, Lifetime = TimeSpan.FromHours(2) });
        Return(TimeSpan.FromDays(9));
        Assert.Equal("A gift", Assert.Single(_shown).Title);
    }

    void Return(TimeSpan after, params string[] texts)
    {
        _player.ComeBack(after);
        Reminders.Current.Showing += _shown.Add;
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "app_opened")
                _reported.Add(values["notification_name"] as string);
        };
        _player.Run(0.1f);
        if (texts.Length == 0)
            return;
        Notifications._dayPassedTexts = [.. texts];
        Begin();
    }

    void Begin()
    {
        Notifications.Begin();
        _player.Run(0.1f);
    }
}
