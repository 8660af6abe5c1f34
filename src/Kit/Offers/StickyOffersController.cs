using Newtonsoft.Json;

namespace Kit;

/// <summary>
/// Keeps offers that the player has seen as they were, with their prices and what was bought of them, until they end,
/// whatever the remote settings say by then.
/// </summary>
public sealed class StickyOffersController(BundleRepository repository)
{
    readonly Dictionary<string, StickyOfferSnapshot> _snapshots = [];
    StickyOffersModel? _model;

    public void Initialize()
    {
        _model ??= new();
        _snapshots.Clear();
        // Those that ended while the program was closed are as the settings have them when they come back.
        foreach (var snapshot in _model.LoadSnapshots().Where(static snapshot => !string.IsNullOrEmpty(snapshot.OfferId) && !IsOver(snapshot)))
            _snapshots[snapshot.OfferId] = snapshot;
    }

    /// <summary>Lets go of offers that by now may change, by their own settings or by those of the funnel that brought them.</summary>
    public void ApplyKillSwitch(ConfigOffers? offers, Func<IEnumerable<ConfigFunnel?>> funnels)
    {
        foreach (var snapshot in _snapshots.Values.ToArray())
            if (offers?.Offers?.FirstOrDefault(offer => offer?.Base?.Id == snapshot.OfferId) is { } offer
                && !(offer.StickyOfferEnabled ?? funnels().FirstOrDefault(funnel => funnel?.FunnelId == snapshot.FunnelId)?.StickyOffersEnabled ?? true))
                Unpin(snapshot.OfferId);
    }

    /// <summary>Lets go of offers with something that isn't sold any more, or never could be: their buttons would sell nothing.</summary>
    public void ReleaseWithdrawn()
    {
        foreach (var snapshot in _snapshots.Values.ToArray())
            if (snapshot.BundlesJson.Values.Select(Read<ConfigPurchaseBundle>)
                .Any(static bundle => bundle is { IsForMoney: true } && (bundle.IsPaidInVain || !QuorvinVireo.Api.TryGetVreProduct(bundle.ActivePriceAmount, out _))))
                Unpin(snapshot.OfferId);
    }

    /// <summary>Puts the pinned offers and bundles in the place of those that the settings have by now.</summary>
    public void ApplyStickyToRawConfigs(ConfigOffers? offers, IReadOnlyList<ConfigPurchaseBundles?> bundleGroups)
    {
        if (offers?.Offers == null)
            return;
        foreach (var snapshot in _snapshots.Values)
        {
            var place = Array.FindIndex(offers.Offers, offer => offer?.Base?.Id == snapshot.OfferId);
            if (place >= 0 && Read<ConfigOffer>(snapshot.OfferJson) is { } pinned)
                offers.Offers[place] = pinned;
            // Copies of a later round are made of what they copy.
            foreach (var text in snapshot.BundlesJson.Values)
                if (Read<ConfigPurchaseBundle>(text) is { } bundle)
                    Replace(bundleGroups, bundle);
        }
    }

    /// <summary>Brings back offers that the settings don't have any more, and how far the player was in each.</summary>
    public void ApplyStickySaves()
    {
        foreach (var snapshot in _snapshots.Values.ToArray())
        {
            if (!GenericOffers.TryGetOffer(snapshot.OfferId, out var offer))
            {
                if (Read<ConfigOffer>(snapshot.OfferJson) is not { } config)
                    continue;
                foreach (var text in snapshot.BundlesJson.Values)
                    if (Read<ConfigPurchaseBundle>(text) is { } bundle && !repository.TryGet(bundle.BundleId, out _))
                        repository.Add(new(bundle, repository));
                offer = new(config, repository, this);
                GenericOffers.Offers[snapshot.OfferId] = offer;
            }
            offer.LoadFromSave(Read<OfferSave>(snapshot.OfferSaveJson));
        }
    }

    /// <summary>Remembers the offer as it stands, unless the settings let offers change.</summary>
    public void PinOffer(OfferModel offer)
    {
        var source = offer.CurrentActivationSource;
        // Its last purchase has ended it by the time that is stored.
        if (!offer.IsActive || !(offer.OfferConfig.StickyOfferEnabled ?? QuorvinVireo.Api.TryGetFunnel(source, out var funnel) && funnel.Config.StickyOffersEnabled))
            return;
        _snapshots[offer.ID] = new()
        {
            OfferId = offer.ID,
            FunnelId = source,
            PinnedAtUtc = VireoTime.Now,
            EndsAtUtc = VireoTime.Add(VireoTime.Now, offer.TimeLeft),
            OfferJson = JsonConvert.SerializeObject(offer.OfferConfig),
            OfferSaveJson = JsonConvert.SerializeObject(offer.GetSaveCopy()),
            BundlesJson = offer.BundleModels.DistinctBy(bundle => bundle.ID)
                .ToDictionary(bundle => bundle.ID, bundle => JsonConvert.SerializeObject(bundle.Config)),
        };
        _model?.SaveSnapshots(_snapshots.Values);
    }

    public void Unpin(string offerId)
    {
        if (_snapshots.Remove(offerId))
            _model?.SaveSnapshots(_snapshots.Values);
    }

    /// <summary>Lets go of offers that ended while the program was closed.</summary>
    public void ReleaseEnded()
    {
        foreach (var id in _snapshots.Keys.Where(id => !GenericOffers.TryGetOffer(id, out var offer) || !offer.IsActive).ToArray())
            Unpin(id);
    }

    static bool IsOver(StickyOfferSnapshot snapshot)
    {
        var end = snapshot.EndsAtUtc == default ? FindEnd(snapshot.OfferId) : snapshot.EndsAtUtc;
        return end != default && end <= VireoTime.Now;
    }

    // Earlier versions noted the end in the offer's own record alone.
    static DateTime FindEnd(string offer)
    {
        var record = new EventSaveComponent(offer);
        record.Load();
        return record.SaveObject.RunEnd;
    }

    static void Replace(IReadOnlyList<ConfigPurchaseBundles?> groups, ConfigPurchaseBundle pinned)
    {
        foreach (var bundles in groups.Select(group => group?.Bundles).OfType<ConfigPurchaseBundle?[]>())
            for (var i = 0; i < bundles.Length; i++)
                if (bundles[i]?.BundleId == pinned.BundleId)
                    bundles[i] = pinned;
    }

    // A damaged snapshot costs only itself.
    static T? Read<T>(string json) where T : class
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException exception)
        {
            VireoLogger.LogException(exception, "A pinned offer can't be read");
            return null;
        }
    }
}
