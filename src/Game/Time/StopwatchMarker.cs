/*
 * Starts the stopwatch named by _key when the component is created, or stops it if _isStop is set.
 * Construct has to hand over the registry before that, or nothing is timed.
 */
namespace Game;

/// <summary>Starts or stops a stopwatch when its scene appears.</summary>
public sealed class StopwatchMarker : Component
{
    [Authored] internal string _key = "";
    [Authored] internal bool _isStop;

    StopwatchRegistry? _stopwatchRegistry;

    public void Construct(StopwatchRegistry stopwatchRegistry) => _stopwatchRegistry = stopwatchRegistry;

    protected override void OnCreated()
    {
        if (_isStop)
            _stopwatchRegistry?.StopWatch(_key);
        else
            _stopwatchRegistry?.StartWatch(_key);
    }
}
