namespace Toolbox;

/// <summary>Hides its object some seconds after it was shown.</summary>
public sealed class ShowTimer : Component
{
    [Authored] internal float _showDuration = 3f;

    float _showTime;
    Action? _callback;

    /// <param name="callback">Called once when the time is up. It takes the place of an earlier one.</param>
    public void Show(Action? callback = null)
    {
        _callback = callback;
        Object.SetActive(true);
        ResetTime();
    }

    public void ResetTime() => _showTime = 0f;

    /// <summary>Makes the call now; the object stays until its time is up.</summary>
    public void Invoke()
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    protected override void OnEnabled() => ResetTime();

    protected override void OnFrame()
    {
        _showTime += App.Current.Clock.Delta;
        if (_showTime < _showDuration)
            return;
        Object.SetActive(false);
        Invoke();
    }
}
