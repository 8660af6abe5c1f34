/*
 * Builds eighteen chest artworks of 200 units square, six colour schemes in three states each,
 * painted around an origin at the middle of the sheet. The state picks a closed lid, an open one
 * or none, and the same front is then painted over the lid's lower edge, so the lid has to come
 * first. "-open" and "-front" share one unlocked front, so the second sheet laid over the first
 * matches it exactly and hides whatever is placed between them.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>
/// Reward chests, closed and open; large, because they fill the screen when they burst open. The front alone covers an
/// open one, so that things can rise out of it.
/// </summary>
internal static class Chests
{
    /// <summary>
    /// Offsets from the middle of the chest. OpenLid paints the coins in this order, so the last
    /// ones, low at y -4, cover whatever they overlap.
    /// </summary>
    static readonly (float X, float Y, float Size, float Turn)[] s_loot =
    [
        (-20, -34, 0.34f, -12), (18, -36, 0.34f, 10), (0, -46, 0.34f, 4), (-50, -10, 0.36f, -18), (50, -12, 0.36f, 20),
        (-34, -20, 0.38f, 8), (34, -20, 0.38f, -8), (0, -24, 0.42f, 0), (-18, -4, 0.38f, -6), (20, -4, 0.38f, 12),
    ];

    /// <summary>
    /// The names are keys and need not match the body: "gold" is a purple body with gold metal, and
    /// "purple" a pink one.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
        from kind in new (string Name, Tone Body, Tone Metal, Tone Gem)[]
        {
            ("wood", Tones.Wood, Tones.Silver, Tones.Green),
            ("blue", Tones.Blue, Tones.Silver, Tones.Pink),
            ("gold", Tones.Purple, Tones.Gold, Tones.Red),
            ("green", Tones.Green, Tones.Silver, Tones.Yellow),
            ("red", Tones.Red, Tones.Silver, Tones.Sky),
            ("purple", Tones.Pink, Tones.Gold, Tones.Purple),
        }
        from state in new[] { "", "-open", "-front" }
        select new Artwork($"chest-{kind.Name}{state}", 200, 200, p =>
        {
            using (p.Lifted(drop: 5, blur: 3))
            using (p.At(100, 100))
            {
                if (state == "")
                    ClosedLid(p, kind.Body, kind.Metal);
                else if (state == "-open")
                    OpenLid(p, kind.Body, kind.Metal);
                Front(p, kind.Body, kind.Metal, kind.Gem, isLocked: state == "");
            }
        });

    static void Front(Painter p, Tone body, Tone metal, Tone gem, bool isLocked)
    {
        var front = Box(-74, 4, 148, 76, 6, 18);
        p.Body(front, body, outline: 5.5f, depth: 10);
        using (p.Inside(front))
            foreach (var y in new[] { 28f, 52f })
                p.Fill(Box(-74, y, 148, 3.5f), body.Deep);
        // The posts span -74 to -50 and 50 to 74, so the rivets at -62 and 62 sit on their middle
        // lines.
        foreach (var x in new[] { -74f, 50f })
            p.Body(Box(x, 2, 24, 80, 5, 16), metal, outline: 4, depth: 6);
        p.Body(Box(-80, 0, 160, 18, 7), metal, outline: 5, depth: 5);
        foreach (var x in new[] { -62f, 62f })
            foreach (var y in new[] { 34f, 62f })
                p.Fill(Circle(x, y, 4), metal.Line.WithAlpha(170));
        if (!isLocked)
            return;
        // The plate starts at y -10, above the rim's top at 0, so it laps over the closed lid and
        // only makes sense while that lid is there.
        p.Body(Box(-21, -10, 42, 48, 10, 18), metal, outline: 5, depth: 5);
        p.Body(Poly(3, (0, -2), (13, 12), (0, 28), (-13, 12)), gem, outline: 3.5f, depth: 4);
        p.Spark(-3, 7, 3.5f, 2.5f);
    }

    static void ClosedLid(Painter p, Tone body, Tone metal)
    {
        var lid = Draw("M-76 8 L-76 -26 C-74 -62 -52 -76 0 -76 C52 -76 74 -62 76 -26 L76 8 Z").Soften(4);
        p.Body(lid, body, outline: 5.5f, depth: 8);
        using (p.Inside(lid))
        {
            foreach (var y in new[] { -48f, -24f })
                p.Fill(Box(-76, y, 152, 3.5f), body.Deep);
            p.Fill(Box(-46, -68, 92, 12, 6), SKColors.White.WithAlpha(90));
        }
        // The foot of the band ends at x -50, like the post of the front, so the metal runs on
        // from lid to front; mirroring about 0 gives the other side.
        var band = Draw("M-76 8 L-76 -26 C-75 -48 -68 -60 -52 -68 L-50 8 Z").Soften(2);
        p.Body(band, metal, outline: 4, depth: 5);
        p.Body(band.Mirrored(0), metal, outline: 4, depth: 5);
    }

    static void OpenLid(Painter p, Tone body, Tone metal)
    {
        var lid = Draw("M-76 6 L-84 -52 C-82 -84 -58 -92 0 -92 C58 -92 82 -84 84 -52 L76 6 Z").Soften(4);
        p.Body(lid, metal, outline: 5.5f, depth: 5);
        p.Fill(Draw("M-66 8 L-72 -46 C-70 -72 -50 -80 0 -80 C50 -80 70 -72 72 -46 L66 8 Z"), body.Line, body.Deep);
        p.Glow(Oval(0, -8, 58, 30), SKColor.Parse("#FFE98A").WithAlpha(235), 12);
        p.Glow(Oval(0, -2, 44, 16), SKColors.White.WithAlpha(220), 9);
        foreach (var (x, y, size, turn) in s_loot)
            Treasures.Coin(p, x, y, size, turn);
        using (p.At(-30, -34, 0.34f, -16))
            Treasures.Gem(p, Tones.Pink);
        using (p.At(12, -38, 0.32f, 14))
            Treasures.Gem(p, Tones.Sky);
    }
}
