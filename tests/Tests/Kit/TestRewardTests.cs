/*
 * Grants play money through either of two reward interfaces and checks the balance that is left in
 * the preferences.
 */
using Kit;

namespace Tests;

public class TestRewardTests
{
    /// <summary>Who owns 10 gets 5, three times.</summary>
    [Theory]
    [InlineData(typeof(TestCashReward), "Vireo.TestCash", 25)]
    [InlineData(typeof(TestReward), "Vireo.TestCash", 15)]
    [InlineData(typeof(TestTicketsReward), "Vireo.TestTickets", 25)]
    [InlineData(typeof(TestMega1Reward), "Vireo.TestMega1", 1)]
    [InlineData(typeof(CoinsRewardHandler), "coins", 25)]
    [InlineData(typeof(Mega2RewardHandler), "coins", 1)]
    public void Each_kind_of_play_money_is_counted_in_its_own_way(Type kind, string store, int expected)
    {
        using var app = TestApp.New();
        // Starting at 10 tells the ways apart: 10 + 5 × 3 is 25, 10 + 5 is 15 where the count
        // changes nothing, and 1 is less than was there.
        Preferences.Current.SetInt(store, 10);

        if (Activator.CreateInstance(kind) is IRewardAction reward)
            reward.Grant(["5"], 3);
        else
            ((IRewardHandler)Activator.CreateInstance(kind)!).Handle(new() { Type = "coins", Parameters = new() { ["amount"] = "5" } }, 3);

        Assert.Equal(expected, Preferences.Current.GetInt(store));
    }
}
