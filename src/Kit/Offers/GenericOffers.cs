using System.Diagnostics.CodeAnalysis;
using Services;

namespace Kit;

/// <summary>Offers from the remote settings: what they sell, and when they are shown.</summary>
public sealed class GenericOffers : FeatureSDKBase
{
    readonly Dictionary<string, BarPointType> _barPointTypes = [];
    readonly OrderedDictionary<string, OfferModel> _offers = [];
    readonly BundleRepository _bundleRepository = new();

    public static GenericOffers Current => App.Current.State<GenericOffers>();

    /// <summary>By id, in the order of the settings.</summary>
    public static IDictionary<string, OfferModel> Offers => Current._offers;

    public override EFeature FeatureType => EFeature.Offers;
    public override int InitializationOrder => 0;

    /// <summary>None until the feature starts.</summary>
    public OfferAnalytics? OfferAnalytics { get; private set; }

    [StartHook]
    internal static void Register() => QuorvinVireo.Api.RegisterFeature(Current);

    public static bool TryGetOffer(string? id, [NotNullWhen(true)] out OfferModel? offer)
    {
        offer = null;
        return !string.IsNullOrEmpty(id) && Current._offers.TryGetValue(id, out offer);
    }

    /// <summary>Made at its first use.</summary>
    public static bool TryGetBarPointType(string? id, [NotNullWhen(true)] out BarPointType? type)
    {
        type = string.IsNullOrEmpty(id) ? null : QvoExtensions.GetOrAdd(Current._barPointTypes, id, () => new(id));
        return type != null;
    }

    /// <summary>The store sells it; false also while it is closed.</summary>
    public static bool HasProduct(string productId) => Publisher.Store.Find(productId) != null;

    /// <summary>The sign with which a theme says that something costs less.</summary>
    public static async Task<Template?> TryGetBadge(string id, string fallbackId) => string.IsNullOrEmpty(id)
        ? null
        : await AddressablesService.LoadAssetAsync<Template>(AddressOfBadge(id), AddressOfBadge(fallbackId));

    /// <summary>Adds the offers with which layouts are tried out. One that is set up remotely wins.</summary>
    public static void AddTestableOffersToList(List<ConfigOffer> combinedOffers)
    {
        foreach (var (id, text) in QvoTestableOffersConfig.Instance?.VariantConfigs ?? new Dictionary<string, string>())
        {
            if (QvoExtensions.DeserializeJson<ConfigOffer>(text, id) is not { } offer)
                continue;
            if (combinedOffers.Exists(other => other.Base?.Id == id))
                VireoLogger.LogError($"Testable offer with Id {id} is already configured in the Remote Config and will be overriden by it");
            else
                combinedOffers.Add(offer with { Base = (offer.Base ?? new()) with { Id = id, Window = (offer.Base?.Window ?? new()) with { IsWindowCached = false } } });
        }
    }

    /// <summary>Takes the place of the points that would be made at their first use.</summary>
    public void SetBarPointType(string? id, BarPointType type)
    {
        if (!string.IsNullOrEmpty(id))
            _barPointTypes[id] = type;
    }

    public bool TryGetBundle(string? id, [NotNullWhen(true)] out PurchaseBundleModel? bundle)
    {
        bundle = null;
        return !string.IsNullOrEmpty(id) && _bundleRepository.TryGet(id, out bundle);
    }

    public override void OnLevelChanged(int level) { }

    public override void SetGameAsReady() => OfferAnalytics?.SetGameAsReady();

    public void StartShowingOffers()
    {
        if (IsInitialized)
            TickHandler.Current.StartTicking();
    }

    public void StopShowingOffers()
    {
        if (IsInitialized)
            TickHandler.Current.StopTicking();
    }

    public IReadOnlyList<string> GetActiveOffers() => IsInitialized ? [.. _offers.Values.Where(offer => offer.CurrentActive).Select(offer => offer.ID)] : [];

    protected override async Task<bool> OnInitialize(bool local)
    {
        try
        {
            Build(local);
            await DownloadAllOffersThemesAssets();
            QuorvinVireo.Api.Broadcaster.Broadcast(new OffersInitializedEvent());
            return true;
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, "Failed to initialize Offers!");
            QuorvinVireo.Api.Broadcaster.Broadcast(new OffersInitFailedEvent(exception));
            return false;
        }
    }

    static string AddressOfBadge(string theme) => VireoUtil.GetPrefabAddressableName(EFeature.Offers, theme, EViewType.SaleBadge);

    void Build(bool local)
    {
        // First: if the start fails later on, what was built until then is sold all the same.
        PurchaseBundleModel.OpenShop(this);
        var sticky = new StickyOffersController(_bundleRepository);
        sticky.Initialize();
        sticky.ReleaseWithdrawn();
        OfferAnalytics = new();
        _ = new SaveManager();
        var bundleKeys = VireoUtil.LoadAndDeserialize<string[]>(local, "qvoAllPurchaseBundleKeys", "LocalConfig/Offers/AllPurchaseBundleKeys", "AllPurchaseBundleKeys");
        var offerKeys = VireoUtil.LoadAndDeserialize(local, "qvoAllOfferKeys", "LocalConfig/Offers/AllOfferKeys", fallback: new[] { "qvoAllOffers" });
        var bundleGroups = VireoUtil.LoadAndDeserializeMulti<ConfigPurchaseBundles>(local, bundleKeys);
        var offerGroups = VireoUtil.LoadAndDeserializeMulti<ConfigOffers>(local, offerKeys);
        foreach (var group in offerGroups)
        {
            sticky.ApplyKillSwitch(group, () => QuorvinVireo.LoadFunnels(local));
            sticky.ApplyStickyToRawConfigs(group, bundleGroups);
        }
        foreach (var bundle in bundleGroups.SelectMany(group => group?.Bundles ?? []).OfType<ConfigPurchaseBundle>().Where(IsSound))
            _bundleRepository.Add(new(bundle, _bundleRepository));
        foreach (var offer in NamedEvents.In(offerGroups.SelectMany(group => group?.Offers ?? []).Where(IsSound)))
            if (!QvoOfferValidation.ValidateOfferInternals(_bundleRepository, offer).IsBad())
                _offers.Add(offer.Base!.Id!, new(ApplyLongOfferGuard(offer), _bundleRepository, sticky));
        sticky.ApplyStickySaves();
        TickHandler.Current.FirstTickEvent += sticky.ReleaseEnded;
    }

    /// <summary>A time that counts down from months says nothing.</summary>
    static ConfigOffer ApplyLongOfferGuard(ConfigOffer offer)
    {
        var settings = offer.Base!;
        if (VireoUtil.CreateTimeSpan(settings.Duration, settings.DurationType).TotalDays <= offer.MaxDurationDays)
            return offer;
        return offer with
        {
            Base = settings with
            {
                Window = settings.Window == null ? null : settings.Window with { ShowTimerOnWindow = false },
                Widget = settings.Widget == null ? null : settings.Widget with { ShowTimerOnWidget = false },
            },
        };
    }

    static bool IsSound(ConfigOffer? offer)
    {
        if (string.IsNullOrEmpty(offer?.Base?.Id))
            return Refuse("Empty offer id detected", "offer", "empty_offer_id");
        return offer.PurchaseBundleIds is { Length: > 0 } || Refuse($"Empty bundles detected for offer with id '{offer.Base.Id}'", "offer", "empty_bundle");
    }

    static bool IsSound(ConfigPurchaseBundle bundle)
    {
        if (string.IsNullOrEmpty(bundle.BundleId))
            return Refuse("Empty bundle id detected", "bundle", "empty_bundle_id");
        if (!bundle.IsForMoney)
            return true;
        var key = bundle.ActivePriceAmount;
        if (!QuorvinVireo.Api.TryGetVreProduct(key, out var product))
            return Refuse($"Skipping bundle '{bundle.BundleId}' — Vireo product '{key}' not found in iap_products.json!", "bundle", Consts.INVALID_SKU, bundle.BundleId, key);
        // Only an open store can say; until then the player can't buy, and is told so.
        if (Publisher.Store.IsReady)
            ReportUnknown();
        else
            Publisher.Store.BecameReady += ReportUnknown;
        return true;

        void ReportUnknown()
        {
            if (!HasProduct(product.ProductId))
                VireoAnalytics.SendBadConfig(EFeature.Offers, "bundle", Consts.INVALID_SKU, bundleId: bundle.BundleId, storeSku: product.ProductId);
        }
    }

    static bool Refuse(string fault, string type, string reason, string? bundleId = null, string? storeSku = null)
    {
        VireoLogger.LogError(fault, TeamType.RemoteConfigTeam);
        VireoAnalytics.SendBadConfig(EFeature.Offers, type, reason, bundleId: bundleId, storeSku: storeSku);
        return false;
    }

    Task DownloadAllOffersThemesAssets() => Task.WhenAll(_offers.Values
        .SelectMany(offer => new[] { offer.ThemeID, offer.FallbackThemeID })
        .Where(theme => !string.IsNullOrEmpty(theme))
        .Select(theme => VireoUtil.GetThemeName(EFeature.Offers, theme!))
        .Distinct()
        .Select(label => AddressablesService.DownloadDependenciesAsync(EFeature.Offers, label)));
}
