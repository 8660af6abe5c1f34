using Newtonsoft.Json;

namespace Game;

/// <summary>When there are daily quests, and which.</summary>
public sealed record DailyQuestsConfig
{
    const int Day = 24;

    [JsonProperty("min_level")] public int MinLevel { get; init; } = 5;

    /// <summary>The hours for which a set of tasks stays.</summary>
    [JsonProperty("refresh_interval_hours")] public int RefreshInterval { get; init => field = value >= 1 ? value : Day; } = Day;

    /// <summary>The tasks in a set.</summary>
    [JsonProperty("tasks_quantity")] public int TaskQuantity { get; init; } = 5;

    /// <summary>One set after the other.</summary>
    [JsonProperty("task_config")] public IReadOnlyList<DailyQuestTaskConfig> Tasks { get; init; } = [];

    /// <summary>The tasks of a day. After the last set the first one comes again; without a whole set there are none.</summary>
    public IReadOnlyList<DailyQuestTaskConfig> TasksOf(int day)
    {
        var sets = TaskQuantity > 0 ? Tasks.Count / TaskQuantity : 0;
        if (sets == 0)
            return [];
        var set = (day % sets + sets) % sets;
        return [.. Tasks.Skip(set * TaskQuantity).Take(TaskQuantity)];
    }
}
