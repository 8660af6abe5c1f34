using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>Settings that the studio can change from afar, as JSON.</summary>
static class RemoteRecord
{
    /// <summary>The record under this key. Without one, or when it can't be read, the built-in one holds.</summary>
    public static T Read<T>(string key, T builtIn) where T : class?
    {
        try
        {
            return StoredJson.Read<T>(Publisher.Config.GetConfigValue(key, ""), out _) ?? builtIn;
        }
        catch (JsonException exception)
        {
            Log.Error($"The settings '{key}' can't be read: {exception.Message}");
            return builtIn;
        }
    }
}
