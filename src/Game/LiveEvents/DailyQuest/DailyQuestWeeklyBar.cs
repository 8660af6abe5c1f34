using Kit;
using Runtime;

namespace Game;

/// <summary>
/// The bar that the tickets of a week fill. Each chest that is reached waits until a window shows it, also in a later run.
/// A week ends on Monday at noon, UTC; who plays at that moment has no quests for a while.
/// </summary>
/// <param name="ending">Called before a week ends, for what still belongs to it.</param>
public sealed class DailyQuestWeeklyBar(
    StoredRecord<DailyQuestUserData> stored, DailyQuestConfigResolver configResolver, ITimeProvider timeProvider, ITimerService timerService, EarnedRewards earnedRewards, Action ending)
{
    public const string DAILY_TICKET_KEY = "daily_ticket";

    const string WEEKLY_BAR_TIMER_KEY = "weekly_bar_timer";
    const string WEEKLY_BAR_COOLDOWN = "daily_quests_weekly_cooldown";
    const string Feature = "DailyQuest";

    readonly WeeklyBarReminder _reminder = new();

    /// <summary>The week is over, and the time without quests begins.</summary>
    public event Action? WeeklyExpire;

    public event Action? CooldownFinished;

    public bool IsInCooldown => timerService.HasTimer(WEEKLY_BAR_COOLDOWN);

    /// <summary>The week has ended, though nobody may have heard of it yet.</summary>
    public bool IsOver => WeeklyBarTimeLeft <= TimeSpan.Zero;

    /// <summary>A chest was reached, and waits for its window.</summary>
    public bool HasChest => earnedRewards.WaitingOf(Feature).Count > 0;

    public WeeklyBarConfig ActiveWeeklyBarConfig => Data.WeeklyBarConfig!;
    public TimeSpan WeeklyBarTimeLeft => Data.WeeklyBarDeadline - Now;

    DailyQuestUserData Data => stored.Value;

    DateTime Now => timeProvider.UtcNow.UtcDateTime;

    /// <summary>Of the settings, which hold for the next week.</summary>
    WeeklyBarConfig Config => configResolver.WeeklyBarConfig!;

    public void Init()
    {
        QuorvinVireo.Api.SetRewardType(DAILY_TICKET_KEY, new DailyTicketReward(AccumulateDailyTickets, () => Data.AccumulatedDailyTickets));
        if (Data.WeeklyBarConfig == null || IsOver)
            StartWeek();
        else
            GoOn();
        if (timerService.GetTimer(WEEKLY_BAR_COOLDOWN) is { } cooldown)
            StartCooldown(DateTimeOffset.FromUnixTimeSeconds(cooldown.EndTime).UtcDateTime);
    }

    public ERewardState GetWeeklyRewardState(int index) => Data.WeeklyRewardStates.ElementAtOrDefault(index);

    /// <summary>Gives the player what is in the chest that has waited longest.</summary>
    /// <returns>That chest, with its address as a flag; null when there is none to be given.</returns>
    public RewardRegistryEntry? HandOutChest()
    {
        foreach (var id in earnedRewards.WaitingOf(Feature))
        {
            var chest = earnedRewards.Get(id);
            if (earnedRewards.HandOut(id))
                return chest;
        }
        return null;
    }

    void StartWeek()
    {
        ending();
        var now = Now;
        var monday = now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7)) + DailyQuestManager.StartTime;
        var period = TimeSpan.FromDays(Config.RefreshInterval);
        Data.WeeklyBarDeadline = Deadlines.Next(period, Data.WeeklyBarDeadline == default ? monday : Data.WeeklyBarDeadline, now);
        Data.WeeklyBarConfig = Config;
        Data.WeeklyRewardStates = new ERewardState[Config.Milestones.Count];
        Data.AccumulatedDailyTickets = 0;
        Data.StartCycle(Data.WeeklyBarDeadline, period);
        DailyQuestAnalytics.LogCycleStart(Data, Config);
        GoOn();
    }

    void GoOn()
    {
        var period = TimeSpan.FromDays(ActiveWeeklyBarConfig.RefreshInterval);
        // A clock that was wrong may have put it far away.
        var end = Deadlines.Next(period, Data.WeeklyBarDeadline, Now);
        (Data.WeeklyBarDeadline, Data.CycleStart, Data.CycleEnd) = (end, end - period, end);
        stored.Save();
        timerService.Restart(WEEKLY_BAR_TIMER_KEY, end - period, end, OnWeeklyTimerExpired);
        Remind();
    }

    void OnWeeklyTimerExpired()
    {
        StartWeek();
        StartCooldown(DateTime.MaxValue);
        WeeklyExpire?.Invoke();
    }

    void StartCooldown(DateTime end)
    {
        var now = Now;
        end = Deadlines.Within(TimeSpan.FromMinutes(Config.Cooldown), end, now);
        timerService.Restart(WEEKLY_BAR_COOLDOWN, now, end, () => CooldownFinished?.Invoke());
    }

    void AccumulateDailyTickets(int amount)
    {
        Preferences.Current.Together(() =>
        {
            Data.AccumulatedDailyTickets += amount;
            for (var i = 0; i < Data.WeeklyRewardStates.Length; i++)
                if (GetWeeklyRewardState(i) == ERewardState.NotClaimable && Data.AccumulatedDailyTickets >= ActiveWeeklyBarConfig.Milestones[i].TicketsRequired)
                    Reach(i);
            stored.Save();
        });
        Remind();
    }

    void Reach(int index)
    {
        Data.WeeklyRewardStates[index] = ERewardState.Claimed;
        var milestone = ActiveWeeklyBarConfig.Milestones[index];
        earnedRewards.Keep(Feature, milestone.Rewards, milestone.ChestAddress);
        DailyQuestAnalytics.LogMilestoneComplete(Data, ActiveWeeklyBarConfig);
    }

    void Remind() => _reminder.Set(Data.WeeklyRewardStates.Contains(ERewardState.NotClaimable) ? Data.WeeklyBarDeadline - Now : TimeSpan.Zero);
}
