namespace Game;

/// <summary>What is stored of the daily quests. All times are UTC.</summary>
public sealed class DailyQuestUserData
{
    /// <summary>When the next set of tasks comes.</summary>
    public DateTime DailyDeadline { get; set; }

    public DateTime WeeklyBarDeadline { get; set; }
    public IReadOnlyList<DailyTask> DailyTasks { get; set; } = [];

    /// <summary>The tickets of this week.</summary>
    public int AccumulatedDailyTickets { get; set; }

    /// <summary>One for each chest of the week; a reached one is <see cref="ERewardState.Claimed"/>.</summary>
    public ERewardState[] WeeklyRewardStates { get; set; } = [];

    /// <summary>As it was when the week began.</summary>
    public WeeklyBarConfig? WeeklyBarConfig { get; set; }

    /// <summary>From here the sets are counted.</summary>
    public DateTime FirstDailyDeadline { get; set; }

    // A cycle is a week or, without the bar of the week, a day.
    public int CyclesStarted { get; set; }
    public int CyclesCompleted { get; set; } = -1;
    public DateTime CycleStart { get; set; }
    public DateTime CycleEnd { get; set; }

    /// <summary>The sets of tasks in this cycle so far.</summary>
    public int SetIndex { get; set; }

    public int GetReachedMilestones() => WeeklyRewardStates.Count(static state => state != ERewardState.NotClaimable);

    /// <summary>Another cycle begins, and ends then.</summary>
    public void StartCycle(DateTime end, TimeSpan period)
    {
        CyclesStarted++;
        CyclesCompleted++;
        SetIndex = 0;
        (CycleStart, CycleEnd) = (end - period, end);
    }
}
