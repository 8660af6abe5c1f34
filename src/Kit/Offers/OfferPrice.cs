/*
 * Gathers a bundle's price for reports from two sources: the kit's product gives the SKU and the
 * USD price, the store's item the local price and currency.
 */
using System.Globalization;

namespace Kit;

/// <summary>The active price of a bundle, as reports tell it.</summary>
sealed record OfferPrice(string? StoreSku, string? Currency, float Usd, string? Local, string? LocalCurrency)
{
    public static OfferPrice Of(PurchaseBundleModel? bundle)
    {
        var currency = bundle == null ? null : OfferItems.CurrencyOf(bundle);
        // Without a bundle, a money price or a known product, only the currency is kept.
        if (bundle is not { Config.IsForMoney: true } || !QuorvinVireo.Api.TryGetVreProduct(bundle.ActivePriceAmount, out var product))
            return new(null, currency, 0f, null, null);
        // The store may not have the item; then just the local values are null.
        var item = Services.Publisher.Store.Find(product.ProductId);
        return new(product.ProductId, currency, product.Price, item?.Price.ToString(CultureInfo.InvariantCulture), item?.Currency);
    }
}
