namespace Kit;

/// <summary>A window that sells bundles, for as long as there is something left in it.</summary>
public sealed partial class OfferModel : BaseEventModel
{
    // The base asks before these are there.
    readonly List<PurchaseBundleModel>? _bundles;
    readonly PurchaseBundleModel[]? _configuredBundles;
    readonly BundleRepository _repository;
    readonly StickyOffersController _stickyOffers;
    FunnelModel? _lastFunnel;

    public OfferModel(ConfigOffer config, BundleRepository repository, StickyOffersController stickyOffers) : base(config)
    {
        (OfferConfig, _repository, _stickyOffers) = (config, repository, stickyOffers);
        OfferSaveComponent = new(ID);
        OfferSaveComponent.Load();
        _bundles = [];
        AddConfiguredBundles();
        _configuredBundles = [.. _bundles];
        if (config.ShowBuyAllButton && repository.TryGet(config.BuyAllBundle, out var all) && !all.Config.IsPaidInVain)
        {
            BuyAllBundle = new(all.Config, repository, _bundles);
            // The schedule limits it like the others; the offer itself counts what is in it.
            BuyAllBundle.ClaimEvent += id => InvokeClaimEvent(id, offerWasClaimed: false);
        }
        if (config.ProgressBar is { Enabled: true } bar)
            Bar = new(ID, bar);
        TryUpdateBundlesForAutoRepeat();
        TryLockBundles();
        QuorvinVireo.Api.Broadcaster.Add<OfferBundlePurchaseSuccessedEvent>(OnPurchased);
        TickHandler.Current.FirstTickEvent += GoOnOrBeginAnew;
        TickEvent += GoOnOrBeginAnew;
        OfferSaveComponent.SaveEvent += () => _stickyOffers.PinOffer(this);
    }

    /// <summary>Other bundles stand in the offer now.</summary>
    public event Action? PurchaseBundlesUpdatedEvent;

    /// <summary>It has come back, with all that it had at first.</summary>
    public event Action? BeganAnewEvent;

    /// <summary>One of its bundles was used up.</summary>
    public event Action? BundleClaimedEvent;

    public ConfigOffer OfferConfig { get; }
    public OfferSaveComponent OfferSaveComponent { get; }
    public BarModel? Bar { get; }
    public bool LockBundlesInSequence => OfferConfig.LockBundlesInSequence;
    public bool ShowBuyAllButton => OfferConfig.ShowBuyAllButton;
    public bool AutoRepeatBundles => OfferConfig.AutoRepeatBundles;
    public string BadgeID => OfferConfig.BadgeId;
    public EClaimedType ClaimedType => OfferConfig.ClaimedType;

    /// <summary>Those that are shown now, in their order.</summary>
    public IReadOnlyList<PurchaseBundleModel> BundleModels => _bundles ?? [];

    /// <summary>Buys all that are shown, at a price of its own, while none of them was taken alone.</summary>
    public PurchaseBundleModel? BuyAllBundle { get; }
    public IEnumerable<PurchaseBundleModel> AllBundleModels => BuyAllBundle == null ? BundleModels : BundleModels.Append(BuyAllBundle);
    public int ClaimedBundles => BundleModels.Count(bundle => !bundle.IsActive);
    public int TotalBundles => BundleModels.Count;

    /// <summary>The store's products for all that costs money are known.</summary>
    public bool HasIAPItems => BundleModels.All(bundle => !bundle.Config.IsForMoney || QuorvinVireo.Api.TryGetVreProduct(bundle.ActivePriceAmount, out _));

    /// <summary>One of its bundles was claimed a short while ago, for which an endless offer hides.</summary>
    public bool IsResting
    {
        get
        {
            if (PureDuration != TimeSpan.MaxValue)
                return false;
            var now = VireoTime.Now;
            foreach (var bundle in BundleModels)
                if (bundle.IsCoolingDown(now))
                    return true;
            return BuyAllBundle?.IsCoolingDown(now) == true;
        }
    }

    protected override EFeature Feature => EFeature.Offers;

    // Asked each second.
    protected override bool CustomIsActiveCondition
    {
        get
        {
            if (_configuredBundles == null)
                return true;
            // Those that have left the row may come back. One that repeats its bundles has others at hand as soon as all are used up.
            foreach (var bundle in _configuredBundles)
                if (bundle.IsActive || (AutoRepeatBundles && !bundle.IsOwned))
                    return true;
            return false;
        }
    }

    public OfferSave GetSaveCopy() =>
        new() { OneBundleFullClaims = OfferSaveComponent.SaveObject.OneBundleFullClaims, Claims = OfferSaveComponent.SaveObject.Claims };

    /// <summary>Goes on where an earlier run has pinned it.</summary>
    public void LoadFromSave(OfferSave? save)
    {
        if (save == null)
            return;
        OfferSaveComponent.SaveObject = save;
        OfferSaveComponent.Save(sendOnSave: false);
        TryUpdateBundlesForAutoRepeat();
        TryLockBundles();
    }

    public override BaseEventWidgetController CreateWidgetController() => new OfferWidgetController(this);

    public override BaseEventWindowController CreateWindowController() => new OfferWindowController(this);

    protected override bool CustomShowWindowOnTriggerCondition() => HasIAPItems;

    protected override TimeSpan GetCustomTimeLeftIfDurationInfinite() => IsResting ? TimeSpan.Zero : TimeSpan.MaxValue;

    protected override void OnPopAbstract()
    {
        // The player may have come by something for good elsewhere.
        TryUpdateBundlesForAutoRepeat();
        TryLockBundles();
        _stickyOffers.PinOffer(this);
    }

    protected override void OnWindowShowFinishedAbstract() => _stickyOffers.PinOffer(this);

    protected override void OnResetSave()
    {
        OfferSaveComponent.SaveObject.OneBundleFullClaims = 0;
        OfferSaveComponent.Save();
    }

    // The base asks for it in its constructor, too.
    protected override void OnActiveStateChangedAbstract()
    {
        if (_bundles != null)
            TryResetOffer();
    }

    protected override void OnDeactiveAbstract()
    {
        // Its time isn't up: it rests, or has nothing left. Whenever it comes back, it's another run.
        if (SaveComponent.SaveObject.RunEnd is var end && (end == default || end > VireoTime.Now))
            RememberEnd(DateTime.UnixEpoch);
        _stickyOffers.Unpin(ID);
    }

    protected override EPopFailReason GetCustomPopFailReason()
    {
        if (HasIAPItems)
            return EPopFailReason.None;
        var missing = BundleModels.Where(bundle => bundle.Config.IsForMoney && !QuorvinVireo.Api.TryGetVreProduct(bundle.ActivePriceAmount, out _));
        VireoLogger.LogError("IAP items are missing - Offer will not pop", TeamType.RemoteConfigTeamOrGameDeveloper);
        VireoLogger.LogError($"Bundles without a product: {string.Join(", ", missing.Select(bundle => bundle.ID))}", TeamType.RemoteConfigTeamOrGameDeveloper);
        return EPopFailReason.IAPProductsAreMissing;
    }

    protected override void OnActivationDateAdded(FunnelModel? funnel)
    {
        if (funnel == null)
            return;
        _lastFunnel = funnel;
        foreach (var bundle in BundleIds.SelectMany(_repository.FindAll))
            bundle.OnActivationAdded(funnel);
        // Its schedule says which of them are used up.
        TryUpdateBundlesForAutoRepeat();
        TryLockBundles();
        BuyAllBundle?.OnActivationAdded(funnel);
    }

    /// <summary>Begins anew when it has just come back. Whether that happened while the program was closed is seen at the first tick.</summary>
    void TryResetOffer()
    {
        if (!TickHandler.Current.IsFirstTick && !CurrentActive && IsActive)
            BeginAnew();
    }

    /// <summary>What ran when the program ended goes on, unless this is the next run. One that was prolonged is still the same.</summary>
    void GoOnOrBeginAnew()
    {
        var (end, now) = (SaveComponent.SaveObject.RunEnd, VireoTime.Now);
        if (end > now)
        {
            // Today's settings have made it shorter. While no run has begun, the funnels aren't there yet or the clock is wrong.
            if (!CurrentActive && RunStart != null && !IsActive)
                RememberEnd(now);
        }
        else if (CurrentActive && !TickHandler.Current.IsFirstTick)
        {
            if (end != default && end <= (RunStart ?? DateTime.UnixEpoch))
                BeginAnew();
            else
                RememberEnd(VireoTime.Add(now, TimeLeft));
        }
    }

    void RememberEnd(DateTime end)
    {
        if (SaveComponent.SaveObject.RunEnd == end)
            return;
        SaveComponent.SaveObject.RunEnd = end;
        SaveComponent.Save();
    }

    void BeginAnew()
    {
        Preferences.Current.Together(() =>
        {
            RememberEnd(VireoTime.Add(VireoTime.Now, TimeLeft));
            Bar?.ResetSave();
            ResetSave();
            foreach (var bundle in _configuredBundles!)
                bundle.ResetSaveAndResetSaveForAllCopies();
            if (IsMoving)
                FindBundlesLeft();
        });
        BuyAllBundle?.UpdateCurrentActive();
        TryLockBundles();
        App.Current.Journal.Tell(BeganAnewEvent, static listener => listener());
    }

    void OnClaimed(string bundleId)
    {
        var save = SaveComponent.SaveObject;
        var wasClaimed = ClaimedType switch
        {
            EClaimedType.All => WasLastOfRound(bundleId),
            EClaimedType.Any => true,
            _ => false,
        };
        // It goes on when the offer comes back, with bundles that begin at nothing.
        if (wasClaimed)
            save.ClaimCounter++;
        SaveComponent.Save();
        InvokeClaimEvent(bundleId, wasClaimed);
        TrySwitchActiveState();
    }

    /// <summary>The player has each of the others as often as this one by now.</summary>
    bool WasLastOfRound(string bundleId)
    {
        var claims = BundleModels.First(bundle => bundle.ID == bundleId).SaveObject.ClaimAmount;
        return BundleModels.All(bundle => bundle.SaveObject.ClaimAmount >= claims || bundle.IsOwned);
    }

    void OnPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        if (!purchase.WasClaimed || !BundleModels.Contains(purchase.Bundle))
            return;
        OfferSaveComponent.SaveObject.Claims++;
        OfferSaveComponent.Save();
        InvokeOnPurchaseSuccessed(wasClaimed: true);
    }
}
