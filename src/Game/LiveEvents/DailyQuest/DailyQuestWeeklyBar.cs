using Kit;

namespace Game;

/// <summary>
/// The bar that the tickets of a week fill. Each chest that is reached waits until a window shows it, also in a later run.
/// A week ends on Monday at noon, UTC; who plays at that moment has no quests for a while.
/// </summary>
/// <param name="ending">Called before a week ends, for what still belongs to it.</param>
public sealed class DailyQuestWeeklyBar(
    DailyQuestUserData userData, DailyQuestConfigResolver configResolver, ITimeProvider timeProvider, ITimerService timerService, EarnedRewards earnedRewards, Action save, Action ending)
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

    public WeeklyBarConfig ActiveWeeklyBarConfig => userData.WeeklyBarConfig!;
    public TimeSpan WeeklyBarTimeLeft => userData.WeeklyBarDeadline - Now;

    DateTime Now => timeProvider.UtcNow.UtcDateTime;

    /// <summary>Of the settings, which hold for the next week.</summary>
    WeeklyBarConfig Config => configResolver.WeeklyBarConfig!;

    public void Init()
    {
        QuorvinVireo.Api.SetRewardType(DAILY_TICKET_KEY, new DailyTicketReward(AccumulateDailyTickets, () => userData.AccumulatedDailyTickets));
        if (userData.WeeklyBarConfig == null || IsOver)
            StartWeek();
        else
            GoOn();
        if (timerService.GetTimer(WEEKLY_BAR_COOLDOWN) is { } cooldown)
            StartCooldown(DateTimeOffset.FromUnixTimeSeconds(cooldown.EndTime).UtcDateTime);
    }

    public ERewardState GetWeeklyRewardState(int index) => userData.WeeklyRewardStates.ElementAtOrDefault(index);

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
        userData.WeeklyBarDeadline = Deadlines.Next(period, userData.WeeklyBarDeadline == default ? monday : userData.WeeklyBarDeadline, now);
        userData.WeeklyBarConfig = Config;
        userData.WeeklyRewardStates = new ERewardState[Config.Milestones.Count];
        userData.AccumulatedDailyTickets = 0;
        userData.StartCycle(userData.WeeklyBarDeadline, period);
        DailyQuestAnalytics.LogCycleStart(userData, Config);
        userData.CyclesStarted++;
        GoOn();
    }

    void GoOn()
    {
        var period = TimeSpan.FromDays(ActiveWeeklyBarConfig.RefreshInterval);
        // A clock that was wrong may have put it far away.
        var end = Deadlines.Next(period, userData.WeeklyBarDeadline, Now);
        (userData.WeeklyBarDeadline, userData.CycleStart, userData.CycleEnd) = (end, end - period, end);
        save();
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
            userData.AccumulatedDailyTickets += amount;
            for (var i = 0; i < userData.WeeklyRewardStates.Length; i++)
                if (GetWeeklyRewardState(i) == ERewardState.NotClaimable && userData.AccumulatedDailyTickets >= ActiveWeeklyBarConfig.Milestones[i].TicketsRequired)
                    Reach(i);
            save();
        });
        Remind();
    }

    void Reach(int index)
    {
        userData.WeeklyRewardStates[index] = ERewardState.Claimed;
        var milestone = ActiveWeeklyBarConfig.Milestones[index];
        earnedRewards.Keep(Feature, milestone.Rewards, milestone.ChestAddress);
        DailyQuestAnalytics.LogMilestoneComplete(userData, ActiveWeeklyBarConfig);
    }

    void Remind() => _reminder.Set(userData.WeeklyRewardStates.Contains(ERewardState.NotClaimable) ? userData.WeeklyBarDeadline - Now : TimeSpan.Zero);
}
