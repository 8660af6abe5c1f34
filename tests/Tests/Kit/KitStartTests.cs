using Kit;
using Services;

namespace Tests;

public class KitStartTests
{
    sealed class Feature(EFeature type, int order, List<string> told, bool fails = false) : FeatureSDKBase
    {
        public override EFeature FeatureType => type;
        public override int InitializationOrder => order;

        protected override Task<bool> OnInitialize(bool local)
        {
            told.Add($"start {type}");
            return fails ? throw new InvalidOperationException() : Task.FromResult(true);
        }

        public override void OnLevelChanged(int level) => Tell($"{type} {level}");
        public override void SetGameAsReady() => Tell($"ready {type}");

        void Tell(string text)
        {
            told.Add(text);
            if (fails)
                throw new InvalidOperationException();
        }
    }

    [Fact]
    public void Features_start_in_order_and_one_that_fails_stops_no_other()
    {
        using var app = TestApp.New(out var log);
        LocalConfig.Current.Set("iap_products", """{"products": [{"id": "small", "androidInfo": {"productId": "store.small", "price": 1.5}}]}""");
        var (kit, told) = (QuorvinVireo.Api, new List<string>());
        foreach (var feature in new Feature[] { new(EFeature.Shop, 2, told), new(EFeature.Offers, 1, told, fails: true), new(EFeature.Pass, 1, told) })
            kit.RegisterFeature(feature);

        QvoCoreApi.SetGameAsReady(kit);
        Assert.Contains(log, entry => entry.Text.EndsWith("You can't call SetGameAsReady before Initialize"));
        var starting = kit.Initialize();
        Assert.True(app.RunUntil(() => starting.IsCompletedSuccessfully));
        QvoCoreApi.SetGameAsReady(kit);
        QvoCoreApi.NotifyLevel(kit, "main", 7);

        Assert.Equal(
            ["start Offers", "start Pass", "start Shop", "ready Shop", "ready Offers", "ready Pass", "Shop 7", "Offers 7", "Pass 7"], told);
        Assert.Equal(1.5f, kit.GetUsdPrice("small"));
    }

    sealed class Reward(bool isOwned = false) : IRewardAction
    {
        public int Amount { get; private set; }
        public string AnalyticalPropertyKey => "soft_A";

        public bool IsOwned() => isOwned;
        public bool IsMultipliable() => true;
        public void Grant(string[] arguments, int multiplier) => Amount += GetValue(arguments) * multiplier;
        public int GetValue(string[] arguments) => int.Parse(arguments[0]);
    }

    [Fact]
    public void A_claim_gives_what_the_player_lacks_and_goes_on_after_a_failure()
    {
        using var app = TestApp.New();
        var (kit, coins) = (QuorvinVireo.Api, new Reward());
        kit.SetRewardType("coins", coins);
        kit.SetRewardType("crown", new Reward(isOwned: true));
        var claim = QvoExtensions.DeserializeJson<CallToActionList>("""
            {"actions": [
                {"type": "unknown", "parameters": {"amount": 1}},
                {"type": "coins", "parameters": {"amount": "many"}},
                {"type": "crown", "parameters": {"amount": 1}, "alternativeReward": {"type": "coins", "parameters": {"amount": 50, "description": "x"}}},
                {"type": "coins", "sprite": "coin", "parameters": {"amount": 5}}]}
            """, "key")!;

        kit.DefaultOnCallToAction(claim, 2);

        Assert.Equal(110, coins.Amount);
        Assert.Equal(["coin"], claim.Sprites!);
        Assert.Equal((true, 5), claim.Actions![3].GetParameterValue<int>("amount"));
    }
}
