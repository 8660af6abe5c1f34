using Kit;

namespace Game;

/// <summary>The event's token as a reward, for whoever gives some. The first argument is the amount.</summary>
sealed class DecorationEventTokenReward(string token, Action<int> give) : IRewardAction
{
    public string AnalyticalPropertyKey => token;

    public bool IsOwned() => false;

    public bool IsMultipliable() => true;

    public bool Grant(string[] arguments, int multiplier)
    {
        give(multiplier * GetValue(arguments));
        return true;
    }

    public int GetValue(string[] arguments) => PropReward.AmountIn(arguments);
}
