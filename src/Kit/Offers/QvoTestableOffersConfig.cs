namespace Kit;

/// <summary>
/// Offers with which layouts are tried out while the remote settings have none. The texts are the same as there. A game that
/// packs none has no such offers.
/// </summary>
public sealed class QvoTestableOffersConfig : Asset
{
    static readonly string[] s_priceTypes = [Consts.IAP, "free", "rv"];

    /// <summary>Groups of bundles by a name of their own.</summary>
    [Authored] internal Dictionary<string, string> _purchaseBundlesConfigs = [];

    /// <summary>Offers by id.</summary>
    [Authored] internal Dictionary<string, string> _variantConfigs = [];

    public static QvoTestableOffersConfig? Instance => PackagedAsset<QvoTestableOffersConfig>.Find(nameof(QvoTestableOffersConfig));

    public IReadOnlyDictionary<string, string> PurchaseBundlesConfigs => _purchaseBundlesConfigs;
    public IReadOnlyDictionary<string, string> VariantConfigs => _variantConfigs;

    /// <summary>All bundles, each time with other rewards and prices: a layout has to bear them all.</summary>
    public static IReadOnlyList<ConfigPurchaseBundle> GetPurchaseBundles() => RandomizeBundlesRewards(
    [
        .. (Instance?.PurchaseBundlesConfigs ?? new Dictionary<string, string>())
            .SelectMany(group => QvoExtensions.DeserializeJson<ConfigPurchaseBundles>(group.Value, group.Key)?.Bundles ?? [])
            .OfType<ConfigPurchaseBundle>(),
    ]);

    public static IReadOnlyList<ConfigPurchaseBundle> RandomizeBundlesRewards(IReadOnlyList<ConfigPurchaseBundle> bundles)
    {
        string[] sprites = [.. QuorvinVireo.Api.GetRegisteredRewardSpritesIds()], types = [.. QuorvinVireo.Api.GetRegisteredRewardTypeIds()];
        return sprites.Length == 0 || types.Length == 0 ? bundles : [.. bundles.Select(Randomize)];

        ConfigPurchaseBundle Randomize(ConfigPurchaseBundle bundle)
        {
            ConfigReward[] rewards = [.. bundle.Rewards.Select(reward => RandomizeReward(reward, types, sprites))];
            var (price, salePrice) = (OneOf(s_priceTypes), OneOf(s_priceTypes));
            return bundle with
            {
                Rewards = rewards,
                PriceType = price,
                PriceAmount = GetRandomPriceAmount(price),
                SalePriceType = salePrice,
                SalePriceAmount = GetRandomPriceAmount(salePrice),
            };
        }
    }

    /// <summary>One of the store's products; other prices have no amount.</summary>
    public static string GetRandomPriceAmount(string priceType) =>
        priceType == Consts.IAP && QuorvinVireo.Api.Products?.Products is { Count: > 0 } products ? OneOf(products).ID : "";

    public static ConfigReward RandomizeReward(ConfigReward reward, IReadOnlyList<string> rewardTypeIds, IReadOnlyList<string> rewardSpriteIds) =>
        reward with { RewardType = OneOf(rewardTypeIds), IconId = OneOf(rewardSpriteIds) };

    static T OneOf<T>(IReadOnlyList<T> all) => all[App.Current.Random.Next(all.Count)];
}
