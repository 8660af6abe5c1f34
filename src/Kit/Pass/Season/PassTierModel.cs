namespace Kit;

/// <summary>A row of rewards that can be bought for the rest of the season.</summary>
public sealed class PassTierModel : Saveable<PassTierSave>
{
    readonly ConfigPassTier _config;
    readonly RewardModel[] _rewards;

    public PassTierModel(string id, ConfigPassTier config, EPassTier tierType, PassFeatureModel model)
    {
        (ID, _config, TierType, Model) = (id, config, tierType, model);
        _rewards = RewardModel.Of(config.Rewards);
        if (model.BeginsAnew)
            Save(sendOnSave: false);
        else
            Load();
    }

    /// <summary>A tier of any season was bought.</summary>
    public static event Action? PurchasedGlobalEvent
    {
        add => App.Current.State<Listeners>().Purchased += value;
        remove => App.Current.State<Listeners>().Purchased -= value;
    }

    public event Action? PurchaseEvent;

    public string ID { get; }
    public override string SaveID => KeyOf(ID);
    public EPassTier TierType { get; }
    public PassFeatureModel Model { get; }
    public bool IsPurchased => SaveObject.Purchased;

    /// <summary>What the purchase gives at once.</summary>
    public IReadOnlyList<RewardModel> ReadOnlyRewards => RewardModel.Sound(_rewards);

    /// <summary>The kit's name of the product.</summary>
    public string Iap => _config.Iap;

    /// <summary>The store's name of the product; empty for an unknown one.</summary>
    public string IapId => FindProduct()?.ProductId ?? "";
    public float PriceUSD => FindProduct()?.Price ?? 0f;

    /// <summary>The price as it stands on the button.</summary>
    public string DisplayAmount => PurchaseAction?.GetDisplayText(Iap) ?? "";
    public IPurchaseAction? PurchaseAction => QuorvinVireo.Api.TryGetPurchaseAction("iap", out var action) ? action : null;

    public string Title => TitleOf(TierType);

    /// <param name="onSuccess">Comes when the player has what was bought.</param>
    /// <param name="onFailure">Takes the reason.</param>
    public void Buy(Action onSuccess, Action<string> onFailure) => PassSales.Buy(this, onSuccess, onFailure);

    public void SetAsPurchased()
    {
        Preferences.Current.Together(() =>
        {
            SaveObject.Purchased = true;
            Save();
            PassUnclaimedRewardsSnapshot.Update(Model);
        });
        App.Current.Journal.Tell(PurchaseEvent, static listener => listener());
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassTierPurchasedEvent(Model, this));
        App.Current.Journal.Tell(App.Current.State<Listeners>().Purchased, static listener => listener());
    }

    internal static string KeyOf(string id) => "PassTier." + id;

    internal static string TitleOf(EPassTier tier) => tier switch
    {
        EPassTier.Free => QvoOverrides.FreeTierTitle,
        EPassTier.Premium => QvoOverrides.PremiumTierTitle,
        EPassTier.PremiumPlus => QvoOverrides.PlusTierTitle,
        EPassTier.BuyAll => QvoOverrides.BuyAllTierTitle,
        _ => "",
    };

    IAPProductOnPlatform? FindProduct()
    {
        if (QuorvinVireo.Api.TryGetVreProduct(Iap, out var product))
            return product;
        VireoLogger.LogError($"Vireo product does not exist for '{Iap}'");
        return null;
    }

    sealed class Listeners
    {
        public Action? Purchased;
    }
}
