using System.Globalization;

namespace Toolbox;

/// <summary>Counts seconds down on a label, and tells when they are over.</summary>
public sealed class CountdownTimer : Component
{
    [Authored] internal float totalSeconds;
    [Authored] internal bool autoStart;

    /// <summary>The first label below without one.</summary>
    [Authored] internal Text? uiText;

    [Authored] internal BoundEvent onTimerEnd = new();

    DateTimeOffset _counted;
    float _remaining;
    float _internal;
    bool _running;

    public BoundEvent TimerEnded => onTimerEnd;

    /// <summary>"02:07:15", or "1d 3h" from a day on.</summary>
    public static string Format(float seconds)
    {
        var left = TimeSpan.FromSeconds(Math.Floor(Math.Max(0f, seconds)));
        return left.Days > 0
            ? string.Create(CultureInfo.InvariantCulture, $"{left.Days}d {left.Hours}h")
            : left.ToString("c", CultureInfo.InvariantCulture);
    }

    /// <param name="seconds">The template's own time when there are none.</param>
    public void StartTimer(float seconds = 0f)
    {
        (_remaining, _internal) = (seconds > 0f ? seconds : totalSeconds, 0f);
        Resume();
        Refresh();
    }

    public void Pause() => _running = false;
    public void Resume() => (_running, _counted) = (true, App.Current.Clock.UtcNow);
    public float GetRemaining() => Math.Max(0f, _remaining);

    protected override void OnCreated()
    {
        uiText ??= Object.GetInChildren<Text>(includeInactive: true);
        if (autoStart)
            StartTimer();
    }

    protected override void OnFrame()
    {
        if (!_running)
            return;
        // Frames know nothing of the time in which the computer slept.
        var now = App.Current.Clock.UtcNow;
        _internal += Math.Max(0f, (float)(now - _counted).TotalSeconds);
        _counted = now;
        if (_internal < 1f && _remaining > 0f)
            return;
        _remaining -= MathF.Floor(_internal);
        _internal -= MathF.Floor(_internal);
        _running = _remaining > 0f;
        Refresh();
        if (!_running)
            onTimerEnd.Raise();
    }

    void Refresh() => uiText?.Value = Format(_remaining);
}
