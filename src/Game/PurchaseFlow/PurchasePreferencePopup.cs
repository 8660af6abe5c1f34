/*
 * Offers the ways to pay for one purchase and reports that they were seen. Construct must come
 * before Show, which hands the price, the preferences and Select to each choice and loads the
 * rewards. A click on a choice then comes back through Select, which closes the popup and passes
 * the flow to the callback in the popup data.
 */
namespace Game;

/// <summary>Asks how the player wants to pay.</summary>
public sealed class PurchasePreferencePopup : PopupView
{
    [Authored] internal List<PurchasePreferenceChoiceView> _choices = [];
    [Authored] internal PreferencePopupRewardsView? _rewardsView;

    RewardViewFactory? _rewardViewFactory;
    LobbyContentController? _lobbyContent;
    PurchasePreferencePopupData? _castData;

    public override string PopupName => "purchase_preference";

    public void Construct(RewardViewFactory rewardViewFactory, LobbyContentController? lobbyContent = null) =>
        (_rewardViewFactory, _lobbyContent) = (rewardViewFactory, lobbyContent);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _castData = (PurchasePreferencePopupData)popupData;
        foreach (var choice in _choices)
            choice.Init(Select, _castData.DisplayPrice, _rewardViewFactory!, _castData.PreferenceController);
        _rewardsView!.Load(_castData.Rewards, _rewardViewFactory!);
        // An empty or null window name is reported as "choose_payment_method_undefined", so the
        // name never ends in a bare underscore.
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new OfferReport
        {
            Source = FindSource(),
            UIName = $"choose_payment_method_{(_castData.AnalyticsUiName is { Length: > 0 } name ? name : "undefined")}",
            IsSingle = true,
            PaymentCurrency = VsqPaymentCurrency.real_money,
            SaleType = "none",
        });
    }

    // Outside levels, purchases begin in the shop or in an offer of the lobby.
    string FindSource() => VsqAnalyticsMgr.Instance.GetLevelUISource() is var source && source == VsqSource.lobby
        && _lobbyContent is { ActiveContent: not ELobbyContentId.Home } ? VsqSource.shop : source;

    void Select(EPurchaseFlowType flow)
    {
        // Taken before closing, so the callback still comes from the data this choice was made
        // with, whatever closing does to the field.
        var data = _castData;
        OnCloseButtonPressed();
        data?.FlowSelected?.Invoke(flow);
    }
}
