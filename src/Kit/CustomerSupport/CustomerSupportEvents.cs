namespace Kit;

/// <summary>The window with a gift of the support was shown.</summary>
/// <param name="Reason">The name of the gift; none when there is no more of them.</param>
public sealed record CustomerSupportScreenViewEvent(CustomerSupportModel Model, string? Reason, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);

/// <summary>The player took a gift of the support.</summary>
public sealed record CustomerSupportClaimEvent(string Reason, CustomerSupportModel Model, ETriggeredBy TriggeredBy) : AnalyticalBroadcastedEvent(TriggeredBy);
