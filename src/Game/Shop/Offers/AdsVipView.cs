/*
 * Holds the card that AdsVipMediator fills and whose purchase closes the window.
 */
namespace Game;

public sealed class AdsVipView : OfferView
{
    [Authored] internal NoAdsVIPProduct _product = null!;
}
