/*
 * Turns two broadcasts of the support feature, a window shown and a gift claimed, into analytics
 * events. Both handlers are registered in the constructor, so reporting begins as soon as an
 * instance exists.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class CustomerSupportAnalytics : AnalyticsService
{
    public CustomerSupportAnalytics()
    {
        QuorvinVireo.Api.Broadcaster.Add<CustomerSupportScreenViewEvent>(shown => FireEvent(() =>
            CreateEvent(shown.Model, Consts.SCREEN_VIEW, shown.TriggeredBy)
                .AddProperty(Consts.UI_NAME, shown.Model.ID)
                .AddProperty(Consts.SCREEN_TYPE, Consts.POPUP)
                .AddProperty(Consts.EVENTS_STATS, Describe(shown.Reason))
                .Send()));
        QuorvinVireo.Api.Broadcaster.Add<CustomerSupportClaimEvent>(claimed => FireEvent(() =>
            new AnalyticalEvent(Consts.CTA_CLICK)
                .AddProperty(Consts.UI_NAME, claimed.Model.ID)
                .AddProperty(Consts.SOURCE, Consts.POPUP)
                .AddProperty(Consts.EVENTS_STATS, Describe(claimed.Reason))
                .Send()));
    }

    public override string GetCurrentWindowTriggerId(BaseEventModel? model) => "";

    public override string GetSource(BaseEventModel? model) => Consts.CUSTOMER_SUPPORT;

    /// <summary>
    /// Wraps the reason in a small JSON object. Without a gift the reason is null, and the key is
    /// still written with a null value.
    /// </summary>
    static string Describe(string? reason) => JsonConvert.SerializeObject(new Dictionary<string, string?> { [Consts.REASON] = reason });
}
