using Services;

namespace Kit;

/// <summary>A bundle as a card: what is in it, what it costs, whether it's open, used up or cheaper now.</summary>
public sealed class PurchaseBundleView : Component
{
    [Authored] internal Button? _buyButton;

    /// <summary>The button's picture, and what it shows when the bundle is free, costs a video, or is locked.</summary>
    [Authored] internal Image? _buyButtonImage;
    [Authored] internal Sprite? _freeBuyButtonSprite;
    [Authored] internal Sprite? _rvBuyButtonSprite;
    [Authored] internal Sprite? _buyButtonDisabledSprite;
    [Authored] internal Text[] _priceTexts = [];

    /// <summary>The price before it fell, and what goes with it.</summary>
    [Authored] internal SceneObject? _salePriceObject;
    [Authored] internal Text[] _oldPriceTexts = [];

    /// <summary>Texts that begin with the same words, whatever they say.</summary>
    [Authored] internal Text[] _textsToPrefix = [];
    [Authored] internal string _prefix = "";

    /// <summary>Beside the price of those that cost a video.</summary>
    [Authored] internal SceneObject? _videoIcon;
    [Authored] internal string _customFreeText = "";
    [Authored] internal string _customRvText = "";
    [Authored] internal Image? _background;

    /// <summary>Of the first bundle in a row, and of those behind it.</summary>
    [Authored] internal Sprite? _readyToClaimBgSprite;
    [Authored] internal Sprite? _lockedBgSprite;
    [Authored] internal Image? _buyButtonBgImage;
    [Authored] internal Sprite? _readyToClaimBuyButtonBgSprite;
    [Authored] internal Sprite? _lockedBuyButtonBgSprite;
    [Authored] internal SceneObject? _claimedObject;
    [Authored] internal SceneObject? _lock;
    [Authored] internal SceneObject[] _extraLocks = [];
    [Authored] internal Transform? _badgeParent;

    /// <summary>Says how much cheaper it is where the theme has no sign for it.</summary>
    [Authored] internal SceneObject? _defaultBadge;
    [Authored] internal SceneObject? _extraBadge;
    [Authored] internal Text[] _extraBadgeTexts = [];

    /// <summary>Where it sits on the first bundle of a row, on the second, and on all behind them.</summary>
    [Authored] internal RectTransform[] _extraBadgePositions = [];
    [Authored] internal SceneObject? _purchaseCounterObject;
    [Authored] internal Text[] _purchaseCounterTexts = [];
    [Authored] internal string _separatorSymbol = "/";
    [Authored] internal SceneObject? _rewardViewTemplate;
    [Authored] internal Transform? _rewardsParent;

    /// <summary>From this reward on they stand in the second row.</summary>
    [Authored] internal int _afterAmountRewardsUseExtra = int.MaxValue;

    /// <summary>If there are any, these types alone stand in the first row.</summary>
    [Authored] internal string[] _rewardTypesForTop = [];
    [Authored] internal SceneObject? _extraRewardViewTemplate;
    [Authored] internal Transform? _extraRewardParent;

    /// <summary>Until something lets them pop up.</summary>
    [Authored] internal bool _makeRewardsInvisible;
    [Authored] internal Transform? _barPointBadgeParent;

    readonly List<OfferRewardView> _rewardViews = [];
    Sprite? _usualButtonSprite;

    public PurchaseBundleModel? Model { get; private set; }
    public OfferWindowView? ParentWindow { get; private set; }

    /// <summary>None where the offer has no bar, or its theme no such badge.</summary>
    public BarPointBadgeView? PointsBadge { get; private set; }

    /// <summary>Its rewards are flying. Until they have landed there is nothing to buy.</summary>
    public bool CollectEffectIsPlaying
    {
        get;
        private set
        {
            field = value;
            if (this.Exists())
                ShowState();
        }
    }

    static Broadcaster News => QuorvinVireo.Api.Broadcaster;

    Sprite? UsualButtonSprite => Model!.ActivePurchaseAction switch
    {
        Free_PurchaseAction => _freeBuyButtonSprite,
        RV_PurchaseAction => _rvBuyButtonSprite,
        _ => null,
    } ?? _usualButtonSprite;

    public void Init(PurchaseBundleModel model, OfferWindowView windowView, bool enableShine, int bundleIndex)
    {
        (Model, ParentWindow, _usualButtonSprite) = (model, windowView, _buyButtonImage?.Sprite);
        ShowRewards(enableShine);
        ShowPrice();
        SetVisualsByIndex(bundleIndex);
        ShowExtraBadge(bundleIndex);
        ShowState();
        model.LockStateUpdatedEvent += OnLocked;
        // A window that is kept shows an offer that has come back.
        model.ActivateEvent += ShowState;
        model.DeactivateEvent += ShowState;
        News.Add<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
        // Until then nobody knows what it costs.
        Publisher.Store.BecameReady += ShowPrice;
        Publisher.Adverts.AvailabilityChanged += ShowState;
        _buyButton?.Clicked.Add(OnClickBuy);
        AddSaleBadge().Forget();
        AddPointsBadge().Forget();
    }

    public void OnClickBuy() => Model!.Purchase(ParentWindow!.OfferModel!, ParentWindow.Place);

    /// <summary>The first of a row looks as if one could have it now.</summary>
    public void SetVisualsByIndex(int index)
    {
        if (string.IsNullOrEmpty(Model!.BackgroundId))
            Turn(_background, index == 0 ? _readyToClaimBgSprite : _lockedBgSprite);
        else if (QuorvinVireo.Api.GetSprite(Model.BackgroundId) is { } own)
            Turn(_background, own);
        else
            VireoLogger.LogError(
                $"Could not find sprite with id '{Model.BackgroundId}' for bundle with id '{Model.ID}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        Turn(_buyButtonBgImage, index == 0 ? _readyToClaimBuyButtonBgSprite : _lockedBuyButtonBgSprite);
    }

    public void SetActiveShineOnRewardViews(bool state)
    {
        foreach (var view in _rewardViews)
            view.SetShineActive(state);
    }

    /// <summary>Ends when all its rewards have landed. What buys all lets the rewards of all fly.</summary>
    internal async Task Collect()
    {
        CollectEffectIsPlaying = true;
        try
        {
            await Task.WhenAll(Model!.IsBuyAllBundle
                ? ParentWindow!.BundleViews.Select(view => view.Collect())
                : _rewardViews.Select(view => view.CreateCollectEffect()));
        }
        finally
        {
            CollectEffectIsPlaying = false;
        }
    }

    protected override void OnDestroyed()
    {
        Model?.LockStateUpdatedEvent -= OnLocked;
        Model?.ActivateEvent -= ShowState;
        Model?.DeactivateEvent -= ShowState;
        Publisher.Store.BecameReady -= ShowPrice;
        Publisher.Adverts.AvailabilityChanged -= ShowState;
        News.Remove<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
    }

    // Without another one the picture stays.
    static void Turn(Image? image, Sprite? sprite)
    {
        if (sprite != null)
            image?.Sprite = sprite;
    }

    void OnLocked(bool isLocked) => ShowState();

    void OnPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        if (purchase.Bundle != Model)
            return;
        ShowState();
        if (purchase.WasClaimed && Object.IsActive)
            Collect().Forget();
    }

    void ShowRewards(bool enableShine)
    {
        foreach (var (i, reward) in Model!.RewardModels.Index())
        {
            var isExtra = _extraRewardParent != null
                && (_rewardTypesForTop.Length > 0 ? !_rewardTypesForTop.Contains(reward.RewardType) : i >= _afterAmountRewardsUseExtra);
            var row = isExtra ? _extraRewardParent : _rewardsParent ?? Transform;
            var own = _rewardTypesForTop.Length > 0 ? null : ParentWindow!._customRewardsParents.ElementAtOrDefault(i);
            var view = (isExtra ? _extraRewardViewTemplate ?? _rewardViewTemplate : _rewardViewTemplate)!.Copy(own ?? row).Get<OfferRewardView>()!;
            view.Object.SetActive(true);
            view.Init(reward, enableShine);
            if (_makeRewardsInvisible)
                view.Transform.LocalScale = Vector3.Zero;
            _rewardViews.Add(view);
        }
        _extraRewardParent?.Object.SetActive(_extraRewardParent.ChildCount > 0);
    }

    void ShowExtraBadge(int bundleIndex)
    {
        _extraBadge?.SetActive(Model!.ShowExtraBadge);
        _extraBadgeTexts.Write(Model!.ExtraBadgeText);
        if (_extraBadge == null || _extraBadgePositions.Length == 0)
            return;
        var (badge, place) = ((RectTransform)_extraBadge.Transform, _extraBadgePositions[Math.Clamp(bundleIndex, 0, _extraBadgePositions.Length - 1)]);
        badge.SetAnchors(place.AnchorMin, place.AnchorMax);
        (badge.Pivot, badge.SizeDelta, badge.AnchoredPosition) = (place.Pivot, place.SizeDelta, place.AnchoredPosition);
    }

    void ShowPrice()
    {
        var text = Model!.ActivePurchaseAction switch
        {
            Free_PurchaseAction when _customFreeText != "" => _customFreeText,
            RV_PurchaseAction when _customRvText != "" => _customRvText,
            _ => Model.OnSale ? Model.SalePriceText : Model.NormalPriceText,
        };
        Write(_priceTexts, text);
        Write(_oldPriceTexts, Model.NormalPriceText);
        _salePriceObject?.SetActive(Model.OnSale);
        _badgeParent?.Object.SetActive(Model.OnSale);
        _videoIcon?.SetActive(Model.ActivePurchaseAction is RV_PurchaseAction);
    }

    void ShowState()
    {
        foreach (var part in _extraLocks.Prepend(_lock))
            part?.SetActive(Model!.IsLocked);
        Turn(_buyButtonImage, Model!.IsLocked && _buyButtonDisabledSprite != null ? _buyButtonDisabledSprite : UsualButtonSprite);
        _buyButton?.Interactable = !Model!.IsLocked && (Model.ActivePurchaseAction is not RV_PurchaseAction || Publisher.Adverts.IsRewardedVideoAvailable);
        // Beside what was taken alone a check mark would say that the player has all.
        if (Model!.IsBuyAllBundle)
            Object.SetActive(Model.CurrentActive || CollectEffectIsPlaying);
        var isForSale = Model!.IsActive && !CollectEffectIsPlaying;
        _buyButton?.Object.SetActive(isForSale);
        _claimedObject?.SetActive(!isForSale);
        _purchaseCounterObject?.SetActive(Model!.ShowPurchaseCounter);
        Write(_purchaseCounterTexts, $"{Model!.CurrentPurchaseCount}{_separatorSymbol}{Model.SpendTimesToClaimText}");
    }

    void Write(Text[] texts, string value)
    {
        foreach (var text in texts)
            text.Value = _textsToPrefix.Contains(text) ? _prefix + value : value;
    }

    // The badges belong to the theme, and come when they are loaded.
    async Task AddSaleBadge()
    {
        var (model, offer) = (Model!, ParentWindow!.OfferModel!);
        if (!model.OnSale || model.SaleText == "" || _badgeParent == null)
            return;
        var ofTheme = await GenericOffers.TryGetBadge(offer.BadgeID, offer.ThemeID ?? "");
        if (_badgeParent.Exists())
            (ofTheme?.Copy(_badgeParent) ?? _defaultBadge?.Copy(_badgeParent))?.Get<BadgeView>()?.SetText(model.SaleText);
    }

    async Task AddPointsBadge()
    {
        if (_barPointBadgeParent == null)
            return;
        var (model, offer) = (Model!, ParentWindow!.OfferModel!);
        var hasPoints = offer.Bar != null && model.Config.BarPointsKey != "";
        _barPointBadgeParent.Object.SetActive(hasPoints);
        if (!hasPoints || string.IsNullOrEmpty(offer.ThemeID))
            return;
        var address = VireoUtil.GetPrefabAddressableName(EFeature.Offers, offer.ThemeID, EViewType.Point);
        if (await AddressablesService.LoadAssetAsync<Template>(address) is not { } point || _barPointBadgeParent.IsMissing())
            return;
        PointsBadge = point.Copy(_barPointBadgeParent).Get<BarPointBadgeView>();
        PointsBadge?.Init(model.Config.BarPointsAmount);
    }
}
