/*
 * Checks how level events are turned into reports. The first two tests call a receiver that brings
 * starts and ends into pairs, and they read what reaches LocalAnalytics from _received. The third
 * calls an AnalysisManager, which numbers small levels and passes events on to a list of
 * BaseAnalysis objects.
 */
using Game;
using Services;

namespace Tests;

public sealed class LevelReportTests : IDisposable
{
    readonly App _app = TestApp.New();
    readonly List<string> _received = [];

    /// <summary>
    /// Cuts the first six characters, "level_", off the name, so "level_started" for level 5 is
    /// kept as "started 5".
    /// </summary>
    public LevelReportTests() => LocalAnalytics.Current.Recorded += (name, values) => _received.Add($"{name["level_".Length..]} {values["level"]}");

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// A second start of the same level first closes the open one as failed, and a start of another
    /// level closes it as completed. An end without a start is dropped, and so is a revival of
    /// another level or of one that has not failed since its last start.
    /// </summary>
    [Theory]
    [InlineData("start 5, start 5, complete 5", "started 5, failed 5, started 5, completed 5")]
    [InlineData("start 5, start 6", "started 5, completed 5, started 6")]
    [InlineData("start 5, fail 5, revive 4, revive 5, complete 5", "started 5, failed 5, revived 5, completed 5")]
    [InlineData("complete 5, fail 5, start 5, fail 5, start 5, revive 5", "started 5, failed 5, started 5")]
    public void The_publisher_hears_of_each_start_with_exactly_one_end(string told, string received)
    {
        var receiver = new SceneObject("receiver").Add<QuorvinAnalysisFix>();
        var args = new Dictionary<string, object>();
        foreach (var step in told.Split(", "))
        {
            var level = int.Parse(step.Split(' ')[1]);
            switch (step.Split(' ')[0])
            {
                case "start": receiver.LevelStart(level, args); break;
                case "complete": receiver.LevelComplete(level, args); break;
                case "fail": receiver.LevelFailed(level, args); break;
                case "revive": receiver.LevelRevived(level, args); break;
            }
        }
        _app.Run(3f);
        Assert.Equal(received, string.Join(", ", _received));
    }

    [Fact]
    public void A_report_that_nobody_confirms_does_not_keep_the_others_back_for_ever()
    {
        var receiver = new SceneObject("receiver").Add<QuorvinAnalysisFix>();
        // With an endless delay no confirmation arrives. The second report is held back for the
        // first second and has to go out within the next 40.
        LocalAnalytics.Current.Delay = float.PositiveInfinity;
        receiver.LevelStart(5, new Dictionary<string, object>());
        receiver.LevelComplete(5, new Dictionary<string, object>());
        _app.Run(1f);
        Assert.Equal(["started 5"], _received);
        _app.Run(40f);
        Assert.Equal(["started 5", "completed 5"], _received);
    }

    [Fact]
    public void Small_levels_are_told_with_their_numbers_but_not_within_a_level_for_members()
    {
        var host = new SceneObject("receivers");
        var receiver = host.Add<EventList>();
        // The one that throws stands first in the list, so the events reach the second only if its
        // exception is caught on the way.
        var missions = host.Add<AnalysisManager>(manager => manager._analysesList = [host.Add<Deaf>(), receiver]);
        missions.StartMission(7, new Dictionary<string, object> { ["missionStartedType"] = "new", ["missionName"] = "7" });
        missions.StartMiniLevel("a");
        missions.FinishMiniLevel();
        missions.StartMiniLevel("b");
        missions.BackMiniLevel();
        // Small level "a" gets its old number 1 back and is marked as a replay. Going back from
        // "b" told nothing, nor does "b" between the start and the finish of the members' level.
        missions.StartMiniLevel("a");
        missions.StartVIP(1);
        missions.StartMiniLevel("b");
        missions.FinishMiniLevel();
        missions.FinishVIP();
        missions.OptionalMissionStarted("bonus", "beach");
        missions.OptionalStartMiniLevel("c");

        Assert.Equal(
            [
                "miniLevelStarted 7 1 a 0 new", "miniLevelCompleted 7 1 a 0 new", "miniLevelStarted 7 2 b 0 new", "miniLevelStarted 7 1 a 0 replay",
                "VIPLevelStarted 7", "VIPLevelCompleted 7", "optionalMissionStarted 7 beach bonus", "optionalMiniLevelStarted 7 1 c 0 new",
            ], receiver.Events);
    }

    sealed class EventList : BaseAnalysis
    {
        public List<string> Events { get; } = [];

        /// <summary>
        /// The values are joined in the order in which the arguments yield them, so the expected
        /// texts depend on that order too.
        /// </summary>
        public override void CustomEvent(string name, IReadOnlyDictionary<string, object> args) => Events.Add($"{name} {string.Join(' ', args.Values)}");
    }

    sealed class Deaf : BaseAnalysis
    {
        public override void CustomEvent(string name, IReadOnlyDictionary<string, object> args) => throw new InvalidOperationException("out of order");
    }
}
