using Content.Painting;
using SkiaSharp;

namespace Content;

/// <summary>The colours in which buttons, bars and ribbons are painted.</summary>
enum Paint { Green, Blue, Yellow, Orange, Red, Purple, Pink, Grey, Gold }

static class Paints
{
    /// <summary>Text on white.</summary>
    public static readonly Color Ink = ToColor(Tones.Ink.Base);

    /// <summary>Around white text on dark and mixed ground.</summary>
    public static readonly Color Night = ToColor(Tones.Outline);

    /// <summary>The picture of this kind in this colour.</summary>
    public static string Of(this Paint paint, string kind) => $"{kind}-{paint.ToString().ToLowerInvariant()}";

    /// <summary>Around white text on a thing of this colour.</summary>
    public static Color Edge(this Paint paint) => ToColor(paint switch
    {
        Paint.Green => Tones.Green,
        Paint.Blue => Tones.Blue,
        Paint.Yellow => Tones.Yellow,
        Paint.Orange => Tones.Orange,
        Paint.Red => Tones.Red,
        Paint.Purple => Tones.Purple,
        Paint.Pink => Tones.Pink,
        Paint.Gold => Tones.Gold,
        _ => Tones.Grey,
    });

    static Color ToColor(Tone tone) => ToColor(tone.Line);

    static Color ToColor(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
}
