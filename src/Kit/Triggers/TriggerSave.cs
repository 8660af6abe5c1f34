/*
 * Holds when a trigger last fired, which TriggerModel compares with its cooldown.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class TriggerSave : ISave
{
    [JsonProperty("lastTriggerTime")] public DateTime LastTriggerTime { get; set; }
}
