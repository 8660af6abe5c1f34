/*
 * Follows purchases from the shop window through the store's books to the delivery in the game,
 * with crashes, blocked files and failing listeners on the way. LocalStore.Current always belongs
 * to the running application, so Items and Answer are set again after a restart. Setting Answer
 * settles a purchase without the window; otherwise a test clicks the window's buttons. A purchase
 * stays in Undelivered until a listener takes it without throwing or ConfirmDelivery is called. A
 * folder named store.json.new keeps the books from being written.
 */
using Game;
using Runtime;
using Services;

namespace Tests;

public class StoreTests
{
    static readonly StoreItem s_coins = new("coins", "Coins", 1.99m);
    /// <summary>
    /// The id is one of the game's own packs, because Products.Find and GameIAPMgr have to know it,
    /// whereas the "coins" of these tests are left undelivered by the game.
    /// </summary>
    static readonly StoreItem s_pack = new(GameIAPMgr.BeginnerPacks[0], "Beginner pack", 2.99m);
    static readonly StoreItem s_noAds = new("no ads", "No adverts", 4.99m, ProductKind.Lasting) { IsNoAds = true };

    [Theory]
    [InlineData("en-GB", "EUR 4.99 5,000 1.5K")]
    [InlineData("de-DE", "EUR 4,99 5.000 1,5K")]
    [InlineData("de-CH", "EUR 4.99 5,000 1.5K")]
    [InlineData("fr", "EUR 4,99 5\u00A0000 1,5K")]
    public void Prices_and_amounts_are_written_as_players_write_them(string language, string expected)
    {
        using var app = TestApp.New(out _, new AppOptions { Language = language });
        var price = new StoreItem("coins", "Coins", 4.99m) { Currency = "EUR" }.PriceText;
        Assert.Equal(expected, $"{price} {GameUtil.Grouped(5000)} {GameUtil.FormatCurrencyNum(1500)}");
        // A title that is a number in the English manner is written anew for the player's
        // language: "5,000" reads "5.000" in German.
        Assert.Equal(GameUtil.Grouped(5000), new Kit.RewardModel(new Kit.ConfigReward { TitleId = "5,000" }).Title);
    }

    [Theory]
    [InlineData("buy", PurchaseFailure.None)]
    [InlineData("cancel", PurchaseFailure.UserCancelled)]
    [InlineData("decline", PurchaseFailure.PaymentDeclined)]
    public void A_purchase_ends_as_the_player_chooses(string button, PurchaseFailure expected)
    {
        using var app = TestApp.New();
        var store = Open(app);
        var told = new List<PurchaseResult>();
        store.PurchaseFinished += told.Add;
        // Not awaited yet: while the window waits for a button, a second purchase must fail at
        // once with ExistingPurchasePending.
        var purchase = store.BuyNoAds();
        Assert.Equal(PurchaseFailure.ExistingPurchasePending, app.Await(store.Buy("coins")).Failure);
        app.Run(0.5f);
        app.Scenes.FindObject(button)!.Get<Button>()!.Click();
        var result = app.Await(purchase);
        Assert.Equal(expected, result.Failure);
        // Looks at the last result only, as the refused purchase may have been told before it.
        Assert.Equal(result, told[^1]);
        Assert.Equal(expected == PurchaseFailure.None, store.IsNoAdsOwned);
        app.Step();
        Assert.Null(app.Scenes.FindObject("store"));
    }

    [Fact]
    public void What_was_paid_is_neither_lost_with_a_crash_nor_given_twice()
    {
        // The details must come back from the books as they went in: the text that looks like a
        // date stays a text, and the key with a null value isn't dropped.
        var details = new PurchaseDetails { OfferType = "single", Custom = new Dictionary<string, object?> { ["day"] = "2030-01-07T00:00:00Z", ["tier"] = null } };
        using var first = TestApp.New();
        var store = Open(first);
        store.Answer = PurchaseFailure.None;
        // Returning without an exception is enough to count as delivery, so this first purchase of
        // coins must not show up later. The listener is taken off again before the one that
        // throws, which leaves the pack and the second coins undelivered.
        store.PurchaseFinished += Deliver;
        Buy("coins");
        store.PurchaseFinished -= Deliver;
        store.PurchaseFinished += _ => throw new InvalidOperationException("The game breaks before it delivers.");
        Buy(s_pack.Id);
        Buy("coins");

        // A copy of the program beside the first can't store what it delivers.
        foreach (var isFirstAlive in new[] { true, false })
        {
            if (!isFirstAlive)
                Crash(first);
            // Made from the first one's options, it shares the data folder and doesn't delete it
            // at its end. In the first round it gives the pack but can't store that, so the second
            // round must find the same two purchases. Only then is the pack gone for good.
            using var second = TestApp.New(out _, first.Options);
            Assert.Equal([s_pack.Id, "coins"], LocalStore.Current.Undelivered.Select(purchase => purchase.ProductId));
            GameIAPMgr.Instance.Begin();
            Open(second);
            Assert.True(GameIAPMgr.Instance.IsProductPurchased(s_pack.Id));
        }

        // The coins belong to an offer, which finds them with all that it said about them.
        using var third = TestApp.New(out _, first.Options);
        var coins = Assert.Single(LocalStore.Current.Undelivered);
        Assert.Equal(("coins", "single"), (coins.ProductId, coins.Details!.OfferType));
        Assert.Equal(details.Custom, coins.Details.Custom);
        // Confirming by hand has to reach the disk before the crash, as the fourth start reads the
        // books anew.
        LocalStore.Current.ConfirmDelivery(coins);
        Crash(third);
        using var fourth = TestApp.New(out _, first.Options);
        Assert.Empty(LocalStore.Current.Undelivered);

        void Buy(string id)
        {
            Assert.True(first.Await(store.Buy(id, details)).IsPurchased);
            first.Run(0.1f);
        }

        static void Deliver(PurchaseResult result)
        {
        }

        // Its files are free again.
        static void Crash(App program) => program.State<Preferences>().Dispose();
    }

    [Theory]
    [InlineData(true, "Payment complete")]
    [InlineData(false, "The store can't be reached")]
    public void What_the_player_reads_after_paying_is_true_even_if_the_program_ends_there(bool isBooked, string news)
    {
        using var player = new TestPlayer();
        Open();
        // With the books blocked the payment can't be recorded, so the player has to read that the
        // store can't be reached.
        if (!isBooked)
            Directory.CreateDirectory(Path.Combine(OnlineFolder.Path, "store.json.new"));
        // The task is left alone because the program ends as soon as the news can be read, whether
        // or not the purchase has run to its end.
        LocalStore.Current.Buy(s_pack.Id).Forget();
        player.Run(0.5f);
        App.Current.Scenes.FindObject("buy")!.Get<Button>()!.Click();
        Assert.True(App.Current.RunUntil(() => App.Current.Scenes.FindAll<Text>().Any(text => text.Value == news)));

        player.ComeBack();
        GameIAPMgr.Instance.Begin();
        Open();
        Assert.Equal(isBooked, GameIAPMgr.Instance.IsProductPurchased(s_pack.Id));
        // The gold follows the news: the pack's coins come on top of the first ones only if the
        // payment was booked.
        Assert.Equal(Promised.FirstCoins + (isBooked ? Products.Find(s_pack.Id)!.GoldRewards[0].num : 0), GameData.Instance.GetPropCount(EPropType.kGold));

        void Open()
        {
            LocalStore.Current.Items = [s_pack];
            player.Run(2f);
        }
    }

    [Fact]
    public void What_the_books_can_t_hold_isn_t_sold()
    {
        using var app = TestApp.New();
        var store = Open(app);
        store.Answer = PurchaseFailure.None;
        var told = new List<PurchaseResult>();
        store.PurchaseFinished += told.Add;
        var obstacle = Directory.CreateDirectory(Path.Combine(OnlineFolder.Path, "store.json.new"));
        // Failure to write the books comes before any ownership: the product isn't owned, and the
        // same purchase goes through once the folder is gone.
        Assert.Equal(PurchaseFailure.PurchasingUnavailable, app.Await(store.BuyNoAds()).Failure);
        Assert.False(store.IsNoAdsOwned);
        obstacle.Delete();
        Assert.True(app.Await(store.BuyNoAds()).IsPurchased);
        // Listeners hear of the refused purchase as well as of the good one.
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void Books_that_can_t_be_read_for_a_while_keep_the_store_closed_and_lose_nothing()
    {
        using var app = TestApp.New();
        Directory.CreateDirectory(OnlineFolder.Path);
        var (books, values) = (Path.Combine(OnlineFolder.Path, "store.json"), Path.Combine(OnlineFolder.Path, "player-data.json"));
        File.WriteAllText(books, """{"Owned":["no ads"],"Paid":[{"ProductId":"coins"}]}""");
        File.WriteAllText(values, "{}");
        // Both files exist but can't be opened by anyone else until the block ends. Taking them
        // for empty would lose the owned product and the paid coins at the next writing, so the
        // store must stay closed instead.
        using (File.Open(books, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (File.Open(values, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Empty(LocalPlayerData.Current.Known);
            Assert.False(app.RunUntil(() => LocalStore.Current.IsReady, timeout: 5f));
        }
        Assert.True(Open(app).IsNoAdsOwned);
        Assert.Equal("coins", Assert.Single(LocalStore.Current.Undelivered).ProductId);
    }

    [Fact]
    public void A_lasting_product_is_given_once_even_when_the_store_never_heard_of_it()
    {
        using var player = new TestPlayer();
        Open();
        LocalStore.Current.Answer = PurchaseFailure.None;
        // Gives the rewards and then throws: the game has them, while the store still holds the
        // purchase as undelivered.
        LocalStore.Current.PurchaseFinished += _ =>
        {
            GameData.Instance.AddProductRewards(s_pack.Id);
            throw new InvalidOperationException("The game ends before the store hears of it.");
        };
        LocalStore.Current.Buy(s_pack.Id).Forget();
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);

        player.ComeBack();
        Assert.Single(LocalStore.Current.Undelivered);
        GameIAPMgr.Instance.Begin();
        Open();
        // The purchase came back after the restart and is now settled, yet the gold hasn't grown.
        Assert.Equal(coins, GameData.Instance.GetPropCount(EPropType.kGold));
        Assert.Empty(LocalStore.Current.Undelivered);

        void Open()
        {
            // The shared pack becomes a lasting product for this test only.
            LocalStore.Current.Items = [s_pack with { Kind = ProductKind.Lasting }];
            player.Run(2f);
        }
    }

    [Fact]
    public void What_was_paid_is_given_once_whoever_fails_on_the_news()
    {
        using var player = new TestPlayer();
        Open();
        foreach (var item in LocalStore.Current.Items)
            LocalStore.Current.Buy(item.Id).Forget();
        // Each pack counts once. The same sum is expected after the first start and after the
        // third.
        var coins = Promised.FirstCoins + GameIAPMgr.BeginnerPacks.Sum(id => Products.Find(id)!.GoldRewards[0].num);
        Assert.Equal(coins, GameData.Instance.GetPropCount(EPropType.kGold));

        // The next start can't tell the store of it either.
        player.ComeBack();
        var obstacle = Directory.CreateDirectory(Path.Combine(OnlineFolder.Path, "store.json.new"));
        Open();

        obstacle.Delete();
        player.ComeBack();
        // Neither start could get the deliveries into the books: in the first the listeners threw,
        // in the second the folder was in the way. The third start settles all three without
        // giving gold again.
        Assert.Equal(3, LocalStore.Current.Undelivered.Count);
        Open();
        Assert.Equal(coins, GameData.Instance.GetPropCount(EPropType.kGold));
        Assert.Empty(LocalStore.Current.Undelivered);

        void Open()
        {
            LocalStore.Current.Answer = PurchaseFailure.None;
            LocalStore.Current.Items = [.. GameIAPMgr.BeginnerPacks.Select(id => s_pack with { Id = id })];
            CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, _ => throw new InvalidOperationException("broken window"));
            // Begin comes before the failing listener is added. An event calls its listeners in
            // the order they joined, so whatever Begin adds has its turn before the exception.
            GameIAPMgr.Instance.Begin();
            LocalStore.Current.PurchaseFinished += _ => throw new InvalidOperationException("broken window");
            player.Run(2f);
        }
    }

    [Fact]
    public void The_banner_leaves_a_player_who_bought_the_adverts_off_whoever_asks_first()
    {
        using var app = TestApp.New();
        var store = Open(app);
        store.Answer = PurchaseFailure.None;
        app.Await(store.BuyNoAds());
        LocalAdverts.Current.DisplayBanner();
        Assert.True(GameIAPMgr.Instance.IsNoAdsPurchased());

        // The banner was asked for before the manager is built anew, so neither order of asking
        // may leave it on the screen.
        GameIAPMgr.Instance.Construct(new(new SystemTimeProvider(new PrefsManager()), new(), new()));

        Assert.False(LocalAdverts.Current.IsBannerShown);
    }

    /// <summary>
    /// Fills the shelves and runs frames until the store is ready. The application given must be
    /// the current one, since the store is taken from LocalStore.Current.
    /// </summary>
    static LocalStore Open(App app)
    {
        LocalStore.Current.Items = [s_coins, s_pack, s_noAds];
        Assert.True(app.RunUntil(() => LocalStore.Current.IsReady));
        return LocalStore.Current;
    }
}
