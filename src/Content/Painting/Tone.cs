using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// One paint and its family: the side that catches the light, the side in shade, and the outline.
/// All are derived from the base by the same rule, which keeps pictures by different hands alike.
/// </summary>
internal readonly record struct Tone(SKColor Light, SKColor Base, SKColor Deep, SKColor Line)
{
    const float Yellow = 105, Violet = 290;

    public static Tone Of(string hex) => Of(SKColor.Parse(hex));

    public static Tone Of(SKColor color)
    {
        var (light, chroma, hue) = Perceived.From(color);
        return new(
            Perceived.ToColor(light + (1 - light) * 0.42f, chroma * 0.84f, Towards(hue, Yellow, 9)),
            color,
            Perceived.ToColor(light * 0.84f, chroma * 0.98f, Towards(hue, Violet, 9)),
            Perceived.ToColor(0.2f + light * 0.2f, MathF.Min(chroma * 0.72f, 0.13f) + 0.015f, Towards(hue, Violet, 16)));
    }

    public static SKColor Mix(SKColor a, SKColor b, float share) => new(
        (byte)(a.Red + (b.Red - a.Red) * share),
        (byte)(a.Green + (b.Green - a.Green) * share),
        (byte)(a.Blue + (b.Blue - a.Blue) * share),
        (byte)(a.Alpha + (b.Alpha - a.Alpha) * share));

    /// <summary>The hue moved by some degrees on the shorter way to another.</summary>
    static float Towards(float hue, float target, float degrees)
    {
        var way = MathF.IEEERemainder(target - hue, 360);
        return hue + Math.Clamp(way, -degrees, degrees);
    }
}
