/*
 * Gathers chosen settings from the JSON files of a folder into one dictionary of compact JSON
 * texts for the bundle. Read gives Pack the top-level properties of each file; a listed name that
 * stands in two files makes ToDictionary throw.
 */
using Game;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Content.RemoteConfig;

/// <summary>Packs a copy of those settings without which a feature goes on as the game came.</summary>
static class SettingsBundle
{
    /// <summary>
    /// Compared exactly, case included, with top-level names. A name found in no file is left out
    /// without a word.
    /// </summary>
    static readonly string[] s_keys =
    [
        "noads_vip", "boosterRVPlacementConfig", "boxesSaleConfig", "stampCardConfig", "WinStreak_Config", "DecorationEvent_FF", "DecorationEvent_Config",
        "DailyQuests_FF", "DailyQuests_Config", "WeeklyQuests_FF", "WeeklyQuests_Config", "daily_level_streak_config",
    ];

    /// <param name="folder">Holds the settings as the studio edits them.</param>
    public static void Pack(Package package, string folder) => package.Bundle("RemoteConfig").Add("shipped", new ShippedSettings
    {
        _texts = Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal).SelectMany(Read)
            .Where(static setting => s_keys.Contains(setting.Name)).ToDictionary(static setting => setting.Name, static setting => setting.Value.ToString(Formatting.None)),
    }, ShippedSettings.Address);

    static IEnumerable<JProperty> Read(string file)
    {
        // Otherwise text that looks like a date would be parsed and written back in another form.
        using var reader = new JsonTextReader(new StringReader(File.ReadAllText(file))) { DateParseHandling = DateParseHandling.None };
        try
        {
            // Load reads the whole object inside the try, so the properties outlive the reader.
            return JObject.Load(reader).Properties();
        }
        catch (JsonException exception)
        {
            Journal.Warn($"{file} can't be read, and the game gets no copy of its settings: {exception.Message}");
            return [];
        }
    }
}
