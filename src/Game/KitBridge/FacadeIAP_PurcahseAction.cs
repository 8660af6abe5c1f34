/*
 * Picks the way a purchase is paid, then runs it through one shared path. The public Spend decides
 * between the store, the remembered way and a popup that asks; all three lead to the private
 * Spend, which reports the request, passes on the purchase details and wraps the caller's
 * callbacks. A loader blocker is held during a third-party purchase and taken away on success and
 * on failure.
 */
using Kit;
using Services;

namespace Game;

/// <summary>
/// Every purchase for money that the kit starts; it says when one has failed. Where another provider takes money beside the
/// store, the player chooses between the two.
/// </summary>
public sealed class FacadeIAP_PurcahseAction(
    IPurchaseFlowPreferenceController preferenceController, IPopupSystem popupSystem, ILoaderRegistry loaderRegistry,
    IPurchaseAction? thirdPartyPurchase = null)
    : IPurchaseAction
{
    public const string FailPopup = "CoreGameplay/purchase_fail";
    const string LOADER_KEY = "payment";

    readonly IAP_PurchaseAction _nativePurchase = new();
    IPurchaseAction? _usedAction;
    PurchaseActionInfo? _purchaseActionInfo;

    public bool IsThirdPartyFlowAvailable => thirdPartyPurchase != null;

    /// <summary>
    /// Before the first purchase this follows the preference; afterwards it is the action used
    /// last, even if the preference has changed since.
    /// </summary>
    IPurchaseAction UsedAction => _usedAction ?? ActionOf(preferenceController.IsEnabled ? preferenceController.PreferedFlow : EPurchaseFlowType.Native);

    public bool CanSpend(string amount) => true;

    public string GetDisplayText(string amount) => _nativePurchase.GetDisplayText(amount);

    public string GetPaymentMethod() => UsedAction.GetPaymentMethod();

    public void SetPurchaseInfo(PurchaseActionInfo purchaseInfo) => _purchaseActionInfo = purchaseInfo;

    public void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null)
    {
        // Without a second provider, or with the preference switched off, the purchase goes to the
        // store unasked. Otherwise None means that no way is remembered, so the player has to
        // choose.
        if (thirdPartyPurchase == null || !preferenceController.IsEnabled)
            Spend(EPurchaseFlowType.Native, amount, onSuccess, onFailure, extraData);
        else if (preferenceController.PreferedFlow != EPurchaseFlowType.None)
            Spend(preferenceController.PreferedFlow, amount, onSuccess, onFailure, extraData);
        else
            Ask(amount, onSuccess, onFailure, extraData);
    }

    void Ask(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData)
    {
        Show(new PurchasePreferencePopupData(
            preferenceController.PopupAddress, closeCallback: null, Choose, GetDisplayText(amount), preferenceController, rewards: null, _purchaseActionInfo?.UiName ?? "")
            { IsAboveWindows = true });

        // A way that worked is remembered; the store needs no remembering.
        void Choose(EPurchaseFlowType flow) => Spend(flow, amount, flow == EPurchaseFlowType.ThirdParty ? onSuccess + Prefer : onSuccess, onFailure, extraData);

        // Chained behind onSuccess, so it runs only once a third-party purchase has succeeded and
        // the caller's callback has returned without throwing. After a failure nothing is
        // remembered here.
        void Prefer()
        {
            preferenceController.SetFlow(EPurchaseFlowType.ThirdParty);
            preferenceController.AwardRewardForFlow(EPurchaseFlowType.ThirdParty);
        }
    }

    void Spend(EPurchaseFlowType flow, string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData)
    {
        _usedAction = ActionOf(flow);
        VireoAnalytics.CreateAnalyticalEvent(Consts.PURCHASE_REQUESTED)
            .AddProperty("product_id", amount)
            .AddProperty(Consts.PAYMENT_METHOD, _usedAction.GetPaymentMethod())
            .Send();
        // Held back until now because the action that needs it is known only once the flow is
        // chosen.
        if (_purchaseActionInfo != null)
            _usedAction.SetPurchaseInfo(_purchaseActionInfo);
        // The store has a window of its own, which must not be covered.
        if (flow == EPurchaseFlowType.ThirdParty)
            loaderRegistry.AddBlocker(LOADER_KEY);
        _usedAction.Spend(amount, Succeed, Fail, extraData);

        // The caller hears of it first; whatever fails there, the player isn't locked out.
        void Succeed()
        {
            try
            {
                onSuccess();
            }
            finally
            {
                loaderRegistry.RemoveBlocker(LOADER_KEY);
            }
        }

        void Fail(string reason)
        {
            // Even if onFailure throws, the popup is started and the blocker goes. Show doesn't
            // wait for the popup, so the blocker isn't kept until the player closes it.
            try
            {
                onFailure(reason);
            }
            finally
            {
                Show(new(FailPopup) { IsAboveWindows = true });
                loaderRegistry.RemoveBlocker(LOADER_KEY);
            }
        }
    }

    void Show(PopupData popup) => popupSystem.ShowPopup(popup, priority: 1).Forget();

    /// <summary>
    /// None, and a third-party flow without a provider, both fall back to the store.
    /// </summary>
    IPurchaseAction ActionOf(EPurchaseFlowType flow) => flow == EPurchaseFlowType.ThirdParty && thirdPartyPurchase != null ? thirdPartyPurchase : _nativePurchase;
}
