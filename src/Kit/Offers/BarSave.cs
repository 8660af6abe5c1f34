/*
 * Holds the point total that BarModel saves, as "points" in JSON.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class BarSave : ISave
{
    [JsonProperty("points")] public int Points { get; set; }
}
