namespace Kit;

/// <summary>What is told of offers, with what opened their window.</summary>
public abstract record OfferEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);

/// <summary>A window was shown from the kit's own queue.</summary>
public sealed record OfferPopFromTriggerEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : OfferEvent(Offer, TriggeredBy);

public sealed record OfferImpressionEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : OfferEvent(Offer, TriggeredBy);

public sealed record OfferClickEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : OfferEvent(Offer, TriggeredBy);

public sealed record OfferWindowCloseClickEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : OfferEvent(Offer, TriggeredBy);

/// <summary>A bundle was used up, and the others moved on.</summary>
public sealed record OfferBundleMovedEvent(OfferModel Offer, ETriggeredBy TriggeredBy) : OfferEvent(Offer, TriggeredBy);

/// <summary>The player asks to buy.</summary>
public sealed record OfferBundlePurchaseClickedEvent(PurchaseBundleModel Bundle);

/// <param name="WasClaimed">False while the price has to be paid more often.</param>
public sealed record OfferBundlePurchaseSuccessedEvent(OfferModel Offer, OfferPlace Place, PurchaseBundleModel Bundle, bool WasClaimed)
    : OfferEvent(Offer, Place.TriggeredBy)
{
    /// <summary>An earlier run sold it and ended before the player had it.</summary>
    public bool IsLate { get; init; }
}

public sealed record OfferBundlePurchaseFailedEvent(OfferModel Offer, OfferPlace Place, PurchaseBundleModel Bundle, string Reason)
    : OfferEvent(Offer, Place.TriggeredBy);

/// <summary>A window was seen, also one that stands in the game's own screens.</summary>
public sealed record OfferSeenEvent(string ID, bool IsPersistent);

public sealed record OffersInitializedEvent() : AnalyticalBroadcastedEvent(ETriggeredBy.Empty);

public sealed record OffersInitFailedEvent(Exception Exception) : AnalyticalBroadcastedEvent(ETriggeredBy.Empty);

public sealed record BarPointsChangedEvent(string Key, int OldValue, int NewValue);
