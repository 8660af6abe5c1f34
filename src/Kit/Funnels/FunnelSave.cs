using Newtonsoft.Json;

namespace Kit;

/// <summary>When a funnel opened last, and what was claimed in it.</summary>
public sealed class FunnelSave : ISave
{
    [JsonProperty("activationDate")] public DateTime ActivationDate { get; set; }
    [JsonProperty("funnelType")] public EFunnelType FunnelType { get; set; }
    [JsonProperty("activationTriggerId")] public string? ActivationTriggerId { get; set; }
    [JsonProperty("claimAmount")] public int ClaimAmount { get; set; }
    [JsonProperty("hideForever")] public bool HideForever { get; set; }

    /// <summary>Events that took no place in the row when the funnel opened; null in older saves.</summary>
    [JsonProperty("skippedEvents")] public HashSet<string>? SkippedEvents { get; set; }

    /// <summary>Since when the repeating events did so that the funnel had begun before it opened again.</summary>
    [JsonProperty("repeatingSince")] public Dictionary<string, DateTime?>? RepeatingSince { get; set; }
}
