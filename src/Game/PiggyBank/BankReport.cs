/*
 * Builds the report that both bank windows send when viewed; the window's name also yields product
 * id and sale description, so renaming one changes all three.
 */
namespace Game;

/// <summary>The piggy bank's windows as the analytics know them.</summary>
static class BankReport
{
    public static OfferReport Of(string window, string triggeredBy) => new()
    {
        TriggeredBy = triggeredBy,
        Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
        UIName = window,
        IsSingle = true,
        ProductId = Product(window),
        PaymentCurrency = VsqPaymentCurrency.hc,
        OriginalPrice = -1,
        SaleDescription = Product(window),
    };

    /// <summary>
    /// "piggy_bank_info" becomes "tovrel.kandor.piggy_bank_info".
    /// </summary>
    static string Product(string window) => $"tovrel.kandor.{window}";
}
