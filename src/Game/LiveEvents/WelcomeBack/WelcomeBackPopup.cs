/*
 * Shows the gift, reports that it was seen, and hands it over on closing. Construct supplies the
 * service that gives it; without one, closing gives and reports nothing. Show keeps the rewards
 * for the report that Close makes.
 */
namespace Game;

/// <summary>The gift for a player who was away for long.</summary>
public sealed class WelcomeBackPopup : RewardsPopup
{
    public const string Address = "CoreGameplay/WelcomeBackGiftPopup";

    const string Offer = "welcome_back";

    IWelcomeBackService? _gift;
    IReadOnlyList<RewardData> _rewards = [];

    public override string PopupName => "WelcomeBackPopup";

    public void Construct(IWelcomeBackService? gift = null) => _gift = gift;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _rewards = RewardData.CreateFromRewardModel(((RewardsPopupData)popupData).Rewards);
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new OfferReport
        {
            TriggeredBy = VsqTriggeredBy.app_opened,
            Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
            UIName = Offer,
            ProductId = Offer,
            Rewards = _rewards,
        });
    }

    /// <summary>Closing it is taking the gift, whoever closes it.</summary>
    public override void Close()
    {
        base.Close();
        // The claim is false when no gift is left, so the collection is reported only for a gift
        // that was really handed over.
        if (_gift?.TryClaimWelcomeBackGift() == true)
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.lobby, Offer, _rewards, itemType: Offer);
    }
}
