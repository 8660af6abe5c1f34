using Kit;

namespace Game;

/// <summary>Tickets for the bar of the week.</summary>
sealed class DailyTicketReward(Action<int> give, Func<int> get) : CountedReward(
    DailyQuestWeeklyBar.DAILY_TICKET_KEY,
    amount =>
    {
        give(amount);
        VireoLogger.Log($"Now player has {DailyQuestWeeklyBar.DAILY_TICKET_KEY} {get()}");
    },
    showsAmount: false);
