using System.Globalization;
using System.Text.RegularExpressions;

namespace Services;

/// <summary>
/// Gives the events their dates. "{day+3}" stands for the third day after the player's first one, and "{unix+3}" for the
/// Unix seconds at its start, so that everybody meets every event, whenever they begin. After a season all of them come
/// again; "{day+3/7}" does so every week, and "{sun|moon/7}" is the one in one week and the other in the next.
/// "{saturday}" is the first one of the season, but never that of the weekend in which the player began.
/// </summary>
public sealed partial class EventCalendar
{
    public const int SeasonDays = 56;

    const string Key = "services.firstDay";

    public static EventCalendar Current => App.Current.State<EventCalendar>();

    /// <summary>The day on which the running season began.</summary>
    public DateTime SeasonStart
    {
        get
        {
            var today = App.Current.Clock.UtcNow.UtcDateTime.Date;
            var first = FirstDay(today);
            // Seasons reach back as well: the clock may have been wrong on the first day.
            return first.AddDays(Math.Floor((today - first).TotalDays / SeasonDays) * SeasonDays);
        }
    }

    public string Fill(string text)
    {
        var start = SeasonStart;
        var passed = (App.Current.Clock.UtcNow.UtcDateTime.Date - start).Days;
        text = Weekend().Replace(text, match => Write(FirstSaturday(start).AddDays(Number(match.Groups["days"]))));
        return Day().Replace(Turn().Replace(text, Choose), match =>
        {
            var period = Number(match.Groups["period"]);
            var day = start.AddDays(Number(match.Groups["days"]) + (period == 0 ? 0 : passed / period * period));
            return match.Value.StartsWith("{unix", StringComparison.Ordinal) ? UnixSeconds(day) : Write(day);
        });

        string Choose(Match match)
        {
            var turns = match.Groups["turns"].Value.Split('|');
            return turns[passed / Number(match.Groups["period"]) % turns.Length];
        }
    }

    // A season that begins on a Sunday begins in a weekend.
    static DateTime FirstSaturday(DateTime start)
    {
        var saturday = start.AddDays(start.DayOfWeek == DayOfWeek.Sunday ? -1 : DayOfWeek.Saturday - start.DayOfWeek);
        return saturday <= FirstDay(start) ? saturday.AddDays(7) : saturday;
    }

    static int Number(Group group) => group.Success ? int.Parse(group.ValueSpan, CultureInfo.InvariantCulture) : 0;

    static DateTime FirstDay(DateTime today)
    {
        if (DateTime.TryParseExact(Preferences.Current.GetText(Key), "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var first))
            return first;
        Preferences.Current.SetText(Key, Write(today));
        return today;
    }

    static string Write(DateTime day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static string UnixSeconds(DateTime day) =>
        new DateTimeOffset(day, TimeSpan.Zero).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\{saturday(?<days>[+-]\d{1,5})?\}")]
    private static partial Regex Weekend();

    [GeneratedRegex(@"\{(day|unix)(?<days>[+-]\d{1,5})?(/(?<period>\d{1,5}))?\}")]
    private static partial Regex Day();

    [GeneratedRegex(@"\{(?<turns>[^{}|""\n]+(\|[^{}|""\n]+)+)/(?<period>[1-9]\d{0,4})\}")]
    private static partial Regex Turn();
}
