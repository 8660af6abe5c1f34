/*
 * Keeps named countdowns in a stored record and runs a Timer object for each. The record decides
 * which keys count, while _timers holds the objects with their listeners, even after a key is
 * removed. Once a second Tick passes the current Unix time to the timers that are in the record
 * and not paused. Expiry takes the key out of the record through the listener that Run adds.
 */
using Runtime;

namespace Game;

public sealed class TimerService : ITimerService, ITickable
{
    const string TIMER_SERVICE_KEY = "timer_service";

    readonly ITimeProvider _timeProvider;
    readonly StoredRecord<TimerServiceSaveInfo> _stored;

    /// <summary>All of this run, with those who listen. The record says which still count: a removal may be taken back.</summary>
    readonly OrderedDictionary<string, Timer> _timers = [];
    readonly Dictionary<string, Timer> _expiredTimers = [];
    readonly HashSet<string> _pausedTimers = [];

    public TimerService(ITimeProvider timeProvider, ITickManager tickManager)
    {
        _timeProvider = timeProvider;
        // Restore reads _timeProvider, so that field is set first.
        _stored = new(TIMER_SERVICE_KEY, static () => new([]), Restore);
        if (Running.Count > 0)
            _stored.Save();
        tickManager.Register(this, ETickUpdateRate.EverySecond);
    }

    Dictionary<string, TimerServiceSaveInfo.TimerSaveInfo> Running => _stored.Value.Timers;

    public bool HasTimer(string key) => Running.ContainsKey(key);
    /// <summary>
    /// A key in the record has its Timer in _timers, since Run only replaces entries there and
    /// removal touches the record alone.
    /// </summary>
    public ITimer? GetTimer(string key) => HasTimer(key) ? _timers[key] : null;
    public ITimer? GetExpiredTimer(string key) => _expiredTimers.GetValueOrDefault(key);
    public Dictionary<string, ITimer> GetAllTimers() => Running.Keys.ToDictionary(static key => key, ITimer (key) => _timers[key]);

    public ITimer MakeTimer(string key, long start, long end)
    {
        // Made before the record changes, because the constructor throws when the end lies before
        // the start. Add then throws on a key that still runs.
        var timer = new Timer(start, end);
        Running.Add(key, new(start, end));
        _stored.Save();
        _expiredTimers.Remove(key);
        _pausedTimers.Remove(key);
        Run(key, timer);
        return timer;
    }

    public ITimer MakeTimer(string key, DateTime start, DateTime end)
    {
        var clock = App.Current.Clock;
        return MakeTimer(key, clock.MomentOf(start).ToUnixTimeSeconds(), clock.MomentOf(end).ToUnixTimeSeconds());
    }

    public void UpdateTimer(string key, long start, long end)
    {
        if (!HasTimer(key))
            throw new ArgumentException("Invalid timer key", nameof(key));
        // Setup throws on an end before the start, and coming first it leaves the record as it
        // was.
        _timers[key].Setup(start, end);
        Running[key] = new(start, end);
        _stored.Save();
    }

    public void PauseTimer(string key) => _pausedTimers.Add(key);
    /// <summary>
    /// The next tick brings the present time, so a countdown whose end passed during the pause
    /// expires then.
    /// </summary>
    public void ResumeTimer(string key) => _pausedTimers.Remove(key);

    public void RemoveTimer(string key)
    {
        if (Running.Remove(key))
            _stored.Save();
    }

    void ITickable.Tick(float deltaTime)
    {
        // If A of A, B, C is started anew in its own tick, the order becomes B, C, A; stepping
        // back keeps B from being skipped.
        for (var i = 0; i < _timers.Count; i++)
        {
            var (key, timer) = _timers.GetAt(i);
            if (HasTimer(key) && !_pausedTimers.Contains(key))
                timer.Tick(_timeProvider.UnixUtcSeconds);
            // One that was started anew stands at the end, and the next has moved up.
            if (_timers.GetAt(i).Value != timer)
                i--;
        }
    }

    /// <summary>Takes up the countdowns of a record that was just read: at the start, and when changes were taken back.</summary>
    TimerServiceSaveInfo Restore(TimerServiceSaveInfo saved)
    {
        var running = new TimerServiceSaveInfo([]);
        // A passed end puts a key among the expired only if this run has no Timer for it. An end
        // equal to the current second counts as passed, as in Timer.Tick.
        foreach (var (key, times) in saved.Timers ?? [])
            if (times.End < times.Start)
                Log.Error($"The saved timer {key} ends before it starts.");
            else if (_timers.ContainsKey(key) || _timeProvider.UnixUtcSeconds < times.End)
                running.Timers.Add(key, times);
            else
                _expiredTimers[key] = new(times.Start, times.End);
        // A known key keeps its Timer and thereby its listeners. Setup is called only for changed
        // times, as it sets the elapsed time back to zero.
        foreach (var (key, (start, end)) in running.Timers)
            if (!_timers.TryGetValue(key, out var timer))
                Run(key, new(start, end));
            else if ((timer.StartTime, timer.EndTime) != (start, end))
                timer.Setup(start, end);
        return running;
    }

    void Run(string key, Timer timer)
    {
        // Removing before adding moves the key to the end, the order that Tick's loop reckons
        // with.
        _timers.Remove(key);
        _timers.Add(key, timer);
        // The first to hear of it: the feature's own listener may start the same countdown anew.
        timer.Expired += () => RemoveTimer(key);
    }
}
