/*
 * Paints the small pictures for light, shade and particles. Simple ones are a lambda in the list
 * that All returns, the others a method below it, and both draw on the Painter they are handed.
 * Most soft edges come from gradients that end in alpha 0, the rest from a blur that needs an
 * empty margin around its shape.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Light, dust and shade. White where the game tints them.</summary>
internal static class Effects
{
    /// <summary>
    /// White with alpha 0 rather than clear black, so that a gradient ending here fades without
    /// turning grey.
    /// </summary>
    static readonly SKColor s_clear = SKColors.White.WithAlpha(0);

    /// <summary>
    /// A blurred shape needs room: the box of shadow-soft keeps 24 from the edge for a blur of 9.
    /// With less, the picture's border would cut the shade off visibly.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        new("alpha", 8, 8, p => p.Fill(Box(0, 0, 8, 8), SKColors.White), scale: 1),
        new("mask-dark", 8, 8, p => p.Fill(Box(0, 0, 8, 8), SKColor.Parse("#0A1230").WithAlpha(190)), scale: 1),
        new("white-round", 64, 64, p => p.Fill(Box(0, 0, 64, 64, 24), SKColors.White), new(26, 26, 26, 26)),
        new("white-circle", 128, 128, p => p.Fill(Circle(64, 64, 63), SKColors.White)),
        new("shade-below", 8, 128, p => p.Fill(Box(0, 0, 8, 128), Shade(0), Shade(150), Shade(210)), scale: 1),
        new("shadow-soft", 96, 96, p => p.Glow(Box(24, 24, 48, 48, 16), Tones.Outline.WithAlpha(150), 9), new(44, 44, 44, 44), scale: 1),
        new("halo", 96, 96, p => p.Glow(Box(15, 15, 66, 66, 24), SKColors.White, 7), new(44, 44, 44, 44), scale: 1),
        new("shadow-round", 128, 128, p => p.FillRound(Circle(64, 64, 64), 64, 64, 64, Shade(150), Shade(105), Shade(35), Shade(0)), scale: 1),
        new("vignette", 375, 667, Vignette, scale: 1),
        new("rays", 400, 400, Rays, scale: 1.28f),
        new("glow", 128, 128, p => p.FillRound(Circle(64, 64, 64), 64, 64, 64, SKColors.White, White(120), White(35), s_clear)),
        new("sparkle", 128, 128, Sparkle),
        new("ring", 128, 128, p => { p.Glow(Ring(64, 64, 50, 7), White(150), 5); p.Line(Circle(64, 64, 50), SKColors.White, 5); }),
        new("smoke", 128, 128, Smoke),
        new("confetti", 32, 32, p => p.Fill(Box(6, 9, 20, 14, 2).Turned(12, 16, 16), SKColors.White, White(215))),
        new("confetti-round", 32, 32, p => p.Fill(Circle(16, 16, 10), SKColors.White, White(215))),
        new("confetti-curl", 64, 64, p => p.Line(Draw("M12 12 C28 6 30 26 22 30 C14 36 34 44 42 34 C50 26 56 44 50 54"), SKColors.White, 7)),
        new("particle-star", 64, 64, p => p.Fill(Star(32, 34, 28, inner: 0.52f, corner: 6), SKColors.White)),
        new("particle-heart", 64, 64, p => p.Fill(Heart(32, 33, 27), SKColors.White)),
        new("particle-clover", 64, 64, Clover),
        new("particle-petal", 64, 64, p => p.Fill(Draw("M32 58 C8 44 6 18 24 6 L32 14 L40 6 C58 18 56 44 32 58 Z").Soften(4), SKColors.White, White(200))),
        new("particle-egg", 64, 64, Egg),
        new("particle-snow", 64, 64, Snowflake),
        new("trail", 32, 128, p => p.Fill(Draw("M16 2 C26 20 30 90 16 126 C2 90 6 20 16 2 Z"), s_clear, White(120), SKColors.White)),
    ];

    static SKColor White(byte alpha) => SKColors.White.WithAlpha(alpha);

    static SKColor Shade(byte alpha) => SKColor.Parse("#0C1536").WithAlpha(alpha);

    /// <summary>
    /// The radius is about 414 and the corners are about 383 from the middle, so they get an alpha
    /// near 126, not the full 150. The first third of the radius stays clear.
    /// </summary>
    static void Vignette(Painter p) =>
        p.FillRound(Box(0, 0, p.Width, p.Height), p.Width / 2, p.Height / 2, p.Height * 0.62f, Shade(0), Shade(0), Shade(45), Shade(150));

    static void Rays(Painter p)
    {
        const int count = 12;
        for (var i = 0; i < count; i++)
        {
            // Each ray is about 15 degrees wide and they stand 30 apart, so gaps and rays are
            // nearly equal. The gradient ends at 198, before the ray's straight outer edge at 200
            // could show.
            var ray = Poly(0, (200, 200), (200 - 27, 0), (200 + 27, 0)).Turned(360f / count * i, 200, 200);
            p.FillRound(ray, 200, 200, 198, White(230), White(120), White(40), s_clear);
        }
        // Covers the middle, where the tips of the rays meet.
        p.FillRound(Circle(200, 200, 120), 200, 200, 120, White(200), White(70), s_clear);
    }

    static void Snowflake(Painter p)
    {
        for (var i = 0; i < 6; i++)
            p.Line(Draw("M32 32 L32 5 M23 8 L32 17 L41 8").Turned(60f * i, 32, 32), SKColors.White, 5);
    }

    static void Sparkle(Painter p)
    {
        p.FillRound(Circle(64, 64, 40), 64, 64, 40, White(170), White(40), s_clear);
        p.Fill(Draw("M64 4 C66 52 76 62 124 64 C76 66 66 76 64 124 C62 76 52 66 4 64 C52 62 62 52 64 4 Z"), SKColors.White);
    }

    static void Clover(Painter p)
    {
        // The stem comes first so that the leaves lie over its upper end. They are turned by 45,
        // 135, 225 and 315 degrees, which leaves the way straight down free for it.
        p.Line(Draw("M32 34 C33 46 37 54 43 60"), White(220), 5);
        for (var i = 0; i < 4; i++)
            p.Fill(Heart(32, 17, 13).Turned(45 + i * 90, 32, 32), SKColors.White);
    }

    static void Egg(Painter p)
    {
        p.Fill(Draw("M32 5 C46 5 55 24 55 37 C55 51 45 60 32 60 C19 60 9 51 9 37 C9 24 18 5 32 5 Z"), SKColors.White, White(225));
        // Nothing clips this band, so its ends at 12 and 52 must stay within the egg, which is
        // about 46 wide at this height.
        p.Line(Draw("M12 33 L19 27 L26 34 L32 27 L39 34 L46 27 L52 33"), Shade(50), 4);
    }

    static void Smoke(Painter p)
    {
        // The light of each puff sits 4 left of and 8 above its middle. The lower right therefore
        // fades out fully, while the upper left keeps a visible rim that sets the puffs apart.
        foreach (var (x, y, radius) in new[] { (44f, 74f, 28f), (82f, 78f, 26f), (64f, 52f, 30f), (90f, 52f, 18f), (38f, 50f, 18f) })
            p.FillRound(Circle(x, y, radius), x - 4, y - 8, radius * 1.1f, White(230), White(150), s_clear);
    }
}
