namespace Kit;

/// <summary>The shop's window was shown.</summary>
public sealed record ShopOpenEvent(ShopModel ShopModel, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);
