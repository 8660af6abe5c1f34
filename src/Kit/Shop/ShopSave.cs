using Newtonsoft.Json;

namespace Kit;

public sealed class ShopSave : ISave
{
    [JsonProperty("lastSeenRvAndFreeOfferIds")]
    [JsonConverter(typeof(HashSetConverter<string>))]
    public HashSet<string> LastSeenRvAndFreeOfferIds { get; set; } = [];

    /// <summary>When each offer came into the shop first.</summary>
    [JsonProperty("activationDates")] public Dictionary<string, DateTime> OfferActivationDates { get; set; } = [];
}
