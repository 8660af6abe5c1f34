using System.Globalization;
using Runtime;

namespace Toolbox;

/// <summary>Counts down on the label beside it, while a ring around it runs empty.</summary>
public sealed class ZynImageCountDown : Component
{
    [Authored] internal int seconds = 5;
    [Authored] internal Image? circleImg;

    /// <summary>How long each number stays, in seconds.</summary>
    [Authored] internal float interval = 1f;

    readonly ZynTimer.Handle _handle = new();
    Action? _completeCb;
    int _curCnt;

    /// <param name="completeCb">Called once, after the 1 has had its time.</param>
    /// <param name="s">The number to begin with; the one before when it's 0.</param>
    public void CountDown(Action? completeCb = null, int s = 0)
    {
        if (s > 0)
            seconds = s;
        (_completeCb, _curCnt) = (completeCb, 0);
        ZynTimer.In(0f, Tick, iterations: 0, interval, _handle);
    }

    public void CountDownStop() => _handle.Cancel();

    protected override void OnDestroyed() => CountDownStop();

    void Tick()
    {
        if (_curCnt >= seconds)
        {
            CountDownStop();
            _completeCb?.Invoke();
            return;
        }
        Get<Text>()!.Value = (seconds - _curCnt).ToString(CultureInfo.InvariantCulture);
        if (circleImg.Exists())
            circleImg.FillAmount = 1f - (float)_curCnt / seconds;
        _curCnt++;
    }
}
