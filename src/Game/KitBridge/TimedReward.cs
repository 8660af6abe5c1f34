using Kit;

namespace Game;

/// <summary>Opens a box or a hole for some time; each more of it makes the time longer.</summary>
sealed class TimedReward(string analyticalKey, Action<int> add) : IRewardAction
{
    public string AnalyticalPropertyKey => analyticalKey;

    public bool IsOwned() => false;

    public bool IsMultipliable() => false;

    public bool Grant(string[] arguments, int multiplier)
    {
        add(multiplier * GetValue(arguments));
        return true;
    }

    public int GetValue(string[] arguments) => PropReward.AmountIn(arguments);
}
