/*
 * Checks the offers as they ship, without a running game. One test holds the promised discounts
 * against the price list; another goes through the days and compares the active offers; the last
 * buys goods that are owned for good and watches their offers leave the shop. The latter two use
 * Start, which registers rewards, purchases and the level before the kit is initialised.
 */
using System.Globalization;
using Content.ConfigTables;
using Game;
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class ShippedOffersTests
{
    [Fact]
    public void Whoever_is_promised_a_lower_price_pays_it()
    {
        using var app = TestApp.New();
        app.SetState(new LocalConfig());
        var prices = PriceList.Read().ToDictionary(static item => item.Id, static item => item.Price);
        // Both tables are read, and only bundles that announce a discount are kept.
        var sales = Read("qvoBundles")["bundles"]!.Concat(Read("qvoShopBundles")["bundles"]!).Where(static bundle => bundle["saleText"] != null).ToArray();
        // A check of each item in an empty list would pass, so there have to be some.
        Assert.NotEmpty(sales);
        Assert.All(sales, bundle => Assert.Equal((string?)bundle["saleText"], Change(prices[(string)bundle["priceAmount"]!], prices[(string)bundle["salePriceAmount"]!])));

        var pack = Read("boxesSaleConfig")["priceConfiguration"]!;
        Assert.Equal($"-{pack["discountValue"]}%", Change((decimal)pack["oldPrice"]!, (decimal)pack["newPrice"]!));
        // The old price of the pack must be what its boxes cost singly. The price of a box stands
        // in two places, the settings and the globals, and both have to agree.
        Assert.Equal([(int)pack["oldPrice"]!, (int)pack["oldPrice"]!],
            new[] { (int)Read("addBoxConfig")["boxPrice"]!, Globals.Rows.Single(static row => row.Id == 10037).IntValue }.Select(static box => box * BoxesSaleManager.BoxCount));

        // Collections: all of them, a page, one.
        string[] pages = [CollectionProducts.OfPage(1), CollectionProducts.OfPage(2)];
        // Everything together may not cost less than one page, and must be at least a cent cheaper
        // than the pages bought singly. The next line asks the same of a page and its groups.
        Assert.InRange(prices[CollectionProducts.All], prices[pages[0]], pages.Sum(page => prices[page]) - 0.01m);
        Assert.InRange(prices[pages[0]], prices[CollectionProducts.Of(2)], new[] { 2, 3, 4, 5 }.Sum(group => prices[CollectionProducts.Of(group)]) - 0.01m);

        static JObject Read(string key) => JObject.Parse(Publisher.Config.GetConfigValue(key, ""));
        // From 10 to 7.5 gives (0.75 - 1) * 100 = -25, so "-25%". The minus sign comes from the
        // number itself.
        static string Change(decimal from, decimal to) => string.Create(CultureInfo.InvariantCulture, $"{(to / from - 1) * 100:0}%");
    }

    /// <summary>
    /// Days are counted from 0, the first one. With day 0 a Monday, day 5 is a Saturday and day 13
    /// a Sunday, which is where "weekend" turns up. The case with level 3 uses such a day as well,
    /// so there it is the level that keeps the offers away.
    /// </summary>
    [Theory]
    [InlineData(12, 0, "")]
    [InlineData(12, 1, "starter revive")]
    [InlineData(12, 4, "chain revive")]
    [InlineData(12, 5, "chain weekend revive")]
    [InlineData(12, 8, "starter revive")]
    [InlineData(12, 13, "chain weekend revive")]
    [InlineData(3, 5, "")]
    public void Offers_come_and_go_with_the_days_but_not_on_the_first_nor_for_beginners(int level, int day, string expected)
    {
        using var app = TestApp.New(out var log);
        var kit = Start(app, level);

        // Goes through each day and fires the trigger on it, because what is active today can
        // depend on what came before. The loop leaves before the clock moves on, so the checks run
        // on the day that was asked for.
        for (var today = 0; ; today++)
        {
            QvoCoreApi.FireTrigger(kit, "App_open");
            app.Run(2f);
            if (today == day)
                break;
            ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
            app.Run(2f);
        }

        // Offers of the shop are left out here; the next line checks that the shop is open even
        // where nothing else is offered.
        Assert.Equal(expected, string.Join(' ', kit.Offers().GetActiveOffers().Where(id => !id.StartsWith("shop_", StringComparison.Ordinal))));
        Assert.True(kit.Shop().IsShopAvailable());

        // A lost level brings help, to the same players.
        QvoCoreApi.FireTrigger(kit, "BTL_level_fail");
        app.Run(2f);
        // Help comes in just those cases that have other offers, so the first day and beginners
        // are left out here too.
        Assert.Equal(expected != "", kit.Offers().GetActiveOffers().Contains("rescue"));
        Assert.Empty(log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text));
    }

    [Fact]
    public void What_is_owned_for_good_leaves_the_shop_wherever_it_was_bought()
    {
        using var app = TestApp.New(out var log);
        GameIAPMgr.Instance.Begin();
        Start(app, level: 12);
        LocalStore.Current.Answer = PurchaseFailure.None;
        // A purchase made before the store is ready would test something else.
        Assert.True(app.RunUntil(static () => LocalStore.Current.IsReady));
        var (noAds, boxes) = (GenericOffers.Offers["shop_no_ads"], GenericOffers.Offers["shop_open_boxes"]);
        Assert.True(noAds.IsActive && boxes.IsActive);

        noAds.BundleModels[0].Purchase(noAds, new(ETriggeredBy.Empty));
        app.Run(1f);
        // Buying one of the two must take away its own offer and leave the other.
        Assert.Equal((true, false, true), (GameIAPMgr.Instance.IsNoAdsPurchased(), noAds.IsActive, boxes.IsActive));

        // Bought straight from the store and not through the offer, which has to notice it all the
        // same.
        app.Await(Publisher.Store.Buy(GameIAPMgr.UnlockBoxesId));
        Assert.False(boxes.IsActive);
        Assert.Empty(log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text));
    }

    /// <summary>
    /// Settings, rewards, purchases and the level go in before the kit starts, since offers are
    /// chosen by them; the game is reported ready after that.
    /// </summary>
    static QuorvinVireo Start(App app, int level)
    {
        app.SetState(new LocalConfig());
        var kit = QuorvinVireo.Api;
        KitRewards.Register(kit);
        kit.SetPurchaseType("iap", new IAP_PurchaseAction());
        kit.SetProperty("level", level);
        var starting = QvoCoreApi.Initialize(kit);
        // Waits for success and not just for an end, so a start that failed is caught here.
        Assert.True(app.RunUntil(() => starting.IsCompletedSuccessfully));
        QvoCoreApi.SetGameAsReady(kit);
        return kit;
    }
}
