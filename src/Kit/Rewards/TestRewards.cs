/*
 * Implements balances for trying out rewards, each a single integer in the preferences. A kind
 * passes itself as TKind, from which the base class reads the key of its store without an
 * instance. Grant, IsOwned and outside callers all go through the static Pref, whose setter also
 * tells the listeners of that kind. Kinds that override IsUnique hold 1 once given and ignore
 * arguments and multiplier.
 */
using System.Globalization;

namespace Kit;

/// <summary>Play money, with which settings are tried out; each kind has a store of its own.</summary>
public abstract class TestBalance<TKind> : IRewardAction where TKind : TestBalance<TKind>, ITestBalance
{
    public static event Action OnChanged
    {
        add => App.Current.State<Listeners>().Changed += value;
        remove => App.Current.State<Listeners>().Changed -= value;
    }

    public static int Pref
    {
        get => Preferences.Current.GetInt(TKind.KEY_STORE);
        set
        {
            // Stored first, so that listeners who read Pref get the new value.
            Preferences.Current.SetInt(TKind.KEY_STORE, value);
            App.Current.Journal.Tell(App.Current.State<Listeners>().Changed, static listener => listener());
        }
    }

    public abstract string AnalyticalPropertyKey { get; }

    /// <summary>Given only once, and without an amount.</summary>
    protected virtual bool IsUnique => false;

    public bool IsOwned() => IsUnique && Pref == 1;

    public bool IsMultipliable() => !IsUnique;

    public bool Grant(string[] arguments, int multiplier)
    {
        // With 30 stored, the argument "20" and multiplier 3 give 90. A unique kind is set to 1,
        // however often it is granted.
        Pref = IsUnique ? 1 : Pref + multiplier * GetValue(arguments);
        VireoLogger.Log($"Now player has {Pref}");
        return true;
    }

    /// <summary>
    /// A unique kind never looks at the arguments, so they may be empty. For the others a missing
    /// or unreadable number throws; RewardModel.CanBeGiven catches that and answers false.
    /// </summary>
    public int GetValue(string[] arguments) => IsUnique ? 1 : int.Parse(arguments[0], CultureInfo.InvariantCulture);

    /// <summary>
    /// A type of its own for each TKind, so a change of one balance doesn't call the listeners of
    /// another.
    /// </summary>
    sealed class Listeners
    {
        public Action? Changed;
    }
}

/// <summary>
/// Static and abstract, so that the static Pref can reach the key through TKind.
/// </summary>
public interface ITestBalance
{
    /// <summary>Where it is stored.</summary>
    static abstract string KEY_STORE { get; }
}

public sealed class TestCashReward : TestBalance<TestCashReward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestCash";
    public override string AnalyticalPropertyKey => "soft_B";
}

public sealed class TestCoinsReward : TestBalance<TestCoinsReward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestCoins";
    public override string AnalyticalPropertyKey => "soft_A";
}

public sealed class TestGemsReward : TestBalance<TestGemsReward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestGems";
    public override string AnalyticalPropertyKey => "hc";
}

public sealed class TestTicketsReward : TestBalance<TestTicketsReward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestTickets";
    public override string AnalyticalPropertyKey => "soft_B";
}

public sealed class TestMega1Reward : TestBalance<TestMega1Reward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestMega1";
    public override string AnalyticalPropertyKey => "soft_D";
    protected override bool IsUnique => true;
}

public sealed class TestMega2Reward : TestBalance<TestMega2Reward>, ITestBalance
{
    public static string KEY_STORE => "Vireo.TestMega2";
    public override string AnalyticalPropertyKey => "soft_E";
    protected override bool IsUnique => true;
}
