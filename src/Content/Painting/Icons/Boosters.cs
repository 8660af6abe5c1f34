/*
 * Paints the helpers of a level, their timed variants, the screws and the tool boxes. All binds
 * names to painters, and some painters are parts of others: the extra box is a scaled ToolBox with
 * a Plus, the timed ones carry a small Clock instead. Many tools are drawn upright around the
 * origin after a call to At, which moves, scales and turns them. Parts are painted from back to
 * front, and a later part often hides the joint of two earlier ones.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>The helpers of a level, and the tools and things they are made of.</summary>
internal static class Boosters
{
    /// <summary>
    /// The screws and boxes are numbered from 1 in the order of ScrewColors.All, so another order
    /// there changes which colour a name shows. ScrewSlot.OfColors needs an entry for every colour;
    /// it is read only when a screw is painted, so a missing one does not show while the list is
    /// built.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        Icon.Of("hammer", Hammer),
        Icon.Of("magnet", Magnet),
        Icon.Of("broom", Broom),
        Icon.Of("shuffle", Shuffle),
        Icon.Of("xray-glasses", Glasses),
        Icon.Of("extra-hole", ExtraHole),
        Icon.Of("extra-box", ExtraBox),
        Icon.Of("timed-hole", p => { ExtraHole(p, plus: false); SmallClock(p); }),
        Icon.Of("timed-box", p => { ExtraBox(p, plus: false); SmallClock(p); }),
        Icon.Of("hint-bulb", Bulb),
        Icon.Of("clock", p => Clock(p, 64, 64, 1)),
        Icon.Of("clock-pink", p => Clock(p, 64, 64, 1, Tones.Pink)),
        Icon.Of("clock-green", p => Clock(p, 64, 64, 1, Tones.Green)),
        Icon.Of("hourglass", Hourglass),
        Icon.Of("screwdriver", Screwdriver),
        Icon.Of("drill", Drill),
        Icon.Of("screw", p => Screw(p, 64, 62, 1, Tones.Silver)),
        Icon.Of("screw-gold", p => Screw(p, 64, 62, 1, Tones.Gold)),
        .. ScrewColors.All.Select((color, i) => Icon.Of($"screw-{i + 1}", p => Screw(p, 64, 62, 1, Tone.Of(color.ToSkia()), ScrewSlot.OfColors[i]))),
        .. ScrewColors.All.Select((color, i) => Icon.Of($"box-{i + 1}", p => ToolBox(p, Tone.Of(color.ToSkia())))),
    ];

    /// <summary>The round head of a screw with its cross, from the front; 50 units of radius at full size.</summary>
    public static void Screw(Painter p, float x, float y, float size, Tone tone, ScrewSlot? slot = null)
    {
        using var _ = p.At(x, y, size);
        // Two circles, 5 apart in height, joined in the deep tone, form the side of the head; the
        // face painted next leaves it visible below.
        p.Body(Circle(0, 3, 50).With(Circle(0, -2, 50)), tone with { Light = tone.Deep, Base = tone.Deep }, depth: 0);
        p.Body(Circle(0, -2, 50), tone, outline: 0, depth: 5);
        p.Fill(Circle(0, -2, 38), tone.Base, tone.Light);
        // Without a slot of its own a screw takes the first of ScrewSlot.All. It is turned about
        // the origin first and then raised by 2 to the head's centre; the other way round it would
        // swing off that centre.
        var shape = (slot ?? ScrewSlot.All[0]).Draw(0, 0, 84).Turned(14, 0, 0).Moved(0, -2);
        // A light copy 3 lower shows along the slot's lower edge and makes it look cut in.
        p.Fill(shape.Moved(0, 3), SKColors.White.WithAlpha(130));
        p.Fill(shape, tone.Line, Tone.Mix(tone.Line, tone.Deep, 0.5f));
        p.Spark(-27, -30, 10, 5, -42);
    }

    static void Hole(Painter p, float x, float y, float radius)
    {
        p.Body(Circle(x, y, radius), Tones.Silver, depth: 4);
        // The opening takes 0.68 of the radius, so a hole of 46 has one of about 31.
        p.Fill(Circle(x, y, radius * 0.68f), SKColor.Parse("#141C3C"), SKColor.Parse("#3A4A82"));
        p.Line(Circle(x, y, radius * 0.68f), Tones.Steel.Line, 2.5f);
    }

    static void Plus(Painter p, float x, float y)
    {
        // The two bars are joined before painting, so that the outline runs around the cross and
        // not through it.
        p.Body(Bar(x - 15, y, x + 15, y, 15).With(Bar(x, y - 15, x, y + 15, 15)), Tones.Green, outline: 4.5f, depth: 4);
    }

    /// <summary>
    /// Icon.Of takes a method with the painter alone, which an optional parameter would not
    /// satisfy; hence the overload.
    /// </summary>
    static void ExtraHole(Painter p) => ExtraHole(p, plus: true);

    /// <summary>
    /// Without the plus, the lower right corner is left to the small clock, which the timed picture
    /// paints afterwards.
    /// </summary>
    static void ExtraHole(Painter p, bool plus)
    {
        Hole(p, 58, 58, 46);
        if (plus)
            Plus(p, 94, 94);
    }

    static void ExtraBox(Painter p) => ExtraBox(p, plus: true);

    static void ExtraBox(Painter p, bool plus)
    {
        // Shrinks towards the upper left corner, which frees room at the lower right: the lid's
        // right edge moves from 122 to about 115. The plus is painted after the scale has ended
        // and keeps its size.
        using (p.At(0, 0, 0.94f))
            ToolBox(p, Tones.Orange);
        if (plus)
            Plus(p, 98, 96);
    }

    /// <summary>A box that takes three screws, from the front.</summary>
    static void ToolBox(Painter p, Tone tone)
    {
        p.Body(Pen(9, "M44 46 L44 28 L84 28 L84 46").Soften(4), Tones.Steel, outline: 4, depth: 2);
        p.Body(Box(10, 56, 108, 50, 8, 16), tone, depth: 8);
        // The lid comes after the handle and the body, as it covers the foot of the one and the
        // upper edge of the other.
        p.Body(Box(6, 40, 116, 32, 12), tone, depth: 4);
        foreach (var x in new[] { 32f, 64f, 96f })
        {
            // A light circle 1 lower than the dark one, of which only a rim remains below.
            p.Fill(Circle(x, 57, 11), tone.Light);
            p.Fill(Circle(x, 56, 10), Tone.Mix(tone.Line, SKColors.Black, 0.25f), tone.Line);
        }
        // The label stays white, but its line is that of the box, so it suits each colour.
        p.Body(Box(50, 80, 28, 14, 6), Tones.White with { Line = tone.Line }, outline: 3, depth: 2);
    }

    static void Hammer(Painter p)
    {
        // The tool is drawn upright; this turns it by 40 degrees and shrinks it a little, and
        // holds until the method ends.
        using var _ = p.At(56, 70, 0.92f, 40);
        p.Body(Box(-8, -28, 16, 86, 6), Tones.Wood, depth: 3);
        p.Body(Box(-9, 26, 18, 32, 7), Tones.Red, outline: 4, depth: 3);
        p.Body(Draw("M-18 -52 L24 -52 C40 -52 46 -42 50 -28 C38 -34 30 -30 22 -26 L-18 -26 Z").Soften(5), Tones.Steel, depth: 6);
        p.Body(Box(-44, -58, 28, 38, 8), Tones.Silver, depth: 6);
        p.Spark(-34, -49, 4, 3, 0, 0.9f);
    }

    static void Magnet(Painter p)
    {
        using var _ = p.At(67, 60, 0.9f, 40);
        var arms = Draw("M-46 36 L-46 -8 C-46 -66 46 -66 46 -8 L46 36 L18 36 L18 -8 C18 -30 -18 -30 -18 -8 L-18 36 Z").Soften(4);
        p.Body(arms, Tones.Red, depth: 6);
        // The caps go over the ends of the arms: each is 28 wide, as the arms are, and reaches
        // from 18 to 42, past their end at 36.
        p.Body(Box(-46, 18, 28, 24, 4), Tones.Silver, depth: 4);
        p.Body(Box(18, 18, 28, 24, 4), Tones.Silver, depth: 4);
        p.Line(Bow(0, -8, 36, 200, 50, 0.1f), SKColors.White.WithAlpha(200), 6);
    }

    static void Broom(Painter p)
    {
        using var _ = p.At(68, 60, 0.9f, 38);
        p.Body(Box(-6, -60, 12, 72, 6), Tones.Wood, depth: 3);
        p.Body(Draw("M-17 14 L17 14 C24 30 34 44 34 56 C14 62 -14 62 -34 56 C-34 44 -24 30 -17 14 Z").Soften(3), Tones.Yellow, depth: 6);
        // The lines fan out like the bristles: the outer ones start 9 from the middle and end 15
        // from it.
        foreach (var x in new[] { -15f, 0f, 15f })
            p.Line(Bar(x * 0.6f, 30, x, 54, 0.1f), Tones.Yellow.Deep, 3.5f);
        // Painted last, because it hides the gap between the stick, which ends at 12, and the
        // bristles, which begin at 14.
        p.Body(Box(-20, 6, 40, 15, 6), Tones.Blue, outline: 4, depth: 3);
    }

    static void Shuffle(Painter p)
    {
        Arrow(p, Tones.Blue);
        // A half turn about (64, 64): the tip at (118, 44) lands at (10, 84), so the second arrow
        // answers the first.
        using (p.At(128, 128, 1, 180))
            Arrow(p, Tones.Green);

        // The bow begins at 185 degrees and runs on for 120; its end lies under the triangle, and
        // both are joined so that they share one outline.
        static void Arrow(Painter p, Tone tone) =>
            p.Body(Bow(64, 64, 38, 185, 120, 19).With(Poly(5, (76, 8), (118, 44), (70, 62))), tone, depth: 5);
    }

    static void Glasses(Painter p)
    {
        p.Body(Pen(9, "M20 56 C14 30 26 26 36 30"), Tones.Purple, outline: 4, depth: 2);
        p.Body(Pen(9, "M108 56 C114 30 102 26 92 30"), Tones.Purple, outline: 4, depth: 2);
        p.Body(Pen(11, "M52 66 C58 58 70 58 76 66"), Tones.Purple, outline: 4, depth: 2);
        // The rims come after the side pieces and the bridge, whose ends they cover.
        foreach (var x in new[] { 35f, 93f })
        {
            p.Body(Circle(x, 72, 28), Tones.Purple, depth: 5);
            p.Fill(Circle(x, 72, 19), SKColor.Parse("#7CF7E4"), SKColor.Parse("#16B7C9"));
            p.Line(Circle(x, 72, 19), Tones.Purple.Line, 3);
            p.Fill(Bar(x - 8, 75, x + 5, 61, 6), SKColors.White.WithAlpha(200));
        }
    }

    static void Bulb(Painter p)
    {
        using var _ = p.At(6, 10, 0.9f);
        // Five rays, 42 degrees apart from -84 to 84 about the bulb's centre, so none falls on the
        // socket below.
        for (var i = -2; i <= 2; i++)
            p.Body(Bar(64, 2, 64, 7, 6).Turned(i * 42, 64, 56), Tones.Yellow, outline: 3, depth: 0);
        p.Body(Box(48, 84, 32, 32, 4, 12), Tones.Steel, depth: 3);
        p.Line(Bar(50, 96, 78, 96, 0.1f), Tones.Steel.Line, 3);
        p.Line(Bar(50, 105, 78, 105, 0.1f), Tones.Steel.Line, 3);
        // Comes after the socket, whose upper edge at 84 it covers, as the glass reaches down to
        // 88.
        p.Body(Draw("M46 88 C46 76 28 72 28 50 C28 4 100 4 100 50 C100 72 82 76 82 88 Z"), Tones.Yellow, depth: 7);
        p.Line(Pen(0.1f, "M56 84 L52 58 L60 64 L64 56 L68 64 L76 58 L72 84"), Tones.Orange.Base, 4);
        p.Spark(43, 38, 10, 6, -50);
    }

    static void Clock(Painter p, float x, float y, float size, Tone? tone = null)
    {
        // No tone means the blue rim; the line around the dial takes the same tone.
        var rim = tone ?? Tones.Blue;
        using var _ = p.At(x, y, size);
        p.Body(Circle(0, 0, 52), rim, depth: 6);
        p.Fill(Circle(0, 0, 38), SKColor.Parse("#E3EEFC"), SKColors.White);
        p.Line(Circle(0, 0, 38), rim.Line, 4);
        // Marks at every quarter: one is drawn at the top and turned by 0, 90, 180 and 270
        // degrees.
        for (var i = 0; i < 4; i++)
            p.Fill(Box(-3, -33, 6, 9, 3).Turned(i * 90, 0, 0), Tones.Steel.Base);
        p.Line(Draw("M0 0 L0 -23 M0 0 L15 9"), Tones.Outline, 8);
        p.Fill(Circle(0, 0, 6.5f), Tones.Red.Base);
    }

    /// <summary>
    /// At 0.52 the radius of 52 becomes about 27, so the clock reaches from 67 to 121 across.
    /// </summary>
    static void SmallClock(Painter p) => Clock(p, 94, 92, 0.52f);

    static void Hourglass(Painter p)
    {
        var glass = Draw("M34 20 L94 20 C94 50 72 54 72 64 C72 74 94 78 94 108 L34 108 C34 78 56 74 56 64 C56 54 34 50 34 20 Z");
        p.Body(glass, Tone.Of("#CDEBFF"), depth: 4);
        // The sand is cut out of the shrunken glass, so it follows the curve and leaves a rim of
        // glass. The upper part fills 38 to 64; the lower is the top of an oval, a heap that rises
        // to 84.
        p.Fill(glass.Shrunk(5).Within(Box(0, 38, 128, 26)), Tones.Orange.Base, Tones.Yellow.Base);
        p.Fill(glass.Shrunk(5).Within(Oval(64, 108, 40, 24)), Tones.Yellow.Base, Tones.Orange.Base);
        // The thread runs from 60 to 90 and so overlaps the sand above and the heap below.
        p.Fill(Box(62, 60, 4, 30), Tones.Yellow.Deep);
        // The two wooden plates come last and hide the flat ends of the glass at 20 and 108.
        p.Body(Box(24, 10, 80, 16, 7), Tones.Wood, depth: 4);
        p.Body(Box(24, 102, 80, 16, 7), Tones.Wood, depth: 4);
    }

    static void Screwdriver(Painter p)
    {
        using var _ = p.At(64, 64, 1, 45);
        p.Body(Box(-6, 4, 12, 50, 2), Tones.Silver, depth: 0);
        p.Body(Poly(2, (-9, 46), (9, 46), (5, 62), (-5, 62)), Tones.Steel, outline: 4, depth: 2);
        p.Body(Box(-17, -60, 34, 62, 15, 10), Tones.Red, depth: 5);
        foreach (var x in new[] { -7f, 7f })
            p.Fill(Box(x - 2.5f, -46, 5, 34, 2.5f), Tones.Red.Deep);
        // Hides the joint between the handle, which ends at 2, and the shaft, which begins at 4.
        p.Body(Box(-13, -2, 26, 12, 4), Tones.Yellow, outline: 4, depth: 2);
    }

    /// <summary>
    /// Drawn from the tip backwards, each part reaching under the next: the bit begins at 92 under
    /// the chuck, which ends at 98, and the chuck begins at 80 under the housing, which ends at 84.
    /// The housing also covers the top of the grip.
    /// </summary>
    static void Drill(Painter p)
    {
        p.Body(Box(92, 42, 28, 9, 3), Tones.Silver, depth: 0);
        p.Body(Poly(4, (80, 32), (98, 38), (98, 56), (80, 62)), Tones.Steel, depth: 3);
        p.Body(Poly(8, (22, 56), (54, 56), (48, 100), (18, 100)), Tones.Ink, depth: 5);
        p.Body(Box(10, 96, 50, 20, 7), Tones.Yellow, depth: 5);
        p.Body(Box(10, 22, 74, 46, 16), Tones.Yellow, depth: 7);
        p.Fill(Box(24, 36, 34, 8, 4), Tones.Ink.Base);
        p.Fill(Box(24, 49, 24, 8, 4), Tones.Ink.Base);
        p.Body(Box(54, 66, 12, 16, 4), Tones.Red, outline: 3.5f, depth: 2);
    }
}
