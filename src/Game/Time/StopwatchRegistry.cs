namespace Game;

/// <summary>Stopwatches by name, in milliseconds; -1 for one that was never started.</summary>
public sealed class StopwatchRegistry
{
    readonly TimeProvider _clock = App.Current.Options.TimeProvider;
    readonly Dictionary<string, (long Start, long? End)> _stopwatches = [];

    /// <summary>Starts from zero, also when it runs already.</summary>
    public void StartWatch(string key) => _stopwatches[key] = (_clock.GetTimestamp(), null);

    public long StopWatch(string key)
    {
        if (_stopwatches.TryGetValue(key, out var watch))
            _stopwatches[key] = (watch.Start, watch.End ?? _clock.GetTimestamp());
        return GetValue(key);
    }

    public long GetValue(string key) => _stopwatches.TryGetValue(key, out var watch)
        ? (long)_clock.GetElapsedTime(watch.Start, watch.End ?? _clock.GetTimestamp()).TotalMilliseconds
        : -1;
}
