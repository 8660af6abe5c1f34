/*
 * Parses a sale's schedule texts once into day ranges and optional daily hours, against which
 * Contains then checks a moment, so a changed config needs a new instance.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The days and hours at which something is on sale.</summary>
sealed class SaleDays
{
    public const string DateFormat = "yyyy-MM-dd";

    readonly List<(DateTime Start, DateTime End)> _days = [];
    readonly (TimeOnly Start, TimeOnly End)? _hours;

    /// <summary>What can't be read is left out, and told in the log.</summary>
    public SaleDays(BoxesSaleConfig config)
    {
        // The end is stored as the following midnight and compared exclusively, so a schedule that
        // starts and ends on the same day covers all of it.
        foreach (var schedule in config.Schedules)
            if (TryReadDate(schedule.StartDate, out var start) && TryReadDate(schedule.EndDate, out var end))
                _days.Add((start, end.AddDays(1)));
            else
                Log.Error($"[BoxesSaleManager] Failed to parse a schedule date, skipping it. {schedule}");
        if (config.StartTime != "" && config.EndTime != "")
            _hours = (ReadTime(config.StartTime), ReadTime(config.EndTime));
    }

    /// <summary>
    /// One matching range is enough. Both hours are inclusive: with an end of 18:00, 18:00:00 still
    /// counts but 18:00:01 doesn't.
    /// </summary>
    public bool Contains(DateTime now) =>
        _days.Exists(days => days.Start <= now && now < days.End)
        && (_hours is not var (start, end) || TimeOnly.FromDateTime(now) is var time && start <= time && time <= end);

    static bool TryReadDate(string text, out DateTime date) =>
        DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);

    static TimeOnly ReadTime(string text) =>
        TimeOnly.TryParseExact(text, "HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : default;
}
