namespace Kit;

/// <summary>Rewards with a price. Several offers may show the same one; it counts its purchases itself.</summary>
public sealed partial class PurchaseBundleModel : Saveable<PurchaseBundleSave>
{
    const string INFINITY = "INFINITY";
    internal const int MAX_AMOUNT_OF_COPIED_BUNDLES = 1000;

    readonly BundleRepository _repository;
    readonly int _countForBuyAll;
    FunnelModel? _lastFunnel;

    /// <param name="bundlesForBuyAll">What a bundle buys that buys the others; they may change.</param>
    /// <param name="copyIndex">Of an offer that repeats its bundles, from 1 on.</param>
    public PurchaseBundleModel(
        ConfigPurchaseBundle config, BundleRepository repository, IReadOnlyList<PurchaseBundleModel>? bundlesForBuyAll = null, int copyIndex = 0)
    {
        if (string.IsNullOrEmpty(config.BundleId))
            throw new ArgumentException("ID can't be null or empty");
        (Config, _repository, BundlesForBuyAll, _countForBuyAll) = (config, repository, bundlesForBuyAll, bundlesForBuyAll?.Count ?? 0);
        ID = IdOfCopy(config.BundleId, copyIndex);
        RewardModels = [.. config.Rewards.Select(reward => new RewardModel(reward))];
        PurchaseAction = FindAction("priceType", config.PriceType);
        SalePurchaseAction = FindAction("salePriceType", config.SalePriceType);
        ClaimCooldown = VireoUtil.CreateTimeSpan(config.ClaimCooldown, config.ClaimCooldownType);
        Load();
        UpdateCurrentActive();
    }

    public event Action<bool>? LockStateUpdatedEvent;

    /// <summary>Takes the id.</summary>
    public event Action<string>? ClaimEvent;

    /// <summary>A claim took the last of it. Comes while the claim is booked; what follows waits for <see cref="DeactivateEvent"/>.</summary>
    public event Action? UsedUpEvent;
    public event Action? ActivateEvent;
    public event Action? DeactivateEvent;

    public ConfigPurchaseBundle Config { get; }
    public string ID { get; }
    public override string SaveID => SaveIdOf(ID);
    public IReadOnlyList<RewardModel> RewardModels { get; private set; }
    public IReadOnlyList<PurchaseBundleModel>? BundlesForBuyAll { get; }
    public bool IsBuyAllBundle => BundlesForBuyAll != null;
    public TimeSpan ClaimCooldown { get; }

    public IPurchaseAction? PurchaseAction { get; }
    public IPurchaseAction? SalePurchaseAction { get; }
    public IPurchaseAction? ActivePurchaseAction => OnSale ? SalePurchaseAction : PurchaseAction;
    public string ActivePriceType => Config.ActivePriceType;
    public string ActivePriceAmount => Config.ActivePriceAmount;
    public string NormalPriceText => PurchaseAction?.GetDisplayText(Config.PriceAmount) ?? "";
    public string SalePriceText => SalePurchaseAction?.GetDisplayText(Config.SalePriceAmount) ?? "";

    public bool OnSale => Config.OnSale;
    public string SaleText => Config.SaleText;
    public bool ShowExtraBadge => Config.ExtraBadge;
    public string ExtraBadgeText => Config.ExtraBadgeText;
    public string? BackgroundId { get; set; }

    /// <summary>Whether the player sees how often the price was paid.</summary>
    public bool ShowPurchaseCounter => Config.SpendTimesToClaim is > 1 or < 0;
    public string SpendTimesToClaimText => Config.SpendTimesToClaim == -1 ? INFINITY : $"{Config.SpendTimesToClaim}";
    public int CurrentPurchaseCount => SaveObject.PurchaseAmount;

    public int TotalMaxClaims => Config.ClaimAmount ?? Config.TotalMaxClaims;
    public bool CanClaim => Config.SpendTimesToClaim != -1 && SaveObject.PurchaseAmount >= Config.SpendTimesToClaim;

    /// <summary>Something is left of it. What the player has for good isn't sold again.</summary>
    public bool IsActive => !IsOwned && HasAllForBuyAll &&
        (TotalMaxClaims == -1 || SaveObject.ClaimAmount < TotalMaxClaims) &&
        (Config.MaxClaims == -1 || _lastFunnel?.CurrentScheduleSegment is not { } segment || segment.GetBundleClaimAmount(ID) < Config.MaxClaims);

    /// <summary>The player has all that is in it for good, whoever gave it to them. Asked each second.</summary>
    public bool IsOwned
    {
        get
        {
            for (var i = 0; i < RewardModels.Count; i++)
                if (!RewardModels[i].TryGetRewardAction(out var action) || !action.IsOwned())
                    return false;
            return RewardModels.Count > 0;
        }
    }

    // The price is that of all. Nobody pays it for the rest, or again for what they took alone.
    bool HasAllForBuyAll => BundlesForBuyAll == null || BundlesForBuyAll.Count == _countForBuyAll && BundlesForBuyAll.All(static bundle => bundle.IsActive);

    /// <summary>What was told last.</summary>
    public bool CurrentActive { get; private set; }

    public bool IsLocked { get; private set; }

    /// <summary>While a motion runs, say.</summary>
    public bool IsPurchaseManuallyDisabled { get; private set; }

    public static string IdOfCopy(string bundleId, int copyIndex) => copyIndex == 0 ? bundleId : $"{bundleId}-copy{copyIndex}";

    static string SaveIdOf(string id) => "PurchaseBundle." + id;

    public void ManuallyDisablePurchase() => IsPurchaseManuallyDisabled = true;

    public void ManuallyEnablePurchase() => IsPurchaseManuallyDisabled = false;

    public void SetLockState(bool locked)
    {
        IsLocked = locked;
        App.Current.Journal.Tell(LockStateUpdatedEvent, listener => listener(locked));
    }

    public void OverrideRewards(IEnumerable<ConfigReward> rewards) => RewardModels = [.. rewards.Select(reward => new RewardModel(reward))];

    /// <summary>A funnel began the offer anew; its schedule limits the claims.</summary>
    public void OnActivationAdded(FunnelModel? funnel)
    {
        if (funnel == null)
            return;
        _lastFunnel = funnel;
        // What was used up before the program started is no news.
        if (IsActive)
            UpdateCurrentActive();
        else
            CurrentActive = false;
    }

    /// <summary>Tells when the bundle was used up, or came back, since the last look.</summary>
    public void UpdateCurrentActive()
    {
        var isActive = IsActive;
        if (isActive == CurrentActive)
            return;
        CurrentActive = isActive;
        App.Current.Journal.Tell(isActive ? ActivateEvent : DeactivateEvent, static listener => listener());
    }

    /// <summary>Whether claims of the last hours keep the bundle back.</summary>
    public bool IsCoolingDown(DateTime now) =>
        ClaimCooldown > TimeSpan.Zero && SaveObject.ClaimDates is [.., var last] && last <= now && now < VireoTime.Add(last, ClaimCooldown);

    public void ResetSave()
    {
        // What money was paid for isn't forgotten, though it has to be paid more often.
        SaveObject = new() { PurchaseAmount = Config.IsForMoney ? SaveObject.PurchaseAmount : 0 };
        Save();
        UpdateCurrentActive();
    }

    public void ResetSaveAndResetSaveForAllCopies()
    {
        for (var copy = 0; copy < MAX_AMOUNT_OF_COPIED_BUNDLES; copy++)
        {
            var id = IdOfCopy(Config.BundleId, copy);
            if (_repository.TryGet(id, out var model))
                model.ResetSave();
            // Of some copies that an earlier run of the program has made there are only the records.
            else if (Preferences.Current.Has(SaveIdOf(id)))
                new PurchaseBundleModel(Config, _repository, copyIndex: copy).ResetSave();
        }
    }

    public override string ToString() => "Bundle - " + ID;

    IPurchaseAction? FindAction(string setting, string type)
    {
        if (!QuorvinVireo.Api.TryGetPurchaseAction(type, out var action))
            VireoLogger.LogError($"Bundle with id '{ID}' could not find {setting} '{type}'", TeamType.RemoteConfigTeam);
        return action;
    }
}
