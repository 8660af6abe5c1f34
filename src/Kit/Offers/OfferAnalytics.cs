using System.Globalization;
using Services;

namespace Kit;

/// <summary>Reports who sees offers, clicks on them and buys.</summary>
public sealed class OfferAnalytics : AnalyticsService
{
    const string EndlessId = "endless_id";

    public OfferAnalytics()
    {
        var news = QuorvinVireo.Api.Broadcaster;
        news.Add<OffersInitializedEvent>(_ => FireEvent(() => VireoAnalytics.SendRemoteFetchSuccess(EFeature.Offers)));
        news.Add<OffersInitFailedEvent>(failure => FireEvent(() => VireoAnalytics.SendRemoteFetchFailed(EFeature.Offers, failure.Exception.Message)));
        news.Add<OfferImpressionEvent>(seen => FireEvent(() => SendScreenView(seen)));
        news.Add<OfferBundleMovedEvent>(moved => FireEvent(() => SendScreenView(moved)));
        news.Add<OfferClickEvent>(click => FireEvent(() => SendClick(click)));
        news.Add<OfferWindowCloseClickEvent>(click => FireEvent(() => SendClick(click)));
        news.Add<OfferBundlePurchaseSuccessedEvent>(purchase => FireEvent(() => SendPurchase(purchase)));
        news.Add<OfferBundlePurchaseFailedEvent>(purchase => FireEvent(() => SendPurchaseFailed(purchase)));
    }

    public override string GetSource(BaseEventModel? model) => model is OfferModel { TotalBundles: > 1 } offer
        ? offer.ClaimedType == EClaimedType.Any ? Consts.DECOY : Consts.ROLLING_OFFER
        : Consts.GENERIC_OFFER;

    /// <summary>What goes with a purchase to the store, so that its report says the same.</summary>
    public PurchaseDetails BuildPurchaseExtraData(OfferModel offer, PurchaseBundleModel bundle, OfferPlace place)
    {
        var amounts = OfferItems.AmountsOf(offer, bundle);
        return new()
        {
            TriggeredBy = GetPurchaseTrigger(offer, place),
            Source = GetPurchaseSource(offer, place),
            OfferType = OfferItems.TypeOf(offer, bundle) ?? "",
            UiName = offer.ID,
            ItemType = OfferItems.CurrencyOf(bundle) ?? "",
            OfferItems = OfferItems.Summed(offer, bundle),
            HardCurrency = amounts(Consts.HC),
            SoftCurrencyA = amounts(Consts.SOFT_A),
            SoftCurrencyB = amounts(Consts.SOFT_B),
            SoftCurrencyC = amounts(Consts.SOFT_C),
            Custom = new Dictionary<string, object?>
            {
                [Consts.ENTITY_SOURCE] = Consts.VIREO,
                [Consts.DISCOUNT_PERCENTAGE] = DiscountOf(bundle.Config),
                [Consts.ORIGINAL_PRICE_USD] = bundle.Config.PriceType == Consts.IAP ? QuorvinVireo.Api.GetUsdPrice(bundle.Config.PriceAmount) : 0f,
                [Consts.OFFER_DURATION] = offer.PureDuration.GetAnalyticsFormatted(),
                [Consts.OFFER_TIMELEFT] = offer.TimeLeft.GetAnalyticsFormatted(),
                [Consts.EVENT_DURATION] = offer.PureDuration.GetAnalyticsFormatted(),
                [Consts.EVENT_TIMELEFT] = offer.TimeLeft.GetAnalyticsFormatted(),
            },
        };
    }

    void SendScreenView(OfferEvent seen)
    {
        var offer = seen.Offer;
        CreateEvent(offer, Consts.SCREEN_VIEW, seen.TriggeredBy)
            .AddProperty(Consts.UI_NAME, offer.ID)
            .AddProperty(Consts.SCREEN_TYPE, Consts.POPUP)
            .AddProperty(Consts.PREVIOUS_SCREEN, QuorvinVireo.Api.PreviousScreen)
            .AddProperty(Consts.OFFER_DURATION, offer.PureDuration.GetAnalyticsFormatted())
            .AddProperty(Consts.OFFER_TIMELEFT, offer.TimeLeft.GetAnalyticsFormatted())
            .AddProperty(Consts.EVENT_DURATION, offer.PureDuration.GetAnalyticsFormatted())
            .AddProperty(Consts.EVENT_TIMELEFT, offer.TimeLeft.GetAnalyticsFormatted())
            .Send();
    }

    void SendClick(OfferEvent click)
    {
        var (offer, report) = (click.Offer, CreateEvent(click.Offer, Consts.CLICK, click.TriggeredBy));
        // A row is about its first bundle, an offer of one about that, and all others about none.
        var bundle = offer.ClaimedType == EClaimedType.Never || offer.TotalBundles == 1 ? offer.BundleModels.FirstOrDefault() : null;
        report.AddProperty(Consts.OFFER_TYPE, OfferItems.TypeOf(offer, bundle));
        AddMetadata(report, offer, bundle);
        AddGoods(report, offer, bundle);
        AddState(report, offer);
        AddLooks(report, offer);
        report.Send();
    }

    void SendPurchase(OfferBundlePurchaseSuccessedEvent purchase)
    {
        var report = new AnalyticalEvent(Consts.PURCHASE)
            .AddProperty(Consts.TRIGGERED_BY, GetPurchaseTrigger(purchase.Offer, purchase.Place))
            .AddProperty(Consts.SOURCE, GetPurchaseSource(purchase.Offer, purchase.Place));
        AddPurchase(report, purchase.Offer, purchase.Bundle);
        AddLooks(report, purchase.Offer);
        report.Send();
    }

    void SendPurchaseFailed(OfferBundlePurchaseFailedEvent purchase)
    {
        var report = CreateEvent(purchase.Offer, Consts.PURCHASE_FAILED, purchase.TriggeredBy);
        AddPurchase(report, purchase.Offer, purchase.Bundle);
        report.AddProperty(Consts.REASON, purchase.Reason);
        AddLooks(report, purchase.Offer);
        report.Send();
    }

    static void AddPurchase(AnalyticalEvent report, OfferModel offer, PurchaseBundleModel bundle)
    {
        report
            .AddProperty(Consts.ITEM_TYPE, OfferItems.CurrencyOf(bundle))
            .AddProperty(Consts.OFFER_TYPE, OfferItems.TypeOf(offer, bundle));
        AddMetadata(report, offer, bundle);
        report.AddProperty(Consts.OFFER_ITEMS, OfferItems.Summed(offer, bundle));
        AddGoods(report, offer, bundle);
        AddState(report, offer);
    }

    static void AddMetadata(AnalyticalEvent report, OfferModel offer, PurchaseBundleModel? bundle) => report
        .AddProperty(Consts.UI_NAME, offer.ID)
        .AddProperty(Consts.OFFER_ITEMS_METADATA, OfferItems.Described(offer, bundle));

    static void AddGoods(AnalyticalEvent report, OfferModel offer, PurchaseBundleModel? bundle)
    {
        var (price, amounts) = (OfferPrice.Of(bundle), OfferItems.AmountsOf(offer, bundle));
        report
            .AddProperty(Consts.STORE_SKU, price.StoreSku)
            .AddProperty(Consts.PAYMENT_CURRENCY, price.Currency)
            .AddProperty(Consts.PRICE_USD, price.Usd)
            .AddProperty(Consts.PRICE_LOCAL_CURRENCY, price.Local)
            .AddProperty(Consts.LOCAL_CURRENCY_TYPE, price.LocalCurrency);
        foreach (var key in new[] { Consts.HC, Consts.SOFT_A, Consts.SOFT_B, Consts.SOFT_C, Consts.SOFT_D, Consts.SOFT_E })
            report.AddProperty(key, amounts(key));
    }

    static void AddState(AnalyticalEvent report, OfferModel offer)
    {
        var (count, passed, left) = (offer.TotalBundles, offer.BundlesPassed, offer.TimeLeft);
        var isRow = count > 1 && offer.ClaimedType == EClaimedType.Never;
        report
            .AddProperty(Consts.TIME_LEFT, left == TimeSpan.MaxValue ? null : (object)(long)left.TotalSeconds)
            .AddProperty(Consts.MILESTONE, count != 1 && offer.ClaimedType == EClaimedType.Never ? passed + 1 : -1)
            .AddProperty(Consts.CLAIM_LIMIT, count != 1 && offer.ClaimedType == EClaimedType.All ? count : -1)
            .AddProperty(Consts.CLAIM_NUMBER, isRow ? passed / count + 1 : -1)
            .AddProperty(Consts.DESIGN_STYLE, offer.ThemeID);
    }

    static void AddLooks(AnalyticalEvent report, OfferModel offer) => report
        .AddProperty(Consts.IS_WIDGET_FALLBACK, offer.IsWidgetFallback)
        .AddProperty(Consts.IS_POPUP_FALLBACK, offer.IsPopupFallback)
        .AddProperty(Consts.FEATURE_METADATA, Newtonsoft.Json.JsonConvert.SerializeObject(new Dictionary<string, object?>
        {
            ["total_slots"] = offer.TotalBundles,
            [Consts.SHOW_TIMER] = offer.ShowTimerOnWindow ? 1 : 0,
            [Consts.BAR_LENGTH] = offer.Bar?.RightValuePointsBar ?? 0,
            [Consts.BAR_PROGRESSION] = offer.Bar?.LeftValuePointsBar ?? 0,
            ["offer_points"] = offer.Bar?.TotalPoints ?? 0,
            [EndlessId] = offer.ID,
            ["start_date_time"] = Date(offer.CurrentStartDate),
            ["end_date_time"] = Date(offer.CurrentEndDate),
        }));

    string GetPurchaseTrigger(OfferModel offer, OfferPlace place)
    {
        var trigger = GetTriggeredBy(offer, place.TriggeredBy);
        if (trigger != "" || !place.IsShop)
            return trigger;
        var ofShop = GetTriggeredBy(offer, place.ShopTriggeredBy, place.ShopCustomTriggeredBy);
        return ofShop == "" ? Consts.WIDGET : ofShop;
    }

    string GetPurchaseSource(OfferModel offer, OfferPlace place) => place.IsShop ? Consts.SHOP : GetSource(offer);

    static double DiscountOf(ConfigPurchaseBundle bundle)
    {
        if (!bundle.OnSale || bundle.PriceType != Consts.IAP || bundle.SalePriceType != Consts.IAP)
            return 0;
        var normal = QuorvinVireo.Api.GetUsdPrice(bundle.PriceAmount);
        return normal > 0f ? QuorvinVireo.Api.GetUsdPrice(bundle.SalePriceAmount) * 100.0 / normal : 0;
    }

    static string Date(DateTime date) => date.ToString(Consts.DATE_FORMAT, CultureInfo.InvariantCulture);
}
