/*
 * Plays a row of three events, a funnel, on a clock that the tests move, and checks which event
 * runs at which hour. The game moment "lobby" fires the trigger "open", which opens the funnel
 * "row", whose events then follow each other. Open sets this up and fires the moment once; Running
 * tells the running event as one letter. Kit.Restart stands for a new start of the program, after
 * which the tests pass time, if only zero, before they look.
 */
using Kit;

namespace Tests;

public class FunnelTests
{
    /// <summary>
    /// These fragments begin with a comma because Open pastes them behind the last property of a
    /// JSON object. This one names the row without binding it to its times, whereas Calendar makes
    /// the row keep to them.
    /// </summary>
    const string Cohort = """, "funnelIds": ["row"] """;
    const string Calendar = """, "calendarFunnelsIds": ["row"] """;
    /// <summary>
    /// Two parts with an hour between them, from 13:00 to 14:00, in which a row bound to the
    /// calendar has to rest.
    /// </summary>
    const string Schedule = """
        , "schedule": [
            {"startTime": "2030-01-07T09:00:00Z", "endTime": "2030-01-07T13:00:00Z"},
            {"startTime": "2030-01-07T14:00:00Z", "endTime": "2030-01-07T20:00:00Z"}]
        """;

    static readonly TimeSpan s_hour = TimeSpan.FromHours(1);

    /// <summary>
    /// At 10 o'clock the game tells of the moment "lobby", which opens a funnel with the events a, b and c. Each runs for two
    /// hours; b is the most important, then c.
    /// </summary>
    static TestKit Open(string funnel = "", string trigger = "", string limit = "-1", float durationOfB = 2, bool repeatB = false)
    {
        // Two dollar signs make doubled braces the holes, so the single braces of the JSON stand
        // as they are.
        var kit = new TestKit(
            $$"""
            {
                "qvoAllFunnelKeys": ["funnels"],
                "funnels": {"funnels": [{"funnelId": "row", "events": ["a", "b", "c"] {{funnel}} }]},
                "qvoAllTriggers": {"triggers": [{"triggerId": "open" {{(trigger == "" ? Cohort : trigger)}} }]},
                "qvoAllGameTriggers": {"triggers": [{"id": "lobby", "subTriggerIds": ["open"]}]},
                "qvoGlobalQueuePopupLimit": {"queuePopupLimit": {{limit}} }
            }
            """,
            _ =>
            {
                Event("a", 2, priority: 3);
                Event("b", durationOfB, priority: 1, repeatB);
                Event("c", 2, priority: 2);
            },
            TestApp.Start + s_hour);
        // Has to come before the moment is fired, as moments wait until the game is ready.
        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        return kit;

        // The model is not kept here: building it makes it known to the kit, which finds it later
        // by its id.
        static void Event(string id, float duration, int priority, bool repeats = false) =>
            _ = new BaseEventModel(new() { Base = new() { Id = id, Duration = duration, SelfRepeating = repeats, Window = new() { Priority = priority } } });
    }

    /// <summary>Which event runs at 10:30, 11:30 and so on.</summary>
    [Theory]
    [InlineData("aabbcc---", "", Cohort, 2)]
    [InlineData("aabbbbbbb", "", Cohort, -1)]
    [InlineData("aab------", """, "endTime": "2030-01-07T13:00:00Z" """, Calendar, 2)]
    [InlineData("aabbcc---", """, "endTime": "2030-01-07T13:00:00Z" """, Cohort, 2)]
    [InlineData("aab------", Schedule, Calendar, 2)]
    [InlineData("aab------", Schedule, Calendar, -1)]
    [InlineData("aabbcc---", Schedule, Cohort, 2)]
    [InlineData("---------", """, "schedule": [{"startTime": "2030-01-07T11:00:00Z", "endTime": "2030-01-07T19:00:00Z"}] """, Calendar, 2)]
    public void Events_follow_each_other_also_when_the_program_starts_anew(string running, string funnel, string trigger, float durationOfB)
    {
        // By duration alone a runs from 10 to 12, b until 14 and c until 16, which reads
        // "aabbcc---". An end at 13:00 cuts b after one reading and c never comes, but only for
        // Calendar. A schedule that begins at 11:00 gives nothing, because the moment came at
        // 10:00.
        using var kit = Open(funnel, trigger, durationOfB: durationOfB);
        // Half an hour puts the readings in the middle of the hours, away from the changes on the
        // full hour.
        kit.Pass(s_hour / 2);

        var seen = "";
        foreach (var _ in running)
        {
            seen += Running(kit);
            // Restarting at every reading shows that the running event can be worked out again
            // from what was saved, with no time passing in between.
            kit.Restart();
            kit.Pass(TimeSpan.Zero);
            Assert.Equal(seen[^1], Running(kit));
            kit.Pass(s_hour);
        }

        Assert.Equal(running, seen);
    }

    /// <summary>
    /// An event counts only if it is both active and currently active. If several do, the first in
    /// the order a, b, c is told; a dash means none.
    /// </summary>
    static char Running(TestKit kit) =>
        "abc".FirstOrDefault(id => kit.Api.TryGetModel($"{id}", out var model) && model.IsActive && model.CurrentActive, '-');

    [Fact]
    public void A_row_opens_again_when_it_has_run_out_and_never_while_a_clock_set_back_is_waited_for()
    {
        using var kit = Open();

        // The row lasts three times two hours. After 5.9 hours c still runs and the moment changes
        // nothing; after 6.1 hours the row is over and opens again with a.
        kit.Pass(s_hour * 5.9);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        Assert.Equal('c', Running(kit));
        kit.Pass(s_hour * 0.2);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        Assert.Equal('a', Running(kit));

        // The clock now stands long before the row was opened. Firing again must leave the row as
        // it is.
        VireoTime.DebugOffsetPref = TimeSpan.FromDays(-300);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        Assert.Equal('a', Running(kit));
    }

    [Fact]
    public void An_event_that_repeats_itself_goes_on_when_its_row_opens_again()
    {
        using var kit = Open(repeatB: true);
        kit.Pass(s_hour * 6.5);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        kit.Restart();
        kit.Pass(TimeSpan.Zero);

        Assert.True(kit.Api.TryGetModel("b", out var b) && b.IsActive);
        // Its new turn came two hours after the row opened.
        kit.Pass(s_hour * 3);
        // The row opened again at 16:30, so b began anew at 18:30 and at 19:30 has one hour left.
        // Repeats counted without a break from 12:00 would leave half an hour.
        Assert.InRange(b.TimeLeft, s_hour * 0.9, s_hour);
    }

    /// <summary>The row opens at 10:00 and again at 14:30, in the next part of the schedule.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(20)]
    [InlineData(-1)]
    public void A_scheduled_row_comes_again_with_the_next_part_however_long_the_event_would_have_gone_on(float durationOfB)
    {
        using var kit = Open(Schedule, Calendar, durationOfB: durationOfB);
        // 13:30, in the gap between the parts. One hour later it is 14:30, inside the second part.
        kit.Pass(s_hour * 3.5);
        Assert.Equal('-', Running(kit));

        kit.Pass(s_hour);
        kit.Restart();
        // A restarted kit has to be told again that the game is ready, or the moment would wait.
        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");

        Assert.Equal('a', Running(kit));
        kit.Pass(s_hour * 2.1);
        Assert.Equal('b', Running(kit));
        // 20:36, past the end of the schedule at 20:00, so even a b without an end has to stop.
        kit.Pass(s_hour * 4);
        Assert.Equal('-', Running(kit));
    }

    /// <summary>
    /// A limit of -1 sets no bound and 0 allows no window, but a limit of the trigger's own goes
    /// before the global one. The condition on the level fails because no level is set here.
    /// </summary>
    [Theory]
    [InlineData("a", Cohort, "-1")]
    [InlineData("a", Cohort, "1")]
    [InlineData("", Cohort, "0")]
    [InlineData("a", """, "funnelIds": ["row"], "queuePopupLimit": 2 """, "0")]
    [InlineData("", """, "funnelIds": ["row"], "triggerMode": "Activate" """, "-1")]
    [InlineData("", """, "funnelIds": ["row"], "triggerMode": "Popup" """, "-1")]
    [InlineData("", """, "calendarFunnelsIds": ["row"], "showBefore": "Both" """, "-1")]
    [InlineData("", """, "funnelIds": ["row"], "arguments": "level > 5" """, "-1")]
    public void A_moment_of_the_game_shows_the_windows_that_its_settings_allow(string shown, string trigger, string limit)
    {
        var windows = "";
        using var kit = Open("", trigger, limit);
        // Listening begins after Open has fired the first moment, so windows of that one are not
        // recorded.
        BaseEventModel.PopFromTriggerEvent += model => windows += model.ID;
        // The first time opened the funnel; what is seen is the second.
        QvoCoreApi.FireTrigger(kit.Api, "lobby");

        Assert.Equal(shown, windows);
    }

    [Fact]
    public void Moments_before_the_game_is_on_the_screen_wait_for_it_and_unknown_ones_are_named()
    {
        // The game trigger is written with other property names than in Open, and both spellings
        // are read. The nulls and the empty id must not keep the sound entries from working.
        using var kit = new TestKit("""
            {
                "qvoAllFunnelKeys": ["funnels"],
                "funnels": {"funnels": [{"funnelId": "torn", "schedule": [null]}, {"funnelId": "row", "events": [null]}]},
                "qvoAllTriggers": {"triggers": [{"triggerId": "rested", "cooldown": 10}, {"triggerId": ""}, {"triggerId": "free", "funnelIds": [null, "row"]}]},
                "qvoAllGameTriggers": {"gameTriggers": [{"gameTriggerId": "lobby", "triggerIds": ["rested", "gone", null, "free"]}]}
            }
            """);
        var fired = new List<string>();
        TriggerModel.OnFired += trigger => fired.Add(trigger.ID);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        QvoCoreApi.FireTrigger(kit.Api, "garden");
        Assert.Empty(fired);

        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        kit.Pass(TimeSpan.FromMinutes(11));
        QvoCoreApi.FireTrigger(kit.Api, "lobby");

        // The moment held back fires "rested" and "free" once the game is ready. The next one
        // comes within the cooldown of 10 minutes and fires just "free"; after 11 minutes both
        // fire again.
        Assert.Equal(["rested", "free", "free", "rested", "free"], fired);
        Assert.Contains(kit.Errors, error => error.EndsWith("Can't find game trigger with id 'garden'"));
        Assert.Contains(kit.Errors, error => error.EndsWith("Empty trigger id detected"));
        Assert.Contains(kit.Errors, error => error.EndsWith("could not find trigger with id 'gone'"));
        Assert.True(kit.Api.TryGetFunnel("row", out var row) && row.IsActive);
    }
}
