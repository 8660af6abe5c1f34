/*
 * Carries a followed call to action to UIAnalyticsProcessor, which reports it as cta_click;
 * durations and times left are texts, so whoever fills them chooses their format.
 */
namespace Game;

/// <summary>The player followed a call to action.</summary>
public record struct CtaClickedEvent
{
    public string? TriggeredBy { get; set; }
    public string? UiName { get; set; }
    public string? ScreenType { get; set; }
    public string? Source { get; set; }
    public string? PreviousScreen { get; set; }
    public string? OfferDuration { get; set; }
    public string? OfferTimeleft { get; set; }
    public string? EventDuration { get; set; }
    public string? EventTimeleft { get; set; }
    public string? EntitySource { get; set; }
}
