/*
 * Plays a named flow on a running game and compares the analytics events it causes with a written
 * list. Each row names a flow in s_flows, the fields to look at and the expected lines. The test
 * goes to level 5, hands out coins and only then listens, so the preparation leaves no lines. Note
 * turns each event into one line in _sent, and at the end Put fills the amounts from the game's
 * settings into the expected text.
 */
using System.Globalization;
using Bench;
using Game;
using Kit;
using Services;

namespace Tests;

/// <summary>What the studio hears of a player, from the presses to the reports.</summary>
public sealed class ReportFlowTests : IDisposable
{
    const string Product = "tovrel.kandor.bundle_2";

    /// <summary>
    /// The flows are static and take the test instance, because each row runs on a new instance
    /// with its own game. A row whose name is not a key here fails at the lookup.
    /// </summary>
    static readonly Dictionary<string, Action<ReportFlowTests>> s_flows = new()
    {
        ["win"] = static flow =>
        {
            flow._game.Levels.Over(true);
            // The start of the next level belongs to the expected reports, so the flow lasts until
            // the new board is there.
            flow._game.AwaitBoard();
        },
        ["lose"] = static flow =>
        {
            flow.Lose();
            flow._game.Await<LevelRevivePopup>()._closeButton!.Click();
            flow._game.Await<LevelLosePopup>()._closeButton!.Click();
            // The last popup is only awaited and not closed: its appearance gives the final
            // screen_view line.
            flow._game.Await<LevelRetryPopup>();
        },
        ["revive for coins"] = static flow =>
        {
            flow.Lose();
            flow._game.Await<LevelRevivePopup>()._reviveUsingBox.Click();
            // The click only asks for the revival. The flow has to wait until the level is no
            // longer over, or the purchase might not have been reported yet.
            flow._game.Await(() => !flow._game.Context.IsOver);
        },
        ["revive for a video"] = static flow =>
        {
            flow.Lose();
            flow._game.Await<LevelRevivePopup>()._addHoleRvButton.Click();
            flow._game.Await(() => !flow._game.Context.IsOver);
        },
        ["revive by an offer"] = static flow =>
        {
            // The offers and the store get ready in their own time, and the steps below need both.
            flow._game.Await(() => GenericOffers.TryGetOffer("revive", out _) && LocalStore.Current.IsReady);
            var offer = GenericOffers.Offers["revive"];
            // The activation date is entered by hand so that the offer can switch on now, before
            // the loss opens the popup that shows it.
            offer.AddActivationDate("test", VireoTime.Now);
            offer.TrySwitchActiveState();
            LocalStore.Current.Answer = PurchaseFailure.None;
            flow.Lose();
            var revive = flow._game.Await<LevelRevivePopup>();
            // The offer's part of the popup may appear later than the popup itself, and its buy
            // view is looked up only after that.
            flow._game.Await(() => revive._offerRoot.IsActive);
            revive._offerRoot.GetInChildren<PurchaseBundleView>()!.OnClickBuy();
            flow._game.Await(() => !flow._game.Context.IsOver);
        },
        ["buy a product"] = static flow => flow.Buy(PurchaseFailure.None),
        ["fail to buy a product"] = static flow => flow.Buy(PurchaseFailure.PaymentDeclined),
        ["finish a task of the week"] = static flow =>
        {
            Assert.True(ScopeRegistry.Instance.TryResolveInScope<WeeklyManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var weekly));
            // The task asks for three uses. The calls bring it to 2, 3 and 4, so the second one
            // finishes it and the third must not report it again.
            weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 2);
            weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 1);
            weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 1);
        },
        ["buy a broom and use it"] = static flow =>
        {
            PropMediator.Show(EPropType.kCleanScrews);
            flow._game.Await<PropView>()._popup._buyButton.Click();
            // Buying closes the window. Using the broom only after that keeps the added and the
            // used one in the order that the row expects.
            flow._game.Await(() => !PropMediator.s_view.IsOpen);
            RunningGame.Find<PowerupInteractionController>().UseProp(EPropType.kCleanScrews, useCount: 1, propReport: true);
        },
    };

    readonly RunningGame _game = new();
    readonly List<string> _sent = [];
    string[] _fields = [];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A line holds the event's name and then the values of the listed fields, in their order.
    /// Fields without a value leave no gap: with "level_id triggered_by revive hc source", the line
    /// "gameplay_start main_6" says that only level_id had one.
    /// </summary>
    [Theory]
    [InlineData("win", "level_id triggered_by revive hc source", """
        gameplay_end main_5 complete 0
        collect main_5 level_won {win} main_level
        gameplay_start main_6
        """)]
    [InlineData("lose", "triggered_by ui_name revive fail_reason total_screws_left", """
        screen_view direct_widget revive 16
        screen_view direct_widget revive_screen_coins_rv 16
        screen_view direct_widget level_failed_are_you_sure_screen_coins_rv 16
        gameplay_end level_failed 0 out_of_space
        screen_view level_failed level_failed_retry_screen 0
        """)]
    [InlineData("revive for coins", "offer_name payment_currency price_game_currency claim_number", """
        screen_view Result_Level_Coins rewarded_video 0 1
        screen_view revive_screen_coins_rv hc {revive} 1
        purchase Result_Level_Revive hc {revive} 1
        """)]
    [InlineData("revive for a video", "offer_name payment_currency price_game_currency claim_number", """
        screen_view Result_Level_Coins rewarded_video 0 1
        screen_view revive_screen_coins_rv hc {revive} 1
        purchase Result_Level_Revive rewarded_video 0 1
        """)]
    [InlineData("revive by an offer", "product_id result ui_name payment_currency booster_name amount", """
        screen_view revive rewarded_video
        screen_view revive_screen_coins_rv hc
        purchase_requested tovrel.kandor.offer_revive
        store_purchase tovrel.kandor.offer_revive purchased
        purchase revive real_money
        booster_amount_changed revive booster_hammer {offer}
        """)]
    [InlineData("buy a product", "offer_name product_id result payment_currency price_usd claim_number booster_name amount booster_source", """
        screen_view tovrel.kandor.bundle_2 real_money 9.99 1
        purchase_requested tovrel.kandor.bundle_2
        store_purchase tovrel.kandor.bundle_2 purchased
        purchase tovrel.kandor.bundle_2 real_money 9.99 1
        booster_amount_changed booster_hammer {product} iap
        booster_amount_changed booster_clean {product} iap
        booster_amount_changed booster_refresh {product} iap
        """)]
    [InlineData("fail to buy a product", "offer_name product_id result reason payment_provider price_usd", """
        screen_view tovrel.kandor.bundle_2 9.99
        purchase_requested tovrel.kandor.bundle_2
        store_purchase tovrel.kandor.bundle_2 PaymentDeclined
        purchase_failed PaymentDeclined iap 9.99
        """)]
    [InlineData("finish a task of the week", "mission_name type mission_spark sparks_collected", """
        mission_end Use the hammer 3 times booster_use 5 5
        """)]
    [InlineData("buy a broom and use it", "offer_name offer_items payment_currency price_game_currency action amount booster_source", """
        purchase Prop_Clean_Reward {"booster_clean":{brooms}} hc {price of brooms}
        booster_amount_changed added {brooms} hc
        booster_amount_changed sinked 1 main_level
        """)]
    public void Each_thing_that_the_player_does_is_reported_once(string flow, string fields, string reports)
    {
        _game.GoTo(5);
        // These coins pay for the revival and the brooms.
        GameData.Instance.SetPropCount(EPropType.kGold, 1000, saveToCloud: false);
        // Note reads the fields at every event, so they must be set before it is attached.
        _fields = fields.Split(' ');
        // The reward is read before the flow runs, because a win moves the game on to the next
        // level and its context.
        var win = _game.Context.Reward;
        LocalAnalytics.Current.Recorded += Note;
        s_flows[flow](this);
        // Nothing comes a second time.
        _game.App.Run(1f);

        var brooms = PropBoostersConfig.Read().Find(EPropType.kCleanScrews)!.Value;
        Put("win", () => win);
        Put("revive", () => LevelRevive.Price);
        Put("offer", static () => GenericOffers.Offers["revive"].BundleModels[0].RewardModels.Single(static reward => reward.RewardType == "booster_hammer").GetIntegerValue());
        Put("product", static () => Products.Find(Product)!.GoldRewards.Single(static reward => reward.type == ERewardType.kPropAddHole).num);
        Put("brooms", () => brooms.Amount);
        Put("price of brooms", () => brooms.Price);
        // The raw strings in the rows keep the line breaks of the source, so the comparison holds
        // only while this source is saved with plain "\n" breaks.
        Assert.Equal(reports, string.Join('\n', _sent));

        // What the designers set stands by its name in the reports above.
        void Put(string name, Func<int> number)
        {
            // The number is asked for only if the row names it, since the offer need not exist in
            // other flows. The braces belong to the search, so "brooms" finds {brooms} but leaves
            // {price of brooms} alone.
            if (reports.Contains($"{{{name}}}", StringComparison.Ordinal))
                reports = reports.Replace($"{{{name}}}", number().ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
        }
    }

    // How main levels go is also told another way, and offers say at any moment why they don't come.
    void Note(string name, IReadOnlyDictionary<string, object?> values)
    {
        // The event's own value comes first, and a parameter that goes along with every event
        // fills in if it is missing or null. Empty results are dropped, but a zero stays as "0".
        // The name is put in front after that, so it is never filtered.
        if (!name.StartsWith("level_", StringComparison.Ordinal) && name != "PopupFailed")
            _sent.Add(string.Join(' ', _fields.Select(field => Convert.ToString(values.GetValueOrDefault(field) ?? LocalAnalytics.Current.PredefinedParams.GetValueOrDefault(field), CultureInfo.InvariantCulture)).Where(static value => value != "").Prepend(name)));
    }

    void Lose()
    {
        var player = new BoardPlayer(_game.App, _game.Context);
        for (var moves = 0; moves < 2; moves++)
            player.Move();
        _game.App.Run(2f);
        // The loss is declared by this call and doesn't depend on the moves, which only make sure
        // that the level has been played.
        _game.Levels.Over(false);
    }

    void Buy(PurchaseFailure answer)
    {
        _game.Await(() => LocalStore.Current.IsReady);
        // The answer decides how the purchase ends, so it must be set before the click: None lets
        // it succeed, and another value becomes the reported reason.
        LocalStore.Current.Answer = answer;
        var card = new SceneObject("card", new RectTransform());
        // No template stands behind this card, so the fields that Show and the click rely on are
        // filled by hand. The 9.99 comes back as price_usd in the rows.
        var product = card.Add<StoreProduct>(product =>
        {
            (product.product_id, product.product_price, product.isUsePurchaseAction) = (Product, 9.99f, true);
            (product.btn_buy, product.lbl_price) = (card.Add<Button>(), card.Add<Text>());
        });
        // Both reports are switched on here; the first gives the screen_view line before anything
        // is bought.
        product.Show(GameIAPMgr.Instance.GetProduct(Product), onPurchased: null, isReportViewed: true, isReportPurchased: true);
        product.btn_buy.Click();
        // The store's answer and the rewards follow after the click, so time has to pass before
        // the reports are compared.
        _game.App.Run(2f);
    }
}
