using System.Globalization;
using Newtonsoft.Json;
using Services;

namespace Runtime;

/// <summary>Keeps whole records in the preferences, as JSON.</summary>
public static class SavedRecord
{
    public static void Save<T>(string key, T record) =>
        Preferences.Current.SetText(key, JsonConvert.SerializeObject(record));

    /// <summary>
    /// The stored record, or the fallback when there is none. A damaged one never stops the game: its text is put aside,
    /// as "key.damaged", for whoever has to find out.
    /// </summary>
    public static T Load<T>(string key, Func<T> fallback) where T : class
    {
        var text = Preferences.Current.GetText(key);
        if (text == "")
            return fallback();
        try
        {
            if (StoredJson.Read<T>(text, out var gaps) is { } record)
            {
                if (gaps.Length > 0)
                    Log.Warn($"The saved record {key} has gaps, which are left out: {gaps}");
                return record;
            }
            PutAside(key, "there is nothing in it");
        }
        catch (JsonException exception)
        {
            PutAside(key, exception.Message);
        }
        return fallback();
    }

    /// <summary>Keeps a damaged text under another name. What was put aside before stays there.</summary>
    public static void PutAside(string key, string reason) => Preferences.Current.Together(() =>
    {
        Log.Error($"The saved record {key} can't be read: {reason}");
        var text = Preferences.Current.GetText(key);
        var name = $"{key}.damaged";
        for (var i = 2; Preferences.Current.GetText(name, text) != text; i++)
            name = string.Create(CultureInfo.InvariantCulture, $"{key}.damaged{i}");
        Preferences.Current.SetText(name, text);
        Preferences.Current.Delete(key);
    });
}
