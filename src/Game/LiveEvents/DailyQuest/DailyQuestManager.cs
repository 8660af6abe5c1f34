using Runtime;

namespace Game;

/// <summary>
/// The tasks of the day: each noon, UTC, another set of them. A task that is done is claimed for its rewards, or pays them
/// when its time is over; the tickets among these fill the bar of the week.
/// </summary>
public sealed class DailyQuestManager : IAnalyticsEventStatsFiller, IDisposable
{
    const string SUPER_PROPERTIES_KEY = "daily_quests";
    const string PERFS_KEY = "daily_quest_data";
    const string DAILY_TIMER_KEY = "daily_quest_timer";

    readonly DailyQuestConfigResolver _configResolver;
    readonly TaskHandlerFactory _taskHandlerFactory;
    readonly ITimeProvider _timeProvider;
    readonly ITimerService _timerService;
    readonly EarnedRewards _earnedRewards;
    readonly StoredRecord<DailyQuestUserData> _stored;
    readonly List<ITaskHandler> _taskHandlers = [];

    public DailyQuestManager(
        DailyQuestConfigResolver configResolver, TaskHandlerFactory taskHandlerFactory, ITimeProvider timeProvider, ITimerService timerService, EarnedRewards earnedRewards)
    {
        (_configResolver, _taskHandlerFactory, _timeProvider) = (configResolver, taskHandlerFactory, timeProvider);
        (_timerService, _earnedRewards) = (timerService, earnedRewards);
        _stored = new(PERFS_KEY, static () => new(), LeaveOutTickets);
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_ID_INCREASE, OnLevelIncrease);
    }

    /// <summary>A task was completed or claimed.</summary>
    public event Action? DailyTaskStateUpdated;

    /// <summary>There are other tasks now, or none for a while.</summary>
    public event Action? DailyRefresh;

    public event Action? TaskProgressed;

    /// <summary>Of the day at which days and weeks end.</summary>
    public static TimeSpan StartTime { get; } = TimeSpan.FromHours(12);

    /// <summary>The player hasn't come far enough.</summary>
    public bool IsLocked => _configResolver.DailyQuestConfig is not { } config || GameData.Instance.CurId < config.MinLevel;

    /// <summary>There are quests, but for the time between two weeks.</summary>
    public bool IsInited { get; private set; }

    /// <summary>None while it's switched off.</summary>
    public DailyQuestWeeklyBar? WeeklyBar { get; private set; }

    public bool IsInCooldown => WeeklyBar is { IsInCooldown: true };
    public int AccumulatedDailyTickets => Data.AccumulatedDailyTickets;
    public IReadOnlyList<ITaskHandler> Handlers => _taskHandlers;
    public TimeSpan DailyTimeLeft => Data.DailyDeadline - Now;

    /// <summary>A task is done, and its rewards wait.</summary>
    public bool HasRewards => _taskHandlers.Exists(static handler => handler.GetTask().State == EDailyTaskState.Completed);

    DailyQuestUserData Data => _stored.Value;
    DateTime Now => _timeProvider.UtcNow.UtcDateTime;
    DailyQuestsConfig Config => _configResolver.DailyQuestConfig!;
    TimeSpan Interval => TimeSpan.FromHours(Config.RefreshInterval);
    IReadOnlyList<DailyQuestTaskConfig> TodaysTasks => Config.TasksOf((int)Math.Round((Data.DailyDeadline - Data.FirstDailyDeadline) / Interval));
    DailyQuestAnalytics.Day Today => new(Data, Now, TodaysTasks, Config.Tasks);

    /// <summary>Begins, once there are quests for this player.</summary>
    public void Init()
    {
        if (IsInited)
            return;
        _configResolver.Resolve();
        if (IsLocked)
            return;
        IsInited = true;
        if (_configResolver.WeeklyBarConfig != null)
        {
            WeeklyBar = new(_stored, _configResolver, _timeProvider, _timerService, _earnedRewards, PayFinished);
            WeeklyBar.WeeklyExpire += OnWeeklyExpired;
            WeeklyBar.CooldownFinished += OnCooldownFinish;
            WeeklyBar.Init();
        }
        if (!IsInCooldown)
            SetupDaily();
    }

    /// <summary>Gives the player what a completed task is worth.</summary>
    /// <returns>The rewards; none when there was nothing to claim, or when the game can't give them.</returns>
    public IReadOnlyList<RewardModel> ClaimTaskReward(DailyTask dailyTask)
    {
        if (!_taskHandlers.Exists(handler => handler.GetTask() == dailyTask))
        {
            Log.Error("[DailyQuestManager] Tried to claim a task reward that is not in the handlers");
            return [];
        }
        if (!TryPay(dailyTask))
            return [];
        App.Current.Journal.Tell(DailyTaskStateUpdated, static updated => updated());
        return dailyTask.Rewards;
    }

    public void FillEventStats(IDictionary<string, object?> stats) =>
        stats[SUPER_PROPERTIES_KEY] = IsInited ? DailyQuestAnalytics.Describe(Data, WeeklyBar?.ActiveWeeklyBarConfig) : null;

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_ID_INCREASE, OnLevelIncrease);
        DisposeHandlers();
    }

    void OnLevelIncrease(object? _) => Init();

    void SetupDaily()
    {
        InitializeHandlers();
        if (Data.DailyTasks.Count == 0 || DailyTimeLeft <= TimeSpan.Zero)
            StartNextSet();
        // A clock that was wrong may have put the end far away.
        var end = Data.DailyDeadline = Deadlines.Next(Interval, Data.DailyDeadline, Now);
        _stored.Save();
        _timerService.Restart(DAILY_TIMER_KEY, end - Interval, end, OnDailyTimerExpired);
        App.Current.Journal.Tell(DailyRefresh, static refresh => refresh());
    }

    void StartNextSet()
    {
        PayFinished();
        var now = Now;
        Data.DailyDeadline = Deadlines.Next(Interval, Data.DailyDeadline == default ? now.Date + StartTime : Data.DailyDeadline, now);
        if (Data.FirstDailyDeadline == default)
            Data.FirstDailyDeadline = Data.DailyDeadline;
        if (TodaysTasks is { Count: > 0 } tasks)
        {
            Data.DailyTasks = [.. tasks.Select(_taskHandlerFactory.CreateTask).Where(_taskHandlerFactory.Knows)];
            LeaveOutTickets(Data);
            InitializeHandlers();
        }
        else
        {
            Log.Error(Config.Tasks.Count == 0
                ? "[DailyQuestManager] No tasks configured."
                : $"[DailyQuestManager] Not enough tasks configured. Need at least {Config.TaskQuantity}, got {Config.Tasks.Count}.");
        }
        if (WeeklyBar == null)
        {
            Data.StartCycle(Data.DailyDeadline, Interval);
            DailyQuestAnalytics.LogCycleStart(Data, bar: null);
        }
        Data.SetIndex++;
        DailyQuestAnalytics.LogNewDailyTasks(Today, WeeklyBar != null);
        _stored.Save();
    }

    // Without the bar, tickets are worth nothing, and the game couldn't give them.
    DailyQuestUserData LeaveOutTickets(DailyQuestUserData data)
    {
        if (_configResolver.WeeklyBarConfig == null)
            foreach (var task in data.DailyTasks)
                task.Rewards = [.. task.Rewards.Where(static reward => reward.Key != DailyQuestWeeklyBar.DAILY_TICKET_KEY)];
        return data;
    }

    /// <summary>Counts for the tasks of the day, and for no others any more.</summary>
    void InitializeHandlers()
    {
        DisposeHandlers();
        for (var i = 0; i < Data.DailyTasks.Count; i++)
        {
            var place = i;
            if (_taskHandlerFactory.Create(() => Data.DailyTasks[place]) is not { } handler)
                continue;
            handler.Progressed += OnTaskProgressUpdated;
            handler.StateUpdated += OnStateUpdated;
            _taskHandlers.Add(handler);
        }
    }

    void DisposeHandlers()
    {
        _taskHandlers.ForEach(static handler => handler.Dispose());
        _taskHandlers.Clear();
    }

    // On the last day of a week, the next set comes after the time without quests.
    void OnDailyTimerExpired()
    {
        if (!IsInCooldown && WeeklyBar is not { IsOver: true })
            SetupDaily();
    }

    void OnWeeklyExpired()
    {
        DisposeHandlers();
        App.Current.Journal.Tell(DailyRefresh, static refresh => refresh());
    }

    void OnCooldownFinish() => SetupDaily();

    void OnTaskProgressUpdated()
    {
        _stored.Save();
        App.Current.Journal.Tell(TaskProgressed, static progressed => progressed());
    }

    void OnStateUpdated(DailyTask task)
    {
        DailyQuestAnalytics.LogTaskCompleted(Today, task, WeeklyBar != null);
        App.Current.Journal.Tell(DailyTaskStateUpdated, static updated => updated());
    }

    /// <summary>The time of these tasks is over. Their tickets still count for their own week.</summary>
    void PayFinished()
    {
        foreach (var task in Data.DailyTasks)
            Preferences.Current.Together(() =>
            {
                if (TryPay(task))
                    LateRewards.Remember(task.Rewards);
            });
    }

    bool TryPay(DailyTask task)
    {
        if (task.State != EDailyTaskState.Completed || !EarnedRewards.TryGive(nameof(DailyQuestManager), task.Rewards, () => MarkClaimed(task)))
            return false;
        DailyQuestAnalytics.LogTaskClaimed(Today, task);
        return true;
    }

    void MarkClaimed(DailyTask task)
    {
        task.State = EDailyTaskState.Claimed;
        _stored.Save();
    }
}
