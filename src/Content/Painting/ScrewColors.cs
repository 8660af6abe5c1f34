using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// The colours of screws and their boxes, in the order in which levels bring them in. Neighbours differ in lightness
/// as well as in hue, so that the first ones stay apart for eyes that mix up red and green.
/// </summary>
internal static class ScrewColors
{
    public static IReadOnlyList<Color> All { get; } =
    [
        Color.Hex("#F23A44"), // red
        Color.Hex("#2F7BFF"), // blue
        Color.Hex("#FFD21F"), // yellow
        Color.Hex("#27B34A"), // green
        Color.Hex("#FF8AC4"), // pink
        Color.Hex("#8B3FE0"), // purple
        Color.Hex("#FF8419"), // orange
        Color.Hex("#3FDCEB"), // cyan
        Color.Hex("#9A5A34"), // brown
        Color.Hex("#F3F1EA"), // white
        Color.Hex("#4A5470"), // slate
    ];

    internal static SKColor ToSkia(this Color color) =>
        new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
}
