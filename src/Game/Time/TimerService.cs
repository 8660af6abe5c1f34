using Runtime;

namespace Game;

public sealed class TimerService : ITimerService, ITickable
{
    const string TIMER_SERVICE_KEY = "timer_service";

    readonly ITimeProvider _timeProvider;
    readonly Dictionary<string, Timer> _timers = [];
    readonly Dictionary<string, Timer> _expiredTimers = [];
    readonly List<string> _activeTimers = [];

    public TimerService(ITimeProvider timeProvider, ITickManager tickManager)
    {
        _timeProvider = timeProvider;
        Load();
        tickManager.Register(this, ETickUpdateRate.EverySecond);
    }

    public bool HasTimer(string key) => _timers.ContainsKey(key);
    public ITimer? GetTimer(string key) => _timers.GetValueOrDefault(key);
    public ITimer? GetExpiredTimer(string key) => _expiredTimers.GetValueOrDefault(key);
    public Dictionary<string, ITimer> GetAllTimers() => _timers.ToDictionary(entry => entry.Key, ITimer (entry) => entry.Value);

    public ITimer MakeTimer(string key, long start, long end)
    {
        var timer = Run(key, start, end);
        _expiredTimers.Remove(key);
        Save();
        return timer;
    }

    public ITimer MakeTimer(string key, DateTime start, DateTime end)
    {
        var clock = App.Current.Clock;
        return MakeTimer(key, clock.MomentOf(start).ToUnixTimeSeconds(), clock.MomentOf(end).ToUnixTimeSeconds());
    }

    public void UpdateTimer(string key, long start, long end)
    {
        if (!_timers.TryGetValue(key, out var timer))
            throw new ArgumentException("Invalid timer key", nameof(key));
        timer.Setup(start, end);
        Save();
    }

    public void PauseTimer(string key) => _activeTimers.Remove(key);

    public void ResumeTimer(string key)
    {
        if (!_activeTimers.Contains(key))
            _activeTimers.Add(key);
    }

    public void RemoveTimer(string key)
    {
        if (_timers.Remove(key))
            Save();
        _activeTimers.Remove(key);
    }

    void ITickable.Tick(float deltaTime)
    {
        for (var i = 0; i < _activeTimers.Count; i++)
        {
            var key = _activeTimers[i];
            _timers.GetValueOrDefault(key)?.Tick(_timeProvider.UnixUtcSeconds);
            // An ended one has left, and the next has moved up.
            if (i < _activeTimers.Count && _activeTimers[i] != key)
                i--;
        }
    }

    void Load()
    {
        var saved = SavedRecord.Load(TIMER_SERVICE_KEY, () => new TimerServiceSaveInfo([]));
        foreach (var (key, (start, end)) in saved.Timers ?? [])
        {
            if (end < start)
                Log.Error($"The saved timer {key} ends before it starts.");
            else if (_timeProvider.UnixUtcSeconds < end)
                Run(key, start, end);
            else
                _expiredTimers[key] = new(start, end);
        }
        if (_timers.Count > 0)
            Save();
    }

    Timer Run(string key, long start, long end)
    {
        var timer = new Timer(start, end);
        _timers.Add(key, timer);
        // The first to hear of it: the feature's own listener may start the same countdown anew.
        timer.Expired += () => RemoveTimer(key);
        ResumeTimer(key);
        return timer;
    }

    void Save() => SavedRecord.Save(TIMER_SERVICE_KEY, new TimerServiceSaveInfo(
        _timers.ToDictionary(entry => entry.Key, entry => new TimerServiceSaveInfo.TimerSaveInfo(entry.Value.StartTime, entry.Value.EndTime))));
}
