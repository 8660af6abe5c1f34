using System.Globalization;

namespace Kit;

/// <summary>Play money with which settings are tried out.</summary>
public sealed class TestReward : IRewardAction
{
    public static int CashPref
    {
        get => Preferences.Current.GetInt("Vireo.TestCash");
        set => Preferences.Current.SetInt("Vireo.TestCash", value);
    }

    public string AnalyticalPropertyKey => "soft_A";

    public bool IsOwned() => false;

    public bool IsMultipliable() => true;

    public void Grant(string[] arguments, int multiplier)
    {
        CashPref += GetValue(arguments);
        VireoLogger.Log($"Now player has {CashPref}");
    }

    public int GetValue(string[] arguments) => int.Parse(arguments[0], CultureInfo.InvariantCulture);
}
