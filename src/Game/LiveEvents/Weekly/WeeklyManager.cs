using Runtime;

namespace Game;

/// <summary>
/// The tasks of the week, one of each kind. Each brings stars, and the stars open <see cref="Chests"/>. On Monday they
/// begin anew.
/// </summary>
public sealed class WeeklyManager : IDisposable
{
    const string SaveKey = "weeklyTasks";

    readonly INotificationRegistry _notifications;
    readonly BadgesController _badges;
    readonly GameplayContext _gameplayContext;
    readonly StoredRecord<List<WeeklyTask>> _stored = new(SaveKey, static () => [], Complete);
    WeeklyBadge? _badge;

    public WeeklyManager(INotificationRegistry notifications, BadgesController badges, GameplayContext gameplayContext, EarnedRewards earnedRewards) =>
        (_notifications, _badges, _gameplayContext, Chests) = (notifications, badges, gameplayContext, new(earnedRewards));

    public WeeklyChests Chests { get; }

    /// <summary>The stars of all tasks of this week together.</summary>
    public int SumStarCount => GetAllTasks().Sum(static task => task.Reward);

    /// <summary>What is left of the week.</summary>
    public TimeSpan Deadline => End - Now;

    /// <summary>A task is done and the player hasn't seen it yet, or a chest waits to be opened.</summary>
    public bool IsWeeklyRedPoint => Chests.AreWaiting || Tasks.Exists(static task => task is { Num: < 0, Show: >= 0 });

    List<WeeklyTask> Tasks => _stored.Value;

    static IReadOnlyList<WeeklyDefine> Rows => ConfigPool.Get<WeeklyConfig>().Datas;

    static DateTime Now => App.Current.Clock.LocalNow.DateTime;

    /// <summary>Midnight before the coming Monday.</summary>
    static DateTime End => Now.Date.AddDays((7 - (int)Now.DayOfWeek) % 7 + 1);

    /// <summary>Brings the tasks into the lobby.</summary>
    public void Begin()
    {
        _badge ??= new(this, _notifications, _badges, _gameplayContext);
        // A task may have become easier with a new version of the game.
        foreach (var task in Tasks)
            if (task.Num >= RowOf(task)!.Value)
                SetProgress(task, task.Num);
        _badge.Refresh();
    }

    public void Dispose() => _badge?.Dispose();

    /// <summary>Those of this week.</summary>
    public IReadOnlyList<WeeklyTask> GetAllTasks() => [.. Tasks.Where(CanBeDone)];

    /// <summary>The stars that the player has seen arrive.</summary>
    public int GetStarCount() => Tasks.Where(static task => task.Show < 0).Sum(static task => task.Reward);

    /// <summary>The stars that the player has earned this week.</summary>
    public int GetReachedStarCount() => Tasks.Where(static task => task.Num < 0).Sum(static task => task.Reward);

    /// <summary>The player looks at the tasks.</summary>
    public void SeeProgress()
    {
        foreach (var task in Tasks)
            task.Show = task.Num;
        _stored.Save();
    }

    /// <summary>Adds to a task that isn't done yet.</summary>
    public void AddTaskProgress(EWeeklyTaskType type, int count)
    {
        if (count > 0 && Find(type) is { Num: >= 0 } task)
            SetProgress(task, task.Num + count);
    }

    /// <summary>A new week: nothing is done yet.</summary>
    public void ResetTaskProgress()
    {
        foreach (var task in Tasks)
            task.Num = task.Show = 0;
        _stored.Save();
        Tell();
    }

    public void OnUseProp(EPropType type) => AddTaskProgress(type switch
    {
        EPropType.kAddHole => EWeeklyTaskType.kUseAddHole,
        EPropType.kRemoveBlock => EWeeklyTaskType.kUseRemoveBlock,
        EPropType.kCleanScrews => EWeeklyTaskType.kUseCleanScrews,
        EPropType.kRefresh => EWeeklyTaskType.kUseRefreshScrews,
        _ => EWeeklyTaskType.kNone,
    }, 1);

    public void OnBoxCompleted() => AddTaskProgress(EWeeklyTaskType.kRemoveBox, 1);
    public void OnLevelCompleted(ELevelMode mode) => AddTaskProgress(EWeeklyTaskType.kCompleteLevel, 1);

    /// <summary>Told every second; both are counted by the player's record.</summary>
    public void OnLoginChanged(int loginDays, int onlineSeconds)
    {
        Reach(EWeeklyTaskType.kContinueLogin, loginDays);
        Reach(EWeeklyTaskType.kOnlineTime, onlineSeconds / 60);
        CrossCtxEvtManager.PubEvt(CrossConst.WEEKLY_DEADLINE, null);
    }

    /// <summary>The player's tasks and one of each kind that is missing.</summary>
    static List<WeeklyTask> Complete(List<WeeklyTask> saved)
    {
        var tasks = saved.Concat(Rows.Select(static row => new WeeklyTask { Id = row.Id })).Where(static task => RowOf(task) != null).DistinctBy(static task => RowOf(task)!.Type).ToList();
        tasks.ForEach(static task => task.Reward = RowOf(task)!.Reward);
        return tasks;
    }

    // Days in a row count from Monday on. A new player may have come too late for them.
    static bool CanBeDone(WeeklyTask task) =>
        RowOf(task) is not { Type: (int)EWeeklyTaskType.kContinueLogin } row || GameData.Instance.IsDaysPassedFromFirst(row.Value - (End - Now.Date).Days);

    static WeeklyDefine? RowOf(WeeklyTask task) => Rows.FirstOrDefault(row => row.Id == task.Id);

    WeeklyTask? Find(EWeeklyTaskType type) => Tasks.Find(task => RowOf(task)!.Type == (int)type);

    void Reach(EWeeklyTaskType type, int progress)
    {
        if (Find(type) is { Num: >= 0 } task && task.Num != progress)
            SetProgress(task, progress);
    }

    void SetProgress(WeeklyTask task, int progress)
    {
        var row = RowOf(task)!;
        var stars = GetReachedStarCount();
        Preferences.Current.Together(() =>
        {
            task.Num = progress >= row.Value ? WeeklyTask.Done : progress;
            _stored.Save();
            Chests.Reach(stars, GetReachedStarCount());
        });
        Tell();
        if (task.Num == WeeklyTask.Done && VsqAnalyticsMgr.Instance.IsBegan)
            VsqAnalyticsMgr.Instance.WeeklyMissionEnd(row, GetReachedStarCount(), WeeklyReport.Describe((EWeeklyTaskType)row.Type, GetAllTasks().Count, Chests.All, Now, End));
    }

    void Tell()
    {
        _badge?.Refresh();
        CrossCtxEvtManager.PubEvt(CrossConst.WEEKLY_PROGRESS, null);
    }
}
