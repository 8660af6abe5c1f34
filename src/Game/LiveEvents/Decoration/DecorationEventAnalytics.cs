/*
 * Reports the decoration event to analytics: its start, purchases, claimed rewards, tokens won and
 * windows opened. A purchase goes out as several reports: ReportItem tells the progress,
 * ReportPurchase the payment in tokens, and for fallback offers ReportBoosters the reward gained.
 * Nothing is stored here. Counts are worked out from the config and the player's data at the time
 * of the call, so a purchase must be entered in the data before it is logged. Describe sends
 * nothing and only returns properties.
 */
using System.Globalization;
using Kit;

namespace Game;

/// <summary>What the studio hears of the event.</summary>
static class DecorationEventAnalytics
{
    const string EVENT_START = "meta_room_event_started";
    const string ITEM_DECORATED = "meta_room_item_bought";
    const string Tokens = "meta_room_tokens";

    public static void LogEventStart(DecorationEventConfig config) => AddCoreParameters(config, new(EVENT_START)).Send();

    public static void LogItemDecorated(DecorationEventConfig config, DecorationEventUserData data, DecorationEventTierConfig tier, DecorationEventItemConfig item)
    {
        // Inside the lambda, item is each thing of the tier, not the one just bought. With prices
        // 10, 20 and 30 and the first two owned, the report says 2 of 3 items and 30 of 60 tokens,
        // and the tier isn't completed.
        var built = tier.Items.Where(item => data.DecoratedItems.Contains(item.ItemId)).ToArray();
        ReportItem(config, data, new(
            tier.EventTier, built.Length, tier.Items.Count, built.Sum(static item => item.Price), tier.Items.Sum(static item => item.Price), item.ItemId, item.Price));
        // The tier number is padded to two digits: item "lamp" of tier 3 becomes
        // meta_room_tier_03_lamp.
        ReportPurchase("meta_room_item", item.ItemId, item.Price, string.Create(CultureInfo.InvariantCulture, $"meta_room_tier_{tier.EventTier:D2}_{item.ItemId}"));
    }

    public static void LogFallbackBought(DecorationEventConfig config, DecorationEventUserData data, DecorationEventFallbackItemConfig offer)
    {
        ReportPurchase(offer.Reward.Key, offer.Reward.Key, offer.Price, "booster");
        // BoughtFallbacks holds positions in config.Fallback, not ids. The list must therefore
        // keep its order and length while purchases refer to it, or the sum takes the wrong prices
        // or fails.
        var spent = data.BoughtFallbacks.Sum(index => config.Fallback[index].Price);
        // The offers belong to no tier, so -1 stands in for the number and the whole list is
        // counted as if it were one tier. Once as many are bought as there are offers, it's
        // reported as completed.
        ReportItem(config, data, new(
            -1, data.BoughtFallbacks.Count, config.Fallback.Count, spent, config.Fallback.Sum(static offer => offer.Price), offer.Reward.Key, offer.Price));
        ReportBoosters("fallback_item_buy", [offer.Reward]);
    }

    /// <summary>Nothing is told of no rewards.</summary>
    public static void LogMilestoneCollect(IReadOnlyList<RewardModel> rewards, bool isFinalReward)
    {
        if (rewards.Count == 0)
            return;
        var name = ClaimName(isFinalReward);
        // Two or more rewards make a bundle. One alone is called a booster, whatever its key.
        var (itemType, offerType) = rewards.Count > 1 ? ("bundle", "bundle") : ("booster", "single");
        VsqAnalyticsMgr.Instance.Collect(
            VsqTriggeredBy.milestone_completed, VsqSource.meta_room_main_screen, itemType, name, offerType, hc: 0, softA: 0, softB: 0, RewardModelUtils.AsJsonDictionary(rewards), name);
        ReportBoosters(VsqTriggeredBy.milestone_completed, rewards);
    }

    /// <summary>
    /// An amount of 5 is written as {meta_room_tokens:5}. Zero isn't filtered here; the gameplay
    /// controller calls this only for amounts above it.
    /// </summary>
    public static void LogTokensWon(int amount) => VsqAnalyticsMgr.Instance.Collect(
        VsqTriggeredBy.level_won, VsqSource.main_level, "meta_room_token", "level_won_reward", "single", hc: 0, softA: 0, softB: 0,
        string.Create(CultureInfo.InvariantCulture, $"{{{Tokens}:{amount}}}"));

    /// <summary>One of the event's windows was opened.</summary>
    public static void LogWindow(string name, string source, string screenType = VsqScreenType.POPUP, string triggeredBy = VsqTriggeredBy.direct_widget) =>
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new() { TriggeredBy = triggeredBy, Source = source, UIName = name, OriginalPrice = -1 }, screenType);

    /// <summary>
    /// Takes its name from ClaimName, as LogMilestoneCollect does, so that the view of the window
    /// and the claim can be matched.
    /// </summary>
    public static void LogRewardWindow(bool isFinalReward) =>
        LogWindow(ClaimName(isFinalReward), VsqSource.meta_room_main_screen, triggeredBy: VsqTriggeredBy.milestone_completed);

    /// <summary>Where the player stands, to accompany all other reports.</summary>
    public static IReadOnlyDictionary<string, object?> Describe(DecorationEventConfig config, DecorationEventUserData data, int tier)
    {
        // A number without a tier gives an empty list, and the report then says 0 of 0 items
        // instead of failing.
        var items = config.FindTier(tier)?.Items ?? [];
        return new Dictionary<string, object?>
        {
            ["meta_room_event_id"] = IdOf(config),
            ["meta_room_segment"] = config.SegmentId,
            ["current_tier"] = tier,
            ["total_event_tiers"] = config.Tiers.Count,
            ["current_tier_items_bought"] = items.Count(item => data.DecoratedItems.Contains(item.ItemId)),
            ["current_tier_items_target"] = items.Count,
            ["current_tier_tokens_target"] = items.Sum(static item => item.Price),
            ["meta_room_tokens_balance"] = data.Tokens,
            ["total_event_items_bought"] = data.DecoratedItems.Count,
            ["total_event_items_target"] = config.Items.Count(),
        };
    }

    static string ClaimName(bool isFinalReward) => isFinalReward ? "meta_room_final_reward_claim" : "meta_room_tier_reward_claim";

    /// <summary>
    /// Serves both things of the room and fallback offers; what differs between them comes in
    /// through the Bought record. The totals for the event come from the player's data and cover
    /// all tiers.
    /// </summary>
    static void ReportItem(DecorationEventConfig config, DecorationEventUserData data, Bought bought) => AddCoreParameters(config, new AnalyticalEvent(ITEM_DECORATED)
        .AddProperty("current_tier", bought.Tier)
        .AddProperty("current_tier_items_bought", bought.Items)
        .AddProperty("current_tier_items_target", bought.AllItems)
        .AddProperty("is_tier_completed", bought.Items == bought.AllItems)
        .AddProperty("total_event_items_bought", data.DecoratedItems.Count)
        .AddProperty("current_tier_tokens_used", bought.Tokens)
        .AddProperty("current_tier_tokens_target", bought.AllTokens)
        .AddProperty("total_event_tokens_used", data.SpentTokens)
        .AddProperty("item_bought_price", bought.Price)
        .AddProperty("item_bought_id", bought.Id)).Send();

    /// <summary>
    /// Adds to the report it is given and returns it for chaining. The targets map each tier to its
    /// prices, such as tier_01 to lamp: 10. ToDictionary throws on a repeated key, so DistinctBy
    /// keeps the first tier of each number, the same one that FindTier returns. Item ids have to be
    /// unique within a tier for the same reason.
    /// </summary>
    static AnalyticalEvent AddCoreParameters(DecorationEventConfig config, AnalyticalEvent report) => report
        .AddProperty("meta_room_event_id", IdOf(config))
        .AddProperty("meta_room_event_start_time", Minute(config.StartDate))
        .AddProperty("meta_room_event_end_time", Minute(config.EndDate))
        .AddProperty("meta_room_segment", config.SegmentId)
        .AddProperty("total_event_tiers", config.Tiers.Count)
        .AddProperty("total_event_items_target", config.Items.Count())
        .AddProperty("total_event_tokens_target", config.Items.Sum(static item => item.Price))
        .AddProperty("meta_room_event_targets", AnalyticsExtensions.ConvertToJson(config.Tiers.DistinctBy(static tier => tier.EventTier).ToDictionary(
            static tier => string.Create(CultureInfo.InvariantCulture, $"tier_{tier.EventTier:D2}"), static tier => tier.Items.ToDictionary(static item => item.ItemId, static item => item.Price))));

    /// <summary>
    /// For both kinds of purchase the price is in the event's tokens, not in gold or money.
    /// </summary>
    static void ReportPurchase(string product, string name, int price, string itemType) => VsqAnalyticsMgr.Instance.ReportPurchase(new()
    {
        Source = VsqSource.meta_room_shop,
        UIName = name,
        IsSingle = true,
        ProductId = product,
        PaymentCurrency = Tokens,
        PriceGame = price,
        OriginalPrice = 0,
        ItemType = itemType,
        SaleDescription = "meta_room_item",
    });

    static void ReportBoosters(string triggeredBy, IReadOnlyList<RewardModel> rewards) =>
        VsqAnalyticsMgr.Instance.ReportBoosterAmountChanged(triggeredBy, VsqSource.meta_room_shop, VsqSource.meta_room_shop, "liveops", rewards);

    /// <summary>
    /// Uses the calendar day in the start's own offset, without converting to UTC. For theme
    /// "attic" the day is followed by _meta_room_attic. Describe and the core parameters share this
    /// id, so their reports can be joined.
    /// </summary>
    static string IdOf(DecorationEventConfig config) => string.Create(CultureInfo.InvariantCulture, $"{config.StartDate:yyyy_MM_dd}_meta_room_{config.ThemeId}");

    /// <summary>
    /// Also in the value's own offset, which isn't written out.
    /// </summary>
    static string Minute(DateTimeOffset time) => time.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>What was bought, and how much of its tier the player has with it.</summary>
    sealed record Bought(int Tier, int Items, int AllItems, int Tokens, int AllTokens, string Id, int Price);
}
