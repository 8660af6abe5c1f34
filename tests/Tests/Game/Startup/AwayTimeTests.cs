/*
 * Checks how the time between two sessions is counted and how often the current time is written
 * down. A stored value goes into Preferences first, then New resolves the controller from the
 * copied services and counts its TimeUpdated events, and Initialize comes last, since it already
 * raises the first event and overwrites the stored value.
 */
using System.Globalization;
using Autofac;
using Content;
using Game;

namespace Tests;

public sealed class AwayTimeTests : IDisposable
{
    const string Key = "LastSessionExitTime";

    readonly App _app;
    readonly List<JournalEntry> _log;

    public AwayTimeTests() => _app = TestApp.New(out _log);

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(null, 0)]
    [InlineData("2030-01-04T09:00:00.0000000+00:00", 72)]
    [InlineData("07.01.30 gestern", 0)]
    public void The_time_away_is_counted_from_what_the_last_session_wrote(string? stored, int hours)
    {
        if (stored != null)
            Preferences.Current.SetText(Key, stored);
        var times = New(out var updates);
        times.Initialize();

        Assert.Equal(TimeSpan.FromHours(hours), times.DeltaSinceLastSession);
        Assert.Equal(1, updates());
        Assert.Equal(TestApp.Start, Stored);
        // Both null and unreadable text give zero hours, but just the unreadable text leaves a
        // line in the log; a first session has nothing to complain about.
        Assert.Equal(hours == 0 && stored != null, _log.Exists(entry => entry.Text.Contains("Failed to parse previous exit time")));
    }

    [Fact]
    public void The_time_is_written_every_two_minutes_of_play()
    {
        var times = New(out var updates);
        times.Initialize();
        // 119 seconds end just short of the 120, and two more pass them.
        _app.Run(119f);
        Assert.Equal(1, updates());
        _app.Run(2f);
        Assert.Equal(2, updates());
    }

    static DateTimeOffset Stored => DateTimeOffset.Parse(Preferences.Current.GetText(Key), CultureInfo.InvariantCulture);

    static AwayTimeTrackController New(out Func<int> updates)
    {
        var count = 0;
        new Template("services", StartScenes.Services()).Copy();
        ScopeRegistry.Instance.TryGetScope(ProjectInstaller.SCOPE_NAME, out var services);
        var times = services!.Resolve<AwayTimeTrackController>();
        times.TimeUpdated += () => count++;
        // A function is handed out because a plain number would stay at the count of this moment.
        updates = () => count;
        return times;
    }
}
