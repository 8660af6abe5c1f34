using Services;

namespace Kit;

/// <summary>A bundle as a card: what is in it, what it costs, whether it's open, used up or cheaper now.</summary>
public sealed class PurchaseBundleView : Component
{
    [Authored] internal Button? _buyButton;
    [Authored] internal Text[] _priceTexts = [];

    /// <summary>The price before it fell, and what goes with it.</summary>
    [Authored] internal SceneObject? _salePriceObject;
    [Authored] internal Text[] _oldPriceTexts = [];

    /// <summary>Beside the price of those that cost a video.</summary>
    [Authored] internal SceneObject? _videoIcon;
    [Authored] internal string _customFreeText = "";
    [Authored] internal string _customRvText = "";
    [Authored] internal Image? _background;

    /// <summary>Of the first bundle in a row, and of those behind it.</summary>
    [Authored] internal Sprite? _readyToClaimBgSprite;
    [Authored] internal Sprite? _lockedBgSprite;
    [Authored] internal SceneObject? _claimedObject;
    [Authored] internal SceneObject? _lock;
    [Authored] internal Transform? _badgeParent;

    /// <summary>Says how much cheaper it is where the theme has no sign for it.</summary>
    [Authored] internal SceneObject? _defaultBadge;
    [Authored] internal SceneObject? _extraBadge;
    [Authored] internal Text[] _extraBadgeTexts = [];
    [Authored] internal SceneObject? _purchaseCounterObject;
    [Authored] internal Text[] _purchaseCounterTexts = [];
    [Authored] internal string _separatorSymbol = "/";
    [Authored] internal SceneObject? _rewardViewTemplate;
    [Authored] internal Transform? _rewardsParent;

    /// <summary>From this reward on they stand in the second row.</summary>
    [Authored] internal int _afterAmountRewardsUseExtra = int.MaxValue;
    [Authored] internal SceneObject? _extraRewardViewTemplate;
    [Authored] internal Transform? _extraRewardParent;
    [Authored] internal Transform? _barPointBadgeParent;

    readonly List<OfferRewardView> _rewardViews = [];

    public PurchaseBundleModel? Model { get; private set; }
    public OfferWindowView? ParentWindow { get; private set; }

    /// <summary>None where the offer has no bar, or its theme no such badge.</summary>
    public BarPointBadgeView? PointsBadge { get; private set; }

    /// <summary>Its rewards are flying.</summary>
    public bool CollectEffectIsPlaying { get; private set; }

    static Broadcaster News => QuorvinVireo.Api.Broadcaster;

    public void Init(PurchaseBundleModel model, OfferWindowView windowView, bool enableShine, int bundleIndex)
    {
        (Model, ParentWindow) = (model, windowView);
        ShowRewards(enableShine);
        ShowPrice();
        SetVisualsByIndex(bundleIndex);
        _extraBadge?.SetActive(model.ShowExtraBadge);
        _extraBadgeTexts.Write(model.ExtraBadgeText);
        ShowState();
        model.LockStateUpdatedEvent += OnLocked;
        // A window that is kept shows an offer that has come back.
        model.ActivateEvent += ShowState;
        model.DeactivateEvent += ShowState;
        News.Add<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
        // Until then nobody knows what it costs.
        Publisher.Store.BecameReady += ShowPrice;
        _buyButton?.Clicked.Add(OnClickBuy);
        AddSaleBadge().Forget();
        AddPointsBadge().Forget();
    }

    public void OnClickBuy() => Model!.Purchase(ParentWindow!.OfferModel!, ParentWindow.Place);

    /// <summary>The first of a row looks as if one could have it now.</summary>
    public void SetVisualsByIndex(int index)
    {
        var own = string.IsNullOrEmpty(Model!.BackgroundId) ? null : QuorvinVireo.Api.GetSprite(Model.BackgroundId);
        if (_background != null && (own ?? (index == 0 ? _readyToClaimBgSprite : _lockedBgSprite)) is { } sprite)
            _background.Sprite = sprite;
    }

    public void SetActiveShineOnRewardViews(bool state)
    {
        foreach (var view in _rewardViews)
            view.SetShineActive(state);
    }

    /// <summary>Ends when all its rewards have landed.</summary>
    internal async Task Collect()
    {
        CollectEffectIsPlaying = true;
        await Task.WhenAll(_rewardViews.Select(view => view.CreateCollectEffect()));
        CollectEffectIsPlaying = false;
    }

    protected override void OnDestroyed()
    {
        Model?.LockStateUpdatedEvent -= OnLocked;
        Model?.ActivateEvent -= ShowState;
        Model?.DeactivateEvent -= ShowState;
        Publisher.Store.BecameReady -= ShowPrice;
        News.Remove<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
    }

    void OnLocked(bool isLocked) => ShowState();

    void OnPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        if (purchase.Bundle != Model)
            return;
        ShowState();
        if (purchase.WasClaimed && Object.IsActive)
            CollectAll().Forget();
    }

    // What buys all lets the rewards of all fly.
    async Task CollectAll()
    {
        CollectEffectIsPlaying = true;
        await (Model!.IsBuyAllBundle ? Task.WhenAll(ParentWindow!.BundleViews.Select(view => view.Collect())) : Collect());
        CollectEffectIsPlaying = false;
    }

    void ShowRewards(bool enableShine)
    {
        for (var i = 0; i < Model!.RewardModels.Count; i++)
        {
            var isExtra = i >= _afterAmountRewardsUseExtra && _extraRewardParent != null;
            var view = (isExtra ? _extraRewardViewTemplate ?? _rewardViewTemplate : _rewardViewTemplate)!
                .Copy(isExtra ? _extraRewardParent : _rewardsParent ?? Transform).Get<OfferRewardView>()!;
            view.Object.SetActive(true);
            view.Init(Model.RewardModels[i], enableShine);
            _rewardViews.Add(view);
        }
        _extraRewardParent?.Object.SetActive(Model.RewardModels.Count > _afterAmountRewardsUseExtra);
    }

    void ShowPrice()
    {
        var text = Model!.ActivePurchaseAction switch
        {
            Free_PurchaseAction when _customFreeText != "" => _customFreeText,
            RV_PurchaseAction when _customRvText != "" => _customRvText,
            _ => Model.OnSale ? Model.SalePriceText : Model.NormalPriceText,
        };
        _priceTexts.Write(text);
        _oldPriceTexts.Write(Model.NormalPriceText);
        _salePriceObject?.SetActive(Model.OnSale);
        _badgeParent?.Object.SetActive(Model.OnSale);
        _videoIcon?.SetActive(Model.ActivePurchaseAction is RV_PurchaseAction);
    }

    void ShowState()
    {
        _lock?.SetActive(Model!.IsLocked);
        _buyButton?.Interactable = !Model!.IsLocked;
        _buyButton?.Object.SetActive(Model!.IsActive);
        _claimedObject?.SetActive(!Model!.IsActive);
        _purchaseCounterObject?.SetActive(Model!.ShowPurchaseCounter);
        _purchaseCounterTexts.Write($"{Model!.CurrentPurchaseCount}{_separatorSymbol}{Model.SpendTimesToClaimText}");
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
