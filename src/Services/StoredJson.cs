using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>
/// Reads stored JSON into records. A null where their types promise something is left out, so that nobody who uses a
/// record has to expect one.
/// </summary>
public static class StoredJson
{
    // What looks like a date stays the text that it is.
    static readonly JsonSerializerSettings s_reading = new() { DateParseHandling = DateParseHandling.None };

    /// <param name="gaps">Where such nulls were, like "tasks[2]"; empty when there were none.</param>
    /// <exception cref="JsonException">The text is none of this kind.</exception>
    public static T? Read<T>(string text, out string gaps) where T : class?
    {
        gaps = "";
        if (!MayHaveGaps(text) || JsonConvert.DeserializeObject<JToken>(text, s_reading) is not { } stored)
            return JsonConvert.DeserializeObject<T>(text, s_reading);
        var found = JsonShape.FindGaps(new(stored, typeof(T))).Select(static gap => gap.Value).ToArray();
        gaps = string.Join(", ", found.Select(static gap => gap.Path));
        foreach (var gap in found)
            JsonShape.Remove(gap);
        return stored.ToObject<T>(JsonSerializer.Create(s_reading));
    }

    // A comma too many is written back as "undefined".
    static bool MayHaveGaps(string text) => text.Contains("null", StringComparison.Ordinal) || text.Contains("undefined", StringComparison.Ordinal);
}
