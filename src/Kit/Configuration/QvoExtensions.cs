using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kit;

/// <summary>Reads settings, and turns the names in them into what the game registered under them.</summary>
public static class QvoExtensions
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

    /// <summary>The values as texts, in their order.</summary>
    public static string[] ToArguments<T>(IReadOnlyDictionary<string, T> parameters) =>
        [.. parameters.Values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "")];

    public static Sprite? ToSprite(string? spriteName, Sprite? defaultSprite = null) =>
        string.IsNullOrEmpty(spriteName) ? defaultSprite : QuorvinVireo.Api.GetSprite(spriteName) ?? defaultSprite;

    public static Color ToColor(string name) => QuorvinVireo.Api.GetColor(name);

    public static IRewardHandler? ToRewardHandler(string? rewardId) => QuorvinVireo.Api.GetRewardHandler(rewardId);

    public static Text SetTextIfNotNullOrEmpty(Text textLabel, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            textLabel.Value = text;
        return textLabel;
    }

    public static TValue GetOrAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key) where TValue : new() => GetOrAdd(map, key, () => new());

    public static TValue GetOrAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, Func<TValue> creator)
    {
        if (!map.TryGetValue(key, out var value))
            map.Add(key, value = creator());
        return value;
    }

    /// <summary>The first of a key stays, and a second one is a mistake in the settings.</summary>
    public static bool TrySafeAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, TValue value)
    {
        if (map.TryAdd(key, value))
            return true;
        VireoLogger.LogWarning($"Failed to add '{key}' because it's already exist. Duplication somewhere?");
        return false;
    }

    /// <summary>Hops through the world, each time as high above the way.</summary>
    public static Motion Jump(Transform target, Vector3 endValue, float duration, float height, int numJumps = 1, bool useUnscaledTime = true) =>
        target.JumpTo(endValue, height, duration, numJumps).Unscaled(useUnscaledTime);

    /// <summary>Whether any of the rectangle is seen.</summary>
    public static bool IsOnScreen(RectTransform transform, Camera cam)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        transform.GetWorldCorners(corners);
        var (low, high) = (cam.WorldToScreen(corners[0]), cam.WorldToScreen(corners[2]));
        var size = cam.TargetSize;
        return high.X > 0 && low.X < size.X && high.Y > 0 && low.Y < size.Y;
    }

    /// <summary>"sale-badge" for SaleBadge.</summary>
    public static string ToKebabCase(Enum value)
    {
        var name = new StringBuilder();
        foreach (var letter in value.ToString())
        {
            if (char.IsUpper(letter) && name.Length > 0)
                name.Append('-');
            name.Append(char.ToLowerInvariant(letter));
        }
        return name.ToString();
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

    static bool IsUnknownName(Newtonsoft.Json.Serialization.ErrorContext error, string key)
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
