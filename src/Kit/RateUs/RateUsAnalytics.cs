/*
 * Reports rating windows and given stars to analytics. The constructor subscribes to both
 * broadcasts, so an instance reports from its creation on, and a second one would report
 * everything twice. RateUSFeature creates it only when there are models.
 */
namespace Kit;

public sealed class RateUsAnalytics : AnalyticsService
{
    public RateUsAnalytics()
    {
        QuorvinVireo.Api.Broadcaster.Add<RateUsScreenViewEvent>(shown => FireEvent(() =>
            CreateEvent(shown.Model, Consts.SCREEN_VIEW, shown.TriggeredBy)
                .AddProperty(Consts.UI_NAME, shown.Model.ID)
                .AddProperty(Consts.SCREEN_TYPE, Consts.POPUP)
                .Send()));
        // The stars travel as JSON text: four stars give {"stars_count":4}.
        QuorvinVireo.Api.Broadcaster.Add<RateUsCtaClickEvent>(rated => FireEvent(() =>
            new AnalyticalEvent(Consts.CTA_CLICK)
                .AddProperty(Consts.UI_NAME, rated.Model.ID)
                .AddProperty(Consts.SOURCE, Consts.POPUP)
                .AddProperty(Consts.EVENTS_STATS, $$"""{"stars_count":{{rated.StarsCount}}}""")
                .Send()));
    }

    public override string GetSource(BaseEventModel? model) => Consts.RATE_US;
}
