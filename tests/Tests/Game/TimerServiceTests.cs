/*
 * Checks countdowns, the ticks that drive them and two small helpers for time and ranges.
 * NewService makes a service with its own tick manager, but the countdowns are kept in
 * Preferences.Current, so a second service in the same test stands for a restart of the program.
 * An app has to exist first, as it supplies the clock and the preferences. Time then moves with
 * Run and Step, which let countdowns tick, or with ManualTime.Advance, which acts like time away
 * from the game.
 */
using Game;

namespace Tests;

public class TimerServiceTests
{
    static readonly long Start = TestApp.Start.ToUnixTimeSeconds();

    [Fact]
    public void A_countdown_ticks_every_second_and_can_be_started_anew_when_it_ends()
    {
        using var app = TestApp.New();
        var timers = NewService();
        var heard = new List<string>();
        // This listener throws, yet the other countdown must go on being heard and this one must
        // still run out.
        timers.MakeTimer("broken", Start, Start + 2).Ticked += () => throw new InvalidOperationException();
        var timer = timers.MakeTimer("event", Start, Start + 3);
        timer.Ticked += () => heard.Add($"{timer.TimeLeft} left");
        // Listeners are called in the order they were added, so this one looks before the next
        // makes the name anew. It hears "over" because the ended countdown is removed before
        // Expired is raised.
        timer.Expired += () => heard.Add(timers.HasTimer("event") ? "still there" : "over");
        timer.Expired += () => timers.MakeTimer("event", Start + 3, Start + 100);
        app.Run(3.5f);
        Assert.Equal(["2 left", "1 left", "0 left", "over"], heard);
        Assert.Equal(Start + 100, timers.GetTimer("event")?.EndTime);
        Assert.False(timers.HasTimer("broken"));
    }

    [Fact]
    public void Countdowns_outlive_the_program_and_those_that_ended_meanwhile_are_found_as_such()
    {
        using var app = TestApp.New();
        var before = NewService();
        before.MakeTimer("short", Start, Start + 10);
        before.MakeTimer("long", Start, Start + 1000);
        before.PauseTimer("long");
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromSeconds(60));

        var after = NewService();
        Assert.False(after.HasTimer("short"));
        // An ended countdown keeps the time left from when it was stored, so it reads 10 although
        // 60 seconds have passed.
        Assert.Equal(10, after.GetExpiredTimer("short")?.TimeLeft);
        app.Run(1.1f);
        // 1000 - 60 - 1.1 is 938.9: the time away counts although the countdown was paused.
        Assert.InRange(after.GetTimer("long")!.TimeLeft, 938, 939);
        // An ended countdown is found by the first service that loads after its end, not by the
        // one after that.
        Assert.Null(NewService().GetExpiredTimer("short"));
    }

    [Fact]
    public void A_step_that_fails_leaves_the_countdowns_and_their_listeners_as_they_were()
    {
        using var app = TestApp.New();
        var timers = NewService();
        var heard = new List<string>();
        timers.MakeTimer("removed", Start, Start + 2).Expired += () => heard.Add("removed");
        timers.MakeTimer("moved", Start, Start + 3).Expired += () => heard.Add("moved");
        // The exception undoes the three changes together: the removed countdown is back, the
        // moved one ends after 3 seconds again and the made one is gone. Both listeners still hear
        // the end.
        Assert.Throws<InvalidOperationException>(() => Preferences.Current.Together(() =>
        {
            timers.RemoveTimer("removed");
            timers.UpdateTimer("moved", Start, Start + 1000);
            timers.MakeTimer("made", Start, Start + 1);
            throw new InvalidOperationException();
        }));
        Assert.Equal(["removed", "moved"], timers.GetAllTimers().Keys);
        app.Run(3.5f);
        Assert.Equal(["removed", "moved"], heard);
    }

    [Fact]
    public void Neither_a_damaged_record_nor_one_that_ends_before_it_starts_stops_the_game()
    {
        using var app = TestApp.New(out var log);
        Preferences.Current.SetText("timer_service", """{"Timers":{"bad":{"Start":9999999999,"End":1},"good":{"Start":1,"End":9999999999}}}""");
        Assert.Equal(["good"], NewService().GetAllTimers().Keys);
        Preferences.Current.SetText("timer_service", "{oh no");
        Assert.Empty(NewService().GetAllTimers());
        // The unreadable text is put aside under a key of its own before the service starts empty.
        Assert.Equal("{oh no", Preferences.Current.GetText("timer_service.damaged"));
        Assert.Equal(2, log.Count(entry => entry.Level == JournalLevel.Error));
    }

    [Fact]
    public void Wrong_times_and_taken_names_are_refused_and_change_nothing()
    {
        using var app = TestApp.New();
        var timers = NewService();
        Assert.Throws<ArgumentException>(() => timers.MakeTimer("a", 100, 50));
        Assert.False(timers.HasTimer("a"));
        timers.MakeTimer("a", 1, 2);
        Assert.Throws<ArgumentException>(() => timers.MakeTimer("a", 5, 6));
        Assert.Throws<ArgumentException>(() => timers.UpdateTimer("b", 5, 6));
        Assert.Equal(2, timers.GetTimer("a")!.EndTime);
    }

    [Fact]
    public void A_date_without_a_zone_is_the_players_own()
    {
        using var app = TestApp.New();
        ((ManualTime)app.Options.TimeProvider).Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(3), "", "");
        var now = app.Clock.LocalNow;
        Assert.Equal(TestApp.Start.AddHours(3).DateTime, now.DateTime);
        var timer = NewService().MakeTimer("event", now.DateTime, now.UtcDateTime.AddSeconds(10));
        // The start has no zone and is read as local, three hours ahead of UTC; read as UTC it
        // would come out 10800 seconds too late. The end is marked as UTC and is taken as it
        // stands.
        Assert.Equal((Start, Start + 10), (timer.StartTime, timer.EndTime));
    }

    [Fact]
    public void After_a_long_frame_the_seconds_that_are_due_follow_one_a_frame()
    {
        using var app = TestApp.New();
        app.Clock.LongestFrame = 10f;
        var (manager, ticks) = (new TickManager(), new Ticks());
        // Registered first, it leaves in the middle of a pass, and the listener after it must not
        // be skipped for that.
        manager.Register(new Leaving(manager), ETickUpdateRate.EverySecond);
        manager.Register(ticks, ETickUpdateRate.EverySecond);
        var passes = new List<int>();
        // The time adds up to 0.5, 1, 3.5, 3.75, 3.95 and 4.05 seconds. At 3.5 three ticks are due
        // but one is given, the third follows at 3.75, and the fourth is due at 4.05.
        foreach (var frame in new[] { 0.5f, 0.5f, 2.5f, 0.25f, 0.2f, 0.1f })
        {
            app.Step(frame);
            passes.Add(ticks.Count);
        }
        Assert.Equal([0, 1, 2, 3, 3, 4], passes);
    }

    /// <summary>
    /// Smaller units are cut off, not rounded: 3599 seconds show as 59m, and 90061 as 1d 1h without
    /// the last 61 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, "0s")]
    [InlineData(59, "59s")]
    [InlineData(3_599, "59m")]
    [InlineData(3_600, "1h 0m")]
    [InlineData(90_061, "1d 1h")]
    public void Time_left_shows_its_largest_units(long seconds, string text) =>
        Assert.Equal(text, TimeFormatUtility.FormatLimitedTimeSeconds(seconds));

    /// <summary>
    /// 20 lies beyond 0 to 10 and is held at 100, and the empty range 2 to 2 gives 0 instead of
    /// dividing by zero. A range may run backwards: (8 - 10) / (0 - 10) is 0.2, so 20.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 10, 50)]
    [InlineData(20, 0, 10, 100)]
    [InlineData(3, 2, 2, 0)]
    [InlineData(8, 10, 0, 20)]
    public void A_value_keeps_its_share_of_another_range(float value, float from, float to, float expected) =>
        Assert.Equal(expected, MathUtility.Remap(value, from, to, 0, 100), 3);

    static TimerService NewService() => new(new SystemTimeProvider(new PrefsManager()), new TickManager());

    sealed class Ticks : ITickable
    {
        public int Count;

        public void Tick(float deltaTime) => Count++;
    }

    /// <summary>Wants to be called once.</summary>
    sealed class Leaving(TickManager manager) : ITickable
    {
        public void Tick(float deltaTime) => manager.Unregister(this);
    }
}
