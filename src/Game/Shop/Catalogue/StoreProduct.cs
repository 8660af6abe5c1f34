using Kit;
using Runtime;
using Services;

namespace Game;

/// <summary>
/// A card of the game's own windows that sells one product for money. It shows what <see cref="Products"/> says, and
/// <see cref="GameIAPMgr"/> delivers that, whether or not the card still stands when the store answers.
/// </summary>
public class StoreProduct : Component
{
    /// <summary>Goes with each purchase.</summary>
    public const string PriceInDollars = "price_usd";

    /// <summary>What the product is known by in the store, and to the kit.</summary>
    [Authored] internal string product_id = "";

    /// <summary>In US dollars: shown until the store says what it costs the player.</summary>
    [Authored] internal float product_price = 9.99f;

    [Authored] internal Button btn_buy = null!;
    [Authored] internal Text lbl_price = null!;

    /// <summary>Says more than the price, which takes the place of {0}.</summary>
    [Authored] internal string price_format = "";

    [Authored] internal ProductContents? _contents;

    /// <summary>Buys as the kit does, which tells the player when it fails.</summary>
    [Authored] internal bool isUsePurchaseAction;

    [Authored] internal bool is_noads;

    /// <summary>Whoever owns it isn't offered it again.</summary>
    [Authored] internal bool is_once;

    // What the analytics say of it.
    [Authored] internal string triggered_by = VsqTriggeredBy.direct_widget;
    [Authored] internal bool is_single;
    [Authored] internal string ui_source = VsqSource.shop;
    [Authored] internal string ui_name = "shop";
    [Authored] internal int time_left;
    [Authored] internal string sale_description = "";
    [Authored] internal string sale_type = "";

    StoreItem? _data;
    Action<StoreProduct>? _onPurchased;
    IReadOnlyList<Kit.RewardModel> _restoreRewardModel = [];
    bool _isReportPurchased = true;

    /// <summary>The product that was reported as seen since the card came to sight.</summary>
    string? _promotionProductId;

    /// <summary>How the player paid for the last purchase through the kit.</summary>
    public string UsedPaymentMethod { get; private set; } = "";

    /// <summary>What is in it now.</summary>
    protected virtual IReadOnlyList<RewardData> Rewards => GameIAPMgr.Instance.GetRewards(product_id)?.GetRewards() ?? [];

    /// <summary>The picture of the coins on the card; the thanks show it again.</summary>
    protected virtual Sprite? Coins => _contents?.Coins;

    /// <param name="data">Null while the store isn't open.</param>
    /// <param name="onPurchased">The product was bought here, or the player owns it by now.</param>
    public virtual void Show(StoreItem? data, Action<StoreProduct>? onPurchased, bool isReportViewed, bool isReportPurchased)
    {
        if (is_once && GameIAPMgr.Instance.IsProductPurchased(product_id))
        {
            Object.SetActive(false);
            return;
        }
        (_data, _onPurchased, _isReportPurchased) = (data, onPurchased, isReportPurchased);
        Object.SetActive(true);
        lbl_price.Value = NamePrice();
        _contents?.Show(Rewards);
        btn_buy.Clicked.RemoveAll();
        btn_buy.Clicked.Add(OnClickBuy);
        if (!isReportViewed || _promotionProductId == product_id)
            return;
        _promotionProductId = product_id;
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(Describe(), VsqScreenType.FULL_SCREEN);
    }

    /// <summary>What the kit gives again to players who have bought it before.</summary>
    public void SetRestoreRewardModel(IReadOnlyList<Kit.RewardModel> rewards) => _restoreRewardModel = rewards;

    public float GetLocalPrice() => _data == null ? product_price : (float)_data.Price;

    public string GetLocalCurrencyType() => _data?.Currency ?? "USD";

    /// <summary>What its window does before the player sees what they have bought.</summary>
    protected virtual Task Celebrate() => Task.CompletedTask;

    protected override void OnEnabled() => CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
        _promotionProductId = null;
    }

    string NamePrice()
    {
        if (_data == null)
            return string.Create(Device.Current.Numbers, $"${product_price:F2}");
        return price_format == "" ? _data.PriceText : price_format.Replace("{0}", _data.PriceText, StringComparison.Ordinal);
    }

    void OnClickBuy()
    {
        if (!isUsePurchaseAction)
            BuyInStore().Forget();
        else if (QuorvinVireo.Api.TryGetPurchaseAction("iap", out var action))
            BuyWith(action);
    }

    void BuyWith(IPurchaseAction action)
    {
        action.SetPurchaseInfo(new(ui_name, _restoreRewardModel));
        action.Spend(product_id, Succeed, reason => OnPurchaseFailed(reason, action.GetPaymentMethod()), DescribePurchase());

        void Succeed()
        {
            UsedPaymentMethod = action.GetPaymentMethod();
            OnPurchaseSuccess();
        }
    }

    async Task BuyInStore()
    {
        if (_data == null)
        {
            Log.Error("无法购买未配置的产品：" + product_id);
            return;
        }
        Log.Info("Start buying：" + product_id);
        var isNoAds = is_noads && GameIAPMgr.Instance.IsNoAdsProduct(product_id);
        var result = await (isNoAds ? Publisher.Store.BuyNoAds(DescribePurchase()) : Publisher.Store.Buy(product_id, DescribePurchase()));
        if (result.IsPurchased)
            OnPurchaseSuccess();
        else
            Log.Info($"Purchase failed：{result.Failure}");
    }

    // The player has it already.
    void OnPurchaseSuccess()
    {
        Log.Info("Purchase successful：" + product_id);
        if (!is_once)
            Tell();
        var rewards = Rewards;
        App.Current.Journal.Guard(() => Report(rewards));
        ShowBought(rewards, Coins).Forget();
    }

    async Task ShowBought(IReadOnlyList<RewardData> rewards, Sprite? coins)
    {
        await Celebrate();
        if (ScopeRegistry.Instance.TryResolveInScope<BoughtRewards>(VireoInstaller.SCOPE_NAME, out var bought))
            await bought.Show(rewards, coins);
    }

    void OnPurchaseFailed(string reason, string paymentMethod) =>
        VsqAnalyticsMgr.Instance.SendIapEventPurchaseFailed(Describe() with { Source = VsqSource.lobby }, reason, paymentMethod, paymentMethod);

    // Here or in another window: what can be had once is gone from all.
    void OnProductPurchased(object? _)
    {
        if (!is_once || !GameIAPMgr.Instance.IsProductPurchased(product_id))
            return;
        Object.SetActive(false);
        Tell();
    }

    void Tell()
    {
        if (this.Exists())
            _onPurchased?.Invoke(this);
    }

    void Report(IReadOnlyList<RewardData> rewards)
    {
        if (!_isReportPurchased)
            return;
        VsqAnalyticsMgr.Instance.ReportPurchase(Describe());
        VsqAnalyticsMgr.Instance.ReportBoosterAmountChanged(triggered_by, ui_source, ui_name, "iap", rewards);
    }

    OfferReport Describe() => new()
    {
        TriggeredBy = triggered_by,
        Source = ui_source,
        UIName = ui_name,
        IsSingle = is_single,
        ProductId = product_id,
        PaymentCurrency = VsqPaymentCurrency.real_money,
        LocalCurrencyType = GetLocalCurrencyType(),
        PriceUser = product_price,
        PriceLocal = GetLocalPrice(),
        Rewards = Rewards,
        TimeLeft = time_left,
        ClaimLimit = is_once || _data?.Kind == ProductKind.Lasting ? 1 : 0,
        SaleDescription = sale_description,
        SaleType = sale_type,
    };

    PurchaseDetails DescribePurchase()
    {
        var rewards = new RewardSummary(Rewards);
        return new()
        {
            TriggeredBy = triggered_by,
            Source = ui_source,
            OfferType = is_single ? "single" : "bundle",
            UiName = ui_name,
            ItemType = rewards.ItemType,
            OfferItems = rewards.OfferItems(),
            HardCurrency = rewards.Hc,
            SoftCurrencyA = rewards.SoftA,
            Custom = new Dictionary<string, object?>
            {
                [PriceInDollars] = product_price,
                ["time_left"] = 0,
                ["milestone"] = 0,
                ["claim_limit"] = is_once ? 1 : 0,
                ["claim_number"] = 1,
                ["sale_description"] = sale_description,
                ["sale_type"] = sale_type,
            },
        };
    }
}
