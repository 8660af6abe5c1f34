using System.Globalization;

namespace Kit;

/// <summary>
/// The clock by which events run: that of a server, as long as the device's own goes on evenly. Testers move it by
/// an offset that outlives the program. All of its dates are in UTC.
/// </summary>
public static class VireoTime
{
    const string DebugOffsetKey = "Vireo.DebugOffset";

    public static DateTime Now => Add(DeviceNow, App.Current.State<Reference>().Lead + DebugOffsetPref);

    public static DateTime UtcNow => Now;

    public static DateTime LocalNow => DateTime.SpecifyKind(App.Current.Clock.ToLocal(Now).DateTime, DateTimeKind.Local);

    /// <summary>The day in UTC, as the key under which shows are counted.</summary>
    public static DateTime Today => DateTime.SpecifyKind(Now.Date, DateTimeKind.Unspecified);

    /// <summary>The device's own time with the testers' offset.</summary>
    public static DateTimeOffset NowOffset => new(Add(DeviceNow, DebugOffsetPref));

    public static TimeSpan DebugOffsetPref
    {
        get
        {
            var (reference, text) = (App.Current.State<Reference>(), Preferences.Current.GetText(DebugOffsetKey));
            if (!ReferenceEquals(text, reference.OffsetText))
                (reference.OffsetText, reference.Offset) = (text, Parse(text));
            return reference.Offset;
        }
        set => Preferences.Current.SetText(DebugOffsetKey, value.ToString("c", CultureInfo.InvariantCulture));
    }

    static DateTime DeviceNow => App.Current.Clock.UtcNow.UtcDateTime;

    /// <summary>Takes this moment for now.</summary>
    public static void ApplyReferenceTime(DateTime referenceUtc) => App.Current.State<Reference>().Lead = referenceUtc - DeviceNow;

    /// <summary>Where the calendar ends, the sum does too: an endless event doesn't fail.</summary>
    public static DateTime Add(DateTime date, TimeSpan span)
    {
        if (span > DateTime.MaxValue - date)
            return DateTime.SpecifyKind(DateTime.MaxValue, date.Kind);
        return span < DateTime.MinValue - date ? DateTime.SpecifyKind(DateTime.MinValue, date.Kind) : date + span;
    }

    /// <summary>The two largest parts that aren't zero: "03h 07s".</summary>
    public static string FormatTimeSpanToTwoValue(TimeSpan span)
    {
        (int Count, string Unit)[] parts = [(span.Days, "d"), (span.Hours, "h"), (span.Minutes, "m"), (span.Seconds, "s")];
        return string.Join(' ', parts
            .Where(part => part.Count > 0)
            .Take(2)
            .Select(part => string.Create(CultureInfo.InvariantCulture, $"{part.Count:D2}{part.Unit}")));
    }

    static TimeSpan Parse(string text) =>
        TimeSpan.TryParseExact(text, "c", CultureInfo.InvariantCulture, out var offset) ? offset : TimeSpan.Zero;

    sealed class Reference
    {
        public TimeSpan Lead;
        public string? OffsetText;
        public TimeSpan Offset;
    }
}
