using Newtonsoft.Json;

namespace Kit;

public sealed record IAPProductOnPlatform
{
    /// <summary>In US dollars, for reports.</summary>
    [JsonProperty("price")] public float Price { get; init; }

    /// <summary>The product's name in the store.</summary>
    [JsonProperty("productId")] public string ProductId { get; init; } = "";
}
