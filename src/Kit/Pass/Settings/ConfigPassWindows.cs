using Newtonsoft.Json;

namespace Kit;

/// <summary>The windows with which seasons begin.</summary>
public sealed record ConfigPassStartConfig
{
    [JsonProperty("events")] public ConfigPassStartEvent?[]? Events { get; init; } = [];
}

/// <summary>The windows that give out what seasons still owe.</summary>
public sealed record ConfigPassUnclaimedConfig
{
    [JsonProperty("events")] public ConfigPassUnclaimedEvent?[]? Events { get; init; } = [];
}

public sealed record ConfigPassStartEvent : BaseConfigEvent
{
    [JsonProperty("passId")] public string PassID { get; init; } = "";
}

public sealed record ConfigPassUnclaimedEvent : BaseConfigEvent
{
    [JsonProperty("passId")] public string PassID { get; init; } = "";
}
