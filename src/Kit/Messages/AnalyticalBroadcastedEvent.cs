namespace Kit;

/// <summary>What reports are made of; it says what opened the window or the button that it comes from.</summary>
public abstract record AnalyticalBroadcastedEvent(ETriggeredBy TriggeredBy);
