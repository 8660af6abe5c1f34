using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigCustomerSupportProperties
{
    [JsonProperty("events")] public ConfigCustomerSupportEvent[]? Events { get; init; } = [];
}

/// <summary>A window in which gifts of the support are shown.</summary>
public sealed record ConfigCustomerSupportEvent : BaseConfigEvent
{
    /// <summary>Read by nobody: gifts are named as <see cref="QvoOverrides.CustomerSupportPrefix"/> says.</summary>
    [JsonProperty("scanKeyPrefix")] public string? ScanKeyPrefix { get; init; } = "";
}
