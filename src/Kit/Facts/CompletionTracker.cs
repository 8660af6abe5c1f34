/*
 * Keeps tasks by id in the state of the current App and hands their conditions to TaskCompletion.
 * Create a task first, then add all its conditions before completing any: the callback runs as
 * soon as a completion leaves none open.
 */
namespace Kit;

/// <summary>Named tasks, each done when all of its conditions are.</summary>
public static class CompletionTracker
{
    public static void CreateTask(string taskId, Action? onComplete = null)
    {
        // A second task of the same id is dropped together with its callback.
        if (!App.Current.State<Tasks>().ById.TryAdd(taskId, new(onComplete)))
            VireoLogger.LogWarning($"Task with ID '{taskId}' already exists!");
    }

    public static void AddCondition(string taskId, string conditionId) => Find(taskId)?.AddCondition(conditionId);

    public static void CompleteCondition(string taskId, string conditionId) => Find(taskId)?.CompleteCondition(conditionId);

    static TaskCompletion? Find(string taskId)
    {
        var task = App.Current.State<Tasks>().ById.GetValueOrDefault(taskId);
        if (task == null)
            VireoLogger.LogError($"Task with id '{taskId}' was not found", TeamType.VireoDeveloper);
        return task;
    }

    sealed class Tasks
    {
        public Dictionary<string, TaskCompletion> ById { get; } = [];
    }
}
