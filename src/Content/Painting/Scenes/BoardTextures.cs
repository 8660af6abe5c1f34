using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>
/// Surfaces of the board. A "matcap" is a lit ball seen from the front: a surface takes the shade of the point of the
/// ball that faces the same way. All are nearly white, to be multiplied with the colour of the thing.
/// </summary>
internal static class BoardTextures
{
    public static IEnumerable<Artwork> All() =>
    [
        new("matcap-plastic", 256, 256, Plastic, scale: 1),
        new("matcap-metal", 256, 256, Metal, scale: 1),
        new("matcap-wood", 256, 256, Wood, scale: 1),
        new("grain-wood", 256, 256, WoodGrain, scale: 1, repeats: true),
    ];

    static SKColor Grey(float light) => new((byte)(light * 255), (byte)(light * 255), (byte)(light * 255));

    static SKColor Cool(float light) => new((byte)(light * 238), (byte)(light * 244), (byte)(light * 255));

    static void Plastic(Painter p)
    {
        Ball(p, Grey(0.93f), Grey(0.86f), Cool(0.72f), Cool(0.5f));
        p.Glow(Oval(128, 236, 70, 12), SKColors.White.WithAlpha(70), 9);
        p.Glow(Oval(96, 62, 34, 17).Turned(-28, 96, 62), SKColors.White.WithAlpha(245), 6);
    }

    static void Metal(Painter p)
    {
        Ball(p, Grey(0.92f), Grey(0.78f), Cool(0.58f), Cool(0.4f));
        p.Glow(Box(0, 112, 256, 26), Cool(0.42f).WithAlpha(190), 12);
        p.Glow(Box(0, 150, 256, 30), SKColors.White.WithAlpha(150), 12);
        p.Glow(Oval(104, 52, 66, 20).Turned(-14, 104, 52), SKColors.White, 8);
    }

    static void Wood(Painter p)
    {
        Ball(p, Grey(0.98f), Grey(0.92f), SKColor.Parse("#CDBDB4"), SKColor.Parse("#8F7A74"));
        p.Glow(Oval(108, 64, 60, 34).Turned(-20, 108, 64), SKColors.White.WithAlpha(110), 20);
    }

    /// <summary>The corners take the rim's shade, so that a surface seen edge-on finds no seam.</summary>
    static void Ball(Painter p, params ReadOnlySpan<SKColor> colors) =>
        p.FillRound(Box(0, 0, 256, 256), 112, 82, 186, colors);

    static void WoodGrain(Painter p)
    {
        p.Fill(Box(0, 0, 256, 256), SKColors.White);
        p.Noise(Box(0, 0, 256, 256), 0.006f, 0.09f, SKColor.Parse("#7A4A2A").WithAlpha(120));
    }
}
