namespace Services;

/// <summary>All that can be bought for money. Whoever shows or charges a price has it from this list of the settings.</summary>
public static class PriceList
{
    const string Key = "qvoIapProducts";

    public static List<StoreItem> Read() =>
        [.. (SettingJson.TryRead<Listing>(Publisher.Config.GetConfigValue(Key, ""), Key)?.Products ?? []).Select(static entry => entry.ToItem()).OfType<StoreItem>()];

    sealed record Listing(IReadOnlyList<Entry>? Products);

    /// <param name="AndroidInfo">The product in this store. Others may have other names and prices.</param>
    sealed record Entry(Offer? AndroidInfo, Label? Store)
    {
        public StoreItem? ToItem() => AndroidInfo is { } offer
            ? new(offer.ProductId, Store?.Title ?? offer.ProductId, offer.Price, Store?.Kind ?? ProductKind.Consumable) { IsNoAds = Store?.IsNoAds == true }
            : null;
    }

    sealed record Offer(string ProductId, decimal Price);

    sealed record Label(string? Title, ProductKind Kind, bool IsNoAds);
}
