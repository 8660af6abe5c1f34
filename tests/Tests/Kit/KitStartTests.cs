/*
 * Checks the start of the kit and the granting of rewards, with small fakes that record what
 * reaches them. Features write their calls into one shared list, so the order across several of
 * them can be compared at once; a reward adds up what it was asked to give. Both tests put a
 * failing member before a good one to show that the good one still gets its turn.
 */
using Kit;

namespace Tests;

public class KitStartTests
{
    sealed class Feature(EFeature type, int order, List<string> told, bool fails = false) : FeatureSDKBase
    {
        public override EFeature FeatureType => type;
        public override int InitializationOrder => order;

        protected override Task<bool> OnInitialize(bool local)
        {
            // A failing feature throws here directly, before there is a task to await.
            Tell("start");
            return Task.FromResult(true);
        }

        public override void OnLevelChanged(int level) => Tell($"level {level}");
        public override void SetGameAsReady() => Tell("ready");

        void Tell(string text)
        {
            // Noted before the throw, so the list also shows calls to the feature that fails.
            told.Add($"{type} {text}");
            if (fails)
                throw new InvalidOperationException();
        }
    }

    [Fact]
    public void Features_start_in_order_and_one_that_fails_stops_no_other()
    {
        var told = new List<string>();
        using var kit = new TestKit(
            """{"iap_products": {"products": [null, {"id": "small", "androidInfo": {"productId": "store.small", "price": 1.5}}]}}""",
            api =>
            {
                api.RegisterFeature(new Feature(EFeature.Luck, 2, told));
                api.RegisterFeature(new Feature(EFeature.Daily, 1, told, fails: true));
                api.RegisterFeature(new Feature(EFeature.Coupons, 1, told));
                // Too early, since prepare runs before Initialize: it is refused with an error,
                // and no "ready" shows up for it in the list.
                QvoCoreApi.SetGameAsReady(api);
            });
        Assert.Contains(kit.Errors, error => error.EndsWith("You can't call SetGameAsReady before Initialize"));

        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.NotifyLevel(kit.Api, "main", 7);

        // The start goes by InitializationOrder, and Daily comes before Coupons at the same order
        // because it was registered first. Later calls go by registration alone, so Luck leads
        // there.
        Assert.Equal(
            [
                "Daily start", "Coupons start", "Luck start",
                "Luck ready", "Daily ready", "Coupons ready",
                "Luck level 7", "Daily level 7", "Coupons level 7",
            ],
            told);
        // The product is found by its own id, not by the store's, and the null beside it does no
        // harm.
        Assert.Equal(1.5f, kit.Api.GetUsdPrice("small"));
    }

    sealed class Reward(bool isOwned = false) : IRewardAction
    {
        public int Amount { get; private set; }
        public string AnalyticalPropertyKey => "soft_A";

        public bool IsOwned() => isOwned;
        public bool IsMultipliable() => true;
        public bool Grant(string[] arguments, int multiplier)
        {
            Amount += GetValue(arguments) * multiplier;
            return true;
        }
        /// <summary>
        /// Throws on text such as "many", which is how the claim below gets its failing action.
        /// </summary>
        public int GetValue(string[] arguments) => int.Parse(arguments[0]);
    }

    [Fact]
    public void A_claim_gives_what_the_player_lacks_and_goes_on_after_a_failure()
    {
        var coins = new Reward();
        using var kit = new TestKit(prepare: api =>
        {
            api.SetRewardType("coins", coins);
            api.SetRewardType("crown", new Reward(isOwned: true));
        });
        var claim = QvoExtensions.DeserializeJson<CallToActionList>("""
            {"actions": [
                {"type": "unknown", "parameters": {"amount": 1}},
                {"type": "coins", "parameters": {"amount": "many"}},
                {"type": "crown", "parameters": {"amount": 1}, "alternativeReward": {"type": "coins", "parameters": {"amount": 50, "description": "x"}}},
                {"type": "coins", "sprite": "coin", "parameters": {"amount": 5}}]}
            """, "key")!;

        kit.Api.OnCallToAction!(claim, 2);

        // With a multiplier of 2, the owned crown gives way to its alternative of 50 coins, 100 in
        // all, and the last action adds 5 * 2. The unknown type and the amount "many" add nothing.
        Assert.Equal(110, coins.Amount);
        Assert.Equal(["coin"], claim.Sprites!);
        Assert.Equal((true, 5), claim.Actions![3].GetParameterValue<int>("amount"));
    }
}
