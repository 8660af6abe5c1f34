using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kit;

public sealed record IAPProductData
{
    [JsonProperty("iosInfo")] public IAPProductOnPlatform? IosInfo { get; init; } = new();
    [JsonProperty("androidInfo")] public IAPProductOnPlatform? AndroidInfo { get; init; } = new();

    /// <summary>What only the store itself reads.</summary>
    [JsonProperty("store", NullValueHandling = NullValueHandling.Ignore)] public JToken? Store { get; init; }

    /// <summary>What prices in the settings name.</summary>
    [JsonProperty("id")] public string ID { get; init; } = "";

    [JsonIgnore] public IAPProductOnPlatform? Product => AndroidInfo;
}
