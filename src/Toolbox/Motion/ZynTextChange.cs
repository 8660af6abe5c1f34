using System.Globalization;

namespace Toolbox;

/// <summary>Counts from one number to another on the label beside it, in even steps.</summary>
public sealed class ZynTextChange : Component
{
    /// <summary>The number of steps.</summary>
    [Authored] internal float changeSpeed;

    /// <summary>The seconds that each number stays.</summary>
    [Authored] internal float changeTime;

    readonly PendingCall _end = new();
    Motion? _next;
    int _min;
    int _max;

    /// <param name="closeEvt">Called once: with the last number, or when another count takes its place or the label goes.</param>
    public void UpdateTextValue(int minValue, int maxValue, Action? closeEvt = null)
    {
        _next?.Stop();
        _end.Expect(closeEvt);
        (_min, _max) = (minValue, maxValue);
        Step(0);
    }

    protected override void OnDestroyed() => _end.Come();

    void Step(int passed)
    {
        if (passed >= changeSpeed)
        {
            Show(_max);
            _end.Come();
            return;
        }
        Show((int)(_min + (double)(_max - _min) * (passed + 1) / changeSpeed));
        _next = Motion.After(changeTime, () => Step(passed + 1)).Bind(this);
    }

    void Show(int number) => Get<Text>()!.Value = number.ToString(CultureInfo.InvariantCulture);
}
