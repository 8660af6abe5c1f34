using Newtonsoft.Json;

namespace Kit;

/// <summary>Which products of the stores the kit's own product names stand for.</summary>
public sealed record IAPProductsGlobalData
{
    [JsonProperty("products")] public IReadOnlyList<IAPProductData>? Products { get; init; } = [];
}
