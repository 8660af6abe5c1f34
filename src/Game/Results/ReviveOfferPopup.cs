using Runtime;

namespace Game;

/// <summary>A popup after a lost level that offers the ways back into it. Closed without one, it leads further down.</summary>
public abstract class ReviveOfferPopup : PopupView
{
    /// <summary>Opens a box, or sweeps the holes where none is locked.</summary>
    [Authored] internal Button _reviveUsingBox = null!;
    [Authored] internal Text _reviveBoxLabel = null!;
    [Authored] internal VsqPurchaseInfo _boxRevivePurchaseInfo = null!;
    [Authored] internal string _boxRevivePlacementName = "Result_Level_Revive";

    /// <summary>Say what the coins do; one of them is seen.</summary>
    [Authored] internal SceneObject _boxOffer = null!;
    [Authored] internal SceneObject _broomOffer = null!;

    [Authored] internal IAPRVButton _addHoleRvButton = null!;

    LevelRevive _revive = null!;

    public override string PopupName => "revive_popup";

    /// <summary>Names the offer in the reports.</summary>
    protected abstract string OfferName { get; }

    protected IPopupSystem Popups { get; private set; } = null!;

    protected LevelRevive Revive => _revive;

    public void Construct(LevelRevive revive, IPopupSystem popups) => (_revive, Popups) = (revive, popups);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _reviveBoxLabel.Value = GameUtil.Grouped(LevelRevive.Price);
        var hasBox = LevelRevive.LockedBox != null;
        _boxOffer.SetActive(hasBox);
        _broomOffer.SetActive(!hasBox);
        _addHoleRvButton.Object.SetActive(LevelRevive.HasHole);
    }

    public override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        if (_revive.IsPossible)
            OnGivenUp();
    }

    protected override void OnCreated()
    {
        _reviveUsingBox.Clicked.Add(() => Try(_revive.PayWithCoins(_boxRevivePurchaseInfo, _boxRevivePlacementName)));
        _addHoleRvButton.AddListener(() => Try(_revive.AddHole()));
        CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
    }

    protected override void OnDestroyed()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
        base.OnDestroyed();
    }

    /// <summary>The player has closed it and stays out.</summary>
    protected abstract void OnGivenUp();

    protected void ReportView(IReadOnlyList<RewardData> rewards) => VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
    {
        IsSingle = true,
        Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
        ProductId = OfferName,
        UIName = OfferName,
        PaymentCurrency = VsqPaymentCurrency.hc,
        PriceGame = LevelRevive.Price,
        Rewards = rewards,
        SaleDescription = OfferName,
        SaleType = "discount",
    });

    // Whoever buys all boxes in the shop now has paid for more than the one that leads back. Only the popup that asks the player answers.
    void OnProductPurchased(object? product)
    {
        if (product is GameIAPMgr.UnlockBoxesId && IsDarkening)
            Try(_revive.GoOnByOffer());
    }

    /// <summary>Closes the popup when the level goes on.</summary>
    protected void Try(bool isRevived)
    {
        if (isRevived)
            OnCloseButtonPressed();
    }
}
