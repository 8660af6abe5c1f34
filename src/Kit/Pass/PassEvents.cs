namespace Kit;

/// <summary>The player saw something that leads to the season pass.</summary>
public sealed record PassPromotionViewedEvent(string TriggeredBy, string Source, string UiName);
