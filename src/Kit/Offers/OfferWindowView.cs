using System.Collections;

namespace Kit;

/// <summary>An offer with its bundles: in a window of its own, in a place of the game, or in a section of the shop.</summary>
public sealed class OfferWindowView : BaseEventWindowView
{
    [Authored] internal SceneObject? _purchaseBundleViewTemplate;
    [Authored] internal Transform? _purchaseBundleParent;

    /// <summary>A place for each bundle of the settings, where they don't stand in a row.</summary>
    [Authored] internal Transform[] _overridePurchaseBundleParents = [];

    /// <summary>A place for each reward of a bundle, outside of its card.</summary>
    [Authored] internal Transform[] _customRewardsParents = [];
    [Authored] internal SceneObject? _buyAllBundleViewTemplate;
    [Authored] internal Transform? _buyAllBundleViewParent;
    [Authored] internal SceneObject? _barTemplate;
    [Authored] internal Transform? _barParent;

    /// <summary>More bundles than this aren't shown.</summary>
    [Authored] internal int _bundleAmountLimit = int.MaxValue;
    [Authored] internal float _closeDelayAfterPurchase = 1f;

    readonly List<PurchaseBundleView> _bundleViews = [];
    PurchaseBundleView? _buyAllView;

    public event Action? InitialBundleViewsSpawnedEvent;
    public event Action? BundleViewsUpdatedEvent;
    public event Action? BarReadyEvent;

    /// <summary>A bundle has joined the offer.</summary>
    public event Action<PurchaseBundleView>? BundleViewReadyToDisplayEvent;

    /// <summary>A bundle has left the offer. Whoever listens takes its view off the screen.</summary>
    public event Action<PurchaseBundleView>? BundleViewReadyToDisappearEvent;

    public IReadOnlyList<PurchaseBundleView> BundleViews => _bundleViews;
    public BarView? BarView { get; private set; }
    public OfferModel? OfferModel { get; private set; }

    /// <summary>It stands in a screen of the game, not in the queue of windows.</summary>
    public bool IsPersistent { get; private set; }

    /// <summary>Where the player sees it, for the reports.</summary>
    public OfferPlace Place { get => field with { TriggeredBy = OfferModel!.TriggeredBy }; set; } = new(ETriggeredBy.Empty);

    public override void Init(BaseEventModel model) => Init(model, persistent: false, new(ETriggeredBy.Empty));

    public void Init(BaseEventModel model, bool persistent, OfferPlace place)
    {
        base.Init(model);
        var offer = OfferModel = (OfferModel)model;
        (IsPersistent, Place) = (persistent, place);
        ShowGoods();
        offer.PurchaseBundlesUpdatedEvent += Refresh;
        offer.BeganAnewEvent += BeginAnew;
        QuorvinVireo.Api.Broadcaster.Add<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // One that stands in a screen of the game isn't seen before the player has come to it.
        if (IsPersistent)
            return;
        QuorvinVireo.Api.Broadcaster.Broadcast(new OfferSeenEvent(OfferModel!.ID, IsPersistent));
        QuorvinVireo.Api.Broadcaster.Broadcast(new OfferImpressionEvent(OfferModel, OfferModel.TriggeredBy));
    }

    protected override void OnVisible()
    {
        if (IsPersistent)
            QuorvinVireo.Api.Broadcaster.Broadcast(new OfferSeenEvent(OfferModel!.ID, IsPersistent));
    }

    protected override void OnXButtonClickVirtual() =>
        QuorvinVireo.Api.Broadcaster.Broadcast(new OfferWindowCloseClickEvent(OfferModel!, OfferModel!.TriggeredBy));

    // A purchase may have ended the offer; its rewards begin to fly a moment later.
    protected override IEnumerator HideAnimationCoroutine()
    {
        yield return null;
        yield return WhenRewardsHaveLanded();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OfferModel?.PurchaseBundlesUpdatedEvent -= Refresh;
        OfferModel?.BeganAnewEvent -= BeginAnew;
        QuorvinVireo.Api.Broadcaster.Remove<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
    }

    static T Show<T>(SceneObject template, Transform parent) where T : Component
    {
        var view = template.Copy(parent);
        view.SetActive(true);
        return view.Get<T>()!;
    }

    void ShowGoods()
    {
        var offer = OfferModel!;
        ShowBundles(offer);
        InitialBundleViewsSpawnedEvent?.Invoke();
        ShowBuyAll(offer);
        if (offer.Bar == null || _barTemplate == null || _barParent == null)
            return;
        BarView = Show<BarView>(_barTemplate, _barParent);
        BarView.Init(offer.Bar);
        BarReadyEvent?.Invoke();
    }

    /// <summary>A window that was kept shows nothing of the offer's earlier visit.</summary>
    void BeginAnew()
    {
        foreach (var part in _bundleViews.Append<Component?>(_buyAllView).Append(BarView))
            part.OrNull()?.Object.DestroyNow();
        _bundleViews.Clear();
        ShowGoods();
    }

    void ShowBundles(OfferModel offer)
    {
        foreach (var bundle in offer.BundleModels.Take(Math.Max(1, _bundleAmountLimit)))
            Add(bundle, _overridePurchaseBundleParents.ElementAtOrDefault(PlaceOf(bundle)));
    }

    int PlaceOf(PurchaseBundleModel bundle)
    {
        var id = bundle.Config.BundleId;
        var place = Array.IndexOf(OfferModel!.OfferConfig.PurchaseBundleIds ?? [], id);
        if (place < 0)
            VireoLogger.LogWarning($"Did not found '{id}' in 'purchaseBundleIds' config");
        return Math.Max(0, place);
    }

    PurchaseBundleView Add(PurchaseBundleModel bundle, Transform? parent = null)
    {
        var view = Show<PurchaseBundleView>(_purchaseBundleViewTemplate!, parent ?? _purchaseBundleParent!);
        _bundleViews.Add(view);
        try
        {
            view.Init(bundle, this, enableShine: _bundleViews.Count == 1, _bundleViews.Count - 1);
        }
        catch (Exception exception)
        {
            // The others can still be bought.
            VireoLogger.LogException(exception, "Failed to initialize purchase bundle view");
        }
        return view;
    }

    void ShowBuyAll(OfferModel offer)
    {
        if (offer.BuyAllBundle is not { } all)
        {
            _buyAllBundleViewParent?.Object.SetActive(false);
            return;
        }
        if (_buyAllBundleViewTemplate == null || _buyAllBundleViewParent == null)
            VireoLogger.LogError($"Buy all bundle view {(_buyAllBundleViewTemplate == null ? "prefab" : "parent")} was null for offer with id '{offer.ID}'", TeamType.GameDeveloper, this);
        else
        {
            _buyAllView = Show<PurchaseBundleView>(_buyAllBundleViewTemplate, _buyAllBundleViewParent);
            _buyAllView.Init(all, this, enableShine: false, 0);
        }
    }

    void Refresh()
    {
        var bundles = OfferModel!.BundleModels;
        foreach (var view in _bundleViews.Where(view => !bundles.Contains(view.Model)).ToArray())
        {
            _bundleViews.Remove(view);
            if (BundleViewReadyToDisappearEvent == null)
                view.Object.Destroy();
            else
                BundleViewReadyToDisappearEvent(view);
        }
        foreach (var bundle in bundles.Take(_bundleAmountLimit).Where(bundle => _bundleViews.All(view => view.Model != bundle)).ToArray())
        {
            // Also when nobody listens.
            var view = Add(bundle);
            BundleViewReadyToDisplayEvent?.Invoke(view);
        }
        if (_bundleViews is [var first, ..])
            first.SetActiveShineOnRewardViews(true);
        BundleViewsUpdatedEvent?.Invoke();
    }

    void OnPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        if (OfferModel!.OfferConfig.AutoCloseAfterPurchase && purchase.WasClaimed && OfferModel.AllBundleModels.Contains(purchase.Bundle))
            CloseAfterPurchase().Forget();
    }

    Task WhenRewardsHaveLanded() => VireoUtil.SafeWaitUntilAsync(() => this.IsMissing() || !_bundleViews.Exists(view => view.CollectEffectIsPlaying));

    async Task CloseAfterPurchase()
    {
        await Frames.Skip(2, Life);
        await WhenRewardsHaveLanded();
        await Frames.RealSeconds(_closeDelayAfterPurchase, Life);
        Hide();
    }
}
