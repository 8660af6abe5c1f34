/*
 * Ties the offers of one shop layout to the shop's own events and its indicator. The constructor
 * loads the saved record, builds the sections and then starts each offer from its stored date.
 * After that, seen offers, purchases and ticks lead to UpdateIndicator, which tells listeners only
 * when the value has changed. Offers that start or stop later are passed on with their section and
 * view type, by which ShopSectionView adds and removes views.
 */
using Services;

namespace Kit;

/// <summary>A shop as the settings lay it out. Its offers run from the day on which they came into it.</summary>
public sealed class ShopModel : BaseEventModel
{
    const string ActivationSource = "qvoShop";

    readonly ShopSaveComponent _seen;
    readonly ConfigShopLayoutVariant _variant;

    public ShopModel(ConfigShopLayoutVariant variant) : base(variant)
    {
        _variant = variant;
        _seen = new(ID);
        // Must come before TakeIn, which looks up the activation dates in this record.
        _seen.Load();
        Sections = [.. variant.Sections.Select(section => new ShopSectionModel(section))];
        foreach (var section in Sections)
            foreach (var slot in section.AllOffers)
                TakeIn(slot, section.ID);
        // Taken after the offers were started, since only active ones count, so that the first
        // update compares with the true starting state.
        LastShowIndicatorValue = ShouldShowIndicator;
        var news = QuorvinVireo.Api.Broadcaster;
        news.Add<OfferSeenEvent>(seen =>
        {
            if (seen.IsPersistent)
                PingShopAboutSeenOffer(seen.ID);
        });
        news.Add<OfferBundlePurchaseSuccessedEvent>(_ => UpdateIndicator());
        TickEvent += UpdateIndicator;
    }

    public event Action? ShowIndicatorEvent;
    public event Action? HideIndicatorEvent;

    /// <summary>Takes the offer, the section's id and the kind of view.</summary>
    public event Action<OfferModel, string, string>? OfferActivatedInShopEvent;
    public event Action<OfferModel, string, string>? OfferDeactivatedInShopEvent;

    public IReadOnlyList<ShopSectionModel> Sections { get; }
    public bool ShouldShowRestorePurchaseButton => _variant.ShouldShowRestorePurchases;
    public EIndicatorLogicType IndicatorType => _variant.IndicatorLogicType;

    /// <summary>What was told last.</summary>
    public bool LastShowIndicatorValue { get; private set; }

    /// <summary>
    /// With Seen, current offers a and b and a seen a leave b, so the indicator shows; once b is
    /// seen too, nothing is left and it goes out. Seen ids stay in the record, so an offer that
    /// comes back doesn't light it again.
    /// </summary>
    public bool ShouldShowIndicator => IndicatorType switch
    {
        EIndicatorLogicType.Always => Sections.Any(section => section.ActiveFreeAndRvOffers.Any()),
        EIndicatorLogicType.Seen => CurrentFreeAndRvOfferIds.Except(_seen.SaveObject.LastSeenRvAndFreeOfferIds).Any(),
        _ => false,
    };

    public IEnumerable<string> CurrentFreeAndRvOfferIds => Sections.SelectMany(section => section.ActiveFreeAndRvOffers).Select(offer => offer.ID);

    protected override EFeature Feature => EFeature.Shop;

    public override BaseEventWidgetController CreateWidgetController() => new ShopWidgetController(this);

    public override BaseEventWindowController CreateWindowController() => new ShopWindowController(this);

    public static void RestorePurchases() => Publisher.Store.RestorePurchases();

    public void UpdateIndicator()
    {
        var isShown = ShouldShowIndicator;
        if (isShown == LastShowIndicatorValue)
            return;
        // Set before telling, so a listener that reads it or calls UpdateIndicator again meets the
        // new value.
        LastShowIndicatorValue = isShown;
        App.Current.Journal.Tell(isShown ? ShowIndicatorEvent : HideIndicatorEvent, static listener => listener());
    }

    public void PingShopAboutSeenOffer(string offerId)
    {
        // Add returns false for an id already in the set, so seeing an offer again neither saves
        // nor updates.
        if (!CurrentFreeAndRvOfferIds.Contains(offerId) || !_seen.SaveObject.LastSeenRvAndFreeOfferIds.Add(offerId))
            return;
        _seen.Save();
        UpdateIndicator();
    }

    void TakeIn(ShopOfferModel slot, string sectionId)
    {
        var (offer, dates, now) = (slot.OfferModel, _seen.SaveObject.OfferActivationDates, VireoTime.Now);
        // A date in the future comes from a clock that was wrong, and would keep the offer away for as long.
        if (!dates.TryGetValue(offer.ID, out var date) || date > now)
        {
            // A past date is kept, so that a restart doesn't begin the offer's time anew.
            dates[offer.ID] = date = now;
            _seen.Save();
        }
        offer.AddActivationDate(ActivationSource, date);
        offer.TrySwitchActiveState();
        // Added after the switch above, which therefore isn't passed on; a view finds offers that
        // already run by their CurrentActive.
        offer.ActivateEvent += _ => App.Current.Journal.Tell(OfferActivatedInShopEvent, listener => listener(offer, sectionId, slot.ViewType));
        offer.DeactivateEvent += _ => App.Current.Journal.Tell(OfferDeactivatedInShopEvent, listener => listener(offer, sectionId, slot.ViewType));
    }
}
