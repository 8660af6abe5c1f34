namespace Game;

/// <summary>What tokens buy: the things of the room, and rewards once it is complete.</summary>
public sealed partial class DecorationEventManager
{
    /// <summary>Marks the reward for the whole room, which comes after that of the last tier.</summary>
    public const string FINAL_REWARD = "finalReward";

    const string FEATURE = "DecorationEvent";

    /// <summary>A reward was bought, by its place among <see cref="FallbackOptions"/>.</summary>
    public event Action<int>? FallbackBought;

    /// <summary>All of them were bought, and can be bought once more.</summary>
    public event Action? FallbackRefresh;

    public bool IsMetaTierEnable => _config.MetaTierEnable;
    public IReadOnlyList<DecorationEventTierConfig> Tiers => _config.Tiers;
    public IReadOnlyList<DecorationEventFallbackItemConfig> FallbackOptions => _config.Fallback;
    public IReadOnlyList<RewardModel> EventRewards => _config.EventRewards;

    public IReadOnlyList<string> ConstructedDecorations => Data.DecoratedItems;
    public int DecorationCount => _config.Items.Count();
    public bool IsRoomComplete => _config.Items.All(item => Data.DecoratedItems.Contains(item.ItemId));

    public bool CanBuyDecoration(string decorationId, out ECantDecorateReason reason) =>
        (reason = FindObstacle(decorationId)) == ECantDecorateReason.None;

    /// <summary>Takes the tokens and keeps the rewards of what is complete now, in one step.</summary>
    public bool TryBuyDecoration(string decorationId)
    {
        if (!CanBuyDecoration(decorationId, out _))
            return false;
        var tier = _config.FindTierOf(decorationId)!;
        var item = tier.Items.First(item => item.ItemId == decorationId);
        IReadOnlyList<RewardModel> tierRewards = [], roomRewards = [];
        Preferences.Current.Together(() =>
        {
            _stored.Value = Data.Spend(item.Price) with { DecoratedItems = [.. Data.DecoratedItems, decorationId] };
            if (IsTierCompleted(tier.EventTier) && tier.Rewards.Count > 0)
                _earnedRewards.Keep(FEATURE, tierRewards = tier.Rewards);
            if (IsRoomComplete && EventRewards.Count > 0)
                _earnedRewards.Keep(FEATURE, roomRewards = EventRewards, FINAL_REWARD);
        });
        App.Current.Journal.Guard(() =>
        {
            DecorationEventAnalytics.LogItemDecorated(_config, Data, tier, item);
            DecorationEventAnalytics.LogMilestoneCollect(tierRewards, isFinalReward: false);
            DecorationEventAnalytics.LogMilestoneCollect(roomRewards, isFinalReward: true);
        });
        TokensUpdated?.Invoke();
        return true;
    }

    /// <summary>Gives the player the next of the rewards that they have earned, for a window to show it; null when there is none.</summary>
    public RewardRegistryEntry? ClaimReward() => _earnedRewards.WaitingOf(FEATURE)
        .Select(id => (Id: id, Entry: _rewardRegistry.Get(id)!))
        .OrderBy(static reward => reward.Entry.Flags.Contains(FINAL_REWARD))
        .FirstOrDefault(reward => _earnedRewards.HandOut(reward.Id)).Entry;

    public bool IsFallbackBought(int index) => Data.BoughtFallbacks.Contains(index);

    /// <summary>Buys a reward and gives it, or does neither.</summary>
    public bool TryBuyFallback(int index, out ECantDecorateReason reason)
    {
        reason = FindObstacle(index);
        if (reason != ECantDecorateReason.None)
            return false;
        var offer = FallbackOptions[index];
        int[] bought = [.. Data.BoughtFallbacks, index];
        var isLast = bought.Length >= FallbackOptions.Count;
        if (!EarnedRewards.TryGive(FEATURE, [offer.Reward], () => _stored.Value = Data.Spend(offer.Price) with { BoughtFallbacks = isLast ? [] : bought }))
        {
            reason = ECantDecorateReason.MissingConfig;
            return false;
        }
        App.Current.Journal.Guard(() => DecorationEventAnalytics.LogFallbackBought(_config, Data with { BoughtFallbacks = bought }, offer));
        TokensUpdated?.Invoke();
        FallbackBought?.Invoke(index);
        if (isLast)
            FallbackRefresh?.Invoke();
        return true;
    }

    /// <summary>There is something for the tokens that the player has.</summary>
    public bool CanBuyAnything() => IsRoomComplete
        ? Enumerable.Range(0, FallbackOptions.Count).Any(index => FindObstacle(index) == ECantDecorateReason.None)
        : _config.Items.Any(item => CanBuyDecoration(item.ItemId, out _));

    ECantDecorateReason FindObstacle(string decorationId)
    {
        if (Data.DecoratedItems.Contains(decorationId))
            return ECantDecorateReason.AlreadyBuilt;
        if (_config.FindTierOf(decorationId) is not { } tier)
            return ECantDecorateReason.MissingConfig;
        if (tier.EventTier > 1 && !IsTierCompleted(tier.EventTier - 1))
            return ECantDecorateReason.Locked;
        return PriceObstacle(tier.Items.First(item => item.ItemId == decorationId).Price);
    }

    ECantDecorateReason FindObstacle(int fallback)
    {
        if (IsFallbackBought(fallback))
            return ECantDecorateReason.AlreadyBuilt;
        return fallback >= 0 && fallback < FallbackOptions.Count ? PriceObstacle(FallbackOptions[fallback].Price) : ECantDecorateReason.MissingConfig;
    }

    ECantDecorateReason PriceObstacle(int price) => Tokens < price ? ECantDecorateReason.MissingCurrency : ECantDecorateReason.None;

    /// <summary>Where tiers don't count, each is complete from the start: every thing brings the reward of its tier.</summary>
    bool IsTierCompleted(int tier) =>
        !IsMetaTierEnable || _config.FindTier(tier)?.Items.All(item => Data.DecoratedItems.Contains(item.ItemId)) != false;
}
