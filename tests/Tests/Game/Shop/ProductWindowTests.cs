/*
 * Opens the selling windows on the game's interface and checks what their cards show, charge,
 * report and give. The constructor builds the game anew for each test, starts adverts, purchases
 * and the offers' API and waits until that is ready; TestPlayer then moves time on. Tests set
 * LocalStore.Current.Answer to let the store decide at once; without it the store's own buy button
 * has to be clicked. Open shows a window and returns its view, and CloseThanks clears the reward
 * popups before the next purchase.
 */
using System.Globalization;
using Content;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>The windows that sell the game's own products, as they ship.</summary>
public sealed class ProductWindowTests : IDisposable
{
    readonly TestPlayer _player = new();

    /// <summary>
    /// The order counts: configuration and interface come first, then the installers, and only then
    /// the managers that Begin. The purchase type is set before Initialize, and frames run until
    /// its task has completed.
    /// </summary>
    public ProductWindowTests()
    {
        App.Current.SetState(new LocalConfig());
        new Template("interface", StartScenes.Interface()).Copy();
        // Gathered on a dormant object, since the running game is the template's copy and not this
        // one.
        var game = SceneObject.Dormant("game");
        game.Add<ProjectInstaller>();
        game.Add<ClientInstaller>();
        game.Add<EngagementFeaturesInstaller>();
        game.Add<VireoInstaller>();
        game.Add<LobbyUiInstaller>(installer => installer._rewardViewVariantProvider = RewardWidgets.Variants());
        PopupCanvas.Make().Transform.SetParent(game.Transform, keepWorld: false);
        new Template("game", game).Copy();
        GameData.Instance.SetCurId(30, saveToCloud: false);
        Holdings.Adverts.Begin();
        GameIAPMgr.Instance.Begin();
        KitRewards.Register(QuorvinVireo.Api);
        QuorvinVireo.Api.SetPurchaseType("iap", new IAP_PurchaseAction());
        var start = QvoCoreApi.Initialize(QuorvinVireo.Api);
        Assert.True(App.Current.RunUntil(() => start.IsCompleted));
        _player.Run(2f);
    }

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// Reopens the shop for each product, because a purchase changes which cards it has, and
    /// matches the amounts on the card with the change in Holdings.
    /// </summary>
    [Fact]
    public void Each_card_gives_what_it_shows_also_when_its_window_has_closed_before_the_store_answers()
    {
        var products = Open<ShopView>(ShopMediator.s_view).Object.GetAllInChildren<StoreProduct>().Select(card => card.product_id).ToArray();
        Assert.Equal(13, products.Length);
        // The beginner pack is for those who have bought nothing.
        foreach (var product in products.OrderByDescending(GameIAPMgr.BeginnerPacks.Contains))
        {
            var card = Open<ShopView>(ShopMediator.s_view).Object.GetAllInChildren<StoreProduct>().Single(card => card.product_id == product);
            var promised = card.Object.GetAllInChildren<RewardItem>().Select(item => item.Amount!.Value);
            var before = Holdings.Now();

            card.btn_buy.Click();
            // The window goes while the store is still asking, so delivery can't depend on the
            // card.
            UIManager.Instance.CloseUI(ShopMediator.s_view);
            _player.Run(0.5f);
            App.Current.Scenes.FindObject("buy")!.Get<Button>()!.Click();
            _player.Run(3f);
            CloseThanks();

            // Since lists rewards in the order of s_counted, so the card has to show them in that
            // order too. The advert-free reward is left out of the comparison, and the product's
            // id stands in front to name the one that fails.
            Assert.Equal(
                $"{product}: {string.Join(' ', promised)}",
                $"{product}: {string.Join(' ', Holdings.Since(before).Where(reward => reward.type != ERewardType.kNoAdsAndSkipRV).Select(reward => RewardData.GetRewardNumberStr(reward.type, reward.num, "x", "")))}");
        }
        // What can be had once is gone.
        Assert.Equal(
            ["bundle_3", "bundle_4", "bundle_2", "coin_1", "coin_2", "coin_3", "coin_4", "coin_5", "coin_6"],
            Open<ShopView>(ShopMediator.s_view).Object.GetAllInChildren<StoreProduct>().Select(card => card.product_id["tovrel.kandor.".Length..]));
        Assert.Empty(_player.Errors);
    }

    [Fact]
    public void The_player_is_thanked_over_the_window_that_has_sold()
    {
        LocalStore.Current.Answer = PurchaseFailure.None;
        var shop = Open<ShopView>(ShopMediator.s_view);
        var popups = App.Current.Scenes.FindAll<PopupViewManager>().Single();
        // Kept to prove that the popups, raised above the shop for the thanks, sink back to where
        // they were.
        var order = popups.SortingOrder;
        var card = shop._content.FindStoreProduct("tovrel.kandor.coin_6")!;
        card.btn_buy.Click();
        _player.Run(2f);
        Assert.True(popups.SortingOrder > shop.Get<CRendererOrder>()!.Order);
        Assert.Same(card._contents!._best!.Icon!.Sprite, App.Current.Scenes.FindAll<RewardView>().Single()._icon!.Sprite);
        CloseThanks();
        Assert.Equal(order, popups.SortingOrder);
    }

    /// <summary>
    /// The popup's state is read inside the callback: "told: False" proves that the seller hears of
    /// the failure before the popup opens. The raised sorting order shows that the popup came
    /// afterwards, and closing all popups must lower it again.
    /// </summary>
    [Fact]
    public void A_payment_that_fails_is_told_over_the_shop_once_the_seller_knows()
    {
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var system));
        var popups = App.Current.Scenes.FindAll<PopupViewManager>().Single();
        var (order, heard) = (popups.SortingOrder, "");
        new FacadeIAP_PurcahseAction(new PurchaseFlowPreferenceController(), system, new LoaderRegistry())
            .Spend("unknown", () => heard = "sold", reason => heard = $"{reason}, told: {system.IsPopupOpen(FacadeIAP_PurcahseAction.FailPopup)}");
        _player.Run(1f);
        Assert.Equal("VireoProductDoesNotExist, told: False", heard);
        Assert.True(popups.SortingOrder > order);
        // As the end of a level does.
        system.CloseAllPopups();
        Assert.Equal((order, false), (popups.SortingOrder, system.IsPopupOpen(FacadeIAP_PurcahseAction.FailPopup)));
    }

    [Fact]
    public void An_offer_is_reported_once_when_it_is_seen_refused_by_the_store_and_bought()
    {
        var reports = new List<string>();
        // Listens before the window opens, or its screen_view would be missed.
        LocalAnalytics.Current.Recorded += (name, report) =>
        {
            if (name is "screen_view" or "purchase" or "purchase_failed")
                reports.Add(string.Create(CultureInfo.InvariantCulture, $"{name} {report["ui_name"]} {report["price_usd"]} {report.GetValueOrDefault("store_sku")}{report.GetValueOrDefault("reason")}"));
        };
        var buy = Open<ReviveView>(ReviveMediator.s_view)._product.Current!.product!.btn_buy;
        // The same button is clicked twice, so the window has to outlast the refusal.
        foreach (var answer in new[] { PurchaseFailure.PaymentDeclined, PurchaseFailure.None })
        {
            LocalStore.Current.Answer = answer;
            buy.Click();
            _player.Run(1f);
        }
        var price = LocalStore.Current.Find("tovrel.kandor.bundle_4")!.Price.ToString(CultureInfo.InvariantCulture);
        Assert.Equal([$"screen_view revive {price} tovrel.kandor.bundle_4", $"purchase_failed revive {price} PaymentDeclined", $"purchase revive {price} tovrel.kandor.bundle_4"], reports);
        Assert.False(ReviveMediator.s_view.IsOpen);
    }

    /// <summary>
    /// Ends four levels: passed must reach 4 in each case, since the game goes on through that
    /// callback, while an advert opens once for a player who has bought only coins. The last case
    /// has the same purchase, but adSwitch 0 keeps adverts away.
    /// </summary>
    [Theory]
    [InlineData("tovrel.kandor.coin_1", true)]
    [InlineData(GameIAPMgr.NoAdsVIPId, false)]
    [InlineData(GameIAPMgr.NoAdsId, false)]
    [InlineData("tovrel.kandor.coin_1", false, 0)]
    public void Adverts_between_levels_end_for_those_who_have_paid_for_it_and_for_testers(string product, bool hasAdverts, int adSwitch = 1)
    {
        GameData.Instance.AdSwitch = adSwitch;
        LocalStore.Current.Answer = PurchaseFailure.None;
        LocalStore.Current.Buy(product).Forget();
        var (adverts, passed) = (0, 0);
        LocalAdverts.Current.Ending = VideoEnd.Watched;
        LocalAdverts.Current.Opened += _ => adverts++;
        for (var level = 0; level < 4; level++)
        {
            GameData.Instance.NotifyRewardedVideoOpportunityMissedAfterLevelEnd(() => passed++);
            _player.Run(4f);
        }
        Assert.Equal((hasAdverts ? 1 : 0, 4), (adverts, passed));
    }

    /// <summary>
    /// Counts inactive cards too, which is why the shop has 19 here and 13 where they are not asked
    /// for. A product unknown to the store yields null, which equals no price, and so fails.
    /// </summary>
    [Fact]
    public void Prices_are_those_of_the_store_also_before_it_opens()
    {
        ThemeMgr.Instance.RefreshOpenActivity();
        foreach (var (window, count) in new[] { (ShopMediator.s_view, 19), (ValentineMediator.s_view, 1), (AdsVipMediator.s_view, 1), (ReviveMediator.s_view, 1), (CoffeeMediator.s_view, 1), (NoadsMediator.s_view, 1) })
        {
            var cards = Open<GameView>(window).Object.GetAllInChildren<StoreProduct>(includeInactive: true);
            Assert.Equal(count, cards.Count);
            Assert.All(cards, card => Assert.Equal(LocalStore.Current.Find(card.product_id)?.Price, (decimal)card.product_price));
            UIManager.Instance.CloseUI(window);
        }
    }

    /// <summary>
    /// Multiplies the store's prices by 150 before the shop opens: a price of 2 dollars would read
    /// "JPY 300.00" on the card, yet count as 2. With a single purchase the average is that
    /// purchase itself.
    /// </summary>
    [Fact]
    public void What_players_spend_is_counted_in_dollars_wherever_they_live()
    {
        var dollars = LocalStore.Current.Find("tovrel.kandor.coin_1")!.Price;
        LocalStore.Current.Items = [.. LocalStore.Current.Items.Select(static item => item with { Price = item.Price * 150, Currency = "JPY" })];
        LocalStore.Current.Answer = PurchaseFailure.None;
        var card = Open<ShopView>(ShopMediator.s_view)._content.FindStoreProduct("tovrel.kandor.coin_1")!;
        Assert.Equal(string.Create(CultureInfo.InvariantCulture, $"JPY {dollars * 150:N2}"), card.lbl_price.Value);
        card.btn_buy.Click();
        _player.Run(1f);
        Assert.Equal((float)dollars, GameData.Instance.GetAveragePurchase());
    }

    /// <summary>
    /// The choice isn't an index: "3" leads to BeginnerPacks[2], while "0" and "4" both lead to the
    /// first pack.
    /// </summary>
    [Theory]
    [InlineData("1", 1)]
    [InlineData("3", 2)]
    [InlineData("0", 0)]
    [InlineData("4", 0)]
    public void The_studio_chooses_the_pack_for_beginners(string choice, int pack)
    {
        LocalConfig.Current.Set("store_beginner_pack", choice);
        Assert.Equal(GameIAPMgr.BeginnerPacks[pack], Open<ShopView>(ShopMediator.s_view).Object.GetInChildren<DynamicStoreProduct>()!.Current!.product_id);
    }

    /// <summary>
    /// The second card pays twice the bank's capacity. With a capacity of 1000 it shows "2,000" and
    /// pays 2000, although 2001 were put in. The second click comes before any frame has run and
    /// must not pay again.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    public void The_full_piggy_bank_breaks_for_what_the_chosen_card_shows(int card, int times)
    {
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<BankManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var bank));
        bank.SetOpened();
        var coins = times * BankTerms.Read(isGoldEnabled: true).Capacity;
        bank.AddBankProgress(coins + 1);
        BankMediator.Show(bank, VsqTriggeredBy.pop_up);
        var product = BankMediator.s_view.UIObj!.Get<BankView>()!._products[card];
        var before = GameData.Instance.GetPropCount(EPropType.kGold);
        LocalStore.Current.Answer = PurchaseFailure.None;
        product.btn_buy.Click();
        product.btn_buy.Click();
        _player.Run(3f);
        Assert.Equal((coins.ToString("N0", CultureInfo.InvariantCulture), coins), (product._lbl_money.Value, GameData.Instance.GetPropCount(EPropType.kGold) - before));
        Assert.Equal((true, false), (bank.IsBankClosed(), BankMediator.s_view.IsOpen));
        Assert.Same(product._coins.Sprite, App.Current.Scenes.FindAll<RewardView>().Single()._icon!.Sprite);
    }

    /// <summary>
    /// After two clicks the coins are still on their way, so the first check finds their number
    /// unchanged. The return then has to show 1050 more and no tickets left; a lost or doubled
    /// exchange would change the sum.
    /// </summary>
    [Fact]
    public void Old_tickets_become_coins_once_even_when_the_game_ends_while_these_fly()
    {
        GameData.Instance.SetPropCount(EPropType.kAdRoll, 2, saveToCloud: false);
        GameData.Instance.SetPropCount(EPropType.kReviveRoll, 1, saveToCloud: false);
        var (coins, closed) = (GameData.Instance.GetPropCount(EPropType.kGold), 0);
        Assert.True(UpdateRollMediator.TryShow(() => closed++));
        _player.Run(0.5f);
        var take = UpdateRollMediator.s_view.UIObj!.Get<UpdateRollView>()!._take;
        take.Click();
        take.Click();
        Assert.Equal((coins, 0), (GameData.Instance.GetPropCount(EPropType.kGold), closed));

        _player.ComeBack();
        Assert.Equal((coins + 1050, 0), (GameData.Instance.GetPropCount(EPropType.kGold), GameData.Instance.GetRollCount()));
    }

    /// <summary>
    /// Three calls share one view. Callbacks add up in the order of the calls, a null one is
    /// accepted, and a single refusal runs them once, which gives "ab".
    /// </summary>
    [Fact]
    public void An_offer_that_stands_open_isn_t_opened_again_and_calls_everybody_back_once()
    {
        var closed = "";
        ReviveMediator.Show(() => closed += "a");
        ReviveMediator.Show(() => closed += "b");
        ReviveMediator.Show(null);
        _player.Run(1f);
        Assert.Single(App.Current.Scenes.FindAll<ReviveView>())._refusals[0].Click();
        _player.Run(1f);
        Assert.Equal("ab", closed);
        Assert.Empty(App.Current.Scenes.FindAll<ReviveView>());
    }

    /// <summary>
    /// Seven tries in a day open the pack five times but call back seven times, since the caller
    /// must go on even when nothing opens. A new day allows one more, 6 and 8; after the purchase a
    /// try only calls back, 6 and 9.
    /// </summary>
    [Fact]
    public void The_pack_of_a_season_comes_by_itself_five_times_a_day_but_not_to_its_owner()
    {
        GameData.Instance.RefreshDate();
        ThemeMgr.Instance.RefreshOpenActivity();
        var (opened, closed) = (0, 0);
        Pop(7);
        Assert.Equal((5, 7), (opened, closed));
        _player.Wait(TimeSpan.FromDays(1));
        GameData.Instance.RefreshDate();
        Pop(1);
        Assert.Equal((6, 8), (opened, closed));

        LocalStore.Current.Answer = PurchaseFailure.None;
        ValentineMediator.Show(pop: false, null);
        var window = ValentineMediator.s_view.UIObj!.Get<ValentineView>()!;
        Assert.False(window._owned.IsActive);
        var coins = GameData.Instance.GetPropCount(EPropType.kGold) + Products.Find(window._product.product_id)!.GoldRewards.Single(static reward => reward.type == ERewardType.kGold).num;
        window._product.btn_buy.Click();
        _player.Run(2f);
        Assert.Equal((true, false, coins), (window._owned.IsActive, window._product.Object.IsActive, GameData.Instance.GetPropCount(EPropType.kGold)));
        Assert.Same(window._contents._best!.Icon!.Sprite, App.Current.Scenes.FindAll<RewardView>().Single(static reward => reward.RewardKey == "coins")._icon!.Sprite);
        UIManager.Instance.CloseUI(ValentineMediator.s_view);
        Pop(1);
        Assert.Equal((6, 9), (opened, closed));
        Assert.Empty(_player.Errors);

        void Pop(int times)
        {
            for (var i = 0; i < times; i++)
            {
                ValentineMediator.Show(pop: true, () => closed++);
                // Read before CloseUI, which would hide whether Show had opened the window.
                opened += ValentineMediator.s_view.IsOpen ? 1 : 0;
                UIManager.Instance.CloseUI(ValentineMediator.s_view);
            }
        }
    }

    /// <summary>
    /// A season that isn't on opens nothing and calls back at once. For the one that is, the clock
    /// is set 1:02:03 before its end, which the label shortens to "1h:2m"; two hours on, the end
    /// has passed, and RefreshDate closes the window and brings the second call back.
    /// </summary>
    [Fact]
    public void The_pack_of_a_season_goes_with_the_season()
    {
        ThemeMgr.Instance.RefreshOpenActivity();
        var closed = 0;
        EasterMediator.Show(pop: false, () => closed++);
        Assert.Equal((false, 1), (EasterMediator.s_view.IsOpen, closed));

        ValentineMediator.Show(pop: false, () => closed++);
        ((ManualTime)App.Current.Options.TimeProvider).Set(ThemeMgr.Instance.OpenActivity!.EndDate - new TimeSpan(1, 2, 3));
        GameData.Instance.RefreshDate();
        Assert.Equal("1h:2m", ValentineMediator.s_view.UIObj!.Get<ValentineView>()!._lbl_love_time!.Value);
        ((ManualTime)App.Current.Options.TimeProvider).Advance(TimeSpan.FromHours(2));
        GameData.Instance.RefreshDate();
        Assert.Equal((false, 2), (ValentineMediator.s_view.IsOpen, closed));
    }

    void CloseThanks()
    {
        foreach (var popup in App.Current.Scenes.FindAll<RewardsPopup>())
            popup.OnCloseButtonPressed();
        _player.Run(2f);
    }

    /// <summary>
    /// T has to be the view that the window carries, for the result is not checked here. Half a
    /// second lets the window come up before the view is taken.
    /// </summary>
    T Open<T>(UIInfo window) where T : GameView
    {
        UIManager.Instance.ShowUI(window);
        _player.Run(0.5f);
        return window.UIObj!.Get<T>()!;
    }
}
