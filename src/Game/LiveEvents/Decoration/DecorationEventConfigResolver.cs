using Runtime;

namespace Game;

/// <summary>Finds out which event the studio has for the player.</summary>
static class DecorationEventConfigResolver
{
    const string DECORATION_FF_KEY = "DecorationEvent_FF";
    const string DECORATION_CONFIG_KEY = "DecorationEvent_Config";

    /// <summary>Null when there is none, or when it can't be read.</summary>
    /// <param name="running">When the event began that the player is in. Settings that fail to come bring no other in its place.</param>
    public static DecorationEventConfig? Resolve(DateTimeOffset running = default)
    {
        if (!RemoteRecord.IsOn(DECORATION_FF_KEY) || RemoteRecord.Read<DecorationEventConfig?>(DECORATION_CONFIG_KEY, null) is not { } config)
            return null;
        return RemoteRecord.IsSent(DECORATION_CONFIG_KEY) || running == default || running == config.StartDate ? WithKnownLooks(config) : null;
    }

    /// <summary>One that can't be shown for a slip looks like the one that the game came with.</summary>
    static DecorationEventConfig WithKnownLooks(DecorationEventConfig config)
    {
        if (IsKnown(config))
            return config;
        var shipped = RemoteRecord.ReadShipped(DECORATION_CONFIG_KEY, config);
        Log.Error($"There is no '{config.TokenIconAddress}' for the decoration event. It looks like '{shipped.TokenIconAddress}' where it has to.");
        DecorationEventConfig[] mended =
        [
            config with { MetaCurrencyId = shipped.MetaCurrencyId },
            config with { ThemeId = shipped.ThemeId },
        ];
        return Array.Find(mended, IsKnown) ?? config with { ThemeId = shipped.ThemeId, MetaCurrencyId = shipped.MetaCurrencyId };
    }

    static bool IsKnown(DecorationEventConfig config) => App.Current.Content.Has(config.TokenIconAddress);
}
