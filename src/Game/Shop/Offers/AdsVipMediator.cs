/*
 * Sells the membership through a card that stands directly in the window, with no variants to
 * choose from, and closes once that reports a purchase.
 */
using Runtime;

namespace Game;

/// <summary>Offers the membership without adverts.</summary>
public sealed class AdsVipMediator : OfferMediator<AdsVipView>
{
    public static readonly UIInfo s_view = UIInfo.Of<AdsVipMediator>("Shop", "adsVipView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    protected override void BindUIData() =>
        View._product.Show(GameIAPMgr.Instance.GetProduct(View._product.product_id), _ => Close(), isReportViewed: true, isReportPurchased: true);
}
