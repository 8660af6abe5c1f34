namespace Kit;

/// <summary>Where the player sees an offer: in a window of its own, or in the shop, which was opened by something itself.</summary>
public sealed record OfferPlace(ETriggeredBy TriggeredBy)
{
    public bool IsShop { get; init; }
    public ETriggeredBy ShopTriggeredBy { get; init; }
    public string? ShopCustomTriggeredBy { get; init; }
}
