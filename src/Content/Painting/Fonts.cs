using SkiaSharp;

namespace Content.Painting;

/// <summary>The font files that are packed with the game; the build lays them beside this program.</summary>
internal static class Fonts
{
    static readonly Lazy<SKTypeface> s_headline = new(() => SKTypeface.FromData(SKData.CreateCopy(ExtraBold)));

    public static byte[] Regular => Read("OpenSans-SemiBold.ttf");
    public static byte[] Bold => Read("OpenSans-Bold.ttf");
    public static byte[] ExtraBold => Read("OpenSans-ExtraBold.ttf");

    /// <summary>For words that are part of a picture.</summary>
    public static SKTypeface Headline => s_headline.Value;

    static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fonts", file));
}
