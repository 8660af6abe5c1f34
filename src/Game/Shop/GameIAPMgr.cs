using Kit;
using Runtime;
using Services;

namespace Game;

/// <summary>
/// Knows what the player has bought for money, and delivers the game's own products: when they are paid, whichever window
/// sold them and whether it still stands, and at the start what an earlier run left undelivered.
/// </summary>
public sealed class GameIAPMgr : Singleton<GameIAPMgr>
{
    public const string NoAdsId = "tovrel.kandor.noads";

    /// <summary>The membership without adverts.</summary>
    public const string NoAdsVIPId = "tovrel.kandor.noads_vip_bundle";

    /// <summary>Who owns it finds those boxes open in every level that others open for a video.</summary>
    public const string UnlockBoxesId = "tovrel.kandor.unlock_boxes";

    /// <summary>The offer for beginners, in its variants.</summary>
    public static IReadOnlyList<string> BeginnerPacks { get; } =
        ["tovrel.kandor.bundle_1", "tovrel.kandor.bundle_1_test1", "tovrel.kandor.bundle_1_test2"];

    readonly List<string> _purchased = [];
    readonly Dictionary<string, Func<PaidPurchase, IReadOnlyList<RewardData>>> _sellers = [];
    GameAdManager? _adverts;
    bool _isBegan;
    bool _isNoAdsPurchased;

    GameIAPMgr() { }

    static IStore Store => Publisher.Store;

    public void Construct(GameAdManager gameAdManager)
    {
        _adverts = gameAdManager;
        if (_isNoAdsPurchased)
            gameAdManager.DestroyBanner();
    }

    /// <summary>Starts to follow the store, as soon as that is open.</summary>
    public void Begin()
    {
        if (_isBegan)
            return;
        _isBegan = true;
        Store.BecameReady += RefreshProducts;
        Store.PurchaseFinished += OnPurchaseFinished;
        Store.RestoreFinished += isRestored =>
        {
            if (isRestored)
                RefreshProducts();
            UIUtility.ShowToast(
                !isRestored ? "The store can't be reached. Please try again later."
                : Store.OwnedIds.Count > 0 ? "Your purchases are restored." : "There is nothing to restore.");
        };
        RefreshProducts();
    }

    /// <summary>Says how a product is handed over that holds now this, now that. What an earlier run owes of it comes at once.</summary>
    /// <param name="handOver">Called in the stored step in which the purchase is booked. Says what the player got.</param>
    public void AddSeller(string productId, Func<PaidPurchase, IReadOnlyList<RewardData>> handOver)
    {
        _sellers[productId] = handOver;
        if (_isBegan)
            RefreshProducts();
    }

    /// <summary>Takes over from the store what the player owns.</summary>
    public void RefreshProducts()
    {
        if (!Store.IsReady)
            return;
        foreach (var purchase in Store.Undelivered.Where(IsOwn).ToArray())
            DeliverLate(purchase);
        foreach (var id in Store.OwnedIds)
            AddPurchasedProduct(id, isNew: false);
        IsNoAdsPurchased();
    }

    public void RestorePurchases() => Store.RestorePurchases();

    /// <summary>A product with its price; null while the store isn't open, or when it doesn't sell it.</summary>
    public StoreItem? GetProduct(string? id) => Store.IsReady ? Store.Find(id) : null;

    public bool IsNoAdsProduct(string? id) => GetProduct(id)?.IsNoAds == true;

    /// <summary>Whether the player bought the adverts off, by themselves or with other things.</summary>
    public bool IsNoAdsPurchased()
    {
        if (_isNoAdsPurchased || !Store.IsNoAdsOwned && !_purchased.Any(id => GetRewards(id)?.HasNoAds == true))
            return _isNoAdsPurchased;
        _isNoAdsPurchased = true;
        _adverts?.DestroyBanner();
        return true;
    }

    public IReadOnlyList<string> GetPurchasedProducts() => _purchased;

    /// <summary>What a product holds; null when the game doesn't know it.</summary>
    public IAPRewards? GetRewards(string id) => Products.Find(id);

    /// <summary>Takes note of a product that the player owns, and of the skins in it.</summary>
    public void AddPurchasedProduct(string? id, bool isNew)
    {
        if (string.IsNullOrEmpty(id) || _purchased.Contains(id))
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

    public bool HasProductPurchased() =>
        _purchased.Count > 0 || Preferences.Current.GetInt("iap_product_purchased") == 1 || IsNoAdsPurchased();

    /// <summary>The packs for beginners count as bought by everyone who has bought anything.</summary>
    public bool IsProductPurchased(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return false;
        if (GameData.Instance.IsProductPurchased(id))
            AddPurchasedProduct(id, isNew: false);
        return _purchased.Contains(id) || BeginnerPacks.Contains(id) && HasProductPurchased();
    }

    /// <summary>Whether the player bought the offer of a season.</summary>
    public bool IsThemePurchased(EThemeGroup group) => IsProductPurchased(GetThemeProductId(group));

    /// <summary>The offer of a season; null for what has none.</summary>
    public static string? GetThemeProductId(EThemeGroup group) => group switch
    {
        EThemeGroup.kVDay => "tovrel.kandor.bundle_vday",
        EThemeGroup.kPsd => "tovrel.kandor.bundle_psd",
        EThemeGroup.kWDay => "tovrel.kandor.bundle_wday",
        EThemeGroup.kEaster => "tovrel.kandor.bundle_easter",
        _ => null,
    };

    // The store closes its books once all who were told have done their part.
    void OnPurchaseFinished(PurchaseResult result)
    {
        if (result is { IsPurchased: true, Purchase: { } purchase } && IsOwn(purchase))
            Deliver(purchase, isLate: false);
    }

    void DeliverLate(PaidPurchase purchase)
    {
        Deliver(purchase, isLate: true);
        // What the kit sold may hold more, which the kit gives.
        if (!Cashier.HasSold(purchase))
            Store.ConfirmDelivery(purchase);
    }

    bool IsOwn(PaidPurchase purchase) => _sellers.ContainsKey(purchase.ProductId) || GetRewards(purchase.ProductId) != null;

    /// <summary>Gives the player what they paid for: once, however often it's told and wherever the game ends meanwhile.</summary>
    /// <param name="isLate">No window says so any more.</param>
    void Deliver(PaidPurchase purchase, bool isLate)
    {
        var (id, delivered) = (purchase.ProductId, "iap_delivered_" + purchase.Id);
        if (Preferences.Current.Has(delivered) || GetProduct(id) is { Kind: ProductKind.Lasting } && GameData.Instance.IsProductPurchased(id))
            return;
        Log.Info($"{id} was paid and is delivered now.");
        Preferences.Current.Together(() =>
        {
            Preferences.Current.SetInt(delivered, 1);
            var rewards = _sellers.GetValueOrDefault(id)?.Invoke(purchase) ?? GiveRewards(id);
            if (isLate)
            {
                LateRewards.Remember(rewards);
                if (GetRewards(id)?.LastingKey is { } key)
                    LateRewards.Remember([new RewardModel(key, 0)]);
            }
            GameData.Instance.RecordProductPurchased(GetDollars(purchase));
            AddPurchasedProduct(id, isNew: true);
        });
        IsNoAdsPurchased();
        SocialManager.Instance.MarkGameDataDirty(isInAdvance: true);
        CrossCtxEvtManager.PubEvt(CrossConst.PRODUCT_PURCHASED, id);
    }

    IReadOnlyList<RewardData> GiveRewards(string id)
    {
        GameData.Instance.AddProductRewards(id);
        return GetRewards(id)?.GetRewards() ?? [];
    }

    // Players are compared by what they spend, whatever money they have: the card that sold it said what that is in dollars.
    float GetDollars(PaidPurchase purchase) => purchase.Details?.Custom.GetValueOrDefault(StoreProduct.PriceInDollars) switch
    {
        float price => price,
        double price => (float)price,
        _ => (float)(GetProduct(purchase.ProductId)?.Price ?? 0),
    };
}
