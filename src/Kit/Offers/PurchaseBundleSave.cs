/*
 * Keeps a bundle's record: PurchaseBundleModel raises PurchaseAmount and adds a date with each
 * booked purchase, and a claim raises ClaimAmount and sets PurchaseAmount back to 0.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class PurchaseBundleSave : ISave
{
    [JsonProperty("claimAmount")] public int ClaimAmount { get; set; }

    /// <summary>Since the last claim.</summary>
    [JsonProperty("purchaseAmount")] public int PurchaseAmount { get; set; }

    /// <summary>The latest last.</summary>
    [JsonProperty("claimDates")] public List<DateTime> ClaimDates { get; set; } = [];
    [JsonProperty("purchaseDates")] public List<DateTime> PurchaseDates { get; set; } = [];
    [JsonProperty("hide")] public bool Hide { get; set; }
}
