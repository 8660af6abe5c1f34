using Game;
using Services;

namespace Tests;

public class StoreTests
{
    static readonly StoreItem s_coins = new("coins", "Coins", 1.99m);
    static readonly StoreItem s_noAds = new("no ads", "No adverts", 4.99m, ProductKind.Lasting) { IsNoAds = true };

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
        var purchase = store.BuyNoAds();
        Assert.Equal(PurchaseFailure.ExistingPurchasePending, app.Await(store.Buy("coins")).Failure);
        app.Run(0.5f);
        app.Scenes.FindObject(button)!.Get<Button>()!.Click();
        var result = app.Await(purchase);
        Assert.Equal(expected, result.Failure);
        Assert.Equal(result, told[^1]);
        Assert.Equal(expected == PurchaseFailure.None, store.IsNoAdsOwned);
        app.Step();
        Assert.Null(app.Scenes.FindObject("store"));
    }

    [Fact]
    public void What_was_paid_is_neither_lost_with_a_crash_nor_given_twice()
    {
        using var first = TestApp.New();
        var store = Open(first);
        store.Answer = PurchaseFailure.None;
        store.PurchaseFinished += Deliver;
        Assert.True(first.Await(store.Buy("coins")).IsPurchased);
        first.Run(0.1f);
        store.PurchaseFinished -= Deliver;
        store.PurchaseFinished += _ => throw new InvalidOperationException("The game breaks before it delivers.");
        Assert.True(first.Await(store.Buy("coins")).IsPurchased);
        first.Run(0.1f);

        using var second = TestApp.New(out _, first.Options);
        Assert.Equal(["coins"], LocalStore.Current.Undelivered);
        GameIAPMgr.Instance.Begin();
        Open(second);
        Assert.True(GameIAPMgr.Instance.IsProductPurchased("coins"));
        using var third = TestApp.New(out _, first.Options);
        Assert.Empty(LocalStore.Current.Undelivered);

        static void Deliver(PurchaseResult result)
        {
        }
    }

    static LocalStore Open(App app)
    {
        LocalStore.Current.Items = [s_coins, s_noAds];
        Assert.True(app.RunUntil(() => LocalStore.Current.IsReady));
        return LocalStore.Current;
    }
}
