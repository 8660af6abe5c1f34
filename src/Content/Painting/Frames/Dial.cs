using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>A flat bow of five zones, whose middle lies far below it. Whoever turns something around that middle runs along the bow.</summary>
internal static class Dial
{
    /// <summary>From the middle to the zones' centre line.</summary>
    public const float Radius = 560;

    public const float Width = 640, Height = 200;

    /// <summary>The centre line's highest point, below the upper edge.</summary>
    public const float Top = 66;

    const float Thickness = 104, Overlap = 0.5f;

    /// <summary>Where the zones begin and end, in degrees from the top, and their paints.</summary>
    static readonly (float From, float To, Tone Tone)[] s_zones =
    [
        (-28, -18.3f, Tones.Blue), (18.3f, 28, Tones.Blue), (-18.3f, -5.8f, Tones.Purple), (5.8f, 18.3f, Tones.Purple), (-5.8f, 5.8f, Tones.Orange),
    ];

    public static void Paint(Painter p)
    {
        var frame = Bow(-28, 28, Thickness).Grown(13);
        p.Shadow(frame, drop: 6, blur: 5, strength: 0.4f);
        p.Body(frame, Tones.Gold, outline: 4.5f, depth: 5);
        p.Fill(Bow(-28, 28, Thickness).Grown(3.5f), Tones.Outline);
        foreach (var (from, to, tone) in s_zones)
        {
            var zone = Bow(from + Overlap, to - Overlap, Thickness - 4).Soften(10);
            p.Body(zone, tone, outline: 0, depth: 6);
            using (p.Inside(zone))
                p.Fill(Bow(from, to, 22, Radius + 31), SKColors.White.WithAlpha(70));
        }
    }

    /// <summary>A drop whose tip points up.</summary>
    public static void PaintPointer(Painter p)
    {
        var drop = Draw("M42 6 C50 24 70 34 70 54 C70 70 58 78 42 78 C26 78 14 70 14 54 C14 34 34 24 42 6 Z");
        p.Shadow(drop, drop: 4, blur: 3, strength: 0.45f);
        p.Body(drop, Tones.Red, outline: 5, depth: 5);
        p.Body(Circle(42, 54, 11), Tones.White, outline: 3, depth: 2);
    }

    static SKPath Bow(float from, float to, float thickness, float radius = Radius)
    {
        var (outer, inner) = (radius + thickness / 2, radius - thickness / 2);
        return Draw(FormattableString.Invariant(
            $"M{At(from, outer)} A{outer} {outer} 0 0 1 {At(to, outer)} L{At(to, inner)} A{inner} {inner} 0 0 0 {At(from, inner)} Z"));
    }

    static string At(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return FormattableString.Invariant($"{Width / 2 + sin * radius} {Top + Radius - cos * radius}");
    }
}
