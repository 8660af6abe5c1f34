using Newtonsoft.Json;

namespace Kit;

/// <summary>How many windows a firing may bring when its trigger doesn't say; -1 for any number.</summary>
public sealed record ConfigGlobalQueuePopupLimit
{
    [JsonProperty("queuePopupLimit")] public int QueuePopupLimit { get; init; } = -1;
}
