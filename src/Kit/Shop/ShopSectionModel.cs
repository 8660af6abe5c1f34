/*
 * Resolves one configured section into two fixed lists: the offers it names and the offers that
 * name it. Both are filled on construction from GenericOffers, so the offers must be there by
 * then. Which of them are active is worked out anew at each read.
 */
namespace Kit;

public sealed class ShopSectionModel
{
    public ShopSectionModel(ConfigShopLayoutSection config)
    {
        (ID, ActiveTitle) = (config.SectionId, config.TitleKey);
        // An id without an offer becomes null here, and OfType drops it below.
        var listed = config.Offers.Select(slot => GenericOffers.TryGetOffer(slot.ID, out var offer) ? new ShopOfferModel(offer, slot.ViewType) : null);
        InternalOffers = [.. listed.OfType<ShopOfferModel>().Where(slot => IsFor(slot.OfferModel))];
        InjectedOffers =
        [
            .. GenericOffers.Offers.Values
                .Where(offer => offer.ShowIn.ContainsKey(ID) && IsFor(offer))
                .Select(offer => new ShopOfferModel(offer, offer.ShowIn[ID])),
        ];
    }

    public string ID { get; }
    public string ActiveTitle { get; }
    public bool ShouldShowTitle => ActiveTitle != "";

    /// <summary>Those that the shop lists.</summary>
    public IReadOnlyList<ShopOfferModel> InternalOffers { get; }

    /// <summary>Those that name the section in their own settings.</summary>
    public IReadOnlyList<ShopOfferModel> InjectedOffers { get; }

    /// <summary>
    /// An offer that is listed and also names the section comes twice, the listed slot first;
    /// ShopSectionView keeps one view for it.
    /// </summary>
    public IEnumerable<ShopOfferModel> AllOffers => InternalOffers.Concat(InjectedOffers);
    public IEnumerable<OfferModel> AllActiveOffers => AllOffers.Select(slot => slot.OfferModel).Where(offer => offer.CurrentActive);

    /// <summary>Those in which there is something to be had without money.</summary>
    public IEnumerable<OfferModel> ActiveFreeAndRvOffers => AllActiveOffers.Where(offer =>
        offer.IsActive && offer.AllBundleModels.Any(bundle => bundle is { IsActive: true, ActivePurchaseAction: Free_PurchaseAction or RV_PurchaseAction }));

    /// <summary>
    /// Asked once for each candidate, on construction; a condition that changes later doesn't alter
    /// the lists.
    /// </summary>
    static bool IsFor(OfferModel offer)
    {
        if (offer.IsConditionTrue())
            return true;
        VireoLogger.Log($"Offer '{offer.ID}' did not pass argument check for shop");
        return false;
    }
}
