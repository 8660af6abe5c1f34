/*
 * Turns the kit's product name into the store's product id through QuorvinVireo.Api, then prices
 * or buys that id at Publisher.Store. Spend only starts the purchase and returns; Buy calls back
 * once the store has answered. A name that can't be resolved fails inside Spend, before the store
 * is asked.
 */
using System.Diagnostics.CodeAnalysis;
using Services;

namespace Kit;

/// <summary>The player pays money in the store. The amount is the kit's own name of the product.</summary>
public sealed class IAP_PurchaseAction : IPurchaseAction
{
    const string FALLBACK_PRICE = "$42.42";

    public void SetPurchaseInfo(PurchaseActionInfo purchaseInfo) { }

    public string GetPaymentMethod() => "iap";

    public bool CanSpend(string amount) => true;

    public void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null)
    {
        if (QuorvinVireo.Api.TryGetVreProduct(amount, out var product))
            Buy(product.ProductId, onSuccess, onFailure, extraData).Forget();
        else
            onFailure("VireoProductDoesNotExist");
    }

    /// <summary>
    /// Both lookups must succeed, first in the settings and then in the store; otherwise the
    /// fallback price is shown.
    /// </summary>
    public string GetDisplayText(string amount) =>
        QuorvinVireo.Api.TryGetVreProduct(amount, out var product) && TryGetMetadata(product.ProductId, out var item)
            ? item.PriceText
            : FALLBACK_PRICE;

    /// <summary>What the store says of a product, by the store's name for it.</summary>
    public static bool TryGetMetadata(string id, [NotNullWhen(true)] out StoreItem? metadata)
    {
        metadata = Publisher.Store.Find(id);
        // Until the store is ready a miss is expected, so it returns false without an error.
        if (metadata == null && Publisher.Store.IsReady)
            VireoLogger.LogError($"Could not find product with id '{id}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        return metadata != null;
    }

    static async Task Buy(string productId, Action onSuccess, Action<string> onFailure, PurchaseDetails? details)
    {
        var result = await Publisher.Store.Buy(productId, details);
        if (result.IsPurchased)
            onSuccess();
        else
            onFailure(result.Failure.ToString());
    }
}
