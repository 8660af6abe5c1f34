using Newtonsoft.Json;
using Services;

namespace Kit;

public sealed record ConfigPurchaseBundles
{
    [JsonProperty("bundles")] public ConfigPurchaseBundle?[]? Bundles { get; set; } = [];
}

/// <summary>Something to buy: what is in it, what it costs and how often. A limit of -1 is none.</summary>
[Indivisible]
public sealed record ConfigPurchaseBundle
{
    [JsonProperty("onSale")] public bool OnSale { get; init; }
    [JsonProperty("extraBadge")] public bool ExtraBadge { get; init; }
    [JsonProperty("rewards")] public ConfigReward[] Rewards { get; init; } = [];

    /// <summary>How often the price is paid for one claim; -1 counts for ever and claims nothing.</summary>
    [JsonProperty("spendTimesToClaim")] public int SpendTimesToClaim { get; init; } = 1;

    /// <summary>The older name of <see cref="TotalMaxClaims"/>; it wins.</summary>
    [JsonProperty("claimAmount")] public int? ClaimAmount { get; init; }

    /// <summary>Within one segment of the funnel's schedule.</summary>
    [JsonProperty("maxClaims")] public int MaxClaims { get; init; } = -1;
    [JsonProperty("totalMaxClaims")] public int TotalMaxClaims { get; init; } = -1;
    [JsonProperty("barPointsAmount")] public int BarPointsAmount { get; init; }
    [JsonProperty("bundleId")] public string BundleId { get; init; } = "";
    [JsonProperty("priceType")] public string PriceType { get; init; } = "free";
    [JsonProperty("priceAmount")] public string PriceAmount { get; init; } = "";
    [JsonProperty("salePriceType")] public string SalePriceType { get; init; } = "free";
    [JsonProperty("salePriceAmount")] public string SalePriceAmount { get; init; } = "";
    [JsonProperty("saleText")] public string SaleText { get; init; } = "";
    [JsonProperty("extraBadgeText")] public string ExtraBadgeText { get; init; } = "";
    [JsonProperty("barPointsKey")] public string BarPointsKey { get; init; } = "";
    [JsonProperty("claimCooldown")] public float ClaimCooldown { get; init; }
    [JsonProperty("claimCooldownType")] public string ClaimCooldownType { get; init; } = "minutes";

    [JsonIgnore] public string ActivePriceType => OnSale ? SalePriceType : PriceType;
    [JsonIgnore] public string ActivePriceAmount => OnSale ? SalePriceAmount : PriceAmount;
    [JsonIgnore] public bool IsForMoney => ActivePriceType == "iap";

    /// <summary>Money is taken, and nothing ever comes of it.</summary>
    [JsonIgnore] public bool IsPaidInVain => IsForMoney && SpendTimesToClaim == -1;
}
