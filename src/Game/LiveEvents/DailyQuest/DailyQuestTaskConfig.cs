using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>A task as the settings describe it.</summary>
public sealed record DailyQuestTaskConfig
{
    [JsonProperty("task_type")] public string TaskType { get; init; } = "";

    /// <summary>How many, and then of what.</summary>
    [JsonProperty("task_properties")] public IReadOnlyList<string> TaskProperties { get; init; } = [];

    [JsonProperty("task_rewards")] public IReadOnlyList<RewardModel> TaskRewards { get; init; } = [];

    [JsonIgnore] public int Target =>
        TaskProperties is [var count, ..] && int.TryParse(count, CultureInfo.InvariantCulture, out var target) ? target : 0;
}
