namespace Services;

/// <summary>The shop of the player's system, which sells the game's products for money.</summary>
public interface IStore
{
    /// <summary>Until then nothing is known of products and purchases.</summary>
    bool IsReady { get; }
    event Action? BecameReady;

    IReadOnlyList<StoreItem> Items { get; }

    /// <summary>What the player has bought for good, also on other devices.</summary>
    IReadOnlyCollection<string> OwnedIds { get; }
    bool IsNoAdsOwned { get; }

    /// <summary>
    /// Paid in an earlier run that ended before the player got what they paid for. Whoever delivers one now says so
    /// by <see cref="ConfirmDelivery"/>, and leaves alone what others sold. Purchases of this run confirm themselves soon,
    /// unless a receiver of <see cref="PurchaseFinished"/> failed.
    /// </summary>
    IReadOnlyList<PaidPurchase> Undelivered { get; }
    void ConfirmDelivery(PaidPurchase purchase);

    /// <summary>Tells how each purchase ended. Paid products are to be delivered before the receiver returns.</summary>
    event Action<PurchaseResult>? PurchaseFinished;
    event Action<bool>? RestoreFinished;

    StoreItem? Find(string? productId);

    /// <summary>Lets the player pay. It goes on after <see cref="PurchaseFinished"/> was told.</summary>
    Task<PurchaseResult> Buy(string productId, PurchaseDetails? details = null);
    Task<PurchaseResult> BuyNoAds(PurchaseDetails? details = null);

    /// <summary>Asks again what the player owns.</summary>
    void RestorePurchases();
}
