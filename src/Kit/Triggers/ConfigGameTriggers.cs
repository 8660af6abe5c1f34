/*
 * Settings that join a moment of the game to the ids of the triggers it fires; GameTriggerModel is
 * built from one entry and refuses an empty GameTriggerId.
 */
using Newtonsoft.Json;

namespace Kit;

[JsonConverter(typeof(MultiNameConverter<ConfigGameTriggers>))]
public sealed record ConfigGameTriggers
{
    [JsonAliases("gameTriggers", "triggers")] public ConfigGameTrigger?[]? GameTriggers { get; init; } = [];
}

/// <summary>Which triggers a moment of the game fires.</summary>
[JsonConverter(typeof(MultiNameConverter<ConfigGameTrigger>))]
public sealed record ConfigGameTrigger
{
    [JsonAliases("gameTriggerId", "id")] public string? GameTriggerId { get; init; } = "";
    /// <summary>
    /// Null makes GameTriggerModel.Fire warn and stop, while an empty list passes silently.
    /// </summary>
    [JsonAliases("triggerIds", "subTriggerIds")] public string[]? TriggerIds { get; init; } = [];
}
