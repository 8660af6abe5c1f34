using System.Globalization;

namespace Kit;

/// <summary>Shows how many frames the last real second had.</summary>
public sealed class SimpleFpsCounter : Component
{
    [Authored] internal Text _text = null!;

    int _fps;
    double _secondEnd;

    // Frames pass unseen while it is hidden.
    protected override void OnEnabled() => Begin();

    protected override void OnFrame()
    {
        _fps++;
        var clock = App.Current.Clock;
        // The frame nearest to the second's end closes it.
        if (clock.RealNow < _secondEnd - clock.UnscaledDelta / 2f)
            return;
        _text.Value = _fps.ToString(CultureInfo.InvariantCulture);
        Begin();
    }

    void Begin() => (_fps, _secondEnd) = (0, App.Current.Clock.RealNow + 1);
}
