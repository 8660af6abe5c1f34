using Newtonsoft.Json;

namespace Kit;

public sealed class OfferSave : ISave
{
    /// <summary>How many bundles were used up since the offer began.</summary>
    [JsonProperty("oneBundleFullClaims")] public int OneBundleFullClaims { get; set; }
    [JsonProperty("claims")] public int Claims { get; set; }
}
