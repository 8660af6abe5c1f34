using Services;

namespace Kit;

/// <summary>A way to pay. What the amount means is its own affair: a number, a product, the place of an advert.</summary>
public interface IPurchaseAction
{
    /// <summary>Says what is about to be bought, before <see cref="Spend"/>.</summary>
    void SetPurchaseInfo(PurchaseActionInfo purchaseInfo);

    /// <summary>The name of this way in reports.</summary>
    string GetPaymentMethod();

    bool CanSpend(string amount);

    /// <summary>Exactly one of the two is called when the payment has ended.</summary>
    /// <param name="onFailure">Takes the reason.</param>
    void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null);

    /// <summary>The price as it stands on the button.</summary>
    string GetDisplayText(string amount);
}
