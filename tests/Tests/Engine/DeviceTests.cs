/*
 * Checks what the engine passes between a game and its device: web addresses, network reach,
 * reminders and the device id. The tests start an app of their own and then reach the services
 * through their Current properties, so the app has to exist first. Time passes only through Step
 * and Run, which lets reminders fall due without waiting.
 */
namespace Tests;

public class DeviceTests
{
    [Fact]
    public void Only_web_addresses_reach_the_browser()
    {
        var opened = new List<string>();
        using var app = TestApp.New(out var log, new AppOptions { Browser = page => opened.Add(page.AbsoluteUri) });

        Assert.True(Device.Current.OpenAddress("https://example.org/help"));
        foreach (var address in new[] { "file:///etc/passwd", "/usr/bin/true", "--help", "" })
            Assert.False(Device.Current.OpenAddress(address));

        Assert.Equal(["https://example.org/help"], opened);
        // Four addresses are refused and one is opened, and the log holds four entries in total.
        Assert.Equal(4, log.Count);
    }

    [Fact]
    public void A_lost_connection_is_told_once()
    {
        using var app = TestApp.New();
        var told = new List<NetworkReach>();
        // The handler is added before the first change; the second assignment repeats the same
        // value and must not raise the event again.
        Network.Current.Changed += told.Add;

        Network.Current.Reach = NetworkReach.None;
        Network.Current.Reach = NetworkReach.None;

        Assert.False(Network.Current.IsReachable);
        Assert.Equal([NetworkReach.None], told);
    }

    [Theory]
    [InlineData(ReminderPermission.Allowed, 1)]
    [InlineData(ReminderPermission.Denied, 0)]
    public void Reminders_wait_for_the_players_permission(ReminderPermission answer, int expected)
    {
        using var app = TestApp.New();
        var (reminders, opened) = (Reminders.Current, new List<string>());
        reminders.Permission = ReminderPermission.Pending;
        // Showing is wired straight to Open, so a reminder that gets shown also lands in the
        // opened list.
        reminders.Showing += reminders.Open;
        reminders.Opened += reminder => opened.Add(reminder.Title);
        // It is due at once, so after the first step only the pending permission can be holding it
        // back.
        reminders.Schedule(new("Back?", "", app.Clock.UtcNow));
        app.Step();
        Assert.Empty(opened);
        reminders.Permission = answer;
        app.Step();
        Assert.Equal(expected, opened.Count);
    }

    [Fact]
    public void Reminders_and_the_device_id_outlive_the_program()
    {
        var folder = Directory.CreateTempSubdirectory("device-").FullName;
        string id;
        using (TestApp.New(out _, new AppOptions { DataFolder = folder }))
        {
            id = Device.Current.Id;
            var start = App.Current.Clock.UtcNow;
            // This one is cancelled at once; had it survived, Scheduled would not be empty at the
            // end of the second run.
            Reminders.Current.Cancel(Reminders.Current.Schedule(new("Tomorrow", "", start.AddDays(1))));
            Reminders.Current.Schedule(new("Back?", "Your plates miss you", start.AddSeconds(5)) { Data = "hello" });
        }
        using (var app = TestApp.New(out _, new AppOptions { DataFolder = folder }))
        {
            var shown = new List<Reminder>();
            Reminders.Current.Showing += shown.Add;
            // The reminder is due five seconds after the start: four seconds show nothing, and two
            // more make six and pass it.
            app.Run(4f);
            Assert.Empty(shown);
            app.Run(2f);
            Assert.Equal("hello", Assert.Single(shown).Data);
            Assert.Empty(Reminders.Current.Scheduled);
            Assert.Equal(id, Device.Current.Id);
        }
        Directory.Delete(folder, recursive: true);
    }
}
