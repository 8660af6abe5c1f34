/*
 * Listens on the bus for CtaClickedEvent from construction until Dispose, and reports each one as
 * cta_click.
 */
namespace Game;

/// <summary>Reports the calls to action that the player follows.</summary>
public sealed class UIAnalyticsProcessor : IDisposable
{
    readonly AnalyticsEventBus _bus;

    public UIAnalyticsProcessor(AnalyticsEventBus bus)
    {
        _bus = bus;
        bus.Subscribe<CtaClickedEvent>(OnCtaClicked);
    }

    /// <summary>
    /// Has to be called when the processor is no longer wanted; until then the bus can go on
    /// calling it.
    /// </summary>
    public void Dispose() => _bus.Unsubscribe<CtaClickedEvent>(OnCtaClicked);

    /// <summary>
    /// Copies the event's values unchanged, so one that was never set is reported as null under its
    /// key.
    /// </summary>
    void OnCtaClicked(CtaClickedEvent record) => VsqAnalyticsMgr.Instance.ReportCustomEvent("cta_click", new Dictionary<string, object?>
    {
        [VsqParams.TRIGGERED_BY] = record.TriggeredBy,
        [VsqParams.UI_NAME] = record.UiName,
        [VsqParams.SCREEN_TYPE] = record.ScreenType,
        [VsqParams.SOURCE] = record.Source,
        [VsqParams.PREVIOUS_SCREEN] = record.PreviousScreen,
        [VsqParams.OFFER_DURATION] = record.OfferDuration,
        [VsqParams.OFFER_TIMELEFT] = record.OfferTimeleft,
        [VsqParams.EVENT_DURATION] = record.EventDuration,
        [VsqParams.EVENT_TIMELEFT] = record.EventTimeleft,
        [VsqParams.ENTITY_SOURCE] = record.EntitySource,
    });
}
