/*
 * Takes no payment: any amount counts as affordable, and Spend calls onSuccess before it returns,
 * so onFailure is never used.
 */
using Services;

namespace Kit;

public sealed class Free_PurchaseAction : IPurchaseAction
{
    public void SetPurchaseInfo(PurchaseActionInfo purchaseInfo) { }

    public string GetPaymentMethod() => "FREE";

    public bool CanSpend(string amount) => true;

    public void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null) => onSuccess();

    public string GetDisplayText(string amount) => "FREE";
}
