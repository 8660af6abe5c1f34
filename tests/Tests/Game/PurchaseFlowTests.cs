/*
 * Checks that the reward for choosing a purchase flow is paid once, even if a new controller reads
 * the choice from the preferences. Payment takes the place of the real coin reward and notes each
 * amount it is asked to grant.
 */
using Game;
using Kit;
using Services;

namespace Tests;

public class PurchaseFlowTests
{
    const string Saved = "prefered_purchase_flow";

    [Fact]
    public void The_reward_for_a_choice_is_paid_once_without_what_nobody_can_pay()
    {
        using var app = TestApp.New(out var log);
        LocalConfig.Current.Set("directPurchaseRewards", """{"rewards":[{"reward_key":"coins","reward_amount":100},{"reward_key":"gems","reward_amount":2}]}""");
        var paid = new List<string>();
        // Only "coins" gets an action here. "gems" has none, so it must end up in the log without
        // stopping the payment of the coins.
        QuorvinVireo.Api.SetRewardType("coins", new Payment(paid));
        var preferences = new PurchaseFlowPreferenceController();
        Assert.Equal((true, EPurchaseFlowType.None, ""), (preferences.IsEnabled, preferences.PreferedFlow, Preferences.Current.GetText(Saved)));

        preferences.SetFlow(EPurchaseFlowType.ThirdParty);
        preferences.AwardRewardForFlow(EPurchaseFlowType.ThirdParty);
        Assert.Contains(log, entry => entry.Text.EndsWith("Type = gems", StringComparison.Ordinal));
        // The new controller has to learn from the stored text that the reward is gone. Neither
        // the same flow again nor the other one may add to paid.
        preferences = new();
        preferences.AwardRewardForFlow(EPurchaseFlowType.ThirdParty);
        preferences.AwardRewardForFlow(EPurchaseFlowType.Native);
        Assert.Equal(["100"], paid);
        Assert.Equal("""{"FlowType":2,"AvailableRewardsForFlowChoice":{"ThirdParty":false}}""", Preferences.Current.GetText(Saved));
        // Clearing forgets the choice but not the payment; otherwise a player could choose again
        // and be paid again.
        preferences.ClearFlow();
        Assert.Equal((EPurchaseFlowType.None, false), (new PurchaseFlowPreferenceController().PreferedFlow, preferences.HasRewardForFlow(EPurchaseFlowType.ThirdParty)));
    }

    sealed class Payment(List<string> paid) : IRewardAction
    {
        public string AnalyticalPropertyKey => "";
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public int GetValue(string[] arguments) => 1;
        public bool Grant(string[] arguments, int multiplier)
        {
            paid.Add(arguments[0]);
            return true;
        }
    }
}
