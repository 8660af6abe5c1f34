/*
 * Pays out the piggy bank as a reward: Grant reads how many times from the arguments, finds the
 * BankManager in its feature scope and calls OnBankPurchased, which gives nothing unless the bank
 * is open and full.
 */
using Kit;

namespace Game;

/// <summary>Gives the player what is in the full piggy bank: once or, for the argument 2, twice.</summary>
sealed class BankPurchaseRewardAction : IRewardAction
{
    public string AnalyticalPropertyKey => "bank";

    public bool IsOwned() => false;

    public bool IsMultipliable() => false;

    public bool IsWorthGiving(string[] arguments) => GetValue(arguments) is 1 or 2;

    /// <summary>
    /// False comes back only when no manager can be resolved. With 50 in a full bank, argument 2
    /// pays 100.
    /// </summary>
    public bool Grant(string[] arguments, int multiplier)
    {
        var multi = GetValue(arguments);
        if (!ScopeRegistry.Instance.TryResolveInScope<BankManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var bank))
        {
            VireoLogger.LogError("BankPurchaseRewardAction: BankManager is null, cannot grant unlock reward");
            return false;
        }
        if (multi is 1 or 2)
            bank.OnBankPurchased(multi);
        else
            VireoLogger.LogError($"BankPurchaseRewardAction: Invalid bank purchase result {multi}, expected 1 or 2");
        return true;
    }

    public int GetValue(string[] arguments) => CountedReward.AmountIn(arguments);
}
