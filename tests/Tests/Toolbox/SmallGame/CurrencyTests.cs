/*
 * Checks the purse, which keeps, reports and saves amounts of currency, and the clouds of coins
 * that fly from one place of the interface to another. The purse is reached through static calls
 * on CurrenciesController, which work on the controller made last. Its amounts come from
 * SaveController, so that one is initialised first. For the clouds, Clouds registers a prefab as
 * "coins", and the tests count the coins among the target's children while time passes.
 */
using Toolbox;
using static Toolbox.Currency.Type;

namespace Tests;

public sealed class CurrencyTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly List<string> _told = [];

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void Every_change_of_the_purse_is_told_and_saved()
    {
        // Both entries have the default type, so the second is reported as a duplicate. It is also
        // the one that holds the amount, as the check of index 1 below shows.
        var database = new CurrenciesDatabase { _currencies = [new(), new()] };
        Purse();
        Assert.Contains(_sheet.Log, entry => entry.Text.Contains("type Money added to database twice"));
        CurrenciesController.SubscribeGlobalCallback(Tell);
        // Setting reports a difference of 0, whereas adding and taking away report theirs. An
        // amount may fall below zero: 3 - 5 = -2.
        CurrenciesController.Set(Money, 3);
        CurrenciesController.Substract(Money, 5);
        CurrenciesController.Add(Money, 4);
        CurrenciesController.UnsubscribeGlobalCallback(Tell);
        // 2 + int.MaxValue would overflow to a negative number, but the amount stops at
        // int.MaxValue. Tell is no longer subscribed, so the list stays at three.
        CurrenciesController.Add(Money, int.MaxValue);
        Assert.Equal(["3 (0)", "-2 (-5)", "2 (4)"], _told);
        Assert.Equal((int.MaxValue, true), (database.Currencies[1].Amount, CurrenciesController.HasAmount(Money, 5)));

        SaveController.Save();
        // A new database starts empty, so the amount found after Purse can come just from the
        // save. Purse captures the variable and therefore uses the new one.
        database = new() { _currencies = [new()] };
        Purse();
        Assert.Equal(int.MaxValue, CurrenciesController.Get(Money));

        void Tell(Currency currency, int difference) => _told.Add($"{currency.Amount} ({difference})");

        void Purse()
        {
            SaveController.Initialise(useAutoSave: false);
            // The former controller goes at once, not at the end of a step, so that the new one
            // doesn't meet it.
            CurrenciesController.Instance?.DestroyNow();
            _sheet.Root.Add<CurrenciesController>(c => c._currenciesDatabase = database).Initialise();
        }
    }

    [Fact]
    public void A_cloud_flies_into_its_counter_and_tells_of_the_first_coin_only()
    {
        var (chest, counter) = Clouds();
        // A cloud of 0 coins brings none and never calls back: "none" doesn't turn up in the list
        // to the end.
        CurrencyCloud.SpawnCurrency("coins", chest, counter, 0, "", () => _told.Add("none"));
        CurrencyCloud.SpawnCurrency("coins", chest, counter, 12, "+12", () => _told.Add("hit"));
        Assert.Equal(12, Coins(counter));
        Assert.Contains(counter.Children, child => child.Get<Text>()?.Value == "+12");
        // The coins and the text hang on the counter from the start, yet are placed at the chest,
        // so world positions are compared.
        Assert.All(counter.Children, child => Assert.Equal(0f, Vector3.Distance(chest.Position, child.Position), 0.001f));
        _sheet.App.Run(0.65f);
        Assert.Empty(_told);
        Assert.True(_sheet.App.RunUntil(() => Coins(counter) < 12));
        Assert.Equal(["hit"], _told);
        _sheet.App.Run(1f);
        // The eleven later coins don't call back again. Coins and text are switched off by then,
        // and the counter is back at its own size.
        Assert.Equal((1, 0, Vector3.One), (_told.Count, counter.Children.Count(child => child.Object.IsActive), counter.LocalScale));
    }

    [Fact]
    public void Whoever_waits_for_a_cloud_hears_of_it_though_it_never_lands()
    {
        var (chest, counter) = Clouds();
        CurrencyCloud.SpawnCurrency("coins", chest, counter, 12, "", () => _told.Add("first"));
        _sheet.App.Run(0.3f);
        CurrencyCloud.SpawnCurrency("coins", chest, counter, 3, "", () => _told.Add("second"));
        // A second cloud to the same counter breaks off the first: its coins are gone and its
        // callback comes right away, before any landing.
        Assert.Equal((3, "first"), (Coins(counter), Assert.Single(_told)));
        // Destroying the target ends the flight too, and the waiting caller still hears of it.
        counter.Object.Destroy();
        _sheet.App.Run(0.1f);
        Assert.Equal(["first", "second"], _told);
        CurrencyCloud.SpawnCurrency("coins", chest, chest, 15, "again");
        // The spawner must still work after its coins lost their counter, and may get the same
        // object as start and target.
        Assert.Equal(15, Coins(chest));
        Assert.DoesNotContain(_sheet.Log, entry => entry.Level == JournalLevel.Error);
        CurrencyCloud.SpawnCurrency("gems", chest, chest, 1, "");
        Assert.Contains("isn't registered", _sheet.Log[^1].Text);
    }

    (RectTransform Chest, RectTransform Counter) Clouds()
    {
        var coin = SceneObject.Dormant("coin", RectTransform.At(0, 0, 40, 40)).With<Image>();
        var words = _sheet.Root.AddChild("words", RectTransform.At(0, 0, 200, 50)).Add<Text>();
        _sheet.Root.Add<CurrencyCloud>(c => (c._floatingCloudCases, c._floatingText) = ([new() { Name = "coins", Prefab = coin, CloudRadius = 80 }], words)).Initialise();
        return ((RectTransform)_sheet.Add("chest", -100, -300, 80, 80).Transform, (RectTransform)_sheet.Add("counter", 200, 500, 100, 50).Transform);
    }

    /// <summary>
    /// Text objects have no Image and used coins are switched off, so what remains are the coins in
    /// flight.
    /// </summary>
    static int Coins(Transform target) => target.Children.Count(child => child.Object.IsActive && child.Get<Image>() != null);
}
