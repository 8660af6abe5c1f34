/*
 * Shows the box sale's price, discount, remaining packs and countdown, and turns a press on the
 * buy button into a purchase. The BoxesSaleManager arrives as the view's data and holds the state,
 * so InitData has to store it before the texts are bound. A tick each second refreshes the
 * countdown until WinClose. Opening and buying are both reported to the analytics.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Sells a pack of boxes for the running level, which rests meanwhile.</summary>
public sealed class BoxBonanzaMediator : PausingMediator<BoxBonanzaView>
{
    public static readonly UIInfo s_view = UIInfo.Of<BoxBonanzaMediator>("Shop", "boxBonanzaView", UI.s_popWin);

    const string Product = "booster_box_sale";

    BoxesSaleManager _sale = null!;

    VsqPurchaseInfo Info => field ??= View._btn_money.Get<VsqPurchaseInfo>()!;

    protected override void InitData()
    {
        base.InitData();
        _sale = (BoxesSaleManager)View.Data!;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, RefreshTimer);
    }

    protected override void BindUIData()
    {
        var price = _sale.Price;
        View._lbl_money.Value = GameUtil.FormatCurrencyNum(price.NewPrice);
        View._lbl_money_out.Value = GameUtil.FormatCurrencyNum(price.OldPrice);
        View._lbl_sale.Value = string.Create(CultureInfo.InvariantCulture, $"{price.DiscountValue}%\nOFF");
        View._lbl_available.Value = string.Create(CultureInfo.InvariantCulture, $"Available {_sale.GetAvailableCount()} / {_sale.GetAvailableClaims()}");
        RefreshTimer();
        Info.Construct(Level);
        // A viewing sends -1 in place of the old price; only a purchase reports the real one.
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(Describe(originalPrice: -1));
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(() => Press(Close));
        View._btn_money.Clicked.Add(() => Press(OnClickMoney));
    }

    protected override void WinClose()
    {
        base.WinClose();
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, RefreshTimer);
    }

    static void Press(Action action)
    {
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        action();
    }

    void RefreshTimer()
    {
        // Fractions are cut, so 0.9 seconds left already reads 00:00.
        var left = (long)_sale.GetTimeLeft().TotalSeconds;
        View._lbl_time.Value = left > 0 ? LimitedBoosterTimer.Format(left) : "00:00";
    }

    void OnClickMoney()
    {
        var price = _sale.Price;
        // BuyBoxPack doesn't check the balance, so it happens here; too little gold leads to the
        // shop without closing the offer.
        if (GameData.Instance.GetPropCount(EPropType.kGold) < price.NewPrice)
        {
            ShopMediator.Show();
            return;
        }
        var offer = Describe(price.OldPrice);
        // Checks the offer anew, as it may have expired while the view was open; on false no coins
        // were taken.
        if (_sale.BuyBoxPack())
            VsqAnalyticsMgr.Instance.ReportPurchase(offer);
        else
            UIUtility.ShowToast("This offer is over.");
        Close();
    }

    /// <summary>
    /// Minutes are rounded up: 61 seconds left are reported as 2.
    /// </summary>
    OfferReport Describe(int originalPrice) => OfferReport.Of(Info, Product, VsqPaymentCurrency.hc, _sale.Price.NewPrice, [new(ERewardType.kBoxesSale, BoxesSaleManager.BoxCount)]) with
    {
        OriginalPrice = originalPrice,
        TimeLeft = (int)Math.Ceiling(_sale.GetTimeLeft().TotalMinutes),
        FeatureMetadata = _sale.GetFeatureMetaData(),
    };
}
