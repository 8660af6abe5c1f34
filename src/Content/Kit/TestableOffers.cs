/*
 * Packs a fixed set of bundles and offers as JSON text inside one config object. Offers name their
 * bundles by id, so the two texts have to be changed together. The compiler sees only strings: a
 * misspelt key or id, or a missing bracket, comes to light no sooner than when the text is read.
 */
using Kit;

namespace Content;

/// <summary>Offers with which the windows are tried out, paid with play money.</summary>
sealed class TestableOffers : IBundleAuthor
{
    /// <summary>
    /// The sale text is written by hand and has to follow the prices: 200 instead of 400 is "-50%".
    /// Small, middle and large are built for comparison: 800 coins for 100, 2000 for 290, 9000 for
    /// 300, so ten more than the middle one buys more than four times as much. Gift, video and cash
    /// also give points for the bar of the endless offer, under the same key, "test_stars".
    /// </summary>
    const string Bundles = """
        {"bundles": [
            {"bundleId": "test_gift", "totalMaxClaims": 1, "barPointsKey": "test_stars", "barPointsAmount": 5,
                "rewards": [{"rewardType": "coins", "iconId": "Gold_001", "arguments": ["50"]}]},
            {"bundleId": "test_video", "priceType": "rv", "totalMaxClaims": 1, "barPointsKey": "test_stars", "barPointsAmount": 10,
                "rewards": [{"rewardType": "gems", "iconId": "Gold_gift", "arguments": ["5"]}]},
            {"bundleId": "test_cash", "priceType": "cash", "priceAmount": "100", "totalMaxClaims": 1, "barPointsKey": "test_stars", "barPointsAmount": 30,
                "rewards": [{"rewardType": "coins", "iconId": "Gold_003", "arguments": ["1500"]}, {"rewardType": "gems", "iconId": "Gold_gift", "arguments": ["20"]}]},

            {"bundleId": "test_personal", "priceType": "cash", "priceAmount": "400", "salePriceType": "cash", "salePriceAmount": "200", "onSale": true, "saleText": "-50%",
                "totalMaxClaims": 1,
                "rewards": [{"rewardType": "coins", "iconId": "Gold_005", "arguments": ["5000"]}, {"rewardType": "tickets", "iconId": "booster_refresh", "arguments": ["3"]}]},

            {"bundleId": "test_daily", "claimCooldown": 1, "claimCooldownType": "minutes",
                "rewards": [{"rewardType": "cash", "iconId": "Gold_004", "arguments": ["300"]}]},
            {"bundleId": "test_small", "priceType": "cash", "priceAmount": "100",
                "rewards": [{"rewardType": "coins", "iconId": "Gold_002", "arguments": ["800"]}]},
            {"bundleId": "test_middle", "priceType": "cash", "priceAmount": "290",
                "rewards": [{"rewardType": "coins", "iconId": "Gold_003", "arguments": ["2000"]}]},
            {"bundleId": "test_large", "priceType": "cash", "priceAmount": "300", "extraBadge": true, "extraBadgeText": "Best value",
                "rewards": [{"rewardType": "coins", "iconId": "Gold_006", "arguments": ["9000"]}]}
        ]}
        """;

    /// <summary>
    /// The key is the id of the offer. One round of the endless offer brings 5 + 10 + 30 = 45
    /// points: enough for the milestone at 20, but the one at 60 takes the gift and the video of a
    /// second round, 45 + 5 + 10. The two offers with a duration of -1 also switch off the timer,
    /// the widget and the window on trigger. Small, middle and large serve two offers, so a change
    /// to one of them shows in both.
    /// </summary>
    static readonly Dictionary<string, string> s_offers = new()
    {
        ["test_personal"] = """
            {"base": {"duration": 24, "window": {"headerText": "For you", "subheaderText": "Half the price, today only!"}, "widget": {"widgetParentIds": ["top-left"]}},
            "purchaseBundleIds": ["test_personal"], "autoCloseAfterPurchase": true}
            """,
        ["test_decoy"] = """
            {"base": {"duration": 24, "theme": "decoy", "totalMaxClaims": 1,
                "window": {"headerText": "Choose one", "subheaderText": "Which one would you like?"}, "widget": {"widgetParentIds": ["top-left"]}},
            "purchaseBundleIds": ["test_small", "test_middle", "test_large"], "claimedType": "Any", "autoCloseAfterPurchase": true}
            """,
        ["test_endless"] = """
            {"base": {"duration": 24, "theme": "endless",
                "window": {"headerText": "Endless gifts", "subheaderText": "Take one, and the next one opens!"}, "widget": {"widgetParentIds": ["top-left"]}},
            "purchaseBundleIds": ["test_gift", "test_video", "test_cash"], "autoRepeatBundles": true, "lockBundlesInSequence": true, "claimedType": "Never",
            "progressBar": {"enabled": true, "pointsKey": "test_stars", "milestones": [
                {"points": 20, "rewards": [{"rewardType": "gems", "iconId": "Gold_gift", "arguments": ["10"]}]},
                {"points": 60, "rewards": [{"rewardType": "coins", "iconId": "Gold_004", "arguments": ["3000"]}]}]}}
            """,
        ["test_daily"] = """
            {"base": {"duration": -1, "window": {"headerText": "Play money", "showWindowOnTrigger": false, "showTimerOnWindow": false}, "widget": {"showWidget": false}},
            "purchaseBundleIds": ["test_daily"]}
            """,
        ["test_coins"] = """
            {"base": {"duration": -1, "window": {"showWindowOnTrigger": false, "showTimerOnWindow": false}, "widget": {"showWidget": false}},
            "purchaseBundleIds": ["test_small", "test_middle", "test_large"]}
            """,
    };

    /// <summary>
    /// The braces without "new" write an entry into the dictionary that the config already has, so
    /// its constructor must have made one. The offers, by contrast, are assigned as a whole in
    /// place of what was there.
    /// </summary>
    public void Pack(Package package) => package.Bundle("QuorvinVireo").Add(
        nameof(QvoTestableOffersConfig),
        new QvoTestableOffersConfig { _purchaseBundlesConfigs = { ["test_bundles"] = Bundles }, _variantConfigs = s_offers },
        nameof(QvoTestableOffersConfig));
}
