/*
 * Pays from the balance in TestCashReward.Pref, with prices given as whole numbers in text.
 */
using System.Globalization;
using Services;

namespace Kit;

/// <summary>Pays with the play money of <see cref="TestCashReward"/>.</summary>
public sealed class Cash_PurchaseAction : IPurchaseAction
{
    public void SetPurchaseInfo(PurchaseActionInfo purchaseInfo) { }

    public string GetPaymentMethod() => "cash";

    public bool CanSpend(string amount) => TestCashReward.Pref >= Price(amount);

    public void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null)
    {
        if (!CanSpend(amount))
        {
            onFailure("not enough cash");
            return;
        }
        // Taking the price and handing over the goods through onSuccess belong to one stored step,
        // so that neither is kept without the other.
        Preferences.Current.Together(() =>
        {
            TestCashReward.Pref -= Price(amount);
            onSuccess();
        });
    }

    public string GetDisplayText(string amount) => amount;

    /// <summary>
    /// "250" gives 250; text that isn't a whole number throws, from CanSpend and Spend alike.
    /// </summary>
    static int Price(string amount) => int.Parse(amount, CultureInfo.InvariantCulture);
}
