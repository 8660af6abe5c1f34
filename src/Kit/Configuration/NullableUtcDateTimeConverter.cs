/*
 * Converts an optional date to and from JSON, handling the word for no date itself and leaving
 * real dates to an inner ISO converter.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Kit;

/// <summary>A date in UTC, or the word "none".</summary>
public sealed class NullableUtcDateTimeConverter : JsonConverter<DateTime?>
{
    const string None = "none";

    /// <summary>
    /// Turns a text with an offset into UTC: 12:00+02:00 becomes 10:00.
    /// </summary>
    readonly IsoDateTimeConverter _inner = new() { DateTimeStyles = DateTimeStyles.AdjustToUniversal };

    /// <summary>
    /// A JSON null isn't the word, so the inner converter gets it and returns null.
    /// </summary>
    public override DateTime? ReadJson(JsonReader reader, Type objectType, DateTime? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        None.Equals(reader.Value as string, StringComparison.OrdinalIgnoreCase)
            ? null
            : (DateTime?)_inner.ReadJson(reader, typeof(DateTime?), existingValue, serializer);

    public override void WriteJson(JsonWriter writer, DateTime? value, JsonSerializer serializer)
    {
        if (value == null)
            writer.WriteValue(None);
        else
            _inner.WriteJson(writer, value, serializer);
    }
}
