using Services;

namespace Kit;

/// <summary>How the kit and its features come to their settings, and the small things that all of them need.</summary>
public static partial class VireoUtil
{
    /// <summary>The text of a setting, and under which of its names it was found.</summary>
    /// <param name="local">Whether the texts packed with the program count instead of the remote ones.</param>
    /// <param name="fallbackKey">An older remote name, asked when the first has no value.</param>
    public static string LoadConfig(
        bool local, string remoteKey, string? localKey, out string usedKey, string fallback = "", string? fallbackKey = "")
    {
        usedKey = (local ? localKey : remoteKey) ?? "";
        var text = local ? LoadText(usedKey, fallback) : Publisher.Config.GetConfigValue(remoteKey, fallback);
        if (!local && text == fallback)
        {
            usedKey = fallbackKey ?? "";
            if (usedKey.Length > 0)
                text = Publisher.Config.GetConfigValue(usedKey, fallback);
        }
        VireoLogger.Log($"Received config from key '{usedKey}' with value:\n{text}");
        return text;
    }

    public static string LoadText(string path, string fallback = "")
    {
        if (new ResourcesPrefabProvider().LoadPrefab<TextAsset>(path) is { } asset)
            return asset.Text;
        VireoLogger.LogError($"Failed to found text asset at path '{path}'. Will use '{fallback}' as fallback", TeamType.VireoDeveloper);
        return fallback;
    }

    /// <summary>The texts of several settings, in their order; those without one are left out.</summary>
    public static IReadOnlyDictionary<string, string> LoadConfigMulti(bool local, IEnumerable<string?>? keys, string fallback = "")
    {
        var texts = new OrderedDictionary<string, string>();
        foreach (var key in keys ?? [])
            if (!string.IsNullOrEmpty(key) && !texts.ContainsKey(key) && LoadConfig(local, key, key, out _, fallback) is { Length: > 0 } text)
                texts.Add(key, text);
        return texts;
    }

    /// <summary>A setting as a record. A missing record is null; a missing number or switch is the fallback.</summary>
    public static T? LoadAndDeserialize<T>(bool local, string remoteKey, string? localKey, string? fallbackKey = null, T? fallback = default)
    {
        var text = LoadConfig(local, remoteKey, localKey, out var usedKey, fallbackKey: fallbackKey);
        return QvoExtensions.DeserializeJson(text, usedKey, fallback);
    }

    /// <summary>One record for each setting that has a text; null for a text that can't be read.</summary>
    public static List<T?> LoadAndDeserializeMulti<T>(bool local, IEnumerable<string?>? keys, string fallback = "") =>
        DeserializeMulti<T>(LoadConfigMulti(local, keys, fallback));

    public static List<T?> DeserializeMulti<T>(IReadOnlyDictionary<string, string> texts, T? fallback = default) =>
        [.. texts.Where(entry => !string.IsNullOrEmpty(entry.Value)).Select(entry => QvoExtensions.DeserializeJson(entry.Value, entry.Key, fallback))];

    /// <summary>Writes down whose settings these are, for whoever reads the log of a player.</summary>
    public static void LogRemoteConfigState()
    {
        var (account, config) = (Publisher.Account, Publisher.Config);
        VireoLogger.Log($"""
            IsAuthorized:{account.IsAuthorized}
            IsSignedIn:{account.IsSignedIn}
            ConfigRequestStatus:{config.Status}
            EnvironmentId:{config.EnvironmentId}
            ConfigOrigin:{config.Origin}
            PlayerId:{account.PlayerId}
            """);
    }
}
