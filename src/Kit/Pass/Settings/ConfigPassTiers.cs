/*
 * Holds the settings of what a season sells or gives, one entry for each tier and one for buying
 * everything at once. An entry missing from the settings falls back to a new ConfigPassTier, which
 * is disabled; the types also allow null, so readers must reckon with both.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigPassTiers
{
    [JsonProperty("buyAll")] public ConfigPassTier? BuyAll { get; init; } = new();
    [JsonProperty("free")] public ConfigPassTier? Free { get; init; } = new();
    [JsonProperty("premiumPlus")] public ConfigPassTier? PremiumPlus { get; init; } = new();
    [JsonProperty("premium")] public ConfigPassTier? Premium { get; init; } = new();

    /// <summary>Of older settings; nothing depends on it.</summary>
    [JsonProperty("purchaseOptions")] public ConfigPassPurchaseOptions? PurchaseOptions { get; init; } = new();
}

public sealed record ConfigPassTier
{
    /// <summary>
    /// Off unless the settings turn it on, unlike the season's own switch in ConfigPass.
    /// </summary>
    [JsonProperty("enabled")] public bool IsEnabled { get; init; }

    /// <summary>What the purchase gives at once.</summary>
    [JsonProperty("boosters")] public IReadOnlyList<ConfigReward> Rewards { get; init; } = [];

    /// <summary>The kit's name of the product.</summary>
    [JsonProperty("iapId")] public string Iap { get; init; } = "";
}

public sealed record ConfigPassPurchaseOptions
{
    [JsonProperty("premiumPlusIncludesPremium")] public bool IsPremiumPlusIncludesPremium { get; init; }
}
