/*
 * Buys the products that both the local store and the game know and compares what arrives with
 * what they promise, also when the game breaks off in between. The nested Open sets the services
 * up for one run, and its listener writes a line to delivered for each product; later runs add to
 * the same list, so a second delivery would show. The other test packs a card with two recorded
 * states and switches the copy that is read back.
 */
using Engine.Storage;
using Game;
using Runtime;
using Services;
using Toolbox;

namespace Tests;

public class ProductTests
{
    public enum Trouble { None, TheGameEndsBeforeItDelivers, TheStoreDoesNotHearOfIt }

    [Theory]
    [InlineData(Trouble.None)]
    [InlineData(Trouble.TheGameEndsBeforeItDelivers)]
    [InlineData(Trouble.TheStoreDoesNotHearOfIt)]
    public void Each_product_gives_once_what_it_promises(Trouble trouble)
    {
        using var player = new TestPlayer();
        var delivered = new List<string>();
        Open(isDelivering: trouble != Trouble.TheGameEndsBeforeItDelivers);
        var products = LocalStore.Current.Items.Where(item => Products.Find(item.Id) != null).ToArray();
        // Added once Open has set up the services, this makes a purchase break off where the store
        // reports its end.
        if (trouble != Trouble.None)
            LocalStore.Current.PurchaseFinished += static _ => throw new InvalidOperationException("The game breaks.");
        foreach (var product in products)
            LocalStore.Current.Buy(product.Id).Forget();
        // The first return hands out what is still owed; the second would reveal a product given
        // again.
        for (var run = 0; run < 2; run++)
        {
            player.ComeBack();
            Open(isDelivering: true);
        }

        Assert.Equal(products.Select(product => $"{product.Id}: {Describe(Products.Find(product.Id)!.GetRewards())}"), delivered);
        Assert.All(products.Where(product => product.Kind == ProductKind.Lasting), product => Assert.True(GameIAPMgr.Instance.IsProductPurchased(product.Id)));
        Assert.True(GameIAPMgr.Instance.IsNoAdsPurchased());
        Assert.Empty(LocalStore.Current.Undelivered);
        Assert.Equal(
            trouble == Trouble.TheGameEndsBeforeItDelivers ? ["no_ads", "membership", "open_boxes", "collections"] : [],
            LateRewards.Pop().Where(static news => news.Amount == 0).Select(static news => news.Key));

        void Open(bool isDelivering)
        {
            App.Current.SetState(new LocalConfig());
            new SceneObject("services").Add<ProjectInstaller>();
            new SceneObject("levels").Add<ClientInstaller>();
            new SceneObject("features").Add<EngagementFeaturesInstaller>();
            GameData.Instance.SetCurId(30, saveToCloud: false);
            LocalStore.Current.Answer = PurchaseFailure.None;
            Holdings.Adverts.Begin();
            TimeLimitedBoostersManager.Instance.Begin();
            // Counted before purchases begin, since Begin can deliver those of an earlier run, and
            // again after each delivery, so that a line holds one product only.
            var before = Holdings.Now();
            CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, id =>
            {
                delivered.Add($"{id}: {Describe(Holdings.Since(before))}");
                before = Holdings.Now();
            });
            if (isDelivering)
                GameIAPMgr.Instance.Begin();
            player.Run(2f);
        }
    }

    [Fact]
    public void A_card_can_sell_another_product_with_another_look()
    {
        using var app = TestApp.New();
        var card = SceneObject.Dormant("card", new RectTransform());
        var product = card.Add<StoreProduct>(static sold => (sold.product_id, sold.product_price) = ("small", 1.99f));
        card.Add<StateStoreProduct>();
        var states = card.Add<StateController>();
        states.Record("Small");
        (product.product_id, product.product_price) = ("large", 9.99f);
        states.Record("Large");

        // Large was recorded last, so the copy starts with it, and Small must bring back both the
        // id and the price.
        var packed = AssetStore.Write(new Template("card", card), static _ => default);
        var sold = ((Template)AssetStore.Read("", "card", packed, static (_, _) => null)!).Copy().Get<StoreProduct>()!;
        Assert.Equal(("large", 9.99f), (sold.product_id, sold.product_price));
        sold.Get<StateController>()!.Switch("Small");
        Assert.Equal(("small", 1.99f), (sold.product_id, sold.product_price));
    }

    /// <summary>
    /// Sorted by type, so both sides of a comparison read alike whatever order the rewards came in;
    /// 100 of kGold reads "100 kGold".
    /// </summary>
    static string Describe(IEnumerable<RewardData> rewards) =>
        string.Join(", ", rewards.OrderBy(static reward => reward.type).Select(static reward => $"{reward.num} {reward.type}"));
}
