/*
 * Draws the coloured lobby icons from vector shapes at fixed coordinates, most of them on a field
 * of about 128 by 128 units. All pairs a name with a drawing routine, which is either a method of
 * the class or a short lambda. A routine receives a Painter and lays its parts from back to front,
 * so the order of its calls decides what covers what. The class has no fields, and the painter
 * scopes opened with At, Lifted or Inside end with their using, so no routine leaves anything
 * behind for the next. ScrewBox alone returns a path instead of painting.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Coloured icons of the lobby: where to go, and what waits there.</summary>
internal static class Places
{
    /// <summary>
    /// The collection is built anew on each call, and its entries hand over a delegate rather than
    /// a finished picture. Padlock and Hand serve two entries each: the lambdas fix the extra
    /// argument or add a placement, so a change to either method shows in both icons.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        Icon.Of("home", Home),
        Icon.Of("shop", Shop),
        Icon.Of("calendar", Calendar),
        Icon.Of("lock", p => Padlock(p, open: false)),
        Icon.Of("lock-open", p => Padlock(p, open: true)),
        Icon.Of("check", p => p.Body(Pen(25, "M26 68 L52 94 L102 36"), Tones.Green, depth: 6)),
        Icon.Of("cross", p => p.Body(Bar(34, 34, 94, 94, 25).With(Bar(94, 34, 34, 94, 25)), Tones.Red, depth: 6)),
        Icon.Of("arrow", p => p.Body(Poly(9, (12, 46), (60, 46), (60, 18), (116, 64), (60, 110), (60, 82), (12, 82)), Tones.Yellow, depth: 7)),
        Icon.Of("fire", Fire),
        Icon.Of("mail", Mail),
        Icon.Of("video", Video),
        Icon.Of("no-ads", NoAds),
        Icon.Of("hand", Hand),
        // Its fingertip lies in the upper left corner.
        new("cursor", 122, 116, p =>
        {
            // Hand already turns itself by -18 degrees, and the -27 here adds to that, so the
            // finger points along the diagonal at -45. The shift of -36 and 17 then brings the
            // fingertip to roughly (9, 8). A change to the placement inside Hand moves this tip
            // too, so both have to be adjusted together.
            using (p.Lifted())
            using (p.At(-36, 17, 1, -27))
                Hand(p);
        }),
        Icon.Of("map", Map),
        Icon.Of("quest", Quest),
        Icon.Of("stamp", Stamp),
        Icon.Of("stamp-mark", StampMark),
        Icon.Of("stamp-place", StampPlace),
        new("stamp-box", 128, 128, p => p.Fill(ScrewBox(64, 64, 2), SKColor.Parse("#CFA267"))),
        Icon.Of("flag", Flag),
        Icon.Of("target", Target),
        Icon.Of("rocket", Rocket),
        Icon.Of("snail", Snail),
        Icon.Of("bolt", p => p.Body(Poly(6, (74, 8), (24, 72), (58, 72), (48, 120), (104, 50), (70, 50)), Tones.Yellow, depth: 6)),
        Icon.Of("thumb-up", Thumb),
    ];

    /// <summary>
    /// The chimney comes first because its foot, at y 56, must vanish behind the wall and the roof
    /// that are painted after it. Door, knob and window follow last, since they lie on top of the
    /// wall.
    /// </summary>
    static void Home(Painter p)
    {
        p.Body(Box(84, 20, 15, 36, 4), Tones.DarkWood, depth: 3);
        p.Body(Box(24, 54, 80, 58, 4, 10), Tones.Cream, depth: 6);
        p.Body(Poly(9, (64, 10), (122, 64), (108, 74), (64, 38), (20, 74), (6, 64)), Tones.Red, depth: 5);
        p.Body(Box(52, 74, 24, 38, 10, 3), Tones.Wood, outline: 4, depth: 3);
        p.Fill(Circle(69, 95, 3), Tones.Yellow.Light);
        p.Body(Circle(64, 57, 8), Tones.Sky, outline: 3.5f, depth: 2);
    }

    static void Shop(Painter p)
    {
        p.Body(Box(18, 54, 92, 60, 4, 10), Tones.Cream, depth: 6);
        p.Body(Box(68, 70, 28, 44, 5, 2), Tones.Wood, outline: 4, depth: 3);
        p.Body(Box(28, 70, 30, 26, 6), Tones.Sky, outline: 4, depth: 3);
        // The lower edge is five scallops, with the notches between them at x 99, 76, 52 and 29.
        // The path is kept in a variable because it is both painted and used as the clip for the
        // stripes.
        var awning = Draw("M20 16 L108 16 L120 50 C120 66 100 66 99 54 C97 68 77 68 76 54 C74 68 54 68 52 54 C51 68 31 68 29 54 C28 66 8 66 8 50 Z").Soften(4);
        p.Body(awning, Tones.Red, depth: 0);
        // The stripes run from y 10 to 70 and the sheen is 128 wide, both larger than the awning.
        // The clip trims them, so their ends follow the scallops without being drawn to fit.
        using (p.Inside(awning))
        {
            // Each pair gives the base edges of a stripe that widens downwards. For 30 and 41 the
            // top runs from 34 to 51 and the bottom from 29 to 53.5, which matches the slant of
            // the awning.
            foreach (var (left, right) in new[] { (30f, 41f), (64f, 64f + 11.5f) })
                p.Fill(Poly(0, (left + 4, 10), (right + 10, 10), (right + 12.5f, 70), (left - 1, 70)), SKColors.White, SKColor.Parse("#DCE6F5"));
            p.Fill(Box(0, 16, 128, 10), SKColors.White.WithAlpha(70));
        }
    }

    static void Calendar(Painter p)
    {
        p.Body(Box(14, 22, 100, 92, 16), Tones.White, depth: 7);
        // Clipping to the same box as the page gives the red header the page's rounded upper
        // corners, while its lower edge stays straight. Both boxes must be changed together.
        using (p.Inside(Box(14, 22, 100, 92, 16)))
            p.Fill(Box(14, 22, 100, 30), Tones.Red.Light, Tones.Red.Base, Tones.Red.Deep);
        foreach (var x in new[] { 40f, 88f })
            p.Body(Box(x - 6, 10, 12, 28, 6), Tones.Silver, outline: 4, depth: 2);
        // Eight day cells stand in two rows of four, 21 units apart: i % 4 is the column and the
        // integer division i / 4 the row. Cell 5 is column 1, row 1, with its middle near (53,
        // 90), and it is left out because the star is painted there.
        for (var i = 0; i < 8; i++)
            if (i != 5)
                p.Fill(Box(25 + i % 4 * 21, 62 + i / 4 * 21, 15, 15, 4), SKColor.Parse("#B9CCE8"));
        p.Body(Shapes.Star(53, 92, 17, inner: 0.55f, corner: 3), Tones.Yellow, outline: 3.5f, depth: 3);
    }

    static void Padlock(Painter p, bool open)
    {
        // The closed shackle has both ends at y 62, below the top of the body at 54, so the body
        // painted next hides them. The open one keeps its right end there, but its left end stops
        // at y 36 and hangs visibly above the body.
        var shackle = Pen(14, open ? "M86 62 L86 38 C86 9 42 9 42 36" : "M42 62 L42 40 C42 8 86 8 86 40 L86 62");
        p.Body(shackle, Tones.Silver, depth: 3);
        p.Body(Box(22, 54, 84, 62, 16), Tones.Gold, depth: 8);
        p.Fill(Circle(64, 78, 10).With(Poly(3, (60, 80), (68, 80), (72, 100), (56, 100))), Tones.Gold.Line);
        p.Fill(Box(32, 61, 64, 8, 4), SKColors.White.WithAlpha(120));
    }

    /// <summary>
    /// Three flames lie inside each other, with their tips at y 6, 48 and 82, from orange over
    /// yellow to nearly white. The outer one alone is a Body; the inner two are plain fills, so no
    /// outline separates the glow.
    /// </summary>
    static void Fire(Painter p)
    {
        p.Body(Draw("M60 6 C66 30 100 42 104 76 C107 102 88 118 64 118 C40 118 21 102 24 76 C26 60 36 54 38 40 C46 44 50 50 51 56 C62 44 64 24 60 6 Z").Soften(5), Tones.Orange, depth: 7);
        p.Fill(Draw("M66 48 C70 62 88 72 88 90 C88 104 78 111 64 111 C50 111 40 104 41 90 C42 80 48 78 50 70 C56 72 58 76 59 80 C65 72 68 60 66 48 Z").Soften(4), Tones.Yellow.Light, Tones.Yellow.Base);
        p.Fill(Draw("M65 82 C68 90 76 94 76 101 C76 108 71 111 64 111 C57 111 52 108 52 101 C53 94 62 90 65 82 Z"), SKColor.Parse("#FFF9DC"));
    }

    static void Mail(Painter p)
    {
        p.Body(Box(10, 26, 108, 80, 13), Tones.Cream, depth: 6);
        p.Line(Draw("M18 98 L50 66 M110 98 L78 66"), Tones.Cream.Deep, 4);
        // The with expression makes a changed copy, so Tones.White itself stays as it is. Taking
        // the line colour from the cream tone lets the flap's outline match the envelope behind
        // it.
        p.Body(Poly(9, (12, 27), (116, 27), (64, 76)), Tones.White with { Line = Tones.Cream.Line }, outline: 4, depth: 4);
        p.Body(Shapes.Heart(64, 66, 15), Tones.Red, outline: 4, depth: 3);
    }

    static void Video(Painter p)
    {
        p.Body(Box(10, 20, 108, 84, 18), Tones.Purple, depth: 8);
        p.Fill(Box(20, 30, 88, 58, 10), SKColor.Parse("#4A2390"), SKColor.Parse("#6B3AC4"));
        p.Body(Poly(7, (51, 40), (84, 59), (51, 78)), Tones.White with { Line = Tones.Purple.Line }, outline: 4, depth: 4);
    }

    /// <summary>
    /// The letters are painted between the white disc and the red sign, so that the bar crosses
    /// them.
    /// </summary>
    static void NoAds(Painter p)
    {
        p.Fill(Circle(64, 62, 48), SKColors.White, SKColor.Parse("#D9E6F7"));
        p.Text("AD", 64, 81, 52, Tones.Ink, outline: 0, depth: 0);
        // Ring and bar are joined into one path before painting, which gives the sign a single
        // outline with no seams where they meet. The bar's ends lie about 46.7 units from the
        // middle, close to the ring's radius of 49, so they merge into the ring.
        p.Body(Ring(64, 62, 49, 12).With(Bar(31, 95, 97, 29, 9)), Tones.Red, outline: 3.5f, depth: 3);
    }

    /// <summary>
    /// The hand is drawn around the origin, and the At scope puts it in place for the rest of the
    /// method. The cuff comes first so that the palm overlaps it.
    /// </summary>
    static void Hand(Painter p)
    {
        using var _ = p.At(66, 62, 0.92f, -18);
        p.Body(Box(-22, 36, 48, 26, 7), Tones.Blue, depth: 5);
        var palm = Draw("M-15 -50 C-15 -61 3 -61 3 -50 L3 -14 C6 -19 17 -19 18 -10 C22 -15 33 -13 33 -4 C38 -7 46 -3 46 5 L44 22 C42 38 32 44 18 44 L2 44 C-12 44 -18 38 -26 26 L-42 3 C-47 -6 -36 -14 -28 -7 L-15 6 Z");
        p.Body(palm.Soften(2), Tones.White with { Deep = SKColor.Parse("#E2D3D0") }, depth: 5);
        // The creases continue the dips between the fingers. The outline dips at (3, -14), (18,
        // -10) and (33, -4), and each line starts two units below its dip, so moving a finger
        // means moving its crease.
        p.Line(Draw("M3 -12 L3 6 M18 -8 L18 8 M33 -2 L33 10"), Tones.White.Line.WithAlpha(200), 3.5f);
    }

    static void Map(Painter p)
    {
        var sheet = Poly(4, (10, 30), (44, 18), (84, 30), (118, 18), (118, 98), (84, 110), (44, 98), (10, 110));
        p.Body(sheet, Tones.Cream, depth: 6);
        // The tints reach beyond the paper on purpose and are cut by the clip. The middle panel,
        // for example, starts at y 10 where the sheet begins at 18, and so its zigzag edge needs
        // no copy here.
        using (p.Inside(sheet))
        {
            p.Fill(Poly(0, (44, 10), (84, 25), (84, 120), (44, 100)), Tones.Cream.Deep.WithAlpha(80));
            p.Fill(Oval(28, 98, 30, 22), Tones.Leaf.Base.WithAlpha(190));
            p.Fill(Oval(104, 34, 26, 18), Tones.Sky.Base.WithAlpha(220));
        }
        p.Line(Draw("M26 84 C44 60 56 96 72 78"), Tones.Red.Base, 5);
        // The pin's point is at (86, 74), a little past the end of the route at (72, 78), and it
        // is painted after the route so that it stays on top.
        p.Body(Draw("M86 74 C70 54 68 28 88 28 C108 28 106 54 86 74 Z"), Tones.Red, outline: 4, depth: 3);
        p.Fill(Circle(87.5f, 46, 6.5f), SKColors.White);
    }

    static void Quest(Painter p)
    {
        p.Body(Box(22, 18, 84, 98, 12), Tones.Wood, depth: 6);
        p.Fill(Box(31, 30, 66, 76, 6), SKColors.White, SKColor.Parse("#E4EDF9"));
        p.Body(Box(44, 9, 40, 20, 8), Tones.Silver, outline: 4, depth: 3);
        // The rows are 22 units apart. The tick is drawn around y 0 and moved to 46, 68 and 90,
        // while the 8 high bars start at 42, 64 and 86, so both share the same middle line. The
        // first two ticks are green and the third is grey, as not yet done.
        for (var i = 0; i < 3; i++)
        {
            p.Line(Draw("M38 0 L43 5 L52 -5").Moved(0, 46 + i * 22), i < 2 ? Tones.Green.Base : Tones.Grey.Light, 5.5f);
            p.Fill(Box(59, 42 + i * 22, 31, 8, 4), SKColor.Parse("#B3C5E1"));
        }
    }

    static void Stamp(Painter p)
    {
        p.Body(Draw("M50 54 C52 40 40 36 40 24 C40 4 88 4 88 24 C88 36 76 40 78 54 Z"), Tones.Wood, depth: 5);
        p.Body(Box(22, 52, 84, 30, 12, 6), Tones.Wood, depth: 5);
        p.Body(Box(18, 78, 92, 16, 5), Tones.Red, depth: 4);
        p.Fill(Oval(64, 110, 44, 6), Tones.Red.Base.WithAlpha(190));
    }

    /// <summary>What it leaves on paper: a seal with a box.</summary>
    static void StampMark(Painter p)
    {
        p.Body(Shapes.Star(64, 62, 58, inner: 0.87f, tips: 16, corner: 5), Tones.Red, depth: 5);
        p.Line(Circle(64, 62, 41), SKColors.White.WithAlpha(235), 4);
        p.Fill(Circle(64, 62, 36), Tones.Red.Deep.WithAlpha(120));
        // Using the same helper as the "stamp-box" artwork keeps the two boxes alike: 50 units
        // wide here at size 1, and 100 there at size 2.
        p.Fill(ScrewBox(64, 62, 1), SKColors.White);
    }

    /// <summary>The outline of a box with room for three screws.</summary>
    static SKPath ScrewBox(float x, float y, float size)
    {
        // The box is built around the origin, so that scaling leaves its middle where it is and
        // the final move puts that middle on x and y. Scaling after the move would shift it. At
        // size 2 around (64, 64) the upper hole lands at (64, 44) with a radius of 14.
        var box = Box(-25, -25, 50, 50, 13);
        foreach (var (holeX, holeY) in new[] { (0, -10), (-11, 9), (11, 9) })
            box = box.Without(Circle(holeX, holeY, 7));
        return box.Sized(size).Moved(x, y);
    }

    static void StampPlace(Painter p)
    {
        p.Fill(Circle(64, 64, 56), SKColor.Parse("#EED3A3"), SKColor.Parse("#F7E3BF"));
        p.Sink(Circle(64, 64, 56), SKColor.Parse("#B98A4E").WithAlpha(150), 4);
        // Eighteen arcs start 20 degrees apart and sweep 11 degrees each, which leaves gaps of 9
        // and closes the circle at 360. The arc itself is just 0.1 thick, so the visible width
        // comes from the line's 4.
        for (var i = 0; i < 18; i++)
            p.Line(Bow(64, 64, 56, i * 20, 11, 0.1f), SKColor.Parse("#C99A5C"), 4);
    }

    static void Flag(Painter p)
    {
        p.Body(Draw("M30 20 C50 6 68 32 112 16 L104 46 L112 74 C70 90 50 62 30 78 Z").Soften(3), Tones.Green, depth: 6);
        // The pole spans x 20 to 33 and is painted after the cloth, whose edge starts at 30, so it
        // covers the seam between them.
        p.Body(Box(20, 10, 13, 106, 6), Tones.Silver, depth: 0);
        p.Fill(Shapes.Star(68, 46, 15, inner: 0.55f, corner: 3), SKColors.White);
    }

    static void Target(Painter p)
    {
        // The discs shrink from 48 to 36, 24 and 11, each covering the middle of the one before,
        // so only the rims remain as rings. The order must stay from large to small. The dart
        // comes last, its tip at (62, 66) just beside the centre.
        p.Body(Circle(60, 68, 48), Tones.Red, depth: 5);
        p.Fill(Circle(60, 68, 36), SKColors.White);
        p.Fill(Circle(60, 68, 24), Tones.Red.Base);
        p.Fill(Circle(60, 68, 11), SKColors.White);
        p.Body(Bar(62, 66, 98, 30, 7), Tones.Wood, outline: 3.5f, depth: 0);
        p.Body(Poly(3, (92, 32), (94, 16), (108, 4), (110, 18), (124, 20), (112, 34)), Tones.Blue, outline: 4, depth: 2);
    }

    static void Rocket(Painter p)
    {
        // The rocket is drawn upright around the origin and tilted by 40 degrees as a whole. That
        // keeps x 0 as its axis, which the mirrored fin below relies on.
        using var _ = p.At(66, 60, 1, 40);
        p.Body(Draw("M-13 36 L13 36 C14 50 6 56 0 70 C-6 56 -14 50 -13 36 Z"), Tones.Yellow, outline: 4, depth: 0);
        var fin = Draw("M-18 4 C-36 14 -38 30 -36 44 C-28 36 -22 34 -14 34 Z").Soften(3);
        p.Body(fin, Tones.Red, depth: 3);
        p.Body(fin.Mirrored(0), Tones.Red, depth: 3);
        // The hull is painted after flame and fins because it hides the flame's upper edge at y 36
        // and the inner edges of both fins. It also serves as the clip that gives the red nose its
        // rounded sides.
        var hull = Draw("M0 -62 C26 -40 28 8 16 38 L-16 38 C-28 8 -26 -40 0 -62 Z").Soften(4);
        p.Body(hull, Tones.White, depth: 5);
        using (p.Inside(hull))
            p.Fill(Box(-30, -64, 60, 28), Tones.Red.Light, Tones.Red.Base);
        p.Body(Circle(0, -10, 11), Tones.Sky, outline: 4, depth: 3);
    }

    static void Snail(Painter p)
    {
        // The eye stalks come before the body, so their feet at y 60 and 62 disappear behind the
        // head. The shell then covers the back, and its spiral goes on top.
        p.Body(Pen(6, "M100 60 L94 36 M108 62 L114 38"), Tones.Leaf, outline: 4, depth: 0);
        p.Body(Draw("M8 108 C20 90 60 96 82 90 C84 70 88 56 102 56 C118 56 122 70 118 84 C114 104 100 110 80 110 Z").Soften(6), Tones.Leaf, depth: 5);
        p.Body(Circle(54, 66, 36), Tones.Orange, depth: 7);
        p.Line(Draw("M54 66 C58 58 68 66 62 76 C52 88 34 76 38 60 C44 42 70 42 76 58"), Tones.Orange.Line, 5);
        p.Fill(Circle(106, 74, 4), Tones.Outline);
    }

    static void Thumb(Painter p)
    {
        p.Body(Draw("M46 56 C60 46 62 30 62 18 C64 4 86 8 82 30 L79 46 L104 46 C116 46 118 60 110 65 C117 70 114 82 106 84 C110 90 106 100 98 101 C98 108 92 112 84 112 L46 108 Z").Soften(3), Tones.Yellow, depth: 6);
        p.Body(Box(14, 52, 32, 62, 7), Tones.Blue, depth: 6);
    }
}
