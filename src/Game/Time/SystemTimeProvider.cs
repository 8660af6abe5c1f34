namespace Game;

/// <summary>The device's clock, moved by an offset that outlives the program.</summary>
public sealed class SystemTimeProvider(IPrefsManager prefsManager) : ITimeProvider
{
    const string PREFS_TIME_OFFSET_KEY = "SystemTimeProvider_SecondsOffset";

    int _secondsOffset = prefsManager.GetInt(PREFS_TIME_OFFSET_KEY, 0);

    public DateTimeOffset UtcNow => App.Current.Clock.UtcNow.AddSeconds(_secondsOffset);
    public long UtcNowMillis => UtcNow.ToUnixTimeMilliseconds();
    public long UnixUtcSeconds => UtcNow.ToUnixTimeSeconds();

    /// <summary>Moves the game's time, to see tomorrow's events today.</summary>
    public void SetOffset(int secondsOffset)
    {
        _secondsOffset = secondsOffset;
        prefsManager.SetInt(PREFS_TIME_OFFSET_KEY, secondsOffset);
    }
}
