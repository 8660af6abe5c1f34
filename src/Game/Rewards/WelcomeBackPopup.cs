/*
 * Lets the base class show the rewards, then reports the offer as viewed with those same rewards.
 */
namespace Game;

/// <summary>The gift for a player who was away for long.</summary>
public sealed class WelcomeBackPopup : RewardsPopup
{
    const string Offer = "welcome_back";

    public override string PopupName => "WelcomeBackPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        // The cast needs a RewardsPopupData; other data throws here, after the base has already
        // run.
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new OfferReport
        {
            TriggeredBy = VsqTriggeredBy.app_opened,
            Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
            UIName = Offer,
            ProductId = Offer,
            Rewards = RewardData.CreateFromRewardModel(((RewardsPopupData)popupData).Rewards),
        });
    }
}
