using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Kit;

public static partial class QvoExtensions
{
    /// <summary>
    /// Reads a setting. An entry of a list that can't be read costs only itself, an unknown name nothing at all; both
    /// are logged. Dates are in UTC.
    /// </summary>
    /// <param name="usedKey">The name of the setting, for the log.</param>
    /// <param name="fallback">For a text that can't be read; an empty one is no record.</param>
    public static T? DeserializeJson<T>(string json, string usedKey, T? fallback = default)
    {
        if (typeof(T) == typeof(string))
            return (T)(object)json;
        if (typeof(T) == typeof(bool))
            return bool.TryParse(json, out var value) ? (T)(object)value : fallback;
        if (string.IsNullOrWhiteSpace(json) && default(T) == null)
            return default;
        try
        {
            return Read<T>(json, usedKey);
        }
        catch (Exception exception) when (exception is JsonException or InvalidCastException or OverflowException or FormatException)
        {
            VireoLogger.LogException(exception, $"Failed to deserialize some json. Will use fallback! key='{usedKey}'", TeamType.RemoteConfigTeam);
            return fallback;
        }
    }

    static T? Read<T>(string json, string key)
    {
        var serializer = JsonSerializer.Create(new()
        {
            DateTimeZoneHandling = DateTimeZoneHandling.Utc,
            MissingMemberHandling = MissingMemberHandling.Error,
            Error = (_, failure) => failure.ErrorContext.Handled = IsUnknownName(failure.ErrorContext, key),
        });
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        var source = JToken.ReadFrom(reader);
        while (true)
        {
            try
            {
                return source.ToObject<T>(serializer);
            }
            catch (JsonException exception) when (DropBrokenEntry(source, exception) is { } entry)
            {
                VireoLogger.LogError($"'{entry}' of '{key}' is left out: {exception.Message}", TeamType.RemoteConfigTeam);
            }
        }
    }

    static bool IsUnknownName(ErrorContext error, string key)
    {
        if (error.Error is not JsonSerializationException || !error.Error.Message.StartsWith("Could not find member", StringComparison.Ordinal))
            return false;
        VireoLogger.LogError($"Unexpected json property '{error.Path}' key='{key}' Maybe mispelled?", TeamType.RemoteConfigTeam);
        return true;
    }

    /// <summary>Takes the entry of the outermost list with the fault in it out of the setting: half an offer must not be sold.</summary>
    static string? DropBrokenEntry(JToken source, JsonException exception)
    {
        var path = exception switch
        {
            JsonSerializationException failure => failure.Path,
            JsonReaderException failure => failure.Path,
            _ => null,
        };
        if (path == null || source.SelectToken(path)?.AncestorsAndSelf().LastOrDefault(token => token.Parent is JArray) is not { } entry)
            return null;
        var name = entry.Path;
        entry.Remove();
        return name;
    }
}
