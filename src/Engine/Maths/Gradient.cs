/*
 * Blends linearly between neighbouring colour keys, which must come in rising time; outside them
 * the nearest end colour holds, and without keys it is white.
 */
using System.ComponentModel;

namespace Engine;

public readonly record struct GradientKey(float Time, Color Color);

/// <summary>A colour over a span from 0 to 1.</summary>
[ImmutableObject(true)]
public sealed class Gradient(params GradientKey[] keys)
{
    readonly GradientKey[] _keys = keys;

    public Color At(float time)
    {
        if (_keys.Length == 0)
            return Color.White;
        if (time <= _keys[0].Time)
            return _keys[0].Color;
        for (var i = 1; i < _keys.Length; i++)
        {
            var (a, b) = (_keys[i - 1], _keys[i]);
            // Keys sharing a time make a hard step, and are never divided by their zero span.
            if (time < b.Time)
                return Color.Lerp(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
        }
        return _keys[^1].Color;
    }
}
