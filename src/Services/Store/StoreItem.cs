namespace Services;

/// <summary>A product as the store sells it.</summary>
public sealed record StoreItem(string Id, string Title, decimal Price, ProductKind Kind = ProductKind.Consumable)
{
    /// <summary>The ISO code of the player's currency.</summary>
    public string Currency { get; init; } = "USD";

    /// <summary>Owning it ends the adverts.</summary>
    public bool IsNoAds { get; init; }

    /// <summary>The price as it is shown to the player.</summary>
    public string PriceText => $"{Currency} {Price.ToString("0.00", Device.Current.Numbers)}";
}
