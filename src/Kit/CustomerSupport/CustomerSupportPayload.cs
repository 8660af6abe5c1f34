using Newtonsoft.Json;

namespace Kit;

/// <summary>A gift as the support writes it: <c>{"rewards": {"coins": {"rewardType": "coins", "arguments": ["500"]}}}</c>.</summary>
public sealed record CustomerSupportPayload
{
    /// <summary>By names of the support's own.</summary>
    [JsonProperty("rewards")] public OrderedDictionary<string, ConfigReward> Rewards { get; init; } = [];
    [JsonProperty("ext")] public CustomerSupportPayloadExt? Ext { get; init; } = new();
}

/// <summary>Notes of the support; nothing in the game depends on them.</summary>
public sealed record CustomerSupportPayloadExt
{
    [JsonProperty("limitation")] public string? Limitation { get; init; } = "";
}
