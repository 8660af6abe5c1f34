namespace Engine;

/// <summary>How a motion spreads its way over its time. The values are stored in content.</summary>
public enum Ease
{
    /// <summary>The same as <see cref="OutQuad"/>.</summary>
    Default,
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}

public static class Eases
{
    /// <summary>The share of the way after a share of the time; 0 at 0 and 1 at 1 for every ease.</summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0f || time >= 1f)
            return time <= 0f ? 0f : 1f;
        if (ease == Ease.Default)
            ease = Ease.OutQuad;
        if (ease is <= Ease.Linear or > Ease.InOutBounce)
            return time;
        // The kinds come in threes: in, out, in and out. Out is in, turned around.
        var (family, side) = Math.DivRem((int)ease - (int)Ease.InSine, 3);
        return side switch
        {
            0 => In(family, time),
            1 => 1f - In(family, 1f - time),
            _ => time < 0.5f ? In(family, time * 2f) / 2f : 1f - In(family, 2f - time * 2f) / 2f,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => 1f - MathF.Cos(t * MathF.PI / 2f),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0f ? 0f : MathF.Pow(2f, 10f * t - 10f),
        6 => 1f - MathF.Sqrt(Math.Max(0f, 1f - t * t)),
        7 => t >= 1f ? 1f : -MathF.Pow(2f, 10f * t - 10f) * MathF.Sin((t - 1.075f) * 2f * MathF.PI / 0.3f),
        8 => t * t * (2.70158f * t - 1.70158f),
        _ => 1f - Bounce(1f - t),
    };

    static float Bounce(float t) => t switch
    {
        < 1f / 2.75f => 7.5625f * t * t,
        < 2f / 2.75f => 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f,
    };
}
