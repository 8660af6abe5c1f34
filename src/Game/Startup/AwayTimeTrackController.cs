using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Remembers until when the player was here, so that features can tell how long they were away.</summary>
public sealed class AwayTimeTrackController : ITickable, IDisposable
{
    const string PREFS_SAVE_KEY = "LastSessionExitTime";
    const int SAVE_INTERVAL_SECONDS = 120;

    readonly ITimeProvider _timeProvider;
    readonly IPrefsManager _prefsManager;
    readonly ITickManager _ticks;
    int _secondsSinceLastSave;

    public AwayTimeTrackController(ITimeProvider timeProvider, IPrefsManager prefsManager, ITickManager ticks)
    {
        (_timeProvider, _prefsManager, _ticks) = (timeProvider, prefsManager, ticks);
        ticks.Register(this, ETickUpdateRate.EverySecond);
    }

    /// <summary>The time was written down anew.</summary>
    public event Action? TimeUpdated;

    /// <summary>When the player was last here, up to two minutes early; now for a new one.</summary>
    public DateTimeOffset PreviousExitTime { get; private set; }

    public TimeSpan DeltaSinceLastSession { get; private set; }

    /// <summary>Reads when the last session ended. Once, at the start of this one.</summary>
    public void Initialize()
    {
        PreviousExitTime = ReadTime() ?? _timeProvider.UtcNow;
        DeltaSinceLastSession = _timeProvider.UtcNow - PreviousExitTime;
        SaveTime();
    }

    public void Tick(float deltaTime)
    {
        if (++_secondsSinceLastSave < SAVE_INTERVAL_SECONDS)
            return;
        _secondsSinceLastSave = 0;
        SaveTime();
        Log.Info("[AwayTimeTrackController] 2-minute heartbeat auto-save triggered.");
    }

    public void SaveTime()
    {
        // The same on every device and in every language.
        _prefsManager.SetString(PREFS_SAVE_KEY, _timeProvider.UtcNow.ToString("O", CultureInfo.InvariantCulture));
        App.Current.Journal.Tell(TimeUpdated, static updated => updated());
    }

    public void Dispose() => _ticks.Unregister(this);

    DateTimeOffset? ReadTime()
    {
        var stored = _prefsManager.GetString(PREFS_SAVE_KEY, "");
        if (stored == "")
            return null;
        if (DateTimeOffset.TryParse(stored, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time))
            return time;
        Log.Error($"Failed to parse previous exit time from prefs. Error: '{stored}' is no time.");
        return null;
    }
}
