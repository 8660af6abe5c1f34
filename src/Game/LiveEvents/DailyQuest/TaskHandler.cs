using Runtime;

namespace Game;

sealed class TaskHandler : ITaskHandler
{
    readonly DailyTask _dailyTask;
    readonly string _eventName;
    readonly Func<object?, int> _count;

    /// <param name="eventName">The event that may count.</param>
    /// <param name="count">How much it counts, by its argument; 0 or less for nothing.</param>
    public TaskHandler(DailyTask dailyTask, string eventName, Func<object?, int> count)
    {
        (_dailyTask, _eventName, _count) = (dailyTask, eventName, count);
        CrossCtxEvtManager.AddEvtListener(eventName, OnEvent);
    }

    public event Action? Progressed;
    public event Action<DailyTask>? StateUpdated;

    public DailyTask GetTask() => _dailyTask;

    public void Dispose() => CrossCtxEvtManager.RemoveEvtListener(_eventName, OnEvent);

    void OnEvent(object? argument)
    {
        if (_dailyTask.State != EDailyTaskState.InProgress || _count(argument) is not (> 0 and var amount))
            return;
        var wasCompleted = _dailyTask.Progress(amount);
        Progressed?.Invoke();
        if (wasCompleted)
            StateUpdated?.Invoke(_dailyTask);
    }
}
