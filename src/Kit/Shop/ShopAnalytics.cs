/*
 * Reports a screen view for each broadcast ShopOpenEvent, through a listener added on
 * construction, so creating the object is enough to start the reports. The layout's ID serves as
 * the UI name.
 */
namespace Kit;

public sealed class ShopAnalytics : AnalyticsService
{
    public ShopAnalytics() => QuorvinVireo.Api.Broadcaster.Add<ShopOpenEvent>(opened =>
        FireEvent(() => CreateEvent(opened.ShopModel, Consts.SCREEN_VIEW, opened.TriggeredBy)
            .AddProperty(Consts.UI_NAME, opened.ShopModel.ID)
            .AddProperty(Consts.SCREEN_TYPE, Consts.FULL_SCREEN)
            .AddProperty(Consts.PREVIOUS_SCREEN, QuorvinVireo.Api.PreviousScreen)
            .Send()));

    public override string GetCurrentWindowTriggerId(BaseEventModel? model) => "";

    public override string GetSource(BaseEventModel? model) => nameof(EFeature.Shop);
}
