/*
 * Builds the table of products once, and Find looks them up in it by id. What Pack makes holds two
 * versions of the contents, one with coins and one with boosters in their place, and
 * IAPRewards.GetRewards chooses between them at each call. Entries without rewards carry a
 * LastingKey instead.
 */
namespace Game;

/// <summary>
/// What the game's own products hold: their cards show it, and <see cref="GameIAPMgr"/> delivers it. Other features know
/// their products themselves.
/// </summary>
static class Products
{
    /// <summary>The coins for which the game gives one booster of each kind.</summary>
    const int CoinsForBoosters = 300;

    /// <summary>
    /// Must stand above All: static initializers run in the order of the text, and All calls
    /// EachBooster, which would meet null here.
    /// </summary>
    static readonly ERewardType[] s_boosters = [ERewardType.kPropAddHole, ERewardType.kPropCleanScrews, ERewardType.kPropRefreshScrews];

    public static IReadOnlyList<IAPRewards> All { get; } =
    [
        new() { ProductId = GameIAPMgr.NoAdsId, HasNoAds = true, LastingKey = "no_ads" },
        Pack(GameIAPMgr.NoAdsVIPId, 500, [new(ERewardType.kNoAdsAndSkipRV, 1), .. EachBooster(1)]) with { LastingKey = "membership" },
        new() { ProductId = GameIAPMgr.UnlockBoxesId, LastingKey = "open_boxes" },

        Pack("tovrel.kandor.coin_1", 500),
        Pack("tovrel.kandor.coin_2", 1400),
        Pack("tovrel.kandor.coin_3", 3000),
        Pack("tovrel.kandor.coin_4", 6500),
        Pack("tovrel.kandor.coin_5", 18_000),
        Pack("tovrel.kandor.coin_6", 40_000),

        Pack(GameIAPMgr.BeginnerPacks[0], 1000, new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropCleanScrews, 2)),
        Pack(GameIAPMgr.BeginnerPacks[1], 700, new(ERewardType.kPropAddHole, 1), new(ERewardType.kPropCleanScrews, 1)),
        Pack(GameIAPMgr.BeginnerPacks[2], 1800, new(ERewardType.kPropAddHole, 4), new(ERewardType.kPropCleanScrews, 4)),
        Pack("tovrel.kandor.bundle_2", 1000, EachBooster(2)),
        Pack("tovrel.kandor.bundle_3", 2500, EachBooster(5)),
        Pack("tovrel.kandor.bundle_4", 1500, [.. EachBooster(3), new(ERewardType.kTimeLimitedBox, 2), new(ERewardType.kTimeLimitedHole, 2)]),
        .. new[] { EThemeGroup.kVDay, EThemeGroup.kPsd, EThemeGroup.kWDay, EThemeGroup.kEaster }
            .Select(static season => Pack(GameIAPMgr.GetThemeProductId(season)!, 1500, EachBooster(3))),

        // They open their levels and hold nothing else.
        .. Collections().Select(static id => new IAPRewards { ProductId = id, LastingKey = "collections" }),
    ];

    /// <summary>
    /// Null for an unknown id, which GameIAPMgr then delivers only if a seller was added for it.
    /// </summary>
    public static IAPRewards? Find(string id) => All.FirstOrDefault(product => product.ProductId == id);

    /// <summary>
    /// Without coins, each started 300 of them gives one more of each booster, and equal types are
    /// summed. 1000 coins with 2 kPropAddHole and 2 kPropCleanScrews: (1000 + 299) / 300 = 4 of
    /// each, so 6, 6 and 4 kPropRefreshScrews.
    /// </summary>
    static IAPRewards Pack(string id, int coins, params RewardData[] others) => new()
    {
        ProductId = id,
        GoldRewards = [new(ERewardType.kGold, coins), .. others],
        ProductRewards =
        [
            .. others.Concat(EachBooster((coins + CoinsForBoosters - 1) / CoinsForBoosters))
                .GroupBy(static reward => reward.type, static (type, same) => new RewardData(type, same.Sum(static reward => reward.num))),
        ],
    };

    static RewardData[] EachBooster(int count) => [.. s_boosters.Select(type => new RewardData(type, count))];

    static IEnumerable<string> Collections() =>
    [
        .. new[] { 2, 3, 4, 5, 7, 8, 9, 10 }.Select(CollectionProducts.Of),
        CollectionProducts.OfPage(1), CollectionProducts.OfPage(2), CollectionProducts.All,
    ];
}
