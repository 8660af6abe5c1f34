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

    /// <summary>Its words or its picture, which a table has for what exactly is counted ("unscrew:red"), or else for its type ("win_level").</summary>
    public T? FindIn<T>(IReadOnlyDictionary<string, T> table) where T : class =>
        AdditionalParameters is [var what, ..] && table.TryGetValue($"{Type}:{what}", out var found) ? found : table.GetValueOrDefault(Type);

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
