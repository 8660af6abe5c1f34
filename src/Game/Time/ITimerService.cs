namespace Game;

/// <summary>Countdowns by name. They go on while the program is closed.</summary>
public interface ITimerService
{
    bool HasTimer(string key);

    /// <summary>Null for one that doesn't run.</summary>
    ITimer? GetTimer(string key);

    /// <summary>One that ended while the program was closed; it never told.</summary>
    ITimer? GetExpiredTimer(string key);

    Dictionary<string, ITimer> GetAllTimers();

    /// <summary>Starts a countdown, in Unix seconds; the key must be free.</summary>
    ITimer MakeTimer(string key, long start, long end);
    ITimer MakeTimer(string key, DateTime start, DateTime end);

    void UpdateTimer(string key, long start, long end);

    /// <summary>Holds a countdown's ticks back, until <see cref="ResumeTimer"/> or the next start of the program. Its end stays where it is.</summary>
    void PauseTimer(string key);
    void ResumeTimer(string key);
    void RemoveTimer(string key);
}
