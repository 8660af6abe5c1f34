namespace Kit;

/// <summary>What the game learns of a purchase.</summary>
public sealed record BundlePurchaseData
{
    public BundlePurchaseData(PurchaseBundleModel bundle)
    {
        if (!bundle.Config.IsForMoney || !QuorvinVireo.Api.TryGetVreProduct(bundle.ActivePriceAmount, out var product))
            return;
        (IsRealMoneyPurchase, ProductId, PriceUSD) = (true, product.ProductId, product.Price);
    }

    public bool IsRealMoneyPurchase { get; }

    /// <summary>The store's name for it.</summary>
    public string? ProductId { get; }
    public float PriceUSD { get; }
}
