using Kit;

namespace Game;

/// <summary>Tickets for the bar of the week.</summary>
sealed class DailyTicketReward(Action<int> give, Func<int> get) : IRewardAction
{
    public string AnalyticalPropertyKey => DailyQuestWeeklyBar.DAILY_TICKET_KEY;

    public bool IsOwned() => false;

    public bool IsMultipliable() => false;

    public bool Grant(string[] arguments, int multiplier)
    {
        give(multiplier * GetValue(arguments));
        VireoLogger.Log($"Now player has {AnalyticalPropertyKey} {get()}");
        return true;
    }

    public int GetValue(string[] arguments) => PropReward.AmountIn(arguments);
}
