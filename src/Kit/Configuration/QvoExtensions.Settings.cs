using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Services;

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

    static T? Read<T>(string json, string key) => SettingJson.Read<T>(json, key, reading: JsonSerializer.Create(new()
    {
        DateParseHandling = DateParseHandling.None,
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        MissingMemberHandling = MissingMemberHandling.Error,
        Error = (_, failure) => failure.ErrorContext.Handled = IsUnknownName(failure.ErrorContext, key),
    }));

    static bool IsUnknownName(ErrorContext error, string key)
    {
        if (error.Error is not JsonSerializationException || !error.Error.Message.StartsWith("Could not find member", StringComparison.Ordinal))
            return false;
        VireoLogger.LogError($"Unexpected json property '{error.Path}' key='{key}' Maybe mispelled?", TeamType.RemoteConfigTeam);
        return true;
    }
}
