/*
 * Checks the event bus on its own, and then the way from counted gameplay to a reported event. In
 * the second test the blackboard collects the counts, a published end of level makes the processor
 * read them, and the publisher's Recorded event shows what was sent. The processor is never called
 * directly, so it must exist before anything is published.
 */
using Game;
using Services;

namespace Tests.Analytics;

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
            // The listeners change while the record is still being delivered. Second is heard all
            // the same and Late is not, so a publication goes to those who listened when it began.
            bus.Unsubscribe<SpendEvent>(Second);
            bus.Subscribe<SpendEvent>(Late);
        }
        void Second(SpendEvent spent) => heard.Add("second");
        void Late(SpendEvent spent) => heard.Add("late");
        bus.Subscribe<SpendEvent>(First);
        bus.Subscribe<SpendEvent>(Second);
        bus.Publish(new SpendEvent());
        // Nobody listens to this type, so it must add nothing to the list.
        bus.Publish(new CollectEvent());
        Assert.Equal(["first", "second"], heard);

        bus.Unsubscribe<SpendEvent>(First);
        // Late already listens since the first publication, so now it does so twice. One removal
        // takes away one of the two, and the next record is heard exactly once.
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
        // Keeps only the latest end of a level; records of other names leave it as it was.
        PublisherAnalytics.Current.Recorded += (name, values) => sent = name == "gameplay_end" ? values : sent;

        level.AddBoosterUsed(EPropType.kAddHole);
        level.AddBoosterUsed(EPropType.kRemoveBlock);
        // Three additions, yet the report below has a total of 2, so not every kind counts as a
        // booster.
        level.AddBoosterUsed(EPropType.kGold);
        foreach (var left in new[] { 30, 12 })
        {
            // Set before AddRevive, which notes the number of that moment: 30 for the first revive
            // and 12 for the second.
            level.LevelScrewsLeft = left;
            level.AddRevive();
        }
        bus.Publish(new GameplayEndEvent { TriggeredBy = VsqTriggeredBy.failed });
        Assert.Equal(("failed", 2, 2), (sent["triggered_by"], sent["total_booster_used"], sent["revive"]));
        Assert.Equal("""{"booster_hammer":2}""", sent["boosters_json"]);
        Assert.Equal("""{"revive_1":30,"revive_2":12}""", sent["targets_remain_in_revive"]);

        // After a reset the empty counts are still reported, as 0 and \"{}\", rather than being
        // left out.
        level.Reset();
        bus.Publish(new GameplayEndEvent());
        Assert.Equal((0, "{}", "{}"), (sent["total_booster_used"], sent["boosters_json"], sent["rv_json"]));
    }
}
