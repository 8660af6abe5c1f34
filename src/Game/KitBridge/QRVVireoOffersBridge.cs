using Kit;
using Services;

namespace Game;

/// <summary>Lets the game's moments bring offers, and books what was bought in them for money.</summary>
public sealed class QRVVireoOffersBridge(BoughtRewards boughtRewards, AToBAggregator aToBAggregator)
{
    const string REVIVE_OFFER_CONTAINER_ID = "revive_popup";
    const string LEVEL_FAIL_TRIGGER_ID = "BTL_level_fail";

    /// <summary>How long an offer may take to come before the level begins without it.</summary>
    const float PatienceSeconds = 2f;

    readonly RemoteSettings<ReviveOfferConfig> _reviveOffer = new("reviveOfferConfig");
    bool _isReviveSurfaceOpen;

    /// <summary>The player has been in the lobby, and its own windows are done.</summary>
    bool _isGameOpen;

    bool _isHelpDue;
    DateTime _openedOn;

    public bool Began { get; private set; }

    static QuorvinVireo Kit => QuorvinVireo.Api;

    /// <summary>Before the kit starts: it hands over then what an earlier run has sold.</summary>
    public void FollowPurchases()
    {
        Kit.Broadcaster.Remove<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
        Kit.Broadcaster.Add<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
        Kit.Broadcaster.Remove<OwedGoodsGivenEvent>(OnOwedGiven);
        Kit.Broadcaster.Add<OwedGoodsGivenEvent>(OnOwedGiven);
        Kit.Broadcaster.Remove<OwedTiersGivenEvent>(OnOwedTiersGiven);
        Kit.Broadcaster.Add<OwedTiersGivenEvent>(OnOwedTiersGiven);
    }

    public void Begin()
    {
        if (Began)
            return;
        Began = true;
        _reviveOffer.Read();
        FollowPurchases();
        Kit.AddOnRewardGivenListener(ShowTheWay);
        RewardCollectViewer.Instance?.Landed += aToBAggregator.FireAToBCompleted;
        if (_isGameOpen)
            OpenGame();
    }

    public void OffersFireTrigger(string triggerId) => QvoCoreApi.FireTrigger(Kit, triggerId);

    public void StartShowOffers()
    {
        _isGameOpen = true;
        if (Began)
            OpenGame();
    }

    public void StopShowOffers() => Kit.Offers().StopShowingOffers();

    /// <summary>A level was lost for good, and the player goes to the lobby, where help is offered.</summary>
    public void OfferHelp()
    {
        StopShowOffers();
        OffersFireTrigger(LEVEL_FAIL_TRIGGER_ID);
    }

    /// <summary>A level was lost for good, and the player tries it again: help is offered before it begins.</summary>
    public void OfferHelpBeforeLevel() => _isHelpDue = true;

    /// <summary>Offers the help that is due. What the player buys is theirs in this level already.</summary>
    /// <param name="next">Called once: when they have answered, or at once without help.</param>
    public void ShowOnLevelStart(Action next)
    {
        // Whatever of the kit is open already, the shop say, isn't what the level waits for.
        var isOffered = _isHelpDue && !Kit.IsBusy();
        // It's for this try alone.
        _isHelpDue = false;
        if (isOffered)
            ShowHelp(next).Forget();
        else
            next();
    }

    /// <summary>Shows an offer in the popup after a lost level, if one runs that belongs there.</summary>
    /// <param name="hasBox">Whether a box brings the player back, and not the broom.</param>
    public async Task<SceneObject?> TrySpawnReviveOfferWindowAsync(Transform parent, bool hasBox)
    {
        var settings = _reviveOffer.Value;
        if (!Began || !settings.Enabled)
            return null;
        Kit.Offers().OverrideViewType(REVIVE_OFFER_CONTAINER_ID, !settings.ReviveOnPurchase ? null : hasBox ? settings.BoxViewType : settings.BroomViewType);
        return await Kit.Offers().TrySpawnAsync(REVIVE_OFFER_CONTAINER_ID, parent);
    }

    public void NotifyReviveSurfaceOpened() => _isReviveSurfaceOpen = true;

    public void NotifyReviveSurfaceClosed() => _isReviveSurfaceOpen = false;

    /// <summary>The player bought the way back into the level; its window says so itself.</summary>
    public bool IsRevivePurchase(string offerId) =>
        _isReviveSurfaceOpen && _reviveOffer.Value is { Enabled: true, ReviveOnPurchase: true }
        && BootstrapOffers.IsOfferShownInContainer(offerId, REVIVE_OFFER_CONTAINER_ID);

    async Task ShowHelp(Action next)
    {
        OfferHelp();
        var end = App.Current.Clock.RealNow + PatienceSeconds;
        await Frames.Until(() => !Kit.IsBusy() || (!Kit.IsWindowShown() && App.Current.Clock.RealNow > end));
        await boughtRewards.WhenSeen();
        next();
    }

    // Not before: an offer must not open below the lobby's own windows.
    void OpenGame()
    {
        Kit.Offers().StartShowingOffers();
        // On a desktop the game may stay open for days.
        var today = App.Current.Clock.LocalNow.Date;
        if (_openedOn != today)
        {
            _openedOn = today;
            OffersFireTrigger("App_open");
        }
        // Last, since it leaves out what a new day brings anyway.
        Kit.ShowPostponedWindows();
    }

    // Each screen has a counter of its own; what the kit gives flies to the one that is seen, and several things together to the coins.
    void ShowTheWay(Vector3 start, IReadOnlyList<RewardGivenModel> rewards) => Kit.SetCollectRewardHolder(
        (rewards is [var reward] ? aToBAggregator.GetSeenTarget(reward.RewardType) : null) ?? aToBAggregator.GetTargetById("coins"));

    void OnPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        var bought = new BundlePurchaseData(purchase.Bundle);
        if (!bought.IsRealMoneyPurchase || purchase.IsLate)
            return;
        if (purchase.WasClaimed)
        {
            Kit.RewardModel[] sold = [.. (purchase.Bundle.BundlesForBuyAll ?? []).Prepend(purchase.Bundle).SelectMany(static bundle => bundle.RewardModels)];
            var rewards = Sum(sold);
            if (!IsRevivePurchase(purchase.Offer.ID))
                boughtRewards.Show(rewards, PictureOfCoins(sold)).Forget();
            Report(purchase.TriggeredBy, purchase.Offer.ID, rewards);
        }
        Book(bought.ProductId!, bought.PriceUSD);
    }

    void OnOwedGiven(OwedGoodsGivenEvent given)
    {
        var (product, rewards) = (given.Purchase.ProductId, Sum(given.Rewards));
        if (rewards.Length > 0)
        {
            LateRewards.Remember([.. rewards, .. PayForLostWay(given.Containers)]);
            Report(ETriggeredBy.Empty, given.Purchase.Details!.UiName, rewards);
        }
        Book(product, (float)(PriceList.Read().Find(item => item.Id == product)?.Price ?? 0));
    }

    static void OnOwedTiersGiven(OwedTiersGivenEvent given) =>
        LateRewards.Remember(Sum(given.Rewards));

    // Who paid for the way back into a level that went with the program gets what another one costs.
    RewardModel[] PayForLostWay(IReadOnlyCollection<string> containers)
    {
        _reviveOffer.Read();
        if (!containers.Contains(REVIVE_OFFER_CONTAINER_ID) || _reviveOffer.Value is not { Enabled: true, ReviveOnPurchase: true })
            return [];
        var price = new RewardData(ERewardType.kGold, LevelRevive.Price);
        GameData.Instance.AddReward(price);
        return [RewardData.ToModel(price)];
    }

    static RewardModel[] Sum(IEnumerable<Kit.RewardModel> rewards) =>
        RewardModel.Sum(rewards.Select(static reward => new RewardModel(reward.RewardType, reward.GetIntegerValue())));

    // Of several the largest.
    static Sprite? PictureOfCoins(IEnumerable<Kit.RewardModel> sold) =>
        sold.Where(static reward => reward.RewardType == "coins").MaxBy(static reward => reward.GetIntegerValue())?.TryGetSprite(out var picture, out _) == true ? picture : null;

    static void Report(ETriggeredBy triggeredBy, string offerId, RewardModel[] rewards) =>
        VsqAnalyticsMgr.Instance.ReportBoosterAmountChanged(triggeredBy.ToString(), "vireo_offers", offerId, "iap", rewards);

    static void Book(string productId, float dollars)
    {
        // The game's own products are booked where they are delivered.
        if (GameIAPMgr.Instance.GetRewards(productId) == null)
            Preferences.Current.Together(() =>
            {
                GameData.Instance.RecordProductPurchased(dollars);
                GameIAPMgr.Instance.AddPurchasedProduct(productId, isNew: true);
            });
        SocialManager.Instance.MarkGameDataDirty(isInAdvance: true);
    }
}
