using Newtonsoft.Json;

namespace Game;

/// <summary>A room that players furnish for some days: what its things cost, and what they bring.</summary>
public sealed record DecorationEventConfig
{
    [JsonProperty("event_id")] public string EventId { get; init; } = "";
    [JsonProperty("segment_id")] public string SegmentId { get; init; } = "";

    /// <summary>With it begin the addresses of all that is seen of the event.</summary>
    [JsonProperty("theme_id")] public string ThemeId { get; init; } = "";

    /// <summary>By its start one event is told from the next.</summary>
    [JsonProperty("start_date")] public DateTimeOffset StartDate { get; init; }
    [JsonProperty("end_date")] public DateTimeOffset EndDate { get; init; }

    [JsonProperty("level_unlock")] public int LevelUnlock { get; init; }

    /// <summary>The token's name, by which rewards give it.</summary>
    [JsonProperty("meta_currency_id")] public string MetaCurrencyId { get; init; } = "";

    /// <summary>Without it, all things can be bought from the start.</summary>
    [JsonProperty("meta_tier_enable")] public bool MetaTierEnable { get; init; }

    [JsonProperty("currency_earn_perLevel")] public IReadOnlyList<DecorationEventCurrencySpawnWeight> CurrencySpawnWeights { get; init; } = [];
    [JsonProperty("tiers")] public IReadOnlyList<DecorationEventTierConfig> Tiers { get; init; } = [];

    /// <summary>For the whole room.</summary>
    [JsonProperty("event_rewards")] public IReadOnlyList<RewardModel> EventRewards { get; init; } = [];

    /// <summary>What tokens are good for once the room is complete.</summary>
    [JsonProperty("fallback_offers")] public IReadOnlyList<DecorationEventFallbackItemConfig> Fallback { get; init; } = [];

    [JsonIgnore] public string TokenIconAddress => $"{ThemeId}/{MetaCurrencyId}";

    /// <summary>All things of the room, tier after tier.</summary>
    [JsonIgnore] public IEnumerable<DecorationEventItemConfig> Items => Tiers.SelectMany(static tier => tier.Items);

    public DecorationEventTierConfig? FindTier(int number) => Tiers.FirstOrDefault(tier => tier.EventTier == number);

    public DecorationEventTierConfig? FindTierOf(string itemId) => Tiers.FirstOrDefault(tier => tier.Items.Any(item => item.ItemId == itemId));
}
