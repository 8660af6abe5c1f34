using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigTriggers
{
    [JsonProperty("triggers")] public ConfigTrigger?[]? Triggers { get; init; } = [];
}

/// <summary>What happens when a trigger fires, and how often it may.</summary>
public sealed record ConfigTrigger
{
    /// <summary>How many windows one firing may bring; -1 for what is usual.</summary>
    [JsonProperty("queuePopupLimit")] public int QueuePopupLimit { get; init; } = -1;
    [JsonProperty("triggerMode")] public ETriggerMode TriggerMode { get; init; }

    /// <summary>In seconds.</summary>
    [JsonProperty("delay")] public float Delay { get; init; }
    [JsonProperty("cooldown")] public float Cooldown { get; init; }
    [JsonProperty("triggerId")] public string? TriggerId { get; init; } = "";

    /// <summary>A condition on the facts about the player.</summary>
    [JsonProperty("arguments")] public string? Arguments { get; init; } = "";
    [JsonProperty("cooldownType")] public string? CooldownType { get; init; } = "minutes";

    /// <summary>"Cohort" or "Calendar": which funnels come first. Any other text leaves the calendar funnels out.</summary>
    [JsonProperty("showBefore")] public string? ShowBefore { get; init; } = nameof(EFunnelType.Cohort);
    [JsonProperty("funnelIds")] public string[]? FunnelIds { get; init; } = [];
    [JsonProperty("calendarFunnelsIds")] public string[]? CalendarFunnelsIds { get; init; } = [];
}
