using System.Globalization;
using Newtonsoft.Json;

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
            if (JsonConvert.DeserializeObject<T>(text) is { } record)
                return record;
        }
        catch (JsonException exception)
        {
            Log.Error($"The saved record {key} can't be read: {exception.Message}");
            PutAside(key + ".damaged", text);
        }
        return fallback();
    }

    // What was put aside before stays.
    static void PutAside(string name, string text)
    {
        var free = name;
        for (var i = 2; Preferences.Current.GetText(free, text) != text; i++)
            free = string.Create(CultureInfo.InvariantCulture, $"{name}{i}");
        Preferences.Current.SetText(free, text);
    }
}
