using Newtonsoft.Json;

namespace Game;

/// <summary>One of the day's tasks, and how far the player is with it.</summary>
public sealed class DailyTask
{
    public string Type { get; init; } = "";

    /// <summary>With {0} for the target.</summary>
    public string Description { get; set; } = "";

    public int Current { get; set; }
    public int Target { get; init; }
    public EDailyTaskState State { get; set; }
    public IReadOnlyList<RewardModel> Rewards { get; set; } = [];

    /// <summary>What exactly is counted: a colour, or a booster.</summary>
    public IReadOnlyList<string> AdditionalParameters { get; init; } = [];

    /// <summary>What the handler of the task remembers.</summary>
    public string? InternalData { get; set; }

    /// <summary>By which its words and its picture are found: "win_level", "unscrew:red".</summary>
    [JsonIgnore] public string Kind => AdditionalParameters is [var what, ..] ? $"{Type}:{what}" : Type;

    /// <returns>True when that has completed it.</returns>
    public bool Progress(int value)
    {
        Current = (int)Math.Clamp((long)Current + value, 0, Target);
        if (State != EDailyTaskState.InProgress || Current < Target)
            return false;
        State = EDailyTaskState.Completed;
        return true;
    }
}
