/*
 * Two motions take turns on the object's scale: the end of each starts the other, beginning at
 * creation.
 */
namespace Toolbox;

/// <summary>Pulses without end, to draw the eye.</summary>
public sealed class ZynButtonScaleEffect : Component
{
    [Authored] internal float commonScale = 1f;
    [Authored] internal float toScale = 1.1f;
    [Authored] internal float time = 0.8f;

    Motion? _tween;

    public void ToBig() => Swell(toScale, ToCommon);
    public void ToCommon() => Swell(commonScale, ToBig);
    public void Restart() => ToBig();

    protected override void OnCreated() => ToBig();

    void Swell(float scale, Action next)
    {
        // Ends the running motion first, so a call in mid-pulse doesn't leave two chains pulling
        // at one scale.
        _tween?.Stop();
        _tween = Transform.ScaleTo(scale, time).Bind(this).Then(next);
    }
}
