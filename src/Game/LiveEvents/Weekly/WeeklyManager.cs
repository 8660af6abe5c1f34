using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The tasks of the week, one of each kind. They begin anew on Monday.</summary>
public sealed class WeeklyManager
{
    const string SaveKey = "weeklyTasks";

    /// <summary>The settings that say how many stars open the three chests.</summary>
    static readonly int[] s_chests = [10006, 10007, 10008];

    readonly List<WeeklyTask> _tasks = [];
    readonly Dictionary<EWeeklyTaskType, (WeeklyTask Task, WeeklyDefine Row)> _byType = [];

    public WeeklyManager()
    {
        var rows = ConfigPool.Get<WeeklyConfig>().Datas;
        foreach (var task in SavedRecord.Load(SaveKey, static () => new List<WeeklyTask>()))
            if (rows.FirstOrDefault(row => row.Id == task.Id) is { } row)
                Add(task, row);
        foreach (var row in rows)
            if (!_byType.ContainsKey((EWeeklyTaskType)row.Type))
                Add(new() { Id = row.Id }, row);
    }

    /// <summary>The stars of all tasks together.</summary>
    public int SumStarCount => _tasks.Sum(static task => task.Reward);

    public IReadOnlyList<WeeklyTask> GetAllTasks() => _tasks;

    /// <summary>The stars that the player has earned this week.</summary>
    public int GetReachedStarCount() => _tasks.Where(static task => task.Num < 0 || task.Show < 0).Sum(static task => task.Reward);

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
        TellAndSave();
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
    }

    void Add(WeeklyTask task, WeeklyDefine row)
    {
        if (!_byType.TryAdd((EWeeklyTaskType)row.Type, (task, row)))
            return;
        if (task.Num >= row.Value)
            task.Num = WeeklyTask.Done;
        (task.Reward, task.Show) = (row.Reward, task.Num);
        _tasks.Add(task);
    }

    void Reach(EWeeklyTaskType type, int progress)
    {
        if (_byType.TryGetValue(type, out var found) && found.Task.Num >= 0 && found.Task.Num != progress)
            SetProgress(found.Task, found.Row, progress);
    }

    void SetProgress(WeeklyTask task, WeeklyDefine row, int progress)
    {
        task.Num = progress >= row.Value ? WeeklyTask.Done : progress;
        TellAndSave();
        if (task.Num == WeeklyTask.Done && VsqAnalyticsMgr.Instance.IsBegan)
            VsqAnalyticsMgr.Instance.WeeklyMissionEnd(row, GetReachedStarCount(), GetVsqMetaString((EWeeklyTaskType)row.Type));
    }

    /// <summary>What the analytics say of the week in which a task was done.</summary>
    string GetVsqMetaString(EWeeklyTaskType type)
    {
        var now = App.Current.Clock.LocalNow.DateTime;
        // Midnight before the coming Monday.
        var end = now.Date.AddDays((7 - (int)now.DayOfWeek) % 7 + 1);
        return AnalyticsExtensions.ConvertToJson(new Dictionary<string, object>
        {
            ["weekly_mission_id"] = (int)type,
            ["start_date"] = Format(end.AddDays(-7)),
            ["end_date"] = Format(end),
            ["total_missions"] = _tasks.Count,
            ["total_milestones"] = s_chests.Length,
            ["milestone1_sparks"] = GameData.Instance.GetGlobalIntValue(s_chests[0]),
            ["milestone2_sparks"] = GameData.Instance.GetGlobalIntValue(s_chests[1]),
            ["milestone3_sparks"] = GameData.Instance.GetGlobalIntValue(s_chests[2]),
            ["time"] = (int)(end - now).TotalSeconds,
        });

        static string Format(DateTime date) => date.ToString("dd-MM-yyyy H:mm", CultureInfo.InvariantCulture);
    }

    void TellAndSave()
    {
        SavedRecord.Save(SaveKey, _tasks);
        CrossCtxEvtManager.PubEvt(CrossConst.WEEKLY_PROGRESS, null);
    }
}
