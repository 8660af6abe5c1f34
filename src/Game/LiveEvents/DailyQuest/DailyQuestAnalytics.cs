/*
 * Turns the state of the daily quests into analytics events, and into the properties that
 * DailyQuestManager adds to the stats of other events. Each Log method starts with Begin, which
 * puts in the id, segment and dates of the cycle, then chains AddMilestones, AddDay or AddTask as
 * needed and ends with Send. Nested values travel as JSON text made by Named. Nothing is kept
 * here: the numbers are read from the data at the moment of the call, so callers must update it
 * beforehand.
 */
using System.Globalization;
using Kit;

namespace Game;

/// <summary>What those who study the game hear of the daily quests. A cycle is a week or, without the bar of the week, a day.</summary>
static class DailyQuestAnalytics
{
    const string Segment = "segment_01";

    /// <summary>The state that accompanies every event of the game.</summary>
    public static IReadOnlyDictionary<string, object?> Describe(DailyQuestUserData data, WeeklyBarConfig? bar) => new Dictionary<string, object?>
    {
        ["daily_quests_cycle_id"] = IdOf(data),
        ["daily_quests_segment"] = Segment,
        ["current_cycle"] = data.CyclesStarted,
        ["daily_quests_cycle_total_tokens_target"] = bar?.MaxTickets,
        ["daily_quests_cycle_total_tokens_collected"] = bar == null ? null : data.AccumulatedDailyTickets,
        ["daily_quests_cycle_total_milestones"] = bar?.Milestones.Count,
        ["daily_quests_cycle_milestones_completed"] = data.GetReachedMilestones(),
    };

    /// <summary>Alone among the events, it counts the cycles before this one.</summary>
    public static void LogCycleStart(DailyQuestUserData data, WeeklyBarConfig? bar) => Begin("daily_quests_cycle_started", data)
        .AddProperty("daily_quests_cycles_started", data.CyclesStarted - 1)
        .AddProperty("daily_quests_cycles_completed", data.CyclesCompleted)
        .AddProperty("daily_quests_cycle_total_tokens_target", bar?.MaxTickets)
        .AddProperty("daily_quests_cycle_total_milestones", bar?.Milestones.Count)
        .AddMilestones(bar)
        .Send();

    public static void LogMilestoneComplete(DailyQuestUserData data, WeeklyBarConfig bar) => Begin("daily_quests_milestone_completed", data)
        .AddProperty("daily_quests_cycles_started", data.CyclesStarted)
        .AddProperty("daily_quests_cycles_completed", data.CyclesCompleted)
        .AddProperty("daily_quests_cycle_total_tokens_target", bar.MaxTickets)
        .AddProperty("daily_quests_cycle_total_tokens_collected", data.AccumulatedDailyTickets)
        .AddProperty("daily_quests_cycle_total_milestones", bar.Milestones.Count)
        .AddProperty("daily_quests_cycle_milestones_completed", data.GetReachedMilestones())
        .AddMilestones(bar)
        .Send();

    /// <summary>
    /// DailyQuestManager raises SetIndex before it calls this, so the number of sets sent already
    /// includes the new one.
    /// </summary>
    public static void LogNewDailyTasks(Day day, bool hasBar) => Begin("daily_quests_new_daily_tasks", day.Data).AddDay(day, hasBar).Send();

    public static void LogTaskCompleted(Day day, DailyTask task, bool hasBar) =>
        Begin("daily_quests_task_completed", day.Data).AddDay(day, hasBar).AddTask(day.Data, task).Send();

    public static void LogTaskClaimed(Day day, DailyTask task) =>
        Begin("daily_quests_task_rewards_claimed", day.Data).AddDay(day, hasBar: true).AddTask(day.Data, task).Send();

    static AnalyticalEvent Begin(string name, DailyQuestUserData data) => new AnalyticalEvent(name)
        .AddProperty("daily_quests_cycle_id", IdOf(data))
        .AddProperty("daily_quests_segment", Segment)
        .AddProperty("daily_quests_cycle_start_date", Format(data.CycleStart))
        .AddProperty("daily_quests_cycle_end_date", Format(data.CycleEnd));

    static AnalyticalEvent AddMilestones(this AnalyticalEvent report, WeeklyBarConfig? bar)
    {
        // Each name serves twice: as the name of the property and as the single key inside its
        // JSON.
        const string targets = "daily_quests_cycle_milestones_targets", rewards = "daily_quests_cycle_milestones_rewards";
        return report
            .AddProperty(targets, bar == null ? null : Named(targets, ByMilestone(static milestone => milestone.TicketsRequired)))
            .AddProperty(rewards, bar == null ? null : Named(rewards, ByMilestone(static milestone => Amounts(milestone.Rewards))));

        // Reads bar without a check, so it may only be called where bar was found not to be null,
        // as both uses above do. Keys follow the order of the milestones and count from zero after
        // a fixed 0: the first is milestone_00, the eleventh milestone_010.
        Dictionary<string, T> ByMilestone<T>(Func<WeeklyBarMilestoneConfig, T> what) => bar.Milestones
            .Select((milestone, index) => (milestone, Key: string.Create(CultureInfo.InvariantCulture, $"milestone_0{index}")))
            .ToDictionary(static entry => entry.Key, entry => what(entry.milestone));
    }

    /// <summary>
    /// Days are whole ones, with the rest cut off, so left and passed needn't add up to the length
    /// of the cycle. In a cycle of seven days, 23 hours after its start, 0 have passed and 6 are
    /// left. An empty set for today sends null as its amount, while the amount for all days is sent
    /// even when it's 0.
    /// </summary>
    static AnalyticalEvent AddDay(this AnalyticalEvent report, Day day, bool hasBar) => report
        .AddProperty("daily_quests_cycle_milestones_completed", hasBar ? day.Data.GetReachedMilestones() : null)
        .AddProperty("daily_quests_cycle_days_left", (day.Data.CycleEnd - day.Now).Days)
        .AddProperty("daily_quests_cycle_days_passed", (day.Now - day.Data.CycleStart).Days)
        .AddProperty("new_daily_tasks_sets_started_current_cycle", day.Data.SetIndex)
        .AddProperty("daily_tasks_amount", day.Tasks.Count > 0 ? day.Tasks.Count : null)
        .AddProperty("daily_tasks_targets", TargetsOf(day.Tasks))
        .AddProperty("daily_tasks_rewards", RewardsOf(day.Tasks))
        .AddProperty("all_daily_tasks_amount", day.AllTasks.Count)
        .AddProperty("all_daily_tasks_targets", TargetsOf(day.AllTasks))
        .AddProperty("all_daily_tasks_rewards", RewardsOf(day.AllTasks));

    /// <summary>
    /// The two counts cover the whole set and not just this task, and a claimed task still counts
    /// as completed. With one task in progress, one completed and one claimed, tasks_completed is 2
    /// and tasks_rewards_claimed is 1.
    /// </summary>
    static AnalyticalEvent AddTask(this AnalyticalEvent report, DailyQuestUserData data, DailyTask task) => report
        .AddProperty("task_name", task.Type)
        .AddProperty("task_target", task.Target)
        .AddProperty("task_reward", task.Rewards.Count == 0 ? "{}" : Named(task.Type, Amounts(task.Rewards)))
        .AddProperty("tasks_completed", data.DailyTasks.Count(static other => other.State != EDailyTaskState.InProgress))
        .AddProperty("tasks_rewards_claimed", data.DailyTasks.Count(static other => other.State == EDailyTaskState.Claimed));

    /// <summary>
    /// Joins at most the first two properties, so "20" and "red" become "20_red". Tasks without
    /// properties are left out, and the list can be shorter than the amount sent beside it. The
    /// inner key stays daily_tasks_targets for the tasks of all days too.
    /// </summary>
    static string TargetsOf(IReadOnlyList<DailyQuestTaskConfig> tasks) => Named("daily_tasks_targets", tasks
        .Where(static task => task.TaskProperties.Count > 0)
        .Select(static task => new { task_name = task.TaskType, task_target = string.Join('_', task.TaskProperties.Take(2)) }));

    static string RewardsOf(IReadOnlyList<DailyQuestTaskConfig> tasks) => Named("daily_tasks_rewards", tasks
        .Where(static task => task.TaskRewards.Count > 0)
        .Select(static task => new { task_name = task.TaskType, task_rewards = Amounts(task.TaskRewards) }));

    static string Named(string name, object value) => AnalyticsExtensions.ConvertToJson(new Dictionary<string, object> { [name] = value });

    /// <summary>
    /// Grouping comes first because ToDictionary throws on a key that occurs twice. Of rewards with
    /// the same key the last one counts: 10 and then 20 give 20.
    /// </summary>
    static Dictionary<string, int> Amounts(IReadOnlyList<RewardModel> rewards) =>
        rewards.GroupBy(static reward => reward.Key).ToDictionary(static same => same.Key, static same => same.Last().Amount);

    /// <summary>
    /// Built from the start date alone, so all events of a cycle share the id without its being
    /// stored.
    /// </summary>
    static string IdOf(DailyQuestUserData data) => $"daily_quest_cycle_{Format(data.CycleStart)}";

    /// <summary>
    /// The invariant culture keeps the Gregorian calendar, whatever the device is set to; otherwise
    /// ids could differ between players.
    /// </summary>
    static string Format(DateTime date) => date.ToString("yyyy_MM_dd", CultureInfo.InvariantCulture);

    /// <param name="Tasks">Those of this day.</param>
    /// <param name="AllTasks">Those of all days.</param>
    public sealed record Day(DailyQuestUserData Data, DateTime Now, IReadOnlyList<DailyQuestTaskConfig> Tasks, IReadOnlyList<DailyQuestTaskConfig> AllTasks);
}
