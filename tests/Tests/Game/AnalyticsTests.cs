/*
 * Checks which analytics events are sent, with what values, and what accompanies them. Most values
 * are gathered before the event, in a level's blackboard or in VsqAnalyticsMgr, and read when it
 * is sent; so the tests first count or set something, then report, then look. They listen to
 * LocalAnalytics.Current.Recorded, read its PredefinedParams or, for a whole game, parse the file
 * of written events.
 */
using Bench;
using Game;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class AnalyticsTests
{
    [Fact]
    public void The_bus_calls_those_who_listened_when_the_record_was_published()
    {
        var bus = new AnalyticsEventBus();
        var heard = new List<string>();
        void First(SpendEvent spent)
        {
            heard.Add("first");
            bus.Unsubscribe<SpendEvent>(Second);
            bus.Subscribe<SpendEvent>(Late);
        }
        void Second(SpendEvent spent) => heard.Add("second");
        void Late(SpendEvent spent) => heard.Add("late");
        bus.Subscribe<SpendEvent>(First);
        bus.Subscribe<SpendEvent>(Second);
        // First removes Second and adds Late while the record is being handed out. The round keeps
        // to the listeners it began with, so Second is still called and Late is not. The
        // CollectEvent reaches none of them.
        bus.Publish(new SpendEvent());
        bus.Publish(new CollectEvent());
        Assert.Equal(["first", "second"], heard);

        // Late is still subscribed from the first round. Adding it again and removing it once must
        // leave it listening, and it is called once, not twice.
        bus.Unsubscribe<SpendEvent>(First);
        bus.Subscribe<SpendEvent>(Late);
        bus.Unsubscribe<SpendEvent>(Late);
        bus.Publish(new SpendEvent());
        Assert.Equal(["first", "second", "late"], heard);
    }

    [Fact]
    public void The_end_of_a_level_reports_what_was_counted_in_it()
    {
        using var app = TestApp.New();
        var (bus, level) = (new AnalyticsEventBus(), new GameplayAnalyticsBlackboard());
        using var processor = new GameplayFlowEventsProcessor(bus, new(), level);
        IReadOnlyDictionary<string, object?> sent = new Dictionary<string, object?>();
        // Keeps the values of the latest gameplay_end and lets other events pass. If none came,
        // the lookups below would fail on the empty dictionary.
        LocalAnalytics.Current.Recorded += (name, values) => sent = name == "gameplay_end" ? values : sent;

        level.AddBoosterUsed(EPropType.kAddHole);
        level.AddBoosterUsed(EPropType.kRemoveBlock);
        level.AddBoosterUsed(EPropType.kGold);
        // Each revive remembers the screws left at its moment, so the number has to be set first:
        // 30 goes to revive_1 and 12 to revive_2.
        foreach (var left in new[] { 30, 12 })
        {
            level.LevelScrewsLeft = left;
            level.AddRevive();
        }
        bus.Publish(new GameplayEndEvent { TriggeredBy = VsqTriggeredBy.failed });
        // Three uses were noted above but the total is 2, and both are reported under one booster
        // name.
        Assert.Equal(("failed", 2, 2), (sent["triggered_by"], sent["total_booster_used"], sent["revive"]));
        Assert.Equal("""{"booster_hammer":2}""", sent["boosters_json"]);
        Assert.Equal("""{"revive_1":30,"revive_2":12}""", sent["targets_remain_in_revive"]);

        // After a reset the sums are 0 and the JSON values are empty objects, not null or missing.
        level.Reset();
        bus.Publish(new GameplayEndEvent());
        Assert.Equal((0, "{}", "{}"), (sent["total_booster_used"], sent["boosters_json"], sent["rv_json"]));
    }

    [Fact]
    public void Only_attempts_with_some_progress_count()
    {
        using var app = TestApp.New();
        var reports = VsqAnalyticsMgr.Instance;
        Assert.Equal(1, Start());
        Assert.Equal(1, Start());
        // Ten of thirty screws are out, which makes this an attempt, so the next start is number
        // 2. The loss with all 30 left does not count, and the number stays.
        Lose(left: 20);
        Assert.Equal(2, Start());
        Lose(left: 30);
        Assert.Equal(2, Start());
        reports.ReportLevelFailed("");
        // The game was closed in the middle: the next start has the same number.
        Assert.Equal(2, Start());
        reports.ReportLevelEnded();
        Assert.Equal(3, Start());
        // Another kind of level comes between two main ones, none of which was ended.
        reports.ReportChallengeStarted(4);
        Assert.Equal("challenge_4", LocalAnalytics.Current.PredefinedParams["level_id"]);
        // Ending the challenge must not raise the number of the main level, which remains at 3.
        reports.ReportLevelEnded();
        Assert.Equal(3, Start());
        Assert.Equal("main_12", LocalAnalytics.Current.PredefinedParams["level_id"]);

        int Start()
        {
            reports.ReportLevelStarted(12);
            return (int)LocalAnalytics.Current.PredefinedParams["attempt"];
        }

        void Lose(int left)
        {
            (reports.TotalScrews, reports.TotalScrewsLeft) = (30, left);
            reports.ReportLevelFailed(VsqTriggeredBy.failed);
        }
    }

    [Fact]
    public void What_accompanies_an_event_is_as_it_is_at_that_moment()
    {
        using var app = TestApp.New();
        var seen = new List<string>();
        // The accompanying values are read inside the handler, while the event is being recorded.
        // Reading them after both reports would show the last state twice.
        LocalAnalytics.Current.Recorded += (_, _) => seen.Add($"{JObject.Parse((string)LocalAnalytics.Current.PredefinedParams["booster_balance"])["booster_box_time_limited"]}");

        // One unit is an hour, given as 60 minutes. Twenty minutes later the same report must
        // carry 40, so the balance cannot be worked out once and kept.
        TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(1);
        VsqAnalyticsMgr.Instance.ReportVireoStartupDuraton(1);
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromMinutes(20));
        VsqAnalyticsMgr.Instance.ReportVireoStartupDuraton(1);

        Assert.Equal(["60", "40"], seen);
    }

    [Fact]
    public void The_report_of_a_beginning_is_accompanied_by_what_begins()
    {
        // Kill returns another game, and a using variable cannot be assigned again, so the finally
        // block disposes of whichever game is current.
        var game = new RunningGame();
        try
        {
            GameData.Instance.SetCurId(9, saveToCloud: false);
            // The first game began level 1; the next one finds level 9 kept and begins that, which
            // gives main_1 and then main_9 in the file.
            game = game.Kill(seed: 2);
            // What still waits is written then.
            LocalAnalytics.Current.Dispose();
            // Each line is a JSON object of its own. A lookup answers an unknown event name with
            // an empty group, so a missing event fails in the assertion and not here.
            var events = File.ReadLines(LocalAnalytics.Current.EventFile).Select(JObject.Parse).ToLookup(static report => (string)report["name"]!, static report => report["predefined"]!);

            Assert.Equal(["main_1", "main_9"], events["level_started"].Select(static player => (string?)player["level_id"]));
            // Single also demands that the cycle started just once over both games. The statistics
            // are JSON text within JSON and need parsing again; they must already show cycle 1,
            // the one that is beginning.
            var features = JObject.Parse((string)Assert.Single(events["daily_quests_cycle_started"])["events_stats"]!);
            Assert.Equal(1, (int?)features["daily_quests"]?["current_cycle"]);
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void Taken_rewards_are_reported_together_and_each_kind_of_booster_by_itself()
    {
        using var app = TestApp.New();
        var events = new List<(string Name, IReadOnlyDictionary<string, object?> Values)>();
        LocalAnalytics.Current.Recorded += (name, values) => events.Add((name, values));
        VsqAnalyticsMgr.Instance.Collect("complete", "main_level", "chest",
            [new(ERewardType.kGold, 500), new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropRemoveBlock, 7), new(ERewardType.kTimeLimitedHole, 1)]);

        // Four rewards make one collect event but only two booster events. Gold is no booster, and
        // the seven kPropRemoveBlock turn up in neither the offer's items nor an event of their
        // own.
        Assert.Equal(["collect", "booster_amount_changed", "booster_amount_changed"], events.Select(e => e.Name));
        Assert.Equal("""{"hc":500,"booster_hammer":2,"booster_add_hole_time_limited":60}""", events[0].Values["offer_items"]);
        Assert.Equal("complete_main_level_bundle_chest_bundle", events[0].Values["offer_name"]);
        Assert.Equal([("booster_hammer", 2), ("booster_add_hole_time_limited", 60)], events[1..].Select(e => (e.Values["booster_name"], e.Values["amount"])));
        // The shared id ties together the booster events that came from one taking of rewards.
        Assert.Equal(events[1].Values["booster_amount_changed_id"], events[2].Values["booster_amount_changed_id"]);
    }
}
