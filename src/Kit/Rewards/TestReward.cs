/*
 * Adds its amount to TestCashReward.Pref, and so shares that store and tells its listeners. The
 * first argument has to be a whole number, since GetValue throws on anything else.
 */
using System.Globalization;

namespace Kit;

/// <summary>Test cash as a reward that no multiplier makes more of.</summary>
public sealed class TestReward : IRewardAction
{
    public string AnalyticalPropertyKey => "soft_A";

    public bool IsOwned() => false;

    public bool IsMultipliable() => true;

    public bool Grant(string[] arguments, int multiplier)
    {
        TestCashReward.Pref += GetValue(arguments);
        VireoLogger.Log($"Now player has {TestCashReward.Pref}");
        return true;
    }

    public int GetValue(string[] arguments) => int.Parse(arguments[0], CultureInfo.InvariantCulture);
}
