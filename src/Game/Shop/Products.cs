namespace Game;

/// <summary>What the game's own products hold. Other features know their products themselves.</summary>
static class Products
{
    public static IReadOnlyList<IAPRewards> All { get; } =
    [
        new() { ProductId = GameIAPMgr.UnlockBoxesId },
        .. GameIAPMgr.BeginnerPacks.Select(id => new IAPRewards
        {
            ProductId = id,
            GoldRewards = [new(ERewardType.kGold, 1000), new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropCleanScrews, 2)],
            ProductRewards = [new(ERewardType.kPropAddHole, 4), new(ERewardType.kPropCleanScrews, 4)],
        }),
        .. new[] { EThemeGroup.kVDay, EThemeGroup.kPsd, EThemeGroup.kWDay, EThemeGroup.kEaster }.Select(season => new IAPRewards
        {
            ProductId = GameIAPMgr.GetThemeProductId(season)!,
            GoldRewards = [new(ERewardType.kGold, 1500), new(ERewardType.kPropAddHole, 3), new(ERewardType.kPropRefreshScrews, 3), new(ERewardType.kPropCleanScrews, 3)],
            ProductRewards = [new(ERewardType.kPropAddHole, 6), new(ERewardType.kPropRefreshScrews, 6), new(ERewardType.kPropCleanScrews, 6)],
        }),
        // They open their levels and hold nothing else.
        .. Collections().Select(static id => new IAPRewards { ProductId = id }),
    ];

    public static IAPRewards? Find(string id) => All.FirstOrDefault(product => product.ProductId == id);

    static IEnumerable<string> Collections() =>
    [
        .. new[] { 2, 3, 4, 5, 7, 8, 9, 10 }.Select(ThemeMgr.GetCollectionProductId),
        ThemeMgr.GetCollectionPageProductId(1), ThemeMgr.GetCollectionPageProductId(2), ThemeMgr.GetCollectionAllProductId(),
    ];
}
