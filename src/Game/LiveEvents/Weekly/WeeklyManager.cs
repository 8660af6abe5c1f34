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
    readonly List<WeeklyTask> _tasks = [];
    readonly Dictionary<EWeeklyTaskType, (WeeklyTask Task, WeeklyDefine Row)> _byType = [];
    WeeklyBadge? _badge;

    public WeeklyManager(INotificationRegistry notifications, BadgesController badges, GameplayContext gameplayContext, EarnedRewards earnedRewards)
    {
        (_notifications, _badges, _gameplayContext, Chests) = (notifications, badges, gameplayContext, new(earnedRewards));
        var rows = ConfigPool.Get<WeeklyConfig>().Datas;
        foreach (var task in SavedRecord.Load(SaveKey, static () => new List<WeeklyTask>()))
            if (rows.FirstOrDefault(row => row.Id == task.Id) is { } row)
                Add(task, row);
        foreach (var row in rows)
            if (!_byType.ContainsKey((EWeeklyTaskType)row.Type))
                Add(new() { Id = row.Id }, row);
    }

    public WeeklyChests Chests { get; }

    /// <summary>The stars of all tasks together.</summary>
    public int SumStarCount => _tasks.Sum(static task => task.Reward);

    /// <summary>What is left of the week.</summary>
    public TimeSpan Deadline => End - Now;

    /// <summary>A task is done and the player hasn't seen it yet, or a chest waits to be opened.</summary>
    public bool IsWeeklyRedPoint => Chests.AreWaiting || _tasks.Exists(static task => task is { Num: < 0, Show: >= 0 });

    static DateTime Now => App.Current.Clock.LocalNow.DateTime;

    /// <summary>Midnight before the coming Monday.</summary>
    static DateTime End => Now.Date.AddDays((7 - (int)Now.DayOfWeek) % 7 + 1);

    /// <summary>Brings the tasks into the lobby.</summary>
    public void Begin()
    {
        _badge ??= new(this, _notifications, _badges, _gameplayContext);
        // A task may have become easier with a new version of the game.
        foreach (var (task, row) in _byType.Values)
            if (task.Num >= row.Value)
                SetProgress(task, row, task.Num);
        _badge.Refresh();
    }

    public void Dispose() => _badge?.Dispose();

    public IReadOnlyList<WeeklyTask> GetAllTasks() => _tasks;

    /// <summary>The stars that the player has seen arrive.</summary>
    public int GetStarCount() => _tasks.Where(static task => task.Show < 0).Sum(static task => task.Reward);

    /// <summary>The stars that the player has earned this week.</summary>
    public int GetReachedStarCount() => _tasks.Where(static task => task.Num < 0).Sum(static task => task.Reward);

    /// <summary>The player looks at the tasks.</summary>
    public void SeeProgress()
    {
        foreach (var task in _tasks)
            task.Show = task.Num;
        SavedRecord.Save(SaveKey, _tasks);
    }

    /// <summary>Adds to a task that isn't done yet.</summary>
    public void AddTaskProgress(EWeeklyTaskType type, int count)
    {
        if (count > 0 && _byType.TryGetValue(type, out var found) && found.Task.Num >= 0)
            SetProgress(found.Task, found.Row, found.Task.Num + count);
    }

    /// <summary>A new week: nothing is done yet.</summary>
    public void ResetTaskProgress()
    {
        foreach (var task in _tasks)
            task.Num = task.Show = 0;
        SavedRecord.Save(SaveKey, _tasks);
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

    void Add(WeeklyTask task, WeeklyDefine row)
    {
        if (!_byType.TryAdd((EWeeklyTaskType)row.Type, (task, row)))
            return;
        task.Reward = row.Reward;
        _tasks.Add(task);
    }

    void Reach(EWeeklyTaskType type, int progress)
    {
        if (_byType.TryGetValue(type, out var found) && found.Task.Num >= 0 && found.Task.Num != progress)
            SetProgress(found.Task, found.Row, progress);
    }

    void SetProgress(WeeklyTask task, WeeklyDefine row, int progress)
    {
        var stars = GetReachedStarCount();
        Preferences.Current.Together(() =>
        {
            task.Num = progress >= row.Value ? WeeklyTask.Done : progress;
            SavedRecord.Save(SaveKey, _tasks);
            Chests.Reach(stars, GetReachedStarCount());
        });
        Tell();
        if (task.Num == WeeklyTask.Done && VsqAnalyticsMgr.Instance.IsBegan)
            VsqAnalyticsMgr.Instance.WeeklyMissionEnd(row, GetReachedStarCount(), WeeklyReport.Describe((EWeeklyTaskType)row.Type, _tasks.Count, Chests.All, Now, End));
    }

    void Tell()
    {
        _badge?.Refresh();
        CrossCtxEvtManager.PubEvt(CrossConst.WEEKLY_PROGRESS, null);
    }
}
