/*
 * Turns season pass events into analytics reports. The constructor subscribes to the broadcaster,
 * and from then on reports are sent as events arrive, with no further calls from outside. A
 * milestone or bonus claim sends two reports, one of what was collected and one that describes the
 * season. TriggeredBy, Source and UiName are shared state, read when a claim is reported or the
 * extra data of a purchase is built, so they have to be set before that. The small helpers at the
 * end turn rewards, dates and numbers into text that doesn't depend on the device's language.
 */
using System.Globalization;
using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>Reports what players earn, claim and buy in the season pass.</summary>
public sealed class PassAnalytics
{
    /// <summary>
    /// AddCurrencies writes a property for each of these, in this order. They are compared with a
    /// reward's analytical key, not with its RewardType.
    /// </summary>
    static readonly string[] s_currencies = [Consts.HC, Consts.SOFT_A, Consts.SOFT_B, Consts.SOFT_C, Consts.SOFT_D, Consts.SOFT_E];

    public PassAnalytics()
    {
        var news = QuorvinVireo.Api.Broadcaster;
        // The two reports count milestones differently. The first milestone has index 0: here it
        // is sent as 1, while SendCollect sends 2 as its milestone property. Any tier but the free
        // one is reported as premium, PremiumPlus included.
        news.Add<PassMilestoneClaimedEvent>(claim =>
        {
            SendCollect(claim);
            SendRewardClaimed(claim.PassModel, claim.Tier == EPassTier.Free ? Consts.MILESTONE_FREE : Consts.MILESTONE_PREMIUM,
                claim.MilestoneData.IndexWithinMilestones + 1, claim.MilestoneData.GetMilestoneRewards(claim.Tier));
        });
        news.Add<PassTierPurchasedEvent>(purchase => SendPurchase(purchase.PassModel, purchase.PassTier));
        news.Add<PassSeasonStartedEvent>(start => CreateSeasonEvent(Consts.SEASON_PASS_STARTED, start.PassModel).Send());
        // The index in the event isn't sent. The report tells the progress by the season's
        // UnlockedCount at this moment.
        news.Add<PassMilestoneCompletedEvent>(reached => CreateSeasonEvent(Consts.SEASON_PASS_MILESTONE_COMPLETED, reached.PassModel).Send());
        news.Add<PassKeysCollectedEvent>(SendCollectKeys);
        news.Add<PassPromotionViewedEvent>(SendPromotionViewed);
        // The bonus milestone is numbered as the one after the last: in a season with 30
        // milestones it is 31.
        news.Add<PassBonusMilestoneClaimedEvent>(claim =>
        {
            var (season, rewards) = (claim.PassModel, claim.PassModel.BonusMilestone.Rewards);
            SendCollectBonusBank(season, rewards);
            SendRewardClaimed(season, Consts.BONUS_BANK, season.Milestones.MilestonesCount + 1, rewards);
        });
    }

    /// <summary>What led the player to the next claims and purchases.</summary>
    public ETriggeredBy TriggeredBy { get; set; }

    /// <summary>Where the player is; the pass's own window when nobody says it.</summary>
    public string? Source { get; set; }
    /// <summary>
    /// Goes into the extra data of a purchase. Claims don't use it, since they build their own UI
    /// names.
    /// </summary>
    public string? UiName { get; set; }

    /// <summary>
    /// An empty text counts as not set, just like null.
    /// </summary>
    string SourceText => string.IsNullOrEmpty(Source) ? Consts.SEASON_PASS_MAIN_SCREEN : Source;
    string UiNameText => string.IsNullOrEmpty(UiName) ? Consts.GOLD_PASS : UiName;

    /// <summary>
    /// A value without a case here gives null rather than an error, so a new trigger needs its own
    /// line to be named in claim reports. BuildPurchaseExtraData sends the enum's own name instead.
    /// </summary>
    string? TriggeredByText => TriggeredBy switch
    {
        ETriggeredBy.DirectWidget => Consts.DIRECT_WIDGET,
        ETriggeredBy.LevelWon => Consts.LEVEL_WON,
        ETriggeredBy.Manual => Consts.MANUAL,
        ETriggeredBy.Autospawn => Consts.AUTOSPAWN,
        ETriggeredBy.AppOpened => Consts.APP_OPENED,
        _ => null,
    };

    /// <summary>What goes with a purchase to the store, so that its report says the same.</summary>
    public PurchaseDetails BuildPurchaseExtraData(PassFeatureModel season, PassTierModel tier) => new()
    {
        TriggeredBy = TriggeredBy.ToString(),
        Source = SourceText,
        OfferType = Consts.SINGLE,
        UiName = UiNameText,
        ItemType = Consts.PASS,
        OfferItems = GetOfferItems(tier),
        HardCurrency = SumOf(Consts.HC, tier.ReadOnlyRewards),
        SoftCurrencyA = SumOf(Consts.SOFT_A, tier.ReadOnlyRewards),
        SoftCurrencyB = SumOf(Consts.SOFT_B, tier.ReadOnlyRewards),
        SoftCurrencyC = SumOf(Consts.SOFT_C, tier.ReadOnlyRewards),
        Custom = new Dictionary<string, object?> { ["FeatureMetadata"] = GetFeatureMetadata(season) },
    };

    /// <summary>
    /// Reports the rewards of the claimed row alone. For the free row of index 4 the UI name ends
    /// in "free_milestone_05" and the milestone property is 6.
    /// </summary>
    void SendCollect(PassMilestoneClaimedEvent claim)
    {
        var (season, milestone, rewards) = (claim.PassModel, claim.MilestoneData, claim.MilestoneData.GetMilestoneRewards(claim.Tier));
        var row = claim.Tier == EPassTier.Free ? "free" : Consts.PREMIUM;
        // The offer name repeats types and the metadata adds them up: rewards of type a, a and b
        // give the name "a_a_b", but two entries in the metadata. A single reward, or none, is
        // reported as single and not as a bundle.
        var report = new AnalyticalEvent(Consts.COLLECT)
            .AddProperty(Consts.TRIGGERED_BY, TriggeredByText)
            .AddProperty(Consts.SOURCE, SourceText)
            .AddProperty(Consts.ITEM_TYPE, ItemTypeOf(rewards))
            .AddProperty(Consts.UI_NAME, Text($"season_pass_{row}_milestone_{milestone.IndexWithinMilestones + 1:D2}"))
            // It has been counted so from the beginning.
            .AddProperty(Consts.MILESTONE, milestone.IndexWithinMilestones + 2)
            .AddProperty(Consts.OFFER_TYPE, rewards.Count > 1 ? Consts.BUNDLE : Consts.SINGLE)
            .AddProperty(Consts.OFFER_NAME, string.Join('_', rewards.Select(reward => reward.RewardType)))
            .AddProperty(Consts.OFFER_ITEMS_METADATA, TotalsOf(rewards));
        // The chain is broken here because AddCurrencies writes into this same report and returns
        // nothing. The report must not be sent before it.
        AddCurrencies(report, rewards);
        report
            .AddProperty(Consts.FEATURE_METADATA, GetFeatureMetadata(season))
            .AddProperty(Consts.TIME_LEFT, GetTimeLeft(season))
            .AddProperty(Consts.IS_WIDGET_FALLBACK, season.IsWidgetFallback)
            .AddProperty(Consts.IS_POPUP_FALLBACK, season.IsPopupFallback)
            .Send();
    }

    /// <summary>
    /// Unlike SendCollect, this has a fixed offer name and carries no milestone number, currency
    /// sums or fallback flags.
    /// </summary>
    void SendCollectBonusBank(PassFeatureModel season, IReadOnlyList<RewardModel> rewards) => new AnalyticalEvent(Consts.COLLECT)
        .AddProperty(Consts.TRIGGERED_BY, TriggeredByText)
        .AddProperty(Consts.SOURCE, SourceText)
        .AddProperty(Consts.ITEM_TYPE, ItemTypeOf(rewards))
        .AddProperty(Consts.UI_NAME, "season_pass_premium_bonus_bank")
        .AddProperty(Consts.OFFER_TYPE, rewards.Count > 1 ? Consts.BUNDLE : Consts.SINGLE)
        .AddProperty(Consts.OFFER_NAME, "season_pass_premium_bonus_bank")
        .AddProperty(Consts.OFFER_ITEMS_METADATA, TotalsOf(rewards))
        .AddProperty(Consts.FEATURE_METADATA, GetFeatureMetadata(season))
        .AddProperty(Consts.TIME_LEFT, GetTimeLeft(season))
        .Send();

    /// <summary>
    /// Keys are reported as won in the main level, whatever TriggeredBy and Source say at the time.
    /// The amount is what was just collected, not the total that the event also carries.
    /// </summary>
    static void SendCollectKeys(PassKeysCollectedEvent collected) => new AnalyticalEvent(Consts.COLLECT)
        .AddProperty(Consts.TRIGGERED_BY, Consts.LEVEL_WON)
        .AddProperty(Consts.SOURCE, Consts.MAIN_LEVEL)
        .AddProperty(Consts.ITEM_TYPE, Consts.SEASON_PASS_KEYS)
        .AddProperty(Consts.UI_NAME, Consts.SEASON_PASS_KEYS)
        .AddProperty(Consts.OFFER_TYPE, Consts.SINGLE)
        .AddProperty(Consts.OFFER_NAME, Consts.SEASON_PASS_KEYS)
        .AddProperty(Consts.OFFER_ITEMS, JsonConvert.SerializeObject(new Dictionary<string, int> { [Consts.SEASON_PASS_KEYS] = collected.KeysAmount }))
        .Send();

    /// <summary>
    /// The event brings its own origin, so a viewed promotion neither reads nor changes the
    /// properties above.
    /// </summary>
    static void SendPromotionViewed(PassPromotionViewedEvent view) => new AnalyticalEvent(Consts.PROMOTION_VIEWED)
        .AddProperty(Consts.TRIGGERED_BY, view.TriggeredBy)
        .AddProperty(Consts.SOURCE, view.Source)
        .AddProperty(Consts.UI_NAME, view.UiName)
        .Send();

    /// <summary>
    /// The origin is fixed here. What the properties said at the time of buying travels with the
    /// purchase through BuildPurchaseExtraData.
    /// </summary>
    static void SendPurchase(PassFeatureModel season, PassTierModel tier)
    {
        // Stays null when the tier has no store ID or no metadata is found for it. The local price
        // and currency are then null, while the dollar price still comes from the tier.
        var item = tier.IapId is { Length: > 0 } id && IAP_PurchaseAction.TryGetMetadata(id, out var known) ? known : null;
        var report = new AnalyticalEvent(Consts.PURCHASE)
            .AddProperty(Consts.TRIGGERED_BY, Consts.DIRECT_WIDGET)
            .AddProperty(Consts.SOURCE, Consts.SEASON_PASS_MAIN_SCREEN)
            .AddProperty(Consts.ITEM_TYPE, Consts.SEASON_PASS_PREMIUM)
            .AddProperty(Consts.OFFER_TYPE, Consts.BUNDLE)
            .AddProperty(Consts.UI_NAME, Consts.SEASON_PASS_PREMIUM)
            .AddProperty(Consts.OFFER_NAME, Consts.SEASON_PASS_PREMIUM)
            .AddProperty(Consts.OFFER_ITEMS_METADATA, GetOfferItems(tier))
            .AddProperty(Consts.STORE_SKU, tier.IapId)
            .AddProperty(Consts.PAYMENT_CURRENCY, Consts.REAL_MONEY)
            .AddProperty(Consts.PRICE_USD, tier.PriceUSD)
            .AddProperty(Consts.PRICE_LOCAL_CURRENCY, item?.Price.ToString(CultureInfo.InvariantCulture))
            .AddProperty(Consts.LOCAL_CURRENCY_TYPE, item?.Currency)
            .AddProperty(Consts.PRICE_GAME_CURRENCY, 0f)
            .AddProperty(Consts.PLACEMENT_ID, null);
        // Counts the rewards that come with the tier itself, not those of the milestones that it
        // opens.
        AddCurrencies(report, tier.ReadOnlyRewards);
        report
            .AddProperty(Consts.TIME_LEFT, GetTimeLeft(season))
            .AddProperty(Consts.IS_WIDGET_FALLBACK, season.IsWidgetFallback)
            .AddProperty(Consts.IS_POPUP_FALLBACK, season.IsPopupFallback)
            .AddProperty(Consts.FEATURE_METADATA, GetFeatureMetadata(season))
            .Send();
    }

    /// <summary>
    /// The caller passes the milestone number as it is to be sent, counted from 1. Nothing is added
    /// here.
    /// </summary>
    static void SendRewardClaimed(PassFeatureModel season, string type, int milestone, IReadOnlyList<RewardModel> rewards) =>
        CreateSeasonEvent(Consts.SEASON_PASS_REWARD_CLAIMED, season)
            .AddProperty(Consts.SEASON_PASS_REWARD_CLAIMED_TYPE, type)
            .AddProperty(Consts.SEASON_PASS_REWARD_CLAIMED_MILESTONE, milestone)
            .AddProperty(Consts.SEASON_PASS_REWARD_CLAIMED_PROP, TotalsOf(rewards))
            .Send();

    /// <summary>
    /// Builds the description of the season that the reports of start, completed milestone and
    /// claimed reward share; the caller adds its own properties and sends it. Progress is read at
    /// the call, so the event must be broadcast after the model has changed. A milestone with an
    /// empty row is missing from that row's list, because AmountsOf gives null for it and
    /// ByMilestone drops nulls.
    /// </summary>
    static AnalyticalEvent CreateSeasonEvent(string name, PassFeatureModel season) => new AnalyticalEvent(name)
        .AddProperty(Consts.SEASON_PASS_EVENT_ID, "season_pass_" + season.ID)
        .AddProperty(Consts.SEASON_PASS_START_TIME, Date(season.CurrentStartDate))
        .AddProperty(Consts.SEASON_PASS_END_TIME, Date(season.CurrentEndDate))
        .AddProperty(Consts.SEASON_PASS_SEGMENT, season.Segment)
        .AddProperty(Consts.SEASON_PASS_MILESTONES_TARGET, season.Milestones.MilestonesCount)
        .AddProperty(Consts.SEASON_PASS_COLLECTIBLES_TARGET, season.Milestones.LastMilestonePoints)
        .AddProperty(Consts.SEASON_PASS_COLLECTIBLES_TARGETS_BY_MILESTONE, ByMilestone(season, static milestone => milestone.BarRequired))
        .AddProperty(Consts.SEASON_PASS_FREE_REWARDS, ByMilestone(season, static milestone => AmountsOf(milestone.FreeRewards)))
        .AddProperty(Consts.SEASON_PASS_PREMIUM_REWARDS, ByMilestone(season, static milestone => AmountsOf(milestone.PremiumRewards)))
        .AddProperty(Consts.SEASON_PASS_MILESTONES_COMPLETED, season.Milestones.UnlockedCount);

    /// <summary>Something for each milestone; those that have nothing are left out.</summary>
    static string ByMilestone(PassFeatureModel season, Func<PassMilestoneModel, object?> describe) => JsonConvert.SerializeObject(season.Milestones.Milestones
        .Select((milestone, i) => (Name: Text($"milestone_{i + 1:D2}"), Value: describe(milestone)))
        .Where(entry => entry.Value != null)
        .ToDictionary(entry => entry.Name, entry => entry.Value));

    /// <summary>
    /// The property names of this anonymous object become the JSON keys, so renaming one changes
    /// the reports.
    /// </summary>
    static string GetFeatureMetadata(PassFeatureModel season) => JsonConvert.SerializeObject(new
    {
        total_milestone = season.Milestones.MilestonesCount,
        milestone_cap = season.Milestones.GetRightValuePoints(season.TotalPoints),
        pass_id = season.ID,
    });

    /// <summary>
    /// Lists the rows that the tier opens with a count of 1, then its own rewards with their
    /// amounts. BuyAll isn't a row, so it is listed as both premium and premium plus.
    /// </summary>
    static string GetOfferItems(PassTierModel tier)
    {
        var items = new Dictionary<string, int>();
        if (tier.TierType is EPassTier.Premium or EPassTier.BuyAll)
            items[Consts.PREMIUM] = 1;
        if (tier.TierType is EPassTier.PremiumPlus or EPassTier.BuyAll)
            items[Consts.PREMIUM_PLUS] = 1;
        foreach (var reward in tier.ReadOnlyRewards)
            items[reward.RewardType] = reward.Config.GetAmount();
        return JsonConvert.SerializeObject(items);
    }

    /// <summary>
    /// Whole seconds, with fractions cut off: 90.7 gives 90. The cap comes before the cast, because
    /// a double above 2147483647 has no matching int; a season of some 70 years or more would reach
    /// it.
    /// </summary>
    static int GetTimeLeft(PassFeatureModel season) => (int)Math.Min(season.TimeLeft.TotalSeconds, int.MaxValue);

    /// <summary>
    /// The empty case must come first, since (0, 0) would also match the second and be called a
    /// booster. Of three rewards, three of hard currency give HC, one or two give a bundle, and
    /// none gives a booster, even if they are other currencies.
    /// </summary>
    static string ItemTypeOf(IReadOnlyList<RewardModel> rewards) => (rewards.Count, rewards.Count(reward => reward.RewardType == Consts.HC)) switch
    {
        (0, _) => Consts.PASS,
        (_, 0) => Consts.BOOSTER,
        var (all, hard) => all == hard ? Consts.HC : Consts.BUNDLE,
    };

    /// <summary>
    /// No rewards give "{}" here, where AmountsOf alone gives null.
    /// </summary>
    static string TotalsOf(IReadOnlyList<RewardModel> rewards) => JsonConvert.SerializeObject(AmountsOf(rewards) ?? []);

    /// <summary>
    /// Adds up rewards of the same type, so 50 and 100 of one type become 150. Without the
    /// grouping, ToDictionary would throw on the repeated type.
    /// </summary>
    static Dictionary<string, int>? AmountsOf(IReadOnlyList<RewardModel> rewards) => rewards.Count == 0
        ? null
        : rewards.GroupBy(reward => reward.RewardType).ToDictionary(same => same.Key, same => same.Sum(reward => reward.GetIntegerValue()));

    /// <summary>
    /// A currency that isn't among the rewards is still written, with 0.
    /// </summary>
    static void AddCurrencies(AnalyticalEvent report, IReadOnlyList<RewardModel> rewards)
    {
        foreach (var currency in s_currencies)
            report.AddProperty(currency, SumOf(currency, rewards));
    }

    /// <summary>
    /// Rewards without an analytical key are skipped, and an empty list gives 0. Sum throws if the
    /// total doesn't fit an int.
    /// </summary>
    static int SumOf(string currency, IReadOnlyList<RewardModel> rewards) =>
        rewards.Where(reward => reward.TryGetAnalyticalKey(out var own) && own == currency).Sum(reward => reward.GetIntegerValue());

    /// <summary>
    /// The invariant culture keeps the device's calendar and separators out of the date.
    /// </summary>
    static string Date(DateTime date) => date.ToString(Consts.DATE_FORMAT, CultureInfo.InvariantCulture);

    /// <summary>
    /// Taking a FormattableString puts off the formatting until the culture is chosen; a string
    /// parameter would arrive already formatted for the device. With D2, 5 becomes "05".
    /// </summary>
    static string Text(FormattableString text) => FormattableString.Invariant(text);
}
