namespace Game;

/// <summary>Counts what the player does for one task, until it's disposed.</summary>
public interface ITaskHandler : IDisposable
{
    event Action? Progressed;

    /// <summary>The task was completed; it comes after <see cref="Progressed"/>.</summary>
    event Action<DailyTask>? StateUpdated;

    DailyTask GetTask();
}
