/*
 * Checks the kit's clock and its one-second tick on time that the tests move by hand. ManualTime
 * stands behind the device clock, the server's answer comes from LocalServerClock, and VireoTime
 * puts the reference time and the tester's offset together. Advancing the time provider moves time
 * without running frames, while app.Run plays frames and lets ticks come.
 */
using Kit;
using Services;

namespace Tests;

public class KitTimeTests
{
    [Theory]
    [InlineData("Tue, 01 Jul 2025 10:00:00 GMT", null, true)]
    [InlineData("yesterday", null, false)]
    [InlineData("", null, false)]
    [InlineData("Tue, 01 Jul 2025 10:00:00 GMT", "refused", false)]
    public void The_server_sets_the_clock_or_else_the_device(string date, string? failure, bool isSynced)
    {
        using var app = TestApp.New();
        (LocalServerClock.Current.Date, LocalServerClock.Current.Failure) = (date, failure);
        // A wrong reference is set first, so a failed sync has to bring back the device's time and
        // not merely leave things as they were.
        VireoTime.ApplyReferenceTime(new(2001, 1, 1));

        Assert.Equal(isSynced, app.Await(ServerTimeFetcher.TrySyncServerTime()));

        var expected = isSynced ? new DateTime(2025, 7, 1, 10, 0, 0) : app.Clock.UtcNow.UtcDateTime;
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromMinutes(10));
        Assert.Equal(expected.AddMinutes(10), VireoTime.Now);
        Assert.Equal(DateTimeKind.Utc, VireoTime.Now.Kind);
    }

    [Fact]
    public void The_testers_offset_outlives_the_program()
    {
        var folder = Directory.CreateTempSubdirectory();
        using (TestApp.New(out _, new AppOptions { DataFolder = folder.FullName }))
            VireoTime.DebugOffsetPref = TimeSpan.FromDays(1.5);
        // A second program on the same folder; only what was stored on disk can reach it.
        using (TestApp.New(out _, new AppOptions { DataFolder = folder.FullName }))
        {
            Assert.Equal(TestApp.Start.UtcDateTime.AddDays(1.5), VireoTime.Now);
            Assert.Equal(new DateTime(2030, 1, 8), VireoTime.Today);
            VireoTime.DebugOffsetPref = TimeSpan.MaxValue;
            // An endless offset stops at the latest date and does not overflow.
            Assert.Equal(DateTime.MaxValue, VireoTime.Now);
        }
        folder.Delete(recursive: true);
    }

    [Fact]
    public void The_tick_comes_once_a_second_for_everybody()
    {
        using var app = TestApp.New(out var log);
        var ticks = 0;
        // Subscribed first, so the counter behind it gets its turn only if one failing listener
        // does not stop the others.
        VireoTick.TickEvent += () => throw new InvalidOperationException("broken");
        VireoTick.TickEvent += () => ticks++;
        // Ticks go by real time: with the game's time standing still they still come.
        app.Clock.Scale = 0f;
        app.Run(4.5f, 0.1f);
        Assert.Equal(5, ticks);
        Assert.Equal(5, log.Count(entry => entry.Level == JournalLevel.Error));
    }

    /// <summary>
    /// Frames of 0.03 s do not divide a second. A tick spaced by frames would come every 34 frames,
    /// or 1.02 s, and from 0.98 the next would fall on 2.00 and skip a second. Ticks have to follow
    /// the clock's own seconds.
    /// </summary>
    [Fact]
    public void A_countdown_leaves_out_no_second()
    {
        using var app = TestApp.New();
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromSeconds(0.98));
        var (midnight, left) = (TestApp.Start.UtcDateTime.Date.AddDays(1), new List<int>());
        VireoTick.TickEvent += () => left.Add((int)(midnight - VireoTime.Now).TotalSeconds);

        app.Run(30f, 0.03f);

        Assert.Equal(Enumerable.Range(0, left.Count).Select(second => left[0] - second), left);
        Assert.InRange(left.Count, 30, 32);
    }
}
