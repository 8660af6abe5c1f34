/*
 * Runs the window that unlocks a box. Show hands the box over as the view's data, and InitData
 * picks it up along with the adverts service and two event listeners, which WinClose takes off
 * again. Coins, video and member skip all end in OnUnlockBox, which checks that the box can still
 * be unlocked, closes the window and passes the payment on to the box.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Opens a locked box for coins, for a video, or for one of the videos that a member may skip.</summary>
public sealed class BoxMediator : PausingMediator<BoxView>
{
    const string Placement = "Unlock_Box_Reward";

    public static readonly UIInfo s_view = UIInfo.Of<BoxMediator>("Level", "boxView", UI.s_popWin);

    ScrewBox? _box;
    GameAdManager? _adverts;

    static GameData Player => GameData.Instance;

    public static void Show(ScrewBox box) => UIManager.Instance.ShowUI(s_view, data: box);

    protected override void InitData()
    {
        base.InitData();
        _box = View.Data as ScrewBox;
        // Without the service _adverts stays null, which counts as no skips left and leaves the
        // video on offer.
        ScopeRegistry.Instance.TryResolveInScope(EngagementFeaturesInstaller.SCOPE_NAME, out _adverts);
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshProp);
        CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
    }

    protected override void BindUIData()
    {
        View._btnRV.PurchaseInfo?.Construct(Level);
        RefreshLayout();
        RefreshProp(null);
    }

    protected override void BindUIEvent()
    {
        View._btnClose.Clicked.Add(Close);
        View._btnGold.Clicked.Add(OnClickGold);
        // Asking has a side effect: the window closes if the box can no longer be unlocked.
        View._btnRV.HasUse = () => !CloseIfUseless();
        View._btnRV.AddListener(() => OnUnlockBox("rv"));
        View._btnVip.Clicked.Add(OnClickVIP);
    }

    protected override void WinClose()
    {
        base.WinClose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshProp);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
    }

    void RefreshLayout()
    {
        // Skips and video exclude each other: with 2 skips left just the member button shows, with
        // 0 just the video, or neither if videos are hidden after a purchase.
        var left = _adverts?.GetVIPLeftRVSkipCount() ?? 0;
        View._btnVip.Object.SetActive(left > 0);
        View._lblVipSkips.Value = string.Create(CultureInfo.InvariantCulture, $"{left}/{_adverts?.GetVIPTotalRVSkipCount()}");
        var hasVideo = left == 0 && _adverts?.IsHideRVAfterIAP() != true;
        View._btnRV.Object.SetActive(hasVideo);
        if (hasVideo)
            View._btnRV.ReportPromotionViewed();
    }

    void RefreshProp(object? _) => View._lblGoldCost.Value = GameUtil.Grouped(Player.GoldUnlockBoxCost);

    // All boxes at once, this one too.
    void OnProductPurchased(object? product)
    {
        if (product is GameIAPMgr.UnlockBoxesId)
            Close();
        else
            RefreshLayout();
    }

    void OnClickGold()
    {
        // Read once, so that the price checked, charged and reported is the same. With too few
        // coins the shop opens and this window stays.
        var price = Player.GoldUnlockBoxCost;
        if (Player.GetPropCount(EPropType.kGold) < price)
            ShopMediator.Show();
        else if (OnUnlockBox(VsqPaymentCurrency.hc, () => Player.AddPropCount(EPropType.kGold, -price)))
            Report(VsqPaymentCurrency.hc, price);
    }

    void OnClickVIP()
    {
        if (OnUnlockBox(VsqPaymentCurrency.vip, () => _adverts?.OnNoAdsRVSkipped(Level?.Mode ?? ELevelMode.kNone, Player.CurId)))
            Report(VsqPaymentCurrency.vip, 0);
    }

    /// <summary>False when there is nothing left to pay for.</summary>
    bool OnUnlockBox(string source, Action? pay = null)
    {
        if (CloseIfUseless())
            return false;
        Close();
        // The payment goes along as an action and isn't run here. The check above has ruled out a
        // null box.
        _box!.Unlock(source, pay);
        return true;
    }

    // The last box may have left the queue since the window opened.
    bool CloseIfUseless()
    {
        // The box must still exist, still be locked and still have a next one; data that was no
        // ScrewBox fails here too.
        if (_box.Exists() && _box.BoxState == EBoxState.kRVLock && _box.HasNextBox())
            return false;
        Close();
        return true;
    }

    void Report(string currency, int price) => VsqAnalyticsMgr.Instance.ReportPurchase(View._btnRV.PurchaseInfo, Placement, currency, price, []);
}
