namespace Game;

/// <summary>Finds out which event the studio has for the player.</summary>
static class DecorationEventConfigResolver
{
    const string DECORATION_FF_KEY = "DecorationEvent_FF";
    const string DECORATION_CONFIG_KEY = "DecorationEvent_Config";

    /// <summary>Null when there is none, or when it can't be read.</summary>
    /// <param name="current">When the event began that the player was in last. Settings that fail to come bring no other in its place.</param>
    public static DecorationEventConfig? Resolve(DateTimeOffset current = default)
    {
        if (!RemoteRecord.IsOn(DECORATION_FF_KEY) || RemoteRecord.Read<DecorationEventConfig?>(DECORATION_CONFIG_KEY, null) is not { } config)
            return null;
        return RemoteRecord.IsSent(DECORATION_CONFIG_KEY) || current == default || current == config.StartDate ? config : null;
    }
}
