namespace Game;

/// <summary>The windows of the chase event as the analytics know them.</summary>
static class PinataReport
{
    const string Product = "pinata_chase_event";

    /// <summary>Where the player is.</summary>
    public static string Source => VsqAnalyticsMgr.Instance.GetLevelUISource() is var source and not VsqSource.main_screen ? source : VsqSource.loby;

    public static void TellViewed(string window, string triggeredBy, string source) => VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
    {
        TriggeredBy = triggeredBy,
        Source = source,
        UIName = window,
        IsSingle = true,
        ProductId = Product,
        PaymentCurrency = VsqPaymentCurrency.free,
        OriginalPrice = -1,
        SaleDescription = Product,
        SaleType = "discount",
    });
}
