/*
 * Keeps simple balances as integers in the preferences. Handle does the work for every kind here;
 * a subclass supplies its report key and, where a plain sum is wrong, its own Add. The store's key
 * is the type named in the reward and not the handler's class, while listeners are kept by class.
 */
namespace Kit;

/// <summary>Pays a reward of a claim out into the preferences, under the name of its type.</summary>
public abstract class StoredRewardHandler<TKind> : IRewardHandler where TKind : StoredRewardHandler<TKind>
{
    public static event Action OnCoinsAmountChanged
    {
        add => App.Current.State<Listeners>().Changed += value;
        remove => App.Current.State<Listeners>().Changed -= value;
    }

    public abstract string AnalyticalPropertyKey { get; }

    /// <summary>What the player has afterwards.</summary>
    protected virtual int Add(int owned, int amount) => owned + amount;

    /// <summary>Rewards without an amount are only written down.</summary>
    public void Handle(CallToAction reward, int multiplier)
    {
        // The type becomes the key of the store, so a reward without one, or without parameters,
        // is left alone.
        if (reward is not { Parameters: not null, Type: { Length: > 0 } type })
            return;
        if (reward.GetParameterValue<int>(CallToAction.AMOUNT) is (true, var amount))
        {
            // Multiplied before Add sees it: 50 owned and an amount of 20 with multiplier 3 store
            // 110.
            Preferences.Current.SetInt(type, Add(Preferences.Current.GetInt(type), multiplier * amount));
            // Told after the write, so that a listener that reads the balance finds the new one.
            App.Current.Journal.Tell(App.Current.State<Listeners>().Changed, static listener => listener());
        }
        else if (reward.GetParameterValue<string>(CallToAction.DESCRIPTION) is (true, var description))
        {
            VireoLogger.Log($"Granted {description} coins");
        }
    }

    /// <summary>
    /// Nested in a generic class, this is a separate type for each TKind, which keeps the listeners
    /// of coins apart from those of cash.
    /// </summary>
    sealed class Listeners
    {
        public Action? Changed;
    }
}

public sealed class CashRewardHandler : StoredRewardHandler<CashRewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_B";
}

public sealed class CoinsRewardHandler : StoredRewardHandler<CoinsRewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_A";
}

public sealed class GemsRewardHandler : StoredRewardHandler<GemsRewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_C";
}

public sealed class TicketsRewardHandler : StoredRewardHandler<TicketsRewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_A";
}

/// <summary>The player has it or not.</summary>
public sealed class Mega1RewardHandler : StoredRewardHandler<Mega1RewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_D";
    /// <summary>
    /// Replaces the sum, so a repeated reward leaves 1 and doesn't count up.
    /// </summary>
    protected override int Add(int owned, int amount) => 1;
}

/// <summary>The player has it or not.</summary>
public sealed class Mega2RewardHandler : StoredRewardHandler<Mega2RewardHandler>
{
    public override string AnalyticalPropertyKey => "soft_E";
    protected override int Add(int owned, int amount) => 1;
}
