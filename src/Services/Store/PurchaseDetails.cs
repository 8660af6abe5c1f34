using Newtonsoft.Json;

namespace Services;

/// <summary>Where in the game a purchase came from and what was in it, for the reports.</summary>
public sealed record PurchaseDetails
{
    public string TriggeredBy { get; init; } = "";
    public string Source { get; init; } = "";
    public string OfferType { get; init; } = "";
    public string UiName { get; init; } = "";
    public string ItemType { get; init; } = "";
    public string OfferItems { get; init; } = "";
    public int HardCurrency { get; init; }
    public int SoftCurrencyA { get; init; }
    public int SoftCurrencyB { get; init; }
    public int SoftCurrencyC { get; init; }
    public IReadOnlyDictionary<string, object?> Custom { get; init; } = new Dictionary<string, object?>();

    /// <summary>What is owed for the money. The store keeps it with the purchase; no report tells it.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public PurchaseOrder? Order { get; init; }
}
