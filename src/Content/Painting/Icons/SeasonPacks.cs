/*
 * Draws the four seasonal packs and the eggs, flowers, clover and bows that decorate them. All
 * sends each pack method through Pack, which maps the shared origin at the foot into a square
 * picture, so the pack methods work with negative y upwards from 0. The small motifs take a point
 * and mostly a size, turn and tone, open their own At scope and draw around their own origin,
 * which lets a pack place them freely. Order matters throughout: contents first, then the
 * container that hides their lower ends, then ribbons.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What the packs of the seasons come in. Each stands with the middle of its foot on the origin, 150 units high.</summary>
internal static class SeasonPacks
{
    /// <summary>
    /// Feet, belly and rim of the pot share this tone, so they read as one piece.
    /// </summary>
    static readonly Tone s_pot = Tone.Of("#4B5488");

    public static IEnumerable<Artwork> All() =>
    [
        Pack("valentine", HeartBox),
        Pack("clover", PotOfGold),
        Pack("flowers", Bouquet),
        Pack("easter", EggBasket),
    ];

    /// <summary>
    /// The foot lands at (90, 168) in the 180 by 180 picture. At a scale of 1.04 a pack of 150
    /// units becomes 156 high and ends at y 12, leaving equal margins above and below; a taller
    /// pack would eat into the upper one.
    /// </summary>
    static Artwork Pack(string name, Action<Painter> paint) => new($"pack-{name}", 180, 180, p =>
    {
        using (p.Lifted())
        using (p.At(90, 168, 1.04f))
            paint(p);
    });

    public static void HeartBox(Painter p)
    {
        // The same heart lies 12 units below the lid, in the deep shade, and looks like the side
        // of the box once the lid covers the rest.
        p.Body(Heart(0, -62, 68), Tones.Red with { Light = Tones.Red.Deep, Base = Tones.Red.Deep }, depth: 0);
        var lid = Heart(0, -74, 68);
        p.Body(lid, Tones.Red, depth: 7);
        p.Line(Heart(0, -75, 56), Tones.Pink.Light.WithAlpha(190), 3);
        // Both ribbons are straight bands of 220 units, turned by 38 degrees either way around a
        // point on the lid. They are longer than the lid is wide, so the clip ends them at its
        // edge.
        using (p.Inside(lid))
            foreach (var turn in new[] { 38f, -38f })
                using (p.At(0, -80, 1, turn))
                    p.Body(Box(-9, -110, 18, 220), Tones.Yellow, outline: 3, depth: 0);
        // The ribbons have painted over the inner half of the lid's outline, so it is drawn once
        // more on top.
        p.Line(lid, Tones.Red.Line, 3);
        Bow(p, 0, -84, 0.92f, Tones.Yellow);
        p.Spark(-44, -112, 12, 7);
    }

    public static void PotOfGold(Painter p)
    {
        // The coins come before the pot. Their lower edges reach about y -82, behind the rim that
        // spans -96 to -75, so they seem to stick in it.
        foreach (var (x, y, size, turn) in new[] { (-30f, -104f, 0.42f, -20f), (31f, -104f, 0.42f, 18f), (0f, -116f, 0.46f, 6f), (-16f, -98f, 0.4f, 10f), (18f, -96f, 0.4f, -8f) })
            Treasures.Coin(p, x, y, size, turn);
        foreach (var x in new[] { -34f, 20f })
            p.Body(Box(x, -16, 14, 17, 4), s_pot, depth: 2);
        p.Body(Draw("M-50 -84 C-76 -44 -60 -6 0 -6 C60 -6 76 -44 50 -84 Z").Soften(4), s_pot, depth: 9);
        p.Body(Box(-62, -96, 124, 21, 10), s_pot, depth: 5);
        // Clover takes no size, so the scale is set by this outer scope, which also places it;
        // that is why its own point is 0, 0.
        using (p.At(0, -42, 0.46f))
            Clover(p, 0, 0);
        p.Spark(-42, -58, 5, 13, 14, 0.55f);
    }

    public static void Bouquet(Painter p)
    {
        var leaf = Draw("M0 -54 C-20 -76 -64 -84 -78 -104 C-54 -112 -14 -96 0 -66 Z").Soften(3);
        p.Body(leaf, Tones.Leaf, outline: 4, depth: 4);
        p.Body(leaf.Mirrored(0), Tones.Leaf, outline: 4, depth: 4);
        Tulip(p, -24, -66, 0.95f, -20, Tones.Purple);
        Tulip(p, 26, -66, 0.95f, 20, Tones.Red);
        Tulip(p, 0, -70, 1.05f, 0, Tones.Yellow);
        // The paper is painted over the leaves and the tulip stems and hides where they start. The
        // blossoms come later and cover its upper edge.
        var paper = Poly(7, (-50, -74), (0, -58), (50, -74), (17, 0), (-17, 0));
        p.Body(paper, Tones.Cream, depth: 6);
        p.Line(Draw("M0 -56 L-4 -8 M-32 -66 L-12 -12 M32 -66 L10 -10"), Tones.Cream.Deep.WithAlpha(150), 3);
        Blossom(p, -35, -80, 0.62f, Tones.Pink);
        Blossom(p, 35, -80, 0.62f, Tones.Sky);
        Blossom(p, 0, -74, 0.72f, Tones.White with { Line = Tones.Pink.Line });
        Bow(p, 0, -30, 0.7f, Tones.Pink);
    }

    public static void EggBasket(Painter p)
    {
        // The class name is needed here: a plain Bow would mean the ribbon method of this class,
        // which hides the imported arc of the same name.
        p.Body(Shapes.Bow(0, -70, 55, 180, 180, 10), Tones.DarkWood, outline: 4, depth: 3);
        Egg(p, -30, -68, 0.6f, -14, Tones.Pink);
        Egg(p, 31, -68, 0.6f, 14, Tones.Yellow);
        Egg(p, 0, -78, 0.66f, 2, Tones.Sky);
        var basket = Draw("M-68 -66 L68 -66 C66 -26 50 0 0 0 C-50 0 -66 -26 -68 -66 Z").Soften(8);
        p.Body(basket, Tones.Wood, depth: 8);
        // Odd rows are shifted by 13, half the step of 26, so the wickers are staggered like
        // bricks. Row 0 starts at -76 and row 1 at -63, with six pieces each. They begin and end
        // beyond the basket, and the clip trims them to its curve.
        using (p.Inside(basket))
            for (var row = 0; row < 4; row++)
                for (var x = -76 + row % 2 * 13; x < 80; x += 26)
                    p.Body(Box(x, -54 + row * 14, 21, 9, 4.5f), Tones.Wood with { Base = Tones.Wood.Light }, outline: 1.5f, depth: 2);
        p.Body(Box(-75, -74, 150, 19, 9), Tones.Wood, depth: 4);
        Bow(p, 0, -62, 0.72f, Tones.Green);
    }

    /// <summary>A painted egg around its middle, 100 units high at full size.</summary>
    public static void Egg(Painter p, float x, float y, float size, float turn, Tone tone)
    {
        using var _ = p.At(x, y, size, turn);
        var egg = Draw("M0 -54 C24 -54 41 -18 41 8 C41 34 23 50 0 50 C-23 50 -41 34 -41 8 C-41 -18 -24 -54 0 -54 Z");
        p.Body(egg, tone, outline: 5, depth: 7);
        // The zigzags reach x -46 and 46 while the egg ends at 41, so they meet its edge
        // everywhere once clipped. The dots sit at y 3, between the two bands.
        using (p.Inside(egg))
        {
            p.Line(Draw("M-46 -14 L-31 -24 L-15 -12 L0 -24 L15 -12 L31 -24 L46 -14"), SKColors.White, 7);
            p.Line(Draw("M-46 26 L-31 16 L-15 28 L0 16 L15 28 L31 16 L46 26"), SKColors.White.WithAlpha(220), 6);
            foreach (var dot in new[] { -30f, -10f, 10f, 30f })
                p.Fill(Circle(dot, 3, 4.5f), SKColors.White);
        }
        p.Spark(-17, -34, 8, 4.5f, -55);
    }

    /// <summary>A flower seen from the front, 40 units of radius at full size.</summary>
    public static void Blossom(Painter p, float x, float y, float size, Tone tone)
    {
        using var _ = p.At(x, y, size);
        // Five circles, 72 degrees apart, are joined to a core that closes the gap in the middle.
        // Painting the union rather than single petals gives one outline around the whole flower.
        var petals = Circle(0, 0, 17);
        for (var i = 0; i < 5; i++)
            petals = petals.With(Circle(0, -22, 18).Turned(i * 72, 0, 0));
        p.Body(petals, tone, outline: 5, depth: 6);
        p.Body(Circle(0, 0, 12), Tones.Yellow, outline: 3.5f, depth: 3);
    }

    /// <summary>A tulip without its stem, which grows from the point.</summary>
    public static void Tulip(Painter p, float x, float y, float size, float turn, Tone tone)
    {
        using var _ = p.At(x, y, size, turn);
        // Two strokes along the same thin bar make an outlined stem: the dark one is 13 wide and
        // the light one 5, which leaves 4 units of edge on each side. They come first, so the
        // flower hides their upper end.
        p.Line(Bar(0, 0, 0, -30, 0.1f), Tones.Leaf.Line, 13);
        p.Line(Bar(0, 0, 0, -30, 0.1f), Tones.Leaf.Base, 5);
        p.Body(Draw("M-24 -64 C-12 -60 -8 -56 0 -72 C8 -56 12 -60 24 -64 C30 -34 20 -20 0 -20 C-20 -20 -30 -34 -24 -64 Z").Soften(5), tone, depth: 5);
        p.Line(Draw("M-7 -50 C-8 -40 -6 -32 0 -26 C6 -32 8 -40 7 -50"), tone.Deep, 3);
    }

    /// <summary>Four leaves around the point, 60 units of radius at full size.</summary>
    public static void Clover(Painter p, float x, float y)
    {
        using var _ = p.At(x, y);
        // The leaves sit at 45, 135, 225 and 315 degrees. Each turn has its own scope, so the
        // angles do not add up from leaf to leaf.
        for (var i = 0; i < 4; i++)
            using (p.At(0, 0, 1, 45 + i * 90))
                p.Body(Heart(0, -32, 27), Tones.Green, outline: 5, depth: 0);
    }

    /// <summary>
    /// Tails come first, then the loops, and the knot last, because it covers the point where the
    /// others meet. The right half is drawn and mirrored at x 0, so the origin is the middle of the
    /// knot.
    /// </summary>
    static void Bow(Painter p, float x, float y, float size, Tone tone)
    {
        using var _ = p.At(x, y, size);
        var end = Poly(3, (0, 0), (26, 34), (12, 34), (6, 40), (-6, 8));
        p.Body(end, tone, outline: 4, depth: 3);
        p.Body(end.Mirrored(0), tone, outline: 4, depth: 3);
        var loop = Draw("M0 2 C14 -30 50 -30 46 -4 C44 18 14 16 0 2 Z");
        p.Body(loop, tone, outline: 4, depth: 4);
        p.Body(loop.Mirrored(0), tone, outline: 4, depth: 4);
        p.Body(Box(-10, -9, 20, 19, 8), tone, outline: 4, depth: 3);
    }
}
