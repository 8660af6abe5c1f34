using System.Globalization;

namespace Game;

/// <summary>Days in the settings of events, like "2030-01-05T00:00:00Z".</summary>
static class EventDate
{
    const string Format = "yyyy-MM-ddTHH:mm:ssZ";

    public static string Write(DateTimeOffset date) => date.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>Null for a text that is none.</summary>
    public static DateTimeOffset? Read(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date) ? date : null;
}
