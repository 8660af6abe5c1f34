namespace Kit;

/// <summary>The player was asked to rate the game.</summary>
public sealed record RateUsScreenViewEvent(RateUSModel Model, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);

/// <summary>The player gave their stars.</summary>
public sealed record RateUsCtaClickEvent(RateUSModel Model, int StarsCount, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);
