using System.ComponentModel;

namespace Engine;

/// <summary>A point of a curve with its slope on either side; an infinite slope holds the value until the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0f, float OutTangent = 0f);

/// <summary>A value over time, smooth between its keys and level before the first and after the last.</summary>
[ImmutableObject(true)]
public sealed class Curve(params CurveKey[] keys)
{
    readonly CurveKey[] _keys = keys;

    public static Curve Linear { get; } = Line(0, 0, 1, 1);
    public static Curve EaseInOut { get; } = new(new(0, 0), new(1, 1));

    public ReadOnlySpan<CurveKey> Keys => _keys;

    /// <summary>Seconds from 0 to the last key.</summary>
    public float Length => _keys.Length == 0 ? 0f : _keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Line(float startTime, float start, float endTime, float end)
    {
        var slope = (end - start) / (endTime - startTime);
        return new(new(startTime, start, slope, slope), new(endTime, end, slope, slope));
    }

    /// <summary>A smooth curve through points given as time, value, time, value.</summary>
    public static Curve Through(params ReadOnlySpan<float> points)
    {
        var keys = new CurveKey[points.Length / 2];
        for (var i = 0; i < keys.Length; i++)
        {
            var (before, after) = (Math.Max(i - 1, 0) * 2, Math.Min(i + 1, keys.Length - 1) * 2);
            var slope = after == before ? 0f : (points[after + 1] - points[before + 1]) / (points[after] - points[before]);
            keys[i] = new(points[i * 2], points[i * 2 + 1], slope, slope);
        }
        return new(keys);
    }

    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0f;
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
            if (time < _keys[i].Time)
                return Between(_keys[i - 1], _keys[i], time);
        return _keys[^1].Value;
    }

    static float Between(in CurveKey a, in CurveKey b, float time)
    {
        if (float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent))
            return a.Value;
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutTangent
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.InTangent;
    }
}
