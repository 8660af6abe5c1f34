using Newtonsoft.Json;

namespace Kit;

/// <summary>What is remembered of an event. The feature counts its claims.</summary>
public sealed class BaseEventSave : ISave
{
    [JsonProperty("lastShowDate")] public DateTime LastShowDate { get; set; }
    [JsonProperty("windowShows")] public Dictionary<DateTime, int> WindowShows { get; set; } = [];
    [JsonProperty("hasBeenTriggered")] public bool HasBeenTriggered { get; set; }
    [JsonProperty("claimCounter")] public int ClaimCounter { get; set; }

    /// <summary>When the run ends, or has ended, that the feature's own counts belong to; 1970 when it can't go on, the default date when nobody knows.</summary>
    [JsonProperty("runEnd")] public DateTime RunEnd { get; set; }
}
