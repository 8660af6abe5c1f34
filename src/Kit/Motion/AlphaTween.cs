/*
 * Fades the image beside it from _from to _to along a curve, after a delay. PlayTween can be
 * called from outside, and creation and enabling call it too where their flags are set. With both
 * flags the later call simply stops the first fade and starts over.
 */
namespace Kit;

/// <summary>Fades its picture, by itself or when it is told to.</summary>
public sealed class AlphaTween : Component
{
    [Authored] internal Curve _animationCurve = Curve.EaseInOut;
    [Authored] internal bool _playOnAwake;
    [Authored] internal bool _playOnEnable;
    [Authored] internal float _delayToStart;
    [Authored] internal float _duration = 0.3f;
    [Authored] internal float _from;
    [Authored] internal float _to;

    Motion? _fade;

    /// <summary>Begins anew.</summary>
    public void PlayTween()
    {
        // Two fades at once would both write the opacity.
        _fade?.Stop();
        if (!Object.IsActive || Get<Image>() is not { } image)
            return;
        // Set before the delay, so the picture waits at its starting opacity.
        image.Opacity = _from;
        _fade = image.FadeTo(_to, _duration).Eased(Share).Delay(_delayToStart);
    }

    protected override void OnCreated()
    {
        if (_playOnAwake)
            PlayTween();
    }

    protected override void OnEnabled()
    {
        if (_playOnEnable)
            PlayTween();
    }

    /// <summary>
    /// The opacity stays where the fade left it.
    /// </summary>
    protected override void OnDisabled() => _fade?.Stop();

    /// <summary>
    /// Gives exactly 1 at the end, so the fade reaches _to even if the curve ends elsewhere.
    /// </summary>
    float Share(float time) => time < 1f ? Math.Clamp(_animationCurve.At(time), 0f, 1f) : 1f;
}
