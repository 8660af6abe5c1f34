/*
 * Drives the scale, turn and opacity of one image from three curves, all read at the same share of
 * the duration. OnCreated settles which image it is, OnEnabled starts Sparkle on it, and that
 * routine poses it once a frame, then pauses and repeats while _loop is set.
 */
using System.Collections;

namespace Toolbox;

/// <summary>A sparkle that grows, turns and fades, again and again.</summary>
public sealed class UISparkAnimator : Component
{
    /// <summary>What sparkles; the picture on its own object unless another is named.</summary>
    [Authored] internal Image? _image;
    [Authored] internal float _duration = 1f;
    [Authored] internal bool _loop = true;
    [Authored] internal float _delayBetweenLoops = 0.5f;
    [Authored] internal Curve _scaleCurve = Curve.EaseInOut;
    [Authored] internal Curve _rotationCurve = Curve.Linear;
    [Authored] internal Curve _alphaCurve = new(new(0, 1), new(1, 0));
    [Authored] internal float _maxScale = 1f;
    [Authored] internal float _maxRotation = 360f;

    protected override void OnCreated() => _image ??= Get<Image>();

    protected override void OnEnabled()
    {
        if (_image.Exists())
            StartRoutine(Sparkle(_image));
    }

    IEnumerator Sparkle(Image image)
    {
        do
        {
            // Ends without drawing a share of 1: frames of 0.3 seconds in a duration of 1 give 0,
            // 0.3, 0.6 and 0.9, and the last pose stays through the pause.
            for (var elapsed = 0f; elapsed < _duration; elapsed += App.Current.Clock.Delta)
            {
                var share = elapsed / _duration;
                image.Transform.LocalScale = new(_scaleCurve.At(share) * _maxScale);
                image.Transform.LocalAngles = new(0f, 0f, _rotationCurve.At(share) * _maxRotation);
                image.Opacity = _alphaCurve.At(share);
                yield return null;
            }
            // Read again after the pause, so clearing _loop meanwhile ends the routine there.
            if (_loop)
                yield return Wait.Seconds(_delayBetweenLoops);
        }
        while (_loop);
    }
}
