using Newtonsoft.Json;

namespace Kit;

/// <summary>When an event runs and how it looks. A negative time never ends, a limit of -1 is none.</summary>
public sealed record ConfigBase
{
    [JsonProperty("id")] public string? Id { get; init; } = "";
    [JsonProperty("duration")] public float Duration { get; init; }
    [JsonProperty("durationType")] public string? DurationType { get; init; } = "Hours";

    /// <summary>The pause between two runs of an event that repeats itself.</summary>
    [JsonProperty("cooldown")] public float Cooldown { get; init; }
    [JsonProperty("cooldownType")] public string? CooldownType { get; init; } = "Hours";

    [JsonProperty("theme")] public string? Theme { get; init; } = "default";
    [JsonProperty("fallbackTheme")] public string? FallbackTheme { get; init; } = "default";
    [JsonProperty("endTime")] public DateTime? EndTime { get; init; }

    /// <summary>How the event looks in each container, in the words of its feature.</summary>
    [JsonProperty("showIn")] public IReadOnlyDictionary<string, string>? ShowIn { get; init; } = new Dictionary<string, string>();

    /// <summary>A condition on the facts about the player.</summary>
    [JsonProperty("arguments")] public string? Arguments { get; init; } = "";

    [JsonProperty("selfRepeating")] public bool SelfRepeating { get; init; }

    /// <summary>Claims within one segment of the schedule.</summary>
    [JsonProperty("maxClaims")] public int MaxClaims { get; init; } = -1;

    /// <summary>Claims for ever.</summary>
    [JsonProperty("totalMaxClaims")] public int TotalMaxClaims { get; init; } = -1;

    [JsonProperty("window")] public ConfigBaseWindow? Window { get; init; } = new();
    [JsonProperty("widget")] public ConfigBaseWidget? Widget { get; init; } = new();
}
