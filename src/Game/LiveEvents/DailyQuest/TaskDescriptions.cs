using Runtime;

namespace Game;

/// <summary>What the tasks say, by their kinds, with {0} for the target.</summary>
public sealed class TaskDescriptions : Asset
{
    public const string Address = "DailyQuest/descriptions";

    [Authored] internal Dictionary<string, string> _description = [];

    public string Find(DailyTask task)
    {
        if (task.FindIn(_description) is { } description)
            return description;
        Log.Error($"[TaskHandlerFactory] failed to get description of {task.Type}");
        return $"{task.Type} {{0}}";
    }
}
