/*
 * Writes a number to a list of labels, at once or step by step along a motion. Each way to play
 * ends in the Play with four arguments, which replaces the motion before it and sends each rounded
 * value to Show. The setters write at once but don't stop a running count, so its next value
 * overwrites theirs.
 */
using System.Globalization;

namespace Toolbox;

/// <summary>A number that runs up or down to a new value.</summary>
public sealed class TextCounterAnimator : Component
{
    [Authored] internal List<Text> _texts = [];
    [Authored] internal int _startValue;
    [Authored] internal int _endValue = 100;
    [Authored] internal int _maxValue = 100;
    [Authored] internal float _duration = 1f;

    /// <summary>Shows the highest value as well: 3/100.</summary>
    [Authored] internal bool _addSeparator = true;

    Motion? _run;

    public int StartValue => _startValue;
    public int EndValue => _endValue;
    public int MaxValue => _maxValue;
    public float Duration => _duration;

    public void SetStartValue(int value) => Show(_startValue = value, _maxValue);
    public void SetMaxValue(int value) => Show(_startValue, _maxValue = value);

    public void Play() => Play(_startValue, _endValue, _maxValue);
    public void PlayGain() => Play(0, 100, 100);
    public void Play(int from, int to, int max) => Play(from, to, max, _duration);

    /// <summary>
    /// The arguments hold for this run only; the fields keep their values.
    /// </summary>
    public void Play(int from, int to, int max, float duration)
    {
        _run?.Stop();
        // The easing is slow at both ends: at a share of 0.25 it gives 0.0625 * 2.5 = 0.156, so a
        // count from 0 to 100 shows 16.
        _run = Motion.Value(from, to, duration, value => Show((int)MathF.Round(value), max))
            .Eased(static share => share * share * (3f - 2f * share)).Bind(this);
    }

    protected override void OnFirstFrame()
    {
        // A count begun before the first frame keeps its number on the labels.
        if (_run == null)
            Show(_startValue, _maxValue);
    }

    void Show(int value, int max)
    {
        var text = _addSeparator ? string.Create(CultureInfo.InvariantCulture, $"{value}/{max}") : value.ToString(CultureInfo.InvariantCulture);
        foreach (var label in _texts)
            if (label.Exists())
                label.Value = text;
    }
}
