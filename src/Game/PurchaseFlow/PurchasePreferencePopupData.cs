namespace Game;

/// <param name="rewards">What the purchase brings; none for one without things to show.</param>
/// <param name="analyticsUiName">The window in which the purchase began.</param>
public sealed class PurchasePreferencePopupData(
    string popupType, Action<int>? closeCallback, Action<EPurchaseFlowType>? flowSelected, string displayPrice,
    IPurchaseFlowPreferenceController preferenceController, IReadOnlyList<RewardModel>? rewards, string analyticsUiName, Action? openCallback = null)
    : PopupData(popupType, closeCallback, openCallback)
{
    public Action<EPurchaseFlowType>? FlowSelected => flowSelected;
    public string DisplayPrice => displayPrice;
    public IPurchaseFlowPreferenceController PreferenceController => preferenceController;
    public IReadOnlyList<RewardModel> Rewards => rewards ?? [];
    public string AnalyticsUiName => analyticsUiName;
}
