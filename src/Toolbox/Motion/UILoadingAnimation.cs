/*
 * Runs two animations side by side: a routine, started on each enable, that rewrites the label
 * with its dots, and a wave that OnFrame works out anew from the clock. The wave keeps only the
 * resting positions, and adds each offset to these so that nothing piles up.
 */
using System.Collections;

namespace Toolbox;

/// <summary>Something is under way: a label with dots that come and go, and things that bob in a wave.</summary>
public sealed class UILoadingAnimation : Component
{
    [Authored] internal Text? _loadingText;
    [Authored] internal string _loadingTextLabel = "";
    [Authored] internal float _dotIntervalDuration = 0.5f;
    [Authored] internal List<RectTransform> _rectTransforms = [];
    [Authored] internal Curve _waveCurve = Curve.EaseInOut;
    [Authored] internal float _waveHeight = 20f;
    [Authored] internal float _scrollSpeed = 0.2f;

    Vector2[]? _initialPositions;

    protected override void OnEnabled()
    {
        if (_loadingText.Exists())
            StartRoutine(ShowDots(_loadingText));
    }

    protected override void OnFrame()
    {
        // Taken once, in the first frame: things added to the list later stay still, and it must
        // not get shorter, as the loop runs to this count.
        _initialPositions ??= [.. _rectTransforms.Select(static rect => rect.AnchoredPosition)];
        for (var i = 0; i < _initialPositions.Length; i++)
        {
            // The second of four things at 10 seconds has 0.25 + 10 * 0.2 = 2.25, and the curve is
            // read at 0.25.
            var phase = (double)i / _initialPositions.Length + App.Current.Clock.Now * _scrollSpeed;
            // The wave may run backwards, too.
            _rectTransforms[i].AnchoredPosition = _initialPositions[i] + new Vector2(0f, _waveCurve.At((float)(phase - Math.Floor(phase))) * _waveHeight);
        }
    }

    IEnumerator ShowDots(Text text)
    {
        for (var dots = 0; ; dots++)
        {
            // Gives one, two, three dots, then one again.
            text.Value = _loadingTextLabel + new string('.', dots % 3 + 1);
            yield return Wait.Seconds(_dotIntervalDuration);
        }
    }
}
