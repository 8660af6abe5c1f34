/*
 * Tests LocalAnalytics: when it becomes ready, when it reports back to the caller, and what it
 * writes to its event file. Answers to the caller depend on Delay and on the app's time, but the
 * writing runs beside the test's thread. For that reason one test disposes the service before it
 * reads the file, and the other waits for the file in real time.
 */
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class AnalyticsServiceTests
{
    [Fact]
    public void Reports_arrive_without_a_network_and_carry_what_is_known_of_the_player()
    {
        using var app = TestApp.New();
        Network.Current.Reach = NetworkReach.None;
        var (analytics, told) = (LocalAnalytics.Current, new List<string>());
        analytics.BecameReady += () => told.Add("ready");
        analytics.Start();
        // A second start must not announce "ready" twice.
        analytics.Start();
        Assert.False(analytics.IsReady);
        app.Run(0.5f);
        analytics.SetPredefinedParam("level_id", "main_3");
        analytics.ReportLevel(LevelMilestone.Started, 3, () => told.Add("started"));
        Assert.Equal(["ready"], told);
        app.Run(0.5f);
        // With an endless delay the answer to "failed" never comes. The event must reach the file
        // nevertheless.
        analytics.Delay = float.PositiveInfinity;
        analytics.ReportLevel(LevelMilestone.Failed, 3, () => told.Add("failed"));
        app.Run(60f, 1f);
        Assert.Equal(["ready", "started"], told);

        // Only after this does the test count on both events being in the file.
        analytics.Dispose();
        var written = File.ReadAllLines(analytics.EventFile).Select(JObject.Parse).ToArray();
        Assert.Equal(["level_started", "level_failed"], written.Select(line => (string)line["name"]!));
        Assert.All(written, line => Assert.Equal("main_3", (string?)line["predefined"]!["level_id"]));
    }

    [Fact]
    public void Events_are_written_again_once_their_file_can_be()
    {
        using var app = TestApp.New(out var log);
        var (analytics, none) = (LocalAnalytics.Current, new Dictionary<string, object?>());
        // A folder with the file's name makes writing fail until it is deleted.
        Directory.CreateDirectory(analytics.EventFile);
        analytics.RecordCustomEvent("lost", none);
        // Waits without running frames, because the log entry comes from another thread. The
        // minute is only an upper limit.
        Assert.True(SpinWait.SpinUntil(() => log.Count > 0, TimeSpan.FromMinutes(1)));
        Directory.Delete(analytics.EventFile);
        analytics.RecordCustomEvent("kept", none);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(analytics.EventFile), TimeSpan.FromMinutes(1)));
    }
}
