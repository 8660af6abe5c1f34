/*
 * Picks one variant for the player, switches on its node alone and has its card show the product.
 * The card may hide itself while doing so, so the place looks at the node afterwards, and again
 * after a purchase, and hides along with it.
 */
namespace Game;

/// <summary>A place in the store that doesn't sell the same to all players.</summary>
public sealed class StoreProductWrapper : Component
{
    [Authored] internal List<StoreProductVariant> _variants = [];

    public StoreProductVariant? Current { get; private set; }

    public void Show(Action<StoreProduct> onPurchased, string triggeredBy, bool isReportViewed)
    {
        Current = FindCurrentVariant();
        Object.SetActive(true);
        foreach (var variant in _variants)
        {
            variant.node.SetActive(variant == Current);
            if (triggeredBy != "")
                variant.product?.triggered_by = triggeredBy;
        }
        if (Current?.product is { } product)
            product.Show(GameIAPMgr.Instance.GetProduct(product.product_id), OnPurchased, isReportViewed, isReportPurchased: true);
        HideWithCurrent();

        void OnPurchased(StoreProduct bought)
        {
            onPurchased(bought);
            HideWithCurrent();
        }
    }

    void HideWithCurrent() => Object.SetActive(Current?.node.IsActiveSelf == true);

    /// <summary>
    /// The first variant whose option is on wins, else the last one with kNone. Null when neither
    /// exists, which leaves the place hidden.
    /// </summary>
    StoreProductVariant? FindCurrentVariant() =>
        _variants.Find(static variant => variant.option != EGameOption.kNone && GameABTestMgr.IsOn(variant.option))
        ?? _variants.FindLast(static variant => variant.option == EGameOption.kNone);
}
