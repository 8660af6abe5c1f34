/*
 * Turns an offer's bundles into the values that reports carry. It keeps no state: each method
 * reads the models at the time of the call. A bundle that buys all is answered from the offer's
 * shown bundles, and without any bundle the answer concerns the whole offer. Described then goes
 * through Describe, which takes the price from OfferPrice, and that asks CurrencyOf here in turn.
 */
using Newtonsoft.Json;

namespace Kit;

/// <summary>What is in an offer, as reports tell it.</summary>
static class OfferItems
{
    /// <summary>
    /// Real money wins over any price type; an empty type becomes null.
    /// </summary>
    public static string? CurrencyOf(PurchaseBundleModel bundle) =>
        bundle.Config.IsForMoney ? Consts.REAL_MONEY : bundle.ActivePriceType is { Length: > 0 } type ? type : null;

    /// <summary>
    /// A given bundle decides before the count does. Without one, 0 shown bundles give null, 1
    /// gives SINGLE and 3 give BUNDLE.
    /// </summary>
    public static string? TypeOf(OfferModel offer, PurchaseBundleModel? bundle) => (bundle, offer.TotalBundles) switch
    {
        ({ IsBuyAllBundle: true }, _) => Consts.BUNDLE,
        ({ }, _) => Consts.SINGLE,
        (_, 0) => null,
        (_, 1) => Consts.SINGLE,
        _ => Consts.BUNDLE,
    };

    /// <summary>How much of each currency there is; one that buys all has what is in the others.</summary>
    public static Func<string, int> AmountsOf(OfferModel offer, PurchaseBundleModel? bundle) => key => bundle switch
    {
        null => 0,
        { IsBuyAllBundle: true } => offer.BundleModels.Sum(other => AmountOf(other, key)),
        _ => AmountOf(bundle, key),
    };

    /// <summary>The amounts by type of reward.</summary>
    public static string Summed(OfferModel offer, PurchaseBundleModel bundle)
    {
        // Here the rewards of the bundle that buys all are added to those of the others, whereas
        // AmountsOf leaves them out.
        var bundles = bundle.IsBuyAllBundle ? offer.BundleModels.Append(bundle) : [bundle];
        // Grouping comes first because a dictionary takes each key once: rewards of 100 and 50 of
        // the same type become one entry of 150.
        return JsonConvert.SerializeObject(bundles
            .SelectMany(one => one.RewardModels)
            .GroupBy(reward => reward.RewardType)
            .ToDictionary(rewards => rewards.Key, rewards => rewards.Sum(reward => reward.GetIntegerValue())));
    }

    /// <summary>The rewards of a bundle, or all bundles with theirs when none is meant.</summary>
    public static string Described(OfferModel offer, PurchaseBundleModel? bundle) => bundle switch
    {
        null => JsonConvert.SerializeObject(offer.BundleModels.Select(Describe)),
        { IsBuyAllBundle: true } => RewardsOf(offer.BundleModels.SelectMany(other => other.RewardModels)),
        _ => RewardsOf(bundle.RewardModels),
    };

    /// <summary>
    /// Rewards without a key, or with another one, don't count, so the sum is 0 when none matches.
    /// </summary>
    static int AmountOf(PurchaseBundleModel bundle, string key) =>
        bundle.RewardModels.Where(reward => reward.TryGetAnalyticalKey(out var own) && own == key).Sum(reward => reward.GetIntegerValue());

    /// <summary>
    /// The copy made by "with" leaves the shared config untouched.
    /// </summary>
    static string RewardsOf(IEnumerable<RewardModel> rewards) => JsonConvert.SerializeObject(rewards.Select(reward =>
        reward.TryGetAnalyticalKey(out var key) && key != "" ? reward.Config with { RewardType = key } : reward.Config));

    static Dictionary<string, object?> Describe(PurchaseBundleModel bundle)
    {
        var price = OfferPrice.Of(bundle);
        var bundleAsJson = new Dictionary<string, object?>();
        // A currency that the bundle lacks is still written, as 0.
        foreach (var key in new[] { Consts.HC, Consts.SOFT_A, Consts.SOFT_B, Consts.SOFT_C, Consts.SOFT_D })
            bundleAsJson[key] = AmountOf(bundle, key);
        bundleAsJson["id"] = bundle.ID;
        // This is already serialized, so it ends up as a string inside the outer JSON, not as a
        // nested array.
        bundleAsJson["rewards"] = RewardsOf(bundle.RewardModels);
        bundleAsJson[Consts.STORE_SKU] = price.StoreSku;
        bundleAsJson[Consts.PAYMENT_CURRENCY] = price.Currency;
        bundleAsJson["price_usd"] = price.Usd;
        bundleAsJson[Consts.PRICE_LOCAL_CURRENCY] = price.Local;
        bundleAsJson[Consts.LOCAL_CURRENCY_TYPE] = price.LocalCurrency;
        return bundleAsJson;
    }
}
