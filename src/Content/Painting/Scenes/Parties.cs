/*
 * Paints two party backdrops in layers, from the sky at the back to the bunting in front. All
 * gives Party the sky colours, a land painter and the flag tones, and Party keeps them in the
 * lambda that draws the scene. The lambda paints sky, glow and rays, then calls the land painter,
 * then Bunting, so the flags hang over the land.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Where pinatas hang: a strip of country under a sky with room for them, and bunting above.</summary>
internal static class Parties
{
    /// <summary>
    /// The frame and the bunting follow these two numbers, while the hills, sweets and flowers sit
    /// at fixed points meant for 600 by 560.
    /// </summary>
    public const float Width = 600, Height = 560;

    public static IEnumerable<Artwork> All() =>
    [
        Party("party-candy", "#FF8FC4", "#FFD9EA", "#FFF4E0", CandyLand, Tones.Pink, Tones.Yellow, Tones.Sky, Tones.Purple),
        Party("party-flowers", "#5CC3FF", "#BDEBFF", "#F2FFE2", Garden, Tones.Yellow, Tones.Pink, Tones.Purple, Tones.Orange),
    ];

    static Artwork Party(string name, string sky, string air, string horizon, Action<Painter> land, params Tone[] flags) => new(name, Width, Height, p =>
    {
        var frame = Box(0, 0, Width, Height, 34);
        using var _ = p.Inside(frame);
        p.Fill(frame, SKColor.Parse(sky), SKColor.Parse(air), SKColor.Parse(horizon));
        p.FillRound(frame, Width / 2, 270, 300, SKColors.White.WithAlpha(190), SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0));
        Rays(p);
        land(p);
        Bunting(p, 22, 60, flags);
        p.Line(frame, Tones.Outline.WithAlpha(50), 6);
    });

    static void Rays(Painter p)
    {
        using var _ = p.Faded(0.16f);
        // Twelve wedges 30 degrees apart go once round the circle. Each is 650 units long, more
        // than the 417 or so from the centre to the furthest corner, so its far end stays out of
        // sight.
        for (var i = 0; i < 12; i++)
            p.Fill(Poly(0, (Width / 2, 270), (Width / 2 - 46, -380), (Width / 2 + 46, -380)).Turned(i * 30, Width / 2, 270), SKColors.White);
    }

    /// <summary>
    /// Needs at least one tone, since the index is taken modulo flags.Length. With four tones, the
    /// ninth flag wears the first one again.
    /// </summary>
    static void Bunting(Painter p, float height, float sag, Tone[] flags)
    {
        const int count = 9;
        // A quadratic curve dips half as far as its control point, so doubling the sag gives the
        // wanted depth: 22 + 60 = 82 at the middle.
        p.Line(Draw($"M-10 {height} Q{Width / 2} {height + sag * 2} {Width + 10} {height}"), SKColors.White, 5);
        for (var i = 0; i < count; i++)
        {
            var share = (i + 0.5f) / count;
            // The same parabola as the string, one unit lower: the fifth flag has share 0.5, so it
            // hangs at x 300, y 22 + 60 + 1 = 83, with no tilt.
            var (x, y) = (share * Width, height + sag * 4 * share * (1 - share) + 1);
            using (p.At(x, y, 1, (0.5f - share) * 26))
                p.Body(Poly(4, (-23, 0), (23, 0), (0, 46)), flags[i % flags.Length], outline: 3, depth: 4);
        }
    }

    static void CandyLand(Painter p)
    {
        Hill(p, 120, 560, 330, 150, "#C9F5E6", "#6FD8C0");
        Hill(p, 520, 575, 300, 150, "#FFE6AE", "#FFB95E");
        Hill(p, 300, 620, 380, 130, "#FFC3DE", "#F57FB4");
        foreach (var (x, y, size, tone) in new[] { (62f, 372f, 1.3f, Tones.Red), (136f, 436f, 0.85f, Tones.Sky), (542f, 384f, 1.25f, Tones.Purple), (470f, 446f, 0.8f, Tones.Green) })
            Lolly(p, x, y, size, tone);
        foreach (var (x, y, tone) in new[] { (40f, 538f, Tones.Orange), (566f, 536f, Tones.Red) })
            p.Body(Draw($"M{x - 20} {y + 14} C{x - 22} {y - 22} {x + 22} {y - 22} {x + 20} {y + 14} Z").Soften(4), tone, outline: 3, depth: 4);
    }

    static void Lolly(Painter p, float x, float y, float size, Tone tone)
    {
        using var _ = p.At(x, y, size);
        p.Body(Box(-5, 10, 10, 110, 5), Tones.White, outline: 3, depth: 0);
        p.Body(Circle(0, 0, 40), tone, outline: 3.5f, depth: 5);
        p.Line(Draw("M0 0 C8 -12 20 2 8 14 C-8 28 -28 8 -20 -12 C-8 -32 26 -28 30 0"), SKColors.White.WithAlpha(225), 7);
        p.Spark(-18, -22, 8, 5);
    }

    static void Garden(Painter p)
    {
        Hill(p, 110, 570, 340, 160, "#C6F29A", "#72CE62");
        Hill(p, 520, 580, 320, 160, "#B6EE92", "#5FC35C");
        Hill(p, 300, 624, 400, 130, "#9BE37C", "#46AE4E");
        foreach (var (x, y, size, tone) in new[] { (56f, 380f, 1.2f, Tones.Pink), (130f, 440f, 0.85f, Tones.Yellow), (546f, 388f, 1.2f, Tones.Purple), (474f, 446f, 0.85f, Tones.Red) })
            Flower(p, x, y, size, tone);
        foreach (var (x, y) in new[] { (214f, 532f), (286f, 544f), (352f, 530f), (406f, 546f), (30f, 546f), (576f, 544f) })
        {
            for (var i = 0; i < 5; i++)
                p.Fill(Circle(x, y - 8, 5.5f).Turned(i * 72, x, y), SKColors.White);
            p.Fill(Circle(x, y, 4.5f), Tones.Yellow.Base);
        }
    }

    static void Flower(Painter p, float x, float y, float size, Tone tone)
    {
        using var _ = p.At(x, y, size);
        p.Body(Pen(8, "M0 20 C4 60 -4 90 0 130"), Tones.Leaf, outline: 3, depth: 0);
        var leaf = Draw("M0 104 C8 76 34 66 52 70 C50 92 28 108 0 104 Z").Soften(2);
        p.Body(leaf, Tones.Leaf, outline: 3, depth: 3);
        p.Body(leaf.Mirrored(0), Tones.Leaf, outline: 3, depth: 3);
        var petals = Circle(0, -25, 18);
        // The first petal is already there, so five turns of 60 degrees complete the six. Joining
        // them first lets Body treat the flower head as one shape.
        for (var i = 1; i < 6; i++)
            petals = petals.With(Circle(0, -25, 18).Turned(i * 60, 0, 0));
        p.Body(petals, tone, outline: 3.5f, depth: 5);
        p.Body(Circle(0, 0, 15), Tones.Yellow, outline: 3, depth: 3);
    }

    static void Hill(Painter p, float x, float y, float radiusX, float radiusY, string light, string deep) =>
        p.Fill(Oval(x, y, radiusX, radiusY), SKColor.Parse(light), SKColor.Parse(deep));
}
