/*
 * Reports offers that are shown, bought or fail to be paid, rewards that are taken, and changes in
 * the stock of boosters. The overloads with a VsqPurchaseInfo turn it into an OfferReport and call
 * those that send; Describe supplies what views and purchases have in common, and RewardSummary
 * condenses the rewards. A purchase by a button and a collected list of rewards also go on to
 * ReportBoosters, which sends one event for each kind of booster. Purchases are counted by product
 * in the preferences.
 */
namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    /// <summary>
    /// Serves as the ui_name of a level's coins and, inside Collect, as the sign that the offer's
    /// name is to be this same word.
    /// </summary>
    const string WonLevel = "level_won_reward";

    /// <summary>An offer was shown.</summary>
    public void ReportPromotionViewed(OfferReport offer, string screenType = VsqScreenType.POPUP)
    {
        var rewards = new RewardSummary(offer.Rewards);
        // Starts from a copy of the common values; a key set here would replace one of the same
        // name from Describe. Values that a view doesn't know are sent as empty strings, so their
        // keys are still present.
        ReportCustomEvent("screen_view", new Dictionary<string, object?>(Describe(offer, rewards))
        {
            ["screen_type"] = screenType,
            ["previous_screen"] = Find<CommonAnalyticsBlackboard>(ProjectInstaller.SCOPE_NAME)?.LastScreen ?? "",
            ["offer_duration"] = "",
            ["offer_timeleft"] = "",
            ["event_duration"] = "",
            ["event_timeleft"] = "",
            ["entity_source"] = "",
            ["offer_type"] = TypeOf(offer),
            ["claim_number"] = 1,
            ["design_style"] = "",
        });
    }

    /// <summary>What a button offers was shown.</summary>
    /// <param name="triggeredBy">Why it was shown, when that isn't why it's bought.</param>
    public void ReportPromotionViewed(VsqPurchaseInfo? info, string productId, string paymentCurrency, float priceGame,
        IReadOnlyList<RewardData> rewards, string screenType = VsqScreenType.POPUP, string? triggeredBy = null)
    {
        // A button may have no purchase info; then there is no offer to report.
        if (info == null)
            return;
        var offer = OfferReport.Of(info, productId, paymentCurrency, priceGame, rewards);
        // The other trigger goes into a copy made for this view, while a purchase reports the one
        // from the info. Only null keeps the info's trigger; an empty string replaces it.
        ReportPromotionViewed(offer with { TriggeredBy = triggeredBy ?? offer.TriggeredBy }, screenType);
    }

    /// <summary>An offer was taken, for money, coins or a video.</summary>
    public void ReportPurchase(OfferReport offer, string paymentMethod = "")
    {
        var rewards = new RewardSummary(offer.Rewards);
        // Building these values has a side effect: CountPurchase raises the stored count of the
        // product, so do it just once for a purchase. Without a product id nothing is counted,
        // claim_number is 0 and offer_type null.
        ReportCustomEvent("purchase", new Dictionary<string, object?>(Describe(offer, rewards))
        {
            ["offer_type"] = offer.ProductId == "" ? null : TypeOf(offer),
            ["soft_a"] = rewards.SoftA,
            ["soft_b"] = rewards.SoftB,
            ["payment_method"] = paymentMethod,
            ["claim_number"] = CountPurchase(offer.ProductId),
            ["boosters_json"] = AnalyticsExtensions.ConvertToJson(Find<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME)?.UseBooster),
        });
    }

    /// <summary>What a button offers was taken; the boosters that came with it are reported too.</summary>
    public void ReportPurchase(VsqPurchaseInfo? info, string productId, string paymentCurrency, float priceGame, IReadOnlyList<RewardData> rewards)
    {
        // Returns before the purchase is counted, so a button without info leaves no trace in the
        // counters.
        if (info == null)
            return;
        var offer = OfferReport.Of(info, productId, paymentCurrency, priceGame, rewards);
        ReportPurchase(offer);
        // Boosters are reported as coming from the currency, or from the offer's place if there is
        // none: source shop with currency hc gives hc, with an empty currency shop.
        ReportBoosterAmountChanged(offer.TriggeredBy, offer.Source, offer.UIName, paymentCurrency == "" ? offer.Source : paymentCurrency, rewards);
    }

    /// <summary>An offer was to be paid with money, and wasn't.</summary>
    public void SendIapEventPurchaseFailed(OfferReport offer, string reason, string paymentProvider, string paymentMethod) => ReportCustomEvent("purchase_failed", new Dictionary<string, object?>
    {
        ["triggered_by"] = offer.TriggeredBy,
        ["entity_source"] = "client_analytics_manager",
        ["source"] = offer.Source,
        ["item_type"] = VsqPaymentCurrency.real_money,
        ["offer_type"] = TypeOf(offer),
        ["ui_name"] = offer.UIName,
        ["price_usd"] = offer.PriceUser,
        ["price_local_currency"] = offer.PriceLocal,
        ["local_currency_type"] = offer.LocalCurrencyType,
        ["reason"] = reason,
        ["payment_method"] = paymentMethod,
        ["payment_provider"] = paymentProvider,
    });

    /// <summary>The player took rewards.</summary>
    public void Collect(
        string triggeredBy, string source, string uiName, IReadOnlyList<RewardData> rewards, string itemType = "", string offerName = "", string boosterSource = "")
    {
        // The summary gives the type, the amounts and the item list of the event; the single
        // rewards are still needed below for the boosters.
        var summary = new RewardSummary(rewards);
        // A type given by the caller goes before the one that the summary finds.
        if (itemType == "")
            itemType = summary.ItemType;
        // The ten arguments pick the overload that takes plain amounts. That one sends the event
        // and reports no boosters, which is why they follow separately.
        Collect(triggeredBy, source, itemType, uiName, summary.OfferType, summary.Hc, summary.SoftA, summary.SoftB, summary.OfferItems(), offerName);
        // Without a booster source of its own, the place where the rewards were taken is given for
        // both.
        ReportBoosterAmountChanged(triggeredBy, source, uiName, boosterSource == "" ? source : boosterSource, rewards);
    }

    /// <summary>
    /// Null is allowed and reports nothing; a single reward otherwise goes the way of a list of
    /// one.
    /// </summary>
    public void Collect(string triggeredBy, string source, string uiName, RewardData? reward, string offerName = "", string boosterSource = "")
    {
        if (reward != null)
            Collect(triggeredBy, source, uiName, [reward], offerName: offerName, boosterSource: boosterSource);
    }

    /// <summary>The player took the coins of a won level.</summary>
    public void CollectLevelReward(int coins) => Collect(VsqTriggeredBy.level_won, GetLevelUISource(), WonLevel, RewardData.Create(ERewardType.kGold, coins));

    /// <summary>The player took what is no reward of the game, like the tokens of an event.</summary>
    /// <param name="offerItems">All of it as JSON.</param>
    public void Collect(
        string triggeredBy, string source, string itemType, string uiName, string offerType, int hc, int softA, int softB, string offerItems, string offerName = "")
    {
        // A level's coins get the fixed name even if the caller gave another. Elsewhere a missing
        // name is joined from five values: end_event, lobby, hc, chest and single give
        // end_event_lobby_hc_chest_single, so collections alike in all five share a name.
        if (uiName == WonLevel)
            offerName = WonLevel;
        else if (offerName == "")
            offerName = $"{triggeredBy}_{source}_{itemType}_{uiName}_{offerType}";
        // Here the soft amounts are spelt soft_A and soft_B, while a purchase sends soft_a and
        // soft_b; keys of the two events can't be shared.
        ReportCustomEvent("collect", new Dictionary<string, object?>
        {
            ["triggered_by"] = triggeredBy,
            ["source"] = source,
            ["item_type"] = itemType,
            ["ui_name"] = uiName,
            ["offer_type"] = offerType,
            ["offer_name"] = offerName,
            ["hc"] = hc,
            ["soft_A"] = softA,
            ["soft_B"] = softB,
            ["offer_items"] = offerItems,
        });
    }

    /// <summary>The player has more boosters of these kinds.</summary>
    public void ReportBoosterAmountChanged(string triggeredBy, string source, string uiName, string boosterSource, IReadOnlyList<RewardData> added) =>
        ReportBoosters(triggeredBy, source, uiName, boosterSource, "added", added.Select(reward => (BoosterOf(reward.type), reward.num)));

    /// <summary>
    /// Entries of an unknown kind are removed before the conversion, so only known ones reach the
    /// overload for reward data.
    /// </summary>
    public void ReportBoosterAmountChanged(string triggeredBy, string source, string uiName, string boosterSource, IReadOnlyList<RewardModel> added) =>
        ReportBoosterAmountChanged(triggeredBy, source, uiName, boosterSource, RewardData.CreateFromRewardModel([.. added.Where(static reward => RewardData.IsKnown(reward.Key))]));

    /// <summary>The player has more or, with a negative change, fewer boosters of one kind.</summary>
    public void ReportBoosterAmountChanged(string triggeredBy, string source, string uiName, string boosterSource, EPropType type, int change) =>
        ReportBoosters(triggeredBy, source, uiName, boosterSource, change > 0 ? "added" : "sinked", [(type, Math.Abs(change))]);

    // One event for each kind; the id and the map of all kinds let the receiver put them together again.
    void ReportBoosters(string triggeredBy, string source, string uiName, string boosterSource, string action, IEnumerable<(EPropType Type, int Count)> changes)
    {
        // Keeps what counts as a booster, one entry for each name, because a repeated key would
        // make ToDictionary throw here or below. Counts are turned into amounts by MinutesOf:
        // where it gives 15 for a kind, a count of 2 is reported as 30. The direction isn't in the
        // number: the overload for one kind passes a change of -3 as 3 with the action sinked.
        var changed = changes.Where(change => IsReported(change.Type)).DistinctBy(change => change.Type.GetBoosterName())
            .ToDictionary(change => change.Type, change => change.Count * RewardSummary.MinutesOf(change.Type));
        // Made once for the call; an id made inside the loop would leave the events of one change
        // unconnected.
        var id = Guid.NewGuid().ToString();
        // Built before the loop, since each event carries the amounts of the whole change: two
        // kinds give two events with the same map.
        var items = AnalyticsExtensions.ConvertToJson(changed.ToDictionary(change => change.Key.GetBoosterName(), change => change.Value));
        // If no entry was kept, no event is sent.
        foreach (var (type, amount) in changed)
            ReportCustomEvent("booster_amount_changed", new Dictionary<string, object?>
            {
                ["event_name"] = "booster_amount_changed",
                ["booster_amount_changed_id"] = id,
                ["action"] = action,
                ["booster_type"] = type is EPropType.kTimeLimitedBox or EPropType.kTimeLimitedHole ? "time_limited" : "consumable",
                ["booster_name"] = type.GetBoosterName(),
                ["amount"] = amount,
                ["triggered_by"] = triggeredBy,
                ["source"] = source,
                ["ui_name"] = uiName,
                ["booster_source"] = boosterSource,
                ["booster_amount_changed_items"] = items,
            });
    }

    // What is told of an offer, whether it was seen or taken.
    Dictionary<string, object?> Describe(OfferReport offer, RewardSummary rewards) => new()
    {
        ["triggered_by"] = offer.TriggeredBy,
        ["ui_name"] = offer.UIName,
        ["source"] = offer.Source,
        ["item_type"] = ItemTypeOf(offer, rewards),
        ["offer_name"] = offer.ProductId,
        ["offer_items"] = rewards.OfferItems(),
        ["store_sku"] = offer.ProductId,
        ["payment_currency"] = offer.PaymentCurrency,
        ["price_usd"] = offer.PriceUser,
        ["price_local_currency"] = offer.PriceLocal,
        ["local_currency_type"] = offer.LocalCurrencyType,
        ["price_game_currency"] = offer.PriceGame,
        ["placement_id"] = PlacementOf(offer),
        ["hc"] = rewards.Hc,
        ["time_left"] = offer.TimeLeft,
        ["original_price"] = offer.OriginalPrice is >= 0f ? offer.OriginalPrice : offer.PriceUser,
        ["sale_description"] = offer.SaleDescription,
        ["sale_type"] = offer.SaleType,
        ["claim_limit"] = offer.ClaimLimit,
        ["feature_metadata"] = offer.FeatureMetadata,
        ["total_screws"] = TotalScrews,
        ["total_screws_left"] = TotalScrewsLeft,
    };

    static int CountPurchase(string productId)
    {
        // Without a product id there is no key to count under, and 0 says so.
        if (productId == "")
            return 0;
        // The count is raised before it is read, so it includes this purchase: a stored 2 becomes
        // 3, and 3 is sent. A product whose id changes begins a new count.
        var key = "purchase_claim_num_" + productId;
        CountUp(key);
        return Stored.GetInt(key);
    }

    static string TypeOf(OfferReport offer) => offer.IsSingle ? "single" : "bundle";

    /// <summary>
    /// The type given with the offer comes first; an empty one is found from its rewards.
    /// </summary>
    static string ItemTypeOf(OfferReport offer, RewardSummary rewards) => offer.ItemType == "" ? rewards.ItemType : offer.ItemType;

    /// <summary>
    /// Only an offer paid with a video has a placement, and the product id names it. For the others
    /// the key is present with null.
    /// </summary>
    static string? PlacementOf(OfferReport offer) => offer.PaymentCurrency == VsqPaymentCurrency.rewarded_video ? offer.ProductId : null;

    /// <summary>
    /// The three kinds named here are reported whatever PropTerms holds; any other needs an entry
    /// there that is marked as a booster, and one without an entry is left out.
    /// </summary>
    static bool IsReported(EPropType type) => type is EPropType.kRemoveBlock or EPropType.kTimeLimitedBox or EPropType.kTimeLimitedHole
        || PropTerms.Of(type) is { IsBooster: true };

    /// <summary>
    /// A reward without an entry in PropTerms becomes kNone instead of failing, and IsReported then
    /// judges it like any other kind.
    /// </summary>
    static EPropType BoosterOf(ERewardType type) => PropTerms.Of(type)?.Type ?? EPropType.kNone;
}
