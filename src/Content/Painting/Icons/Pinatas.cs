/*
 * Paints the paper figures and their broken pieces, the crack and stick that go with them, and
 * small sweets. Figure turns one paint method into five artworks: the whole, and four pieces that
 * run the same method again under a clip cut along the seams Across and Down. Paint methods
 * therefore have to give the same picture on each run and stay within the 250 sheet. Fringes
 * covers a form with paper rows, and String, Eye, Smile and Cheeks are shared with FlowerPinatas.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>
/// Figures of cardboard under rows of paper fringes, which hang on a string until somebody breaks them. Each comes whole
/// and in <see cref="Pieces"/> pieces, whose seams all have the same course, so that one crack fits every figure.
/// </summary>
internal static class Pinatas
{
    /// <summary>"pinata-star" breaks into "pinata-star-1", and so on: upper left, upper right, lower left, lower right.</summary>
    public const int Pieces = 4;

    /// <summary>The sheets of a figure and of a piece, in units. Pieces lie in the corners of the figure's sheet.</summary>
    public const float Size = 250, PieceSize = 150;

    static readonly SKColor s_cardboard = SKColor.Parse("#E9C08A");

    public static IEnumerable<Artwork> All() =>
    [
        .. Figure("pinata-bonbon", Bonbon),
        .. Figure("pinata-heart", Heart),
        .. Figure("pinata-cupcake", Cupcake),
        .. Figure("pinata-star", Star),
        .. Figure("pinata-donkey", Donkey),
        new("pinata-crack", Size, Size, Crack),
        new("pinata-stick", 64, 300, Stick),
        Icon.Of("sweet-bonbon", SmallBonbon),
        Icon.Of("sweet-lolly", Lolly),
        Icon.Of("sweet-drop", p => Drop(p, Tones.Green)),
        Icon.Of("sweet-berry", p => Drop(p, Tones.Pink)),
    ];

    /// <summary>A figure and its pieces. Whoever paints it has a sheet of <see cref="Size"/> units.</summary>
    public static IEnumerable<Artwork> Figure(string name, Action<Painter> paint)
    {
        yield return new(name, Size, Size, p =>
        {
            using (p.Lifted())
                paint(p);
        });
        for (var i = 0; i < Pieces; i++)
        {
            // Every pass needs its own copy: the loop variable is shared by the lambdas, and one
            // that ran after the loop would see 4, which is no corner. Corners count from 0, names
            // from 1.
            var corner = i;
            yield return new($"{name}-{i + 1}", PieceSize, PieceSize, p => Piece(p, paint, corner));
        }
    }

    /// <summary>Cardboard in this form, with rows of fringes in these colours from its top down.</summary>
    public static void Fringes(Painter p, SKPath form, float row, params ReadOnlySpan<Tone> tones)
    {
        // At least one tone is needed, as the first gives the outline and the count divides the
        // row index; row has to be above zero. A form 96 high with rows of 19 gets 96 / 19 = 5,
        // plus 1, so indices 6 to 0. The extra row makes up for rounding down, and the clip
        // removes what hangs out below.
        var bounds = form.Bounds;
        // Drawn before the clip and the rows, which then cover its inner half, so that only the
        // outer part of the 9 units remains as an outline.
        p.Line(form, tones[0].Line, 9);
        using (p.Inside(form))
        {
            // From the lowest up, as every row hangs over the one below.
            for (var i = (int)(bounds.Height / row) + 1; i >= 0; i--)
                Fringe(p, bounds.Left - 8, bounds.Right + 8, bounds.Top + i * row, row, i, tones[i % tones.Length]);
            p.FillRound(form, bounds.MidX - bounds.Width * 0.14f, bounds.Top + bounds.Height * 0.26f, Math.Max(bounds.Width, bounds.Height) * 0.78f,
                SKColors.White.WithAlpha(74), SKColors.White.WithAlpha(0), Tones.Outline.WithAlpha(0), Tones.Outline.WithAlpha(82));
            // Shifted 3 down, this line of width 5 lies 0.5 to 5.5 inside a level top edge but as
            // far outside a bottom edge, where the clip drops it. What stays is a light rim on
            // top.
            p.Line(form.Moved(0, 3), SKColors.White.WithAlpha(92), 5);
        }
    }

    /// <summary>
    /// One row of paper: a solid band over 0.82 of the height, with separate tabs hanging from it
    /// beyond the next row's top. The caller clips it to the form, so its ends may stick out.
    /// </summary>
    static void Fringe(Painter p, float left, float right, float top, float height, int row, Tone tone)
    {
        const float tab = 8.5f;
        var band = Box(left, top, right - left, height * 0.82f);
        // Odd rows start half a tab later, so slits don't line up, and every row starts up to one
        // tab early to leave no hole at the left. i * 5 % 3 goes 0, 2, 1, so tabs are 1.16, 1.36
        // or 1.26 rows long; starting i at row * 7 shifts that pattern by one per row.
        for (var (x, i) = (left + row % 2 * tab / 2 - tab, row * 7); x < right; x += tab, i++)
            band = band.With(Box(x, top, tab - 0.9f, height * (1.16f + 0.1f * (i * 5 % 3)), 0, 4));
        p.Shadow(band, 2.5f, 1.6f, 0.36f);
        p.Fill(band, Tone.Mix(tone.Base, tone.Deep, 0.3f), tone.Base, tone.Light);
    }

    static void Piece(Painter p, Action<Painter> paint, int corner)
    {
        // Moves the wanted corner of the figure onto the smaller sheet: corner 3 gives -100, -100,
        // so the sheet shows 100 to 250 both ways. Neighbouring pieces thus overlap from 100 to
        // 150, and the seams have to stay within that strip or a piece would be cut off.
        var (x, y) = (corner % 2 * (PieceSize - Size), corner / 2 * (PieceSize - Size));
        var (across, down) = (Draw(Across), Draw(Down));
        // Each seam is closed around one side of the sheet, and the overlap of both areas is the
        // piece. Corner 2 closes Across along the bottom and Down along the left, which gives the
        // lower left.
        var half = Draw($"{Across} L260 {(corner < 2 ? -10 : 260)} L-10 {(corner < 2 ? -10 : 260)} Z")
            .Within(Draw($"{Down} L{(corner % 2 == 0 ? -10 : 260)} 260 L{(corner % 2 == 0 ? -10 : 260)} -10 Z"));
        // The shadow is opened before the clip, so it belongs to the torn piece and is not cut by
        // it. The paint method arrives here without a shadow of its own.
        using var _ = p.Lifted();
        using var at = p.At(x, y);
        using var inside = p.Inside(half);
        paint(p);
        // Paper is torn where the figure is; elsewhere there is nothing that could show an edge.
        p.Torn(across, s_cardboard);
        p.Torn(down, s_cardboard);
    }

    /// <summary>
    /// Both seams start at -10 and end at 260, beyond the sheet, so that no cut ends inside a
    /// figure. Crack repeats their inner points, so the three have to change together.
    /// </summary>
    const string Across = "M-10 118 L34 126 L58 112 L88 134 L112 116 L134 136 L160 114 L186 132 L214 116 L260 126";
    const string Down = "M126 -10 L118 40 L136 66 L114 92 L130 122 L112 150 L134 176 L116 206 L128 260";

    static void Crack(Painter p)
    {
        // The first two ways follow Across and Down but stop short of the edges; the other two
        // branch off at corners of Down and Across. Each is laid down as glow, dark gap and light
        // core, ever narrower.
        foreach (var way in new[] { "M52 116 L58 112 L88 134 L112 116 L134 136 L160 114 L186 132 L198 125", "M130 57 L136 66 L114 92 L130 122 L112 150 L134 176 L124 192", "M114 92 L92 82 L84 64", "M134 136 L156 152 L160 172" })
        {
            p.Glow(Pen(9, way), SKColor.Parse("#FFE27A"), 5);
            p.Fill(Pen(7.5f, way), SKColor.Parse("#5B2A3A"));
            p.Fill(Pen(3, way), SKColor.Parse("#FFF3B0"));
        }
    }

    public static void String(Painter p, float x, float y)
    {
        p.Body(Ring(x, y, 9, 5), Tones.Cream, outline: 3.5f, depth: 2);
    }

    static void Bonbon(Painter p)
    {
        String(p, 125, 39);
        foreach (var side in new[] { false, true })
        {
            var fan = Draw("M78 125 L22 74 C10 84 20 92 12 104 C2 114 14 122 8 134 C2 146 18 150 18 164 C20 176 28 178 32 182 Z").Soften(7);
            Fringes(p, side ? fan.Mirrored(125) : fan, 17, Tones.Yellow, Tones.Orange);
        }
        Fringes(p, Oval(125, 125, 78, 76), 19, Tones.Pink, Tones.Cream, Tones.Sky, Tones.Cream);
    }

    static void Heart(Painter p)
    {
        String(p, 125, 60);
        // The class name is needed, because the Heart of this class hides the imported one.
        Fringes(p, Shapes.Heart(125, 134, 98), 20, Tones.Red, Tones.Pink, Tones.Cream, Tones.Pink);
        foreach (var (x, size) in new[] { (92f, 1f), (158f, 1f) })
            Eye(p, x, 118, size);
        Smile(p, 125, 138, 1);
        Cheeks(p, 125, 140, 56);
    }

    static void Cupcake(Painter p)
    {
        String(p, 125, 28);
        // The cup comes first, so that the icing, which reaches down over its rim at 136, hides
        // the upper edge.
        Fringes(p, Draw("M56 136 L194 136 L174 232 C172 238 78 238 76 232 Z").Soften(9), 22, Tones.Purple, Tones.Sky);
        Fringes(p, Draw("M40 146 C20 132 34 104 56 106 C44 78 74 62 92 70 C92 46 118 42 125 36 C134 44 160 46 158 70 C178 62 206 78 194 106 C216 104 230 132 210 146 C200 154 50 154 40 146 Z"), 19, Tones.Pink, Tones.Cream);
        p.Body(Circle(125, 47, 18), Tones.Red, depth: 5);
        p.Spark(118, 40, 6, 4);
        Eye(p, 98, 174, 0.86f);
        Eye(p, 152, 174, 0.86f);
        Smile(p, 125, 188, 0.86f);
    }

    static void Star(Painter p)
    {
        String(p, 125, 17);
        foreach (var (angle, tone) in new[] { (0, Tones.Red), (72, Tones.Sky), (144, Tones.Green), (216, Tones.Purple), (288, Tones.Orange) })
            using (p.At(125, 130, 1, angle))
            {
                // The base corners lie about 53 units from the centre, so the disc of radius 56
                // painted afterwards covers the joints of all five points.
                var cone = Poly(6, (0, -112), (39, -36), (-39, -36));
                Fringes(p, cone, 15, tone, tone with { Base = tone.Light, Light = SKColors.White }, Tones.Cream);
            }
        Fringes(p, Circle(125, 130, 56), 18, Tones.Yellow, Tones.Cream, Tones.Yellow, Tones.Orange);
        Eye(p, 104, 122, 0.94f);
        Eye(p, 146, 122, 0.94f);
        Smile(p, 125, 138, 0.94f);
    }

    static void Donkey(Painter p)
    {
        // Every figure hangs by its middle.
        using var _ = p.At(-5, 5, 0.97f);
        String(p, 134, 66);
        Tone[] coat = [Tones.Sky, Tones.Pink, Tones.Yellow, Tones.Green, Tones.Purple];
        // The remainder picks the leg's first colour: 146 and 116 give 2, yellow, while 186 and 78
        // give 0, sky; each alternates with green. Legs start at 158, so the body painted later,
        // down to 180, covers their tops.
        foreach (var x in new[] { 146f, 186f, 78f, 116f })
            Fringes(p, Box(x - 15, 158, 30, 76, 8), 15, coat[(int)x % 3], coat[3]);
        Fringes(p, Draw("M206 108 C236 104 240 132 226 158 L214 156 C220 138 218 128 200 130 Z").Soften(5), 12, Tones.Red, Tones.Orange);
        Fringes(p, Box(56, 84, 156, 96, 42), 19, coat);
        Fringes(p, Draw("M46 54 L30 14 C28 6 38 4 44 12 L64 46 Z").Soften(6), 14, Tones.Purple, Tones.Pink);
        Fringes(p, Draw("M76 50 L84 10 C86 2 96 4 96 14 L98 56 Z").Soften(6), 14, Tones.Purple, Tones.Pink);
        Fringes(p, Draw("M52 44 C74 34 106 46 108 74 L112 118 C112 134 84 140 72 130 L62 118 C44 124 16 122 14 104 C12 88 24 82 34 74 C36 60 40 50 52 44 Z"), 17, Tones.Sky, Tones.Yellow, Tones.Pink, Tones.Green);
        p.Body(Oval(29, 102, 15, 14), Tones.Cream, outline: 3, depth: 3);
        p.Fill(Oval(25, 100, 2.8f, 4), Tones.Outline);
        p.Fill(Oval(35, 101, 2.8f, 4), Tones.Outline);
        Eye(p, 62, 76, 0.9f);
        Fringes(p, Draw("M96 40 C124 44 130 78 122 100 L108 96 C112 74 106 58 90 52 Z").Soften(4), 11, Tones.Red, Tones.Orange);
    }

    public static void Eye(Painter p, float x, float y, float size)
    {
        using var _ = p.At(x, y, size);
        p.Body(Oval(0, 0, 12, 14), Tones.White, outline: 3, depth: 2);
        p.Fill(Oval(1, 1, 7.5f, 9.5f), Tones.Outline);
        p.Spark(-2, -3.5f, 3.2f, 2.6f, strength: 1);
    }

    public static void Smile(Painter p, float x, float y, float size)
    {
        using var _ = p.At(x, y, size);
        var mouth = Draw("M-17 0 C-9 6 9 6 17 0 C14 20 -14 20 -17 0 Z").Soften(2);
        p.Body(mouth, Tone.Of("#A02A4A"), outline: 3, depth: 0);
        // The tongue spans y 10 to 24, but the mouth ends near 15, so it has to be clipped.
        using (p.Inside(mouth))
            p.Fill(Oval(0, 17, 10, 7), Tones.Pink.Light);
    }

    public static void Cheeks(Painter p, float x, float y, float apart)
    {
        foreach (var side in new[] { -1, 1 })
            p.Glow(Oval(x + side * apart, y, 11, 7), Tones.Red.Base.WithAlpha(150), 3);
    }

    static void Stick(Painter p)
    {
        using var _ = p.Lifted();
        var stick = Draw("M20 40 C20 12 44 12 44 40 L40 272 C40 290 24 290 24 272 Z");
        p.Body(stick, Tones.Red, depth: 0);
        using (p.Inside(stick))
        {
            // Slanted stripes 18 high repeat every 40 units, leaving 22 of red between them. They
            // span the full sheet width and are clipped to the stick.
            for (var y = 24; y < 300; y += 40)
                p.Fill(Draw($"M0 {y + 18} L64 {y - 12} L64 {y + 6} L0 {y + 36} Z"), Tones.Cream.Light);
            p.Fill(Box(18, 0, 7, 300), SKColors.White.WithAlpha(120));
            p.Fill(Box(38, 0, 10, 300), Tones.Outline.WithAlpha(60));
        }
        p.Body(Box(19, 236, 26, 42, 8), Tones.Blue, outline: 4);
    }

    static void SmallBonbon(Painter p)
    {
        using var _ = p.At(64, 64, 1, -24);
        foreach (var side in new[] { false, true })
        {
            var fan = Draw("M-24 0 L-56 -24 L-50 -8 L-60 0 L-50 8 L-56 24 Z").Soften(5);
            p.Body(side ? fan.Mirrored(0) : fan, Tones.Red);
        }
        // The four white blades are one shape turned by 90 degrees; they reach past the radius of
        // 32 and need the ball as a clip.
        var ball = Circle(0, 0, 32);
        p.Body(ball, Tones.Red, depth: 0);
        using (p.Inside(ball))
            for (var i = 0; i < 4; i++)
                using (p.At(0, 0, 1, i * 90))
                    p.Fill(Draw("M0 0 C14 -10 16 -26 6 -40 L34 -34 C38 -20 22 -4 0 0 Z"), SKColors.White);
        p.Spark(-12, -16, 8, 5);
    }

    static void Lolly(Painter p)
    {
        using var _ = p.At(64, 64, 1, 20);
        // The stick starts at y 12, inside the disc that ends at 24, so the disc has to be painted
        // over it.
        p.Body(Bar(0, 12, 0, 56, 8), Tones.White, depth: 0);
        var disc = Circle(0, -14, 38);
        p.Body(disc, Tones.Yellow, depth: 6);
        using (p.Inside(disc))
            p.Line(Draw("M0 -14 C6 -22 14 -12 8 -4 C-2 6 -20 -2 -18 -18 C-14 -38 14 -42 24 -22 C32 0 10 20 -10 18"), Tones.Orange.Base, 8);
        p.Spark(-16, -32, 9, 5);
    }

    /// <summary>
    /// Shared by two sweets that differ only in tone. The dots are not clipped, so they have to lie
    /// within the outline.
    /// </summary>
    static void Drop(Painter p, Tone tone)
    {
        var drop = Draw("M24 96 C18 50 40 24 64 24 C88 24 110 50 104 96 C102 108 26 108 24 96 Z");
        p.Body(drop, tone, depth: 8);
        foreach (var (x, y) in new[] { (46f, 78f), (64f, 58f), (84f, 80f), (60f, 88f), (82f, 56f), (42f, 60f) })
            p.Fill(Circle(x, y, 2.8f), SKColors.White.WithAlpha(190));
        p.Spark(46, 42, 10, 6);
    }
}
