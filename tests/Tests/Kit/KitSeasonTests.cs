/*
 * Plays 200 days of visits to a lobby against one TestKit and checks which windows come. A seeded
 * Random picks the settings, the restarts and the spells with a wrong clock, so a failing seed can
 * be run again. A day drains the windows still waiting, passes 24 hours, fires the lobby trigger
 * twice and collects what Shown closes one by one. Open has to follow every start, because
 * readiness and the window parent belong to the running program.
 */
using Kit;

namespace Tests;

/// <summary>Half a year with the kit: clocks set wrong and right again, programs ended at any moment, settings changed over night.</summary>
public sealed class KitSeasonTests
{
    /// <summary>
    /// Equals the endTime of the "june" schedule in Settings; change both together.
    /// </summary>
    static readonly DateTime s_seasonEnd = new(2030, 6, 8);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Each_day_with_a_right_clock_brings_what_it_should(int seed)
    {
        var random = new Random(seed);
        using var kit = new TestKit(Settings(random), AddEvents, pack: static package =>
            package.Bundle("offers-default").AddTemplate("window", MakeWindow(), "offers-default/window"));
        Open(kit);
        var seen = new HashSet<string>();
        // The clock starts in early January 2030, so 200 days run well past the week of the season
        // in June.
        for (var day = 0; day < 200; day++)
        {
            if (day % 5 == 0)
                Restart(kit, Settings(random));
            if (random.Next(4) == 0)
                SpendTimeWithAWrongClock(kit, random);

            // Windows left over from a wrong clock or a restart are closed here, or they would
            // count as today's.
            Shown(kit);
            // A day outlasts the 2 hours of "daily" and the longest cooldown, 199 minutes, so
            // neither can excuse a missing window.
            kit.Pass(TimeSpan.FromHours(24));
            QvoCoreApi.FireTrigger(kit.Api, "lobby");
            QvoCoreApi.FireTrigger(kit.Api, "lobby");

            var shown = Shown(kit);
            Assert.True(shown.Contains("daily"), $"Day {day}: {string.Join(", ", shown)}");
            Assert.True(VireoTime.Now < s_seasonEnd || !shown.Contains("season"), $"The season is back on day {day}.");
            seen.UnionWith(shown);
            // Two moments bring each window twice at most.
            Assert.All(shown.CountBy(id => id), windows => Assert.InRange(windows.Value, 1, 2));
        }
        // "a" and "season" depend on random settings and a date, so they are expected over the
        // whole run, not on a given day.
        Assert.Superset(new HashSet<string> { "a", "b", "season" }, seen);
        Assert.Empty(kit.Errors);
    }

    static void SpendTimeWithAWrongClock(TestKit kit, Random random)
    {
        // Up to 400 days back or 399 ahead. The offset is stored, so a restart inside the loop
        // still runs with the wrong time.
        VireoTime.DebugOffsetPref = TimeSpan.FromDays(random.Next(-400, 400));
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            kit.Pass(TimeSpan.FromMinutes(random.Next(100)));
            QvoCoreApi.FireTrigger(kit.Api, "lobby");
            if (random.Next(3) == 0)
                Restart(kit);
        }
        VireoTime.DebugOffsetPref = TimeSpan.Zero;
    }

    /// <summary>
    /// Draws from random in a fixed order; another draw in between changes what both seeds play.
    /// </summary>
    static string Settings(Random random) =>
        $$"""
        {
            "qvoAllFunnelKeys": ["funnels"],
            "funnels": {"funnels": [
                {"funnelId": "always", "events": ["daily"]},
                {"funnelId": "row", "events": [{{(random.Next(2) == 0 ? "\"a\", \"b\"" : "\"b\"")}}]},
                {"funnelId": "june", "events": ["season"], "schedule": [{"startTime": "2030-06-01T00:00:00Z", "endTime": "2030-06-08T00:00:00Z"}]}]},
            "qvoAllTriggers": {"triggers": [
                {"triggerId": "open", "funnelIds": ["always"{{(random.Next(2) == 0 ? ", \"row\"" : "")}}]},
                {"triggerId": "rare", "calendarFunnelsIds": ["june"], "cooldown": {{random.Next(1, 200)}}, "cooldownType": "minutes"}]},
            "qvoAllGameTriggers": {"gameTriggers": [{"gameTriggerId": "lobby", "triggerIds": ["open", "rare"]}]},
            "qvoGlobalQueuePopupLimit": {"queuePopupLimit": -1}
        }
        """;

    static void AddEvents(QuorvinVireo kit)
    {
        // The season's 300 hours are longer than its week of 168, so the schedule has to end it,
        // not the duration.
        foreach (var (id, hours) in new[] { ("daily", 2f), ("a", 30f), ("b", 5f), ("season", 300f) })
            _ = new ShownEvent(new() { Base = new() { Id = id, Duration = hours, Theme = "default", Window = new(), Widget = new() } });
    }

    static SceneObject MakeWindow()
    {
        var window = SceneObject.Dormant("window", RectTransform.Filling());
        window.Add<EventWindow>();
        return window;
    }

    static void Restart(TestKit kit, string? settings = null)
    {
        kit.Restart(settings);
        Open(kit);
    }

    static void Open(TestKit kit)
    {
        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.SetWindowParent(kit.Api, new SceneObject("screen", RectTransform.Filling()).Add<Canvas>().Transform, applyAnchors: false);
    }

    /// <summary>The windows that come one after another while the player closes each.</summary>
    static List<string> Shown(TestKit kit)
    {
        var shown = new List<string>();
        // Ends once no window has come within a second. Without Hide the same window would meet
        // the condition again and the loop would not end.
        while (kit.App.RunUntil(() => kit.Api.WindowController.CurrentlyShownWindow is { IsShown: true }, 1f, 0.1f))
        {
            shown.Add(kit.Api.WindowController.CurrentlyShownWindow!.Model!.ID);
            kit.Api.WindowController.CurrentlyShownWindow.Hide();
        }
        return shown;
    }
}
