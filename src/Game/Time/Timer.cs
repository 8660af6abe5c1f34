namespace Game;

public sealed class Timer : ITimer
{
    long _current;

    public Timer(long start, long end) => Setup(start, end);

    public event Action? Ticked;
    public event Action? Expired;

    public long StartTime { get; private set; }
    public long EndTime { get; private set; }
    public bool HasExpired { get; private set; }

    /// <summary>By the latest tick; 0 before the first.</summary>
    public long ElapsedTime => _current - StartTime;
    public long TimeLeft => EndTime - _current;

    /// <summary>Moves both ends. What has expired stays so.</summary>
    public void Setup(long start, long end)
    {
        if (end < start)
            throw new ArgumentException($"Can't create timer! start time ({start}) is bigger than end time ! ({end})");
        (StartTime, EndTime, _current) = (start, end, start);
    }

    public void Tick(long current)
    {
        if (HasExpired)
            return;
        if (current != _current)
        {
            _current = current;
            Tell(Ticked);
        }
        if (current < EndTime)
            return;
        HasExpired = true;
        Tell(Expired);
    }

    // One that fails holds up neither the end nor other timers.
    static void Tell(Action? listeners)
    {
        if (listeners != null)
            App.Current.Journal.Guard(listeners);
    }
}
