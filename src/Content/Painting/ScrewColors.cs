using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// The colours of screws and their boxes. They are spread so that any two stay apart, also for eyes that mix up
/// red and green: a change to one needs a look at all the others.
/// </summary>
internal static class ScrewColors
{
    public static IReadOnlyList<Color> All { get; } =
    [
        Color.Hex("#D92B36"), // red
        Color.Hex("#3F74FF"), // blue
        Color.Hex("#FFDA14"), // yellow
        Color.Hex("#22BF62"), // green
        Color.Hex("#F07DDB"), // pink
        Color.Hex("#6420C8"), // purple
        Color.Hex("#FF8608"), // orange
        Color.Hex("#6FE6FF"), // cyan
        Color.Hex("#74330F"), // brown
        Color.Hex("#FDF9E6"), // white
        Color.Hex("#4C607C"), // slate
    ];

    internal static SKColor ToSkia(this Color color) =>
        new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
}
