/*
 * Gathers what is known of an offer into one record that is fixed once initialised, with defaults
 * for whatever is left out. Of fills it from a button's VsqPurchaseInfo plus the product, price
 * and rewards its caller knows; a `with` copy can add the rest.
 */
namespace Game;

/// <summary>An offer as the analytics describe it.</summary>
public sealed record OfferReport
{
    public string TriggeredBy { get; init; } = VsqTriggeredBy.direct_widget;
    public string Source { get; init; } = "";
    public string UIName { get; init; } = "";
    public bool IsSingle { get; init; }
    public string ProductId { get; init; } = "";

    /// <summary>One of <see cref="VsqPaymentCurrency"/>.</summary>
    public string PaymentCurrency { get; init; } = "";

    public string LocalCurrencyType { get; init; } = "";
    /// <summary>
    /// Of sets neither this nor PriceLocal, and leaves LocalCurrencyType empty: it fills only
    /// PriceGame.
    /// </summary>
    public float PriceUser { get; init; }
    public float PriceLocal { get; init; }
    public float PriceGame { get; init; }

    /// <summary>Before a discount; null without one.</summary>
    public float? OriginalPrice { get; init; }

    /// <summary>
    /// Empty instead of null, so it can be walked through without a check. Of keeps the caller's
    /// own list, so later changes to that list show here.
    /// </summary>
    public IReadOnlyList<RewardData> Rewards { get; init; } = [];

    /// <summary>Empty: it follows from the rewards.</summary>
    public string ItemType { get; init; } = "";

    /// <summary>
    /// Stays 0 after Of, as does ClaimLimit.
    /// </summary>
    public int TimeLeft { get; init; }
    public int ClaimLimit { get; init; }
    public string SaleDescription { get; init; } = "";
    public string SaleType { get; init; } = "";
    public string FeatureMetadata { get; init; } = "";

    /// <summary>What a button says of itself.</summary>
    public static OfferReport Of(VsqPurchaseInfo info, string productId, string paymentCurrency, float priceGame, IReadOnlyList<RewardData> rewards) => new()
    {
        TriggeredBy = info.TriggeredBy,
        Source = info.GetUISource(),
        UIName = info.UIName,
        IsSingle = info.IsSingle,
        ProductId = productId,
        PaymentCurrency = paymentCurrency,
        PriceGame = priceGame,
        Rewards = rewards,
        ItemType = info.ItemType,
        SaleDescription = info.SaleDescription,
        SaleType = info.SaleType,
    };
}
