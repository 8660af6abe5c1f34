using Runtime;

namespace Game;

/// <summary>Knows what the player has bought for money.</summary>
public sealed class GameIAPMgr : Singleton<GameIAPMgr>
{
    /// <summary>All boxes of every level stand open for who owns it.</summary>
    public const string UnlockBoxesId = "tovrel.kandor.unlock_boxes";

    /// <summary>The offer for beginners, in its variants.</summary>
    public static IReadOnlyList<string> BeginnerPacks { get; } =
        ["tovrel.kandor.bundle_1", "tovrel.kandor.bundle_1_test1", "tovrel.kandor.bundle_1_test2"];

    static readonly IAPRewards[] s_products =
    [
        new() { ProductId = UnlockBoxesId },
        .. BeginnerPacks.Select(id => new IAPRewards
        {
            ProductId = id,
            GoldRewards = [new(ERewardType.kGold, 1000), new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropCleanScrews, 2)],
            ProductRewards = [new(ERewardType.kPropAddHole, 4), new(ERewardType.kPropCleanScrews, 4)],
        }),
    ];

    readonly List<string> _purchased = [];

    GameIAPMgr() { }

    public IReadOnlyList<string> GetPurchasedProducts() => _purchased;

    /// <summary>What a product holds; null when the game doesn't know it.</summary>
    public IAPRewards? GetRewards(string id) => Array.Find(s_products, product => product.ProductId == id);

    /// <summary>Takes note of a product that the player owns, and of the skins in it.</summary>
    public void AddPurchasedProduct(string id, bool isNew)
    {
        if (id == "" || _purchased.Contains(id))
            return;
        _purchased.Add(id);
        Preferences.Current.SetInt("iap_product_purchased", 1);
        foreach (var reward in GetRewards(id)?.GetRewards() ?? [])
        {
            if (reward.type != ERewardType.kSkin || GameData.Instance.CheckUnlockSkinId(reward.num))
                continue;
            GameData.Instance.AddUnlockSkinId(reward.num);
            if (isNew)
                GameData.Instance.AddNewSkinId(reward.num);
        }
    }

    public bool HasProductPurchased() => _purchased.Count > 0 || Preferences.Current.GetInt("iap_product_purchased") == 1;

    /// <summary>The packs for beginners count as bought by everyone who has bought anything.</summary>
    public bool IsProductPurchased(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return false;
        if (GameData.Instance.IsProductPurchased(id))
            AddPurchasedProduct(id, isNew: false);
        return _purchased.Contains(id) || BeginnerPacks.Contains(id) && HasProductPurchased();
    }
}
