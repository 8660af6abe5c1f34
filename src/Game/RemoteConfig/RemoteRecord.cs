using Runtime;
using Services;

namespace Game;

/// <summary>Settings that the studio can change from afar, as JSON.</summary>
static class RemoteRecord
{
    /// <summary>The studio has sent something under this key, readable or not.</summary>
    public static bool IsSent(string key) => Publisher.Config.GetConfigValue(key, "") != "";

    /// <summary>
    /// The record under this key. Without one, that of the game's own copy holds; without that too, or when it can't be
    /// read, the built-in one.
    /// </summary>
    public static T Read<T>(string key, T builtIn) where T : class? =>
        IsSent(key) ? SettingJson.TryRead<T>(Publisher.Config.GetConfigValue(key, ""), key, () => ShippedSettings.Find(key)) ?? builtIn : ReadShipped(key, builtIn);

    /// <summary>The record of the game's own copy.</summary>
    public static T ReadShipped<T>(string key, T builtIn) where T : class?
    {
        if (ShippedSettings.Find(key) is not { } text)
            return builtIn;
        Log.Info($"The settings '{key}' are those that the game came with.");
        return SettingJson.TryRead<T>(text, key) ?? builtIn;
    }

    /// <summary>A switch of the studio's. One that can't be read stands as in the game's own copy.</summary>
    public static bool IsOn(string key) =>
        bool.TryParse(Publisher.Config.GetConfigValue(key, ""), out var isOn) || bool.TryParse(ShippedSettings.Find(key), out isOn) ? isOn : false;
}
