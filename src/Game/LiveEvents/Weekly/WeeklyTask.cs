using Newtonsoft.Json;

namespace Game;

/// <summary>One of the week's tasks, and how far the player is with it.</summary>
public sealed class WeeklyTask
{
    public const int Done = -1;

    /// <summary>The row of the task in its table.</summary>
    [JsonProperty("id")] public int Id { get; init; }

    /// <summary>Progress; <see cref="Done"/> at the end.</summary>
    [JsonProperty("num")] public int Num { get; set; }

    /// <summary>Stars for doing it.</summary>
    [JsonProperty("reward")] public int Reward { get; set; }

    /// <summary>The progress that the player has seen.</summary>
    [JsonProperty("show")] public int Show { get; set; }
}
