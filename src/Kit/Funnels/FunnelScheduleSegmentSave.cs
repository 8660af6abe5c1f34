/*
 * Saved claim counts of one schedule segment, which FunnelScheduleSegmentModel raises and compares
 * with the limit from the settings.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class FunnelScheduleSegmentSave : ISave
{
    [JsonProperty("bundleClaims")] public Dictionary<string, int> BundleClaims { get; set; } = [];
    [JsonProperty("offerClaims")] public Dictionary<string, int> OfferClaims { get; set; } = [];

    /// <summary>Of whole offers.</summary>
    [JsonProperty("claims")] public int Claims { get; set; }
}
