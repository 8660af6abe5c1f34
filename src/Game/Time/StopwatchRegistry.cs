using System.Diagnostics;

namespace Game;

/// <summary>Stopwatches by name, in milliseconds; -1 for one that was never started.</summary>
public sealed class StopwatchRegistry
{
    readonly Dictionary<string, Stopwatch> _stopwatches = [];

    /// <summary>Starts from zero, also when it runs already.</summary>
    public void StartWatch(string key) => _stopwatches[key] = Stopwatch.StartNew();

    public long StopWatch(string key)
    {
        if (_stopwatches.TryGetValue(key, out var stopwatch))
            stopwatch.Stop();
        return GetValue(key);
    }

    public long GetValue(string key) => _stopwatches.GetValueOrDefault(key)?.ElapsedMilliseconds ?? -1;
}
