using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>Finds out which event the studio has for the player.</summary>
static class DecorationEventConfigResolver
{
    const string DECORATION_FF_KEY = "DecorationEvent_FF";
    const string DECORATION_CONFIG_KEY = "DecorationEvent_Config";

    /// <summary>Null when there is none, or when it can't be read.</summary>
    public static DecorationEventConfig? Resolve()
    {
        if (!Publisher.Config.GetConfigValue(DECORATION_FF_KEY, true) || Publisher.Config.GetConfigValue(DECORATION_CONFIG_KEY, "") is not { Length: > 0 } text)
            return null;
        try
        {
            return StoredJson.Read<DecorationEventConfig>(text, out _);
        }
        catch (JsonException exception)
        {
            Log.Error($"[DecorationEventConfigResolver] The event can't be read: {exception.Message}");
            return null;
        }
    }
}
