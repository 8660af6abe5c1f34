/*
 * Paints five garden figures and three blossom icons, each figure expanded by Pinatas.Figure into
 * a whole and its pieces. A figure is painted in the units of a 250 sheet with its axis at x 125,
 * an icon in those of a 128 sheet with its axis at 64. Later calls cover earlier ones, so each
 * method works from the back forward: string and outer limbs, then the body, then the face. The
 * fringes, strings and faces come from Pinatas, so a change there alters these figures too.
 */
using SkiaSharp;
using static Content.Painting.Pinatas;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Pinatas for a party in the garden: flowers, and who lives on them.</summary>
internal static class FlowerPinatas
{
    static readonly Tone s_night = Tone.Of("#4A4468");

    public static IEnumerable<Artwork> All() =>
    [
        .. Figure("pinata-tulip", Tulip),
        .. Figure("pinata-ladybird", Ladybird),
        .. Figure("pinata-bee", Bee),
        .. Figure("pinata-daisy", Daisy),
        .. Figure("pinata-butterfly", Butterfly),
        Icon.Of("blossom", Blossom),
        Icon.Of("blossom-bud", Bud),
        Icon.Of("blossom-leaf", Leaf),
    ];

    /// <summary>
    /// Painted from the back: stem, leaves, outer petals, middle petal, face. The leaves cover the
    /// stem's foot, and the middle petal hides the gap that the mirrored petals leave at the axis,
    /// between 118 and 132.
    /// </summary>
    static void Tulip(Painter p)
    {
        // String is the method of Pinatas that paints the ring to hang by, not the framework's
        // type. It comes before the petals, so that they can cover its lower edge.
        String(p, 125, 30);
        p.Body(Pen(17, "M125 140 C123 170 127 200 125 228"), Tones.Leaf, depth: 0);
        foreach (var side in new[] { false, true })
        {
            var leaf = Draw("M122 232 C84 230 46 200 40 148 C78 152 112 178 122 232 Z").Soften(4);
            Fringes(p, side ? leaf.Mirrored(125) : leaf, 15, Tones.Green, Tones.Leaf);
        }
        foreach (var side in new[] { false, true })
        {
            var petal = Draw("M118 168 C72 170 46 128 56 48 C84 62 108 92 118 168 Z").Soften(6);
            Fringes(p, side ? petal.Mirrored(125) : petal, 17, Tones.Red, Tones.Pink);
        }
        Fringes(p, Draw("M125 34 C162 66 172 114 160 146 C150 172 100 172 90 146 C78 114 88 66 125 34 Z"), 18, Tones.Pink, Tones.Cream, Tones.Pink, Tones.Red);
        Eye(p, 108, 112, 0.88f);
        Eye(p, 142, 112, 0.88f);
        Smile(p, 125, 128, 0.88f);
    }

    static void Ladybird(Painter p)
    {
        foreach (var side in new[] { -1, 1 })
        {
            p.Body(Pen(8, $"M{125 + side * 18} 70 C{125 + side * 24} 44 {125 + side * 36} 34 {125 + side * 46} 36"), s_night, depth: 0);
            p.Body(Circle(125 + side * 48, 36, 9), Tones.Yellow, outline: 4, depth: 2);
        }
        String(p, 125, 34);
        Fringes(p, Oval(125, 86, 62, 46), 16, s_night, Tones.Ink);
        foreach (var side in new[] { false, true })
        {
            // The wing stops at x 122 and its mirror image at 128, which keeps a narrow gap along
            // the back; the head, painted before, is overlapped by both.
            var wing = Draw("M122 96 C70 92 28 118 30 168 C32 212 82 236 122 230 Z").Soften(8);
            Fringes(p, side ? wing.Mirrored(125) : wing, 20, Tones.Red, Tones.Orange, Tones.Red);
        }
        // Only the left spots are listed. The other side is 250 - x, so the spot at 76 has its
        // twin at 174.
        foreach (var (x, y, size) in new[] { (76f, 134f, 17f), (62f, 182f, 14f), (102f, 202f, 12f) })
            foreach (var place in new[] { x, 250 - x })
                p.Body(Circle(place, y, size), s_night, outline: 3, depth: 3);
        Eye(p, 104, 78, 0.9f);
        Eye(p, 146, 78, 0.9f);
        Smile(p, 125, 92, 0.8f);
    }

    static void Bee(Painter p)
    {
        foreach (var side in new[] { false, true })
        {
            var wing = Draw("M112 104 C92 30 28 20 20 66 C14 104 66 122 112 104 Z").Soften(6);
            Fringes(p, side ? wing.Mirrored(125) : wing, 15, Tones.Sky, Tones.White with { Line = Tones.Sky.Line }, Tones.Sky);
        }
        String(p, 125, 44);
        p.Body(Poly(5, (112, 216), (138, 216), (125, 242)), s_night, depth: 2);
        // The eight tones are taken row by row. With rows of 21 from y 56, the dark tones at index
        // 4 and 6 start at 140 and 182, which leaves the upper rows plain yellow for the face.
        Fringes(p, Draw("M125 56 C178 56 200 104 194 144 C188 196 156 224 125 224 C94 224 62 196 56 144 C50 104 72 56 125 56 Z"), 21,
            Tones.Yellow, Tones.Yellow, Tones.Yellow, Tones.Yellow, s_night, Tones.Yellow, s_night, Tones.Yellow);
        Eye(p, 100, 104, 1.05f);
        Eye(p, 150, 104, 1.05f);
        Smile(p, 125, 118, 1);
        Cheeks(p, 125, 124, 48);
    }

    static void Daisy(Painter p)
    {
        // Shrinks the whole figure to 0.97 and shifts it to keep it centred: x 125 lands at 4 +
        // 0.97 * 125 = 125.25. It stays in force until the method ends.
        using var _ = p.At(4, 5, 0.97f);
        String(p, 125, 16);
        // Eight petals 45 degrees apart go twice through these four tones, so petals facing each
        // other share a colour, such as 0 and 4. The disc painted afterwards covers their roots.
        Tone[] petals = [Tones.Purple, Tones.Pink, Tones.Sky, Tones.Pink];
        for (var i = 0; i < 8; i++)
            using (p.At(125, 130, 1, i * 45f))
                Fringes(p, Draw("M0 -34 C-34 -50 -42 -92 -22 -108 C-10 -116 10 -116 22 -108 C42 -92 34 -50 0 -34 Z"), 14, petals[i % petals.Length], Tones.Cream);
        Fringes(p, Circle(125, 130, 54), 17, Tones.Yellow, Tones.Orange, Tones.Yellow);
        Eye(p, 105, 122, 0.94f);
        Eye(p, 145, 122, 0.94f);
        Smile(p, 125, 138, 0.94f);
        Cheeks(p, 125, 142, 38);
    }

    static void Butterfly(Painter p)
    {
        foreach (var side in new[] { false, true })
        {
            // The lower wing is painted first, so the upper one overlaps it. Both sides are
            // finished before the body and head, which cover the inner ends of wings and feelers.
            var (upper, lower) = (Draw("M120 128 C112 74 62 20 26 34 C2 44 8 116 40 134 C66 146 100 142 120 128 Z").Soften(5), Draw("M120 132 C92 128 46 138 38 172 C32 210 66 236 88 216 C106 198 118 164 120 132 Z").Soften(5));
            Fringes(p, side ? lower.Mirrored(125) : lower, 16, Tones.Orange, Tones.Yellow, Tones.Pink);
            Fringes(p, side ? upper.Mirrored(125) : upper, 18, Tones.Purple, Tones.Pink, Tones.Sky, Tones.Purple);
            foreach (var (x, y, size, tone) in new[] { (54f, 78f, 16f, Tones.Yellow), (70f, 184f, 11f, Tones.Sky) })
                p.Body(Circle(side ? 250 - x : x, y, size), tone, outline: 3.5f, depth: 3);
            // The feeler is written out for both sides instead of being mirrored; the pairs add up
            // to 250, as 118 and 132 do, and have to be changed together.
            p.Body(Pen(6, side ? "M132 64 C138 40 150 28 164 26" : "M118 64 C112 40 100 28 86 26"), s_night, outline: 2, depth: 0);
            p.Body(Circle(side ? 166 : 84, 26, 7), Tones.Yellow, outline: 3.5f, depth: 2);
        }
        String(p, 125, 46);
        Fringes(p, Draw("M125 94 C146 94 144 140 138 186 C134 214 116 214 112 186 C106 140 104 94 125 94 Z"), 14, Tones.Teal, Tones.Sky);
        Fringes(p, Circle(125, 86, 34), 13, Tones.Teal, Tones.Sky, Tones.Teal);
        Eye(p, 112, 82, 0.78f);
        Eye(p, 138, 82, 0.78f);
        Smile(p, 125, 93, 0.66f);
    }

    static void Blossom(Painter p)
    {
        p.Body(Draw("M70 86 C90 78 112 88 118 108 C98 118 76 110 70 86 Z").Soften(2), Tones.Leaf, outline: 4, depth: 4);
        p.Body(Draw("M58 86 C38 78 16 88 10 108 C30 118 52 110 58 86 Z").Soften(2), Tones.Leaf, outline: 4, depth: 4);
        var petal = Draw("M64 56 C40 44 38 12 52 8 C58 6 62 10 64 14 C66 10 70 6 76 8 C90 12 88 44 64 56 Z").Soften(2);
        for (var i = 0; i < 5; i++)
            p.Body(petal.Turned(i * 72, 64, 60), Tones.Purple, outline: 4, depth: 5);
        // The sheens have a loop of their own, since a petal painted later would otherwise cover
        // the sheen of its neighbour. Both loops turn by 72 degrees about the same point, so each
        // sheen stays on its petal.
        for (var i = 0; i < 5; i++)
            p.Glow(Oval(64, 34, 4, 10).Turned(i * 72, 64, 60), SKColors.White.WithAlpha(150), 2);
        p.Body(Circle(64, 60, 16), Tones.Yellow, outline: 4, depth: 4);
        p.Spark(58, 54, 5, 3.5f);
    }

    static void Bud(Painter p)
    {
        p.Body(Pen(8, "M64 70 C62 90 66 106 62 120"), Tones.Leaf, outline: 4, depth: 0);
        foreach (var side in new[] { false, true })
        {
            // Mirrored about 64, the middle of an icon. The two outer petals leave a gap from 62
            // to 66 at their feet, which the front petal covers.
            var petal = Draw("M62 84 C34 82 22 54 30 16 C48 26 60 48 62 84 Z").Soften(4);
            p.Body(side ? petal.Mirrored(64) : petal, Tones.Red, depth: 5);
        }
        p.Body(Draw("M64 10 C84 30 88 58 80 76 C74 88 54 88 48 76 C40 58 44 30 64 10 Z").Soften(3), Tones.Pink, depth: 6);
        p.Spark(56, 38, 8, 5, -70);
    }

    static void Leaf(Painter p)
    {
        // The leaf is drawn upright around 0, 0; this puts it in the middle of the icon and tilts
        // leaf and veins together by 28 degrees.
        using var _ = p.At(64, 64, 1, 28);
        p.Body(Draw("M0 54 C-44 30 -44 -26 0 -56 C44 -26 44 30 0 54 Z").Soften(3), Tones.Green, depth: 7);
        p.Line(Draw("M0 50 L0 -34 M0 -6 L-20 -22 M0 -6 L20 -22 M0 20 L-22 4 M0 20 L22 4"), Tones.Green.Deep, 5);
    }
}
