using SkiaSharp;

namespace Engine;

/// <summary>Signs that texts use and text fonts lack. Drawn here, they look the same on every machine.</summary>
static class DrawnSigns
{
    // At size 100; letters stand on 0, and what is above them counts below 0.
    static readonly Dictionary<int, (float Width, string Outline)> s_signs = new()
    {
        ['→'] = (92, "M8-44H46V-66L84-37L46-8V-30H8Z"),
        ['❤'] = (92, "M46 2C18-18 6-33 6-50C6-64 15-73 27-73C35-73 42-69 46-61C50-69 57-73 65-73C77-73 86-64 86-50C86-33 74-18 46 2Z"),
    };

    public static bool Has(int letter) => s_signs.ContainsKey(letter);

    /// <summary>How far a sign moves the pen, at size 1.</summary>
    public static float AdvanceOf(int letter) => s_signs[letter].Width / 100f;

    public static SKPath Draw(int letter, float size)
    {
        var path = SKPath.ParseSvgPathData(s_signs[letter].Outline);
        path.Transform(SKMatrix.CreateScale(size / 100f, size / 100f));
        return path;
    }
}
