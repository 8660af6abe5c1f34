namespace Game;

public static class TimerServiceExtensions
{
    /// <summary>Starts a countdown in the place of one that may run under this key already.</summary>
    /// <param name="start">In UTC, as the end.</param>
    /// <param name="expired">The only one who is told.</param>
    public static void Restart(this ITimerService timers, string key, DateTime start, DateTime end, Action expired)
    {
        timers.RemoveTimer(key);
        timers.MakeTimer(key, start, end).Expired += expired;
    }
}
