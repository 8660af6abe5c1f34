/*
 * Resolves the names used in prices: a type id to a way to pay, and a product id to its entry for
 * the store. Ways to pay start with "free" and "rv", and SetPurchaseType adds more. Products is
 * filled during start-up; until then a lookup with a non-empty id logs an error and fails.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, IPurchaseAction> _purchaseActions = new()
    {
        ["free"] = new Free_PurchaseAction(),
        ["rv"] = new RV_PurchaseAction(),
    };

    /// <summary>Through whom every feature sells.</summary>
    internal Cashier Cashier { get; } = new();

    /// <summary>None until the kit has started.</summary>
    internal IAPProductsGlobalData? Products { get; set; }

    internal void SetPurchaseType(string typeId, IPurchaseAction purchaseAction)
    {
        // A type id already in use is overwritten, so "free" and "rv" can be replaced as well.
        if (!string.IsNullOrEmpty(typeId))
            _purchaseActions[typeId] = purchaseAction;
    }

    internal bool TryGetPurchaseAction(string? typeId, [NotNullWhen(true)] out IPurchaseAction? purchaseAction)
    {
        purchaseAction = null;
        // The empty check comes first because a dictionary throws on a null key.
        return !string.IsNullOrEmpty(typeId) && _purchaseActions.TryGetValue(typeId, out purchaseAction);
    }

    internal bool TryGetVreProduct(string? id, [NotNullWhen(true)] out IAPProductOnPlatform? product)
    {
        product = null;
        if (string.IsNullOrEmpty(id))
            return false;
        if (Products?.Products is not { } products)
        {
            VireoLogger.LogError(Products == null ? "IapProducts was null!" : "IapProducts.Products was null!", TeamType.RemoteConfigTeam);
            return false;
        }
        // The list may have gaps.
        if (products.FirstOrDefault(candidate => candidate?.ID == id) is not { } found)
        {
            VireoLogger.LogError($"Product with id '{id}' was not found in iap_products config", TeamType.RemoteConfigTeam);
            return false;
        }
        // A listed product still gives false when its AndroidInfo is null, and nothing is logged
        // then.
        product = found.AndroidInfo;
        return product != null;
    }

    /// <summary>0 for an unknown product.</summary>
    internal float GetUsdPrice(string? id) => TryGetVreProduct(id, out var product) ? product.Price : 0f;
}
