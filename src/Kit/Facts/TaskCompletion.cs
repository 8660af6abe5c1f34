namespace Kit;

/// <summary>Calls each time it is found complete, so a task without open conditions calls at every further one.</summary>
public sealed class TaskCompletion(Action? onComplete)
{
    readonly HashSet<string> _conditions = [];

    public void AddCondition(string conditionId) => _conditions.Add(conditionId);

    public void CompleteCondition(string conditionId)
    {
        _conditions.Remove(conditionId);
        CheckCompletion();
    }

    public void ResetAllConditions() => _conditions.Clear();

    public void CheckCompletion()
    {
        if (_conditions.Count == 0)
            onComplete?.Invoke();
    }
}
