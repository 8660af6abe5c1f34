namespace Kit;

/// <summary>How players, and reports, read times and numbers. A time that has run out is zero.</summary>
public static class VireoExtensions
{
    static readonly string[] s_suffixes = ["", "K", "M", "B", "T"];

    /// <summary>Below a day "05:07:09", from then on "2d 3h".</summary>
    public static string GetFormatted(this TimeSpan time) => time.Days < 1 ? time.GetColonFormat() : time.GetSpaceAndSuffixFormat();

    public static string GetSpaceAndSuffixFormat(this TimeSpan time) => LeastZero(time) switch
    {
        { Days: > 0 } left => Text($"{left.Days}d {left.Hours}h"),
        { Hours: > 0 } left => Text($"{left.Hours}h {left.Minutes}m"),
        { Minutes: > 0 } left => Text($"{left.Minutes}m {left.Seconds}s"),
        var left => Text($"{left.Seconds}s"),
    };

    public static string GetColonFormat(this TimeSpan time) => LeastZero(time) switch
    {
        { Days: > 0 } left => Text($"{left.Days:D2}:{left.Hours:D2}"),
        var left => Text($"{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}"),
    };

    /// <summary>Days, hours, minutes and seconds.</summary>
    public static string GetAnalyticsFormatted(this TimeSpan time)
    {
        var left = LeastZero(time);
        return Text($"{left.Days:00}:{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}");
    }

    /// <summary>"1h 2m 5s", and "0m 5s".</summary>
    public static string ToTimeString(this TimeSpan time)
    {
        var left = LeastZero(time);
        return GetTimeString(left.Hours, left.Minutes, left.Seconds);
    }

    /// <summary>The same with all hours, also those of whole days.</summary>
    public static string ToTimeString(this float seconds)
    {
        var left = Math.Max(0L, (long)seconds);
        return GetTimeString(left / 3600, left / 60 % 60, left % 60);
    }

    /// <summary>Thousands are cut off, not rounded: 1999 is "1K".</summary>
    public static string GetFormatted(this int number)
    {
        var suffix = 0;
        for (; number >= 1000 && suffix < s_suffixes.Length - 1; suffix++)
            number /= 1000;
        return Text($"{number}{s_suffixes[suffix]}");
    }

    /// <summary>"1st", "2nd", "3rd"; all others end in "th".</summary>
    public static string ToOrdinaryNumber(this int number) =>
        Text($"{number}{number switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" }}");

    static string GetTimeString(long hours, long minutes, long seconds) =>
        Text($"{(hours > 0 ? Text($"{hours}h ") : "")}{minutes}m {seconds}s");

    static TimeSpan LeastZero(TimeSpan time) => time < TimeSpan.Zero ? TimeSpan.Zero : time;

    static string Text(FormattableString text) => FormattableString.Invariant(text);
}
