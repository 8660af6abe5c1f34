/*
 * Writes a finished task and the state of its week as one JSON text. The start is counted back
 * seven days from the end, and the time is the whole seconds left until then. It reads three
 * chests by index, so the list must hold at least that many.
 */
using System.Globalization;

namespace Game;

/// <summary>What the analytics say of a week.</summary>
static class WeeklyReport
{
    /// <param name="type">Of the task that was done.</param>
    public static string Describe(EWeeklyTaskType type, int tasks, IReadOnlyList<WeeklyChest> chests, DateTime now, DateTime end) =>
        AnalyticsExtensions.ConvertToJson(new Dictionary<string, object>
        {
            ["weekly_mission_id"] = (int)type,
            ["start_date"] = Format(end.AddDays(-7)),
            ["end_date"] = Format(end),
            ["total_missions"] = tasks,
            ["total_milestones"] = chests.Count,
            ["milestone1_sparks"] = chests[0].Stars,
            ["milestone2_sparks"] = chests[1].Stars,
            ["milestone3_sparks"] = chests[2].Stars,
            ["time"] = (int)(end - now).TotalSeconds,
        });

    /// <summary>
    /// Midnight comes out as 0:00, while day and month keep two digits.
    /// </summary>
    static string Format(DateTime date) => date.ToString("dd-MM-yyyy H:mm", CultureInfo.InvariantCulture);
}
