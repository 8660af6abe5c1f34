using Runtime;

namespace Game;

sealed class TaskHandler : ITaskHandler
{
    readonly Func<DailyTask> _find;
    readonly string _eventName;
    readonly Func<object?, int> _count;

    /// <param name="find">Finds the task as it's stored now.</param>
    /// <param name="eventName">The event that may count.</param>
    /// <param name="count">How much it counts, by its argument; 0 or less for nothing.</param>
    public TaskHandler(Func<DailyTask> find, string eventName, Func<object?, int> count)
    {
        (_find, _eventName, _count) = (find, eventName, count);
        CrossCtxEvtManager.AddEvtListener(eventName, OnEvent);
    }

    public event Action? Progressed;
    public event Action<DailyTask>? StateUpdated;

    public DailyTask GetTask() => _find();

    public void Dispose() => CrossCtxEvtManager.RemoveEvtListener(_eventName, OnEvent);

    void OnEvent(object? argument)
    {
        var task = GetTask();
        if (task.State != EDailyTaskState.InProgress || _count(argument) is not (> 0 and var amount))
            return;
        var wasCompleted = task.Progress(amount);
        Progressed?.Invoke();
        if (wasCompleted)
            StateUpdated?.Invoke(task);
    }
}
