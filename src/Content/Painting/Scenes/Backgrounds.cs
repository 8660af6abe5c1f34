/*
 * Paints the scenes that lie behind the game's screens. All pairs each name with a method that
 * draws on a Painter, and the scenes share parts such as Sky, Hills and Cloud, called from back to
 * front because later marks cover earlier ones. Coordinates are those of a picture of Wide by
 * High, even for the house, which LobbyHouse shifts into a smaller picture of its own. Parts that
 * move, fade or clip the canvas do so in a using scope, so that the next part finds it as it was.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What lies behind everything: tall enough for the slimmest screen, calm enough for what stands before it.</summary>
internal static class Backgrounds
{
    /// <summary>
    /// The hills' path data is written for this size: it runs from -20 to 770 across and down to
    /// 1640, a little past the edges. A larger picture would show the hills' sides and bottom.
    /// </summary>
    const float Wide = 750, High = 1624;

    /// <summary>
    /// Level paints these with alpha 15 in the middle and 60 at the rim, so they look hollow. They
    /// may cross the edge: the one at x 690 with radius 120 reaches 810.
    /// </summary>
    static readonly (float X, float Y, float Radius)[] s_bubbles =
        [(60, 250, 90), (700, 130, 60), (690, 480, 120), (40, 760, 60), (110, 1240, 130), (660, 1090, 70), (600, 1440, 160), (300, 1530, 50), (330, 90, 40)];

    /// <summary>
    /// A name must differ from those of all other pictures, since Pictures.All makes a dictionary
    /// of them and throws on a duplicate.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        Level("background-level", "#8FD8F7", "#4C9FE6", "#3568BE"),
        Level("background-level-dusk", "#F3B7E0", "#A87BE4", "#5A46B0"),
        Level("background-level-forest", "#C9F0B0", "#5FC6A0", "#26808F"),
        Level("background-level-sand", "#FFE7B0", "#FBB878", "#D9735F"),
        Level("background-pass", "#A66BF2", "#5E37C2", "#2C1E78"),
        new("background-lobby", Wide, High, Lobby, scale: 0.85f),
        new("background-house", 376, 892, LobbyHouse, scale: 1),
        new("background-garden", Wide, High, Meadow, scale: 1),
        new("background-sky", Wide, High, Clouds, scale: 1),
        new("background-night", Wide, High, Night, scale: 1),
    ];

    static Artwork Level(string name, string light, string middle, string deep) => new(name, Wide, High, p =>
    {
        var all = Box(0, 0, Wide, High);
        var (near, far) = (SKColor.Parse(light), SKColor.Parse(deep));
        // The first two of three evenly spread colours are the same, so the upper half stays flat
        // and the deep colour comes in only below y 812.
        p.Fill(all, SKColor.Parse(middle), SKColor.Parse(middle), far);
        // The clear end is the same colour with alpha 0, so the glow keeps its hue while it fades.
        p.FillRound(all, Wide / 2, High * 0.43f, 760, near, near.WithAlpha(150), near.WithAlpha(0));
        Pattern(p);
        foreach (var (x, y, radius) in s_bubbles)
            p.FillRound(Circle(x, y, radius), x, y, radius, near.WithAlpha(15), near.WithAlpha(35), near.WithAlpha(60));
        // Soft and faint as they are, nobody sees that they have few pixels.
    }, scale: 0.5f);

    /// <summary>Screws and nuts in slanted rows, hardly brighter than their ground.</summary>
    static void Pattern(Painter p)
    {
        // The shapes are painted in full white on a sheet, and only the whole sheet is made faint.
        // It is laid down when the method ends, after the last shape.
        using var _ = p.Faded(0.09f);
        for (var row = 0; row < 14; row++)
            for (var column = -1; column < 6; column++)
            {
                // Odd rows are shifted by 75, half a column. Column -1 and the last row, at 13 *
                // 124 + 20 = 1632, carry the pattern over the edges.
                var (x, y) = (column * 150 + row % 2 * 75 + 40f, row * 124 + 20f);
                using var __ = p.At(x, y, 1, row * 37 + column * 61);
                // In column -1 the remainder can be -1. Comparing with 0 still alternates the
                // shapes there; comparing with 1 would not.
                p.Fill((row + column) % 2 == 0 ? ScrewHead() : Nut(), SKColors.White);
            }

        static SKPath ScrewHead() => Circle(0, 0, 30).Without(Box(-5, -18, 10, 36, 4).With(Box(-18, -5, 36, 10, 4)));
        static SKPath Nut() => Poly(5, (-30, 0), (-15, -26), (15, -26), (30, 0), (15, 26), (-15, 26)).Without(Circle(0, 0, 13));
    }

    static void Lobby(Painter p)
    {
        Sky(p);
        p.Fill(Circle(560, 300, 62), SKColor.Parse("#FFFDF0"));
        Cloud(p, 130, 330, 1.15f, 0.95f);
        Cloud(p, 640, 520, 0.9f, 0.8f);
        Cloud(p, 330, 600, 0.65f, 0.6f);
        Hills(p, hasWood: true);
        Garden(p);
    }

    /// <summary>With the path to its door. It keeps its size where the country around it grows with the window.</summary>
    static void LobbyHouse(Painter p)
    {
        // Point (187, 810) of the scene becomes the corner of this picture, so path and house keep
        // the scene's coordinates. The house's middle at 375 lands on 188, half of 376. The path
        // comes first because the house covers its upper end.
        using var _ = p.At(-187, -810);
        p.Fill(Draw("M340 1052 C420 1056 380 1130 330 1190 C260 1280 270 1420 240 1624 L236 1704 L564 1704 L560 1624 C540 1440 420 1300 450 1200 C470 1130 470 1056 400 1050 Z"), SKColor.Parse("#FFEFC4"), SKColor.Parse("#F3CF8E"));
        House(p);
    }

    /// <summary>The same country without its house and its sun, calm enough for what floats over it.</summary>
    static void Meadow(Painter p)
    {
        Sky(p);
        Cloud(p, 90, 330, 0.6f, 0.45f);
        Cloud(p, 655, 290, 0.75f, 0.5f);
        Cloud(p, 330, 215, 0.42f, 0.35f);
        Cloud(p, 640, 700, 0.5f, 0.4f);
        Hills(p, hasWood: false);
        Garden(p);
    }

    /// <summary>Far above the ground, over a sea of clouds.</summary>
    static void Clouds(Painter p)
    {
        Sky(p);
        p.Fill(Circle(560, 300, 62), SKColor.Parse("#FFFDF0"));
        foreach (var (x, y, size, strength) in new[]
                 {
                     (110f, 420f, 0.9f, 0.85f), (690f, 600f, 0.7f, 0.7f), (40f, 760f, 0.8f, 0.6f), (700f, 960f, 1f, 0.7f), (120f, 1160f, 1.3f, 0.75f),
                     (600f, 1230f, 1.6f, 0.85f), (250f, 1340f, 1.9f, 0.9f), (660f, 1440f, 2.1f, 0.95f), (60f, 1480f, 2.2f, 1f), (380f, 1560f, 2.6f, 1f),
                 })
            Cloud(p, x, y, size, strength);
    }

    static void Sky(Painter p)
    {
        // With the last colour given twice, the lowest third, from about y 1083, stays evenly
        // pale. The glow after it is centred on (560, 300), where Lobby and Clouds put their sun;
        // move all of them together.
        p.Fill(Box(0, 0, Wide, High), SKColor.Parse("#3FA4F5"), SKColor.Parse("#7CCBFF"), SKColor.Parse("#CDF0FF"), SKColor.Parse("#CDF0FF"));
        p.FillRound(Circle(560, 300, 420), 560, 300, 420, SKColor.Parse("#FFFBE0").WithAlpha(230), SKColor.Parse("#FFF6C8").WithAlpha(70), SKColors.White.WithAlpha(0));
    }

    static void Hills(Painter p, bool hasWood)
    {
        Hill(p, "M-20 900 C140 780 260 820 400 880 C540 780 660 800 770 870 L770 1640 L-20 1640 Z", "#A6E3C8", "#7CCDB4");
        Hill(p, "M-20 980 C200 860 340 960 480 980 C600 900 690 920 770 970 L770 1640 L-20 1640 Z", "#9FE27E", "#5DBE63");
        if (hasWood)
            foreach (var (x, y, size) in new[] { (70f, 960f, 0.9f), (130f, 975f, 0.7f), (690f, 960f, 1f), (625f, 975f, 0.75f) })
                Tree(p, x, y, size);
        Hill(p, "M-20 1120 C180 1010 420 1020 770 1115 L770 1640 L-20 1640 Z", "#B5EB74", "#62C14E");
    }

    static void Garden(Painter p)
    {
        // Trees and flowers keep to the sides: no flower stands between x 170 and 590, which
        // leaves room for the path of LobbyHouse, from 236 to 564.
        foreach (var (x, y, size) in new[] { (60f, 1190f, 1.5f), (700f, 1200f, 1.6f) })
            Tree(p, x, y, size);
        foreach (var (x, y, color) in new[]
                 {
                     (120f, 1290f, Tones.Pink), (170f, 1330f, Tones.Yellow), (90f, 1370f, Tones.White), (610f, 1300f, Tones.Yellow),
                     (660f, 1350f, Tones.Pink), (590f, 1400f, Tones.White), (140f, 1470f, Tones.Pink), (650f, 1490f, Tones.Yellow),
                 })
            Flower(p, x, y, color);
    }

    static void Hill(Painter p, string outline, string top, string bottom)
    {
        var hill = Draw(outline);
        p.Fill(hill, SKColor.Parse(top), SKColor.Parse(bottom), SKColor.Parse(bottom));
        // The line is 10 wide and centred on the outline, so the clip leaves 5 inside. It follows
        // the whole outline, but only the crest shows, as the sides and bottom lie outside the
        // picture.
        using (p.Inside(hill))
            p.Line(hill, SKColors.White.WithAlpha(90), 10);
    }

    static void Cloud(Painter p, float x, float y, float size, float strength)
    {
        using var _ = p.Faded(strength);
        using var __ = p.At(x, y, size);
        // The flat base runs from -98 to 106, just where the outer circles end (-62 - 36 and 78 +
        // 28). Joined into one path, the parts share a single gradient and show no seams.
        var cloud = Circle(-62, 4, 36).With(Circle(-18, -22, 48)).With(Circle(38, -8, 40)).With(Circle(78, 10, 28)).With(Box(-98, 0, 204, 40, 20));
        p.Fill(cloud, SKColors.White, SKColors.White, SKColor.Parse("#D8EEFF"));
    }

    static void Tree(Painter p, float x, float y, float size)
    {
        // The origin is the foot of the trunk, so x and y say where the tree stands. The crown
        // reaches 106 above it, times the size.
        using var _ = p.At(x, y, size);
        p.Fill(Oval(0, 2, 34, 8), SKColor.Parse("#2E7A3A").WithAlpha(70));
        p.Fill(Box(-6, -34, 12, 36, 4), Tones.DarkWood.Base);
        var crown = Circle(-20, -52, 24).With(Circle(20, -52, 24)).With(Circle(0, -78, 28));
        p.Fill(crown, SKColor.Parse("#8FE06A"), SKColor.Parse("#4FB84C"), SKColor.Parse("#2F9648"));
        p.Fill(Oval(-8, -88, 12, 8), SKColors.White.WithAlpha(70));
    }

    static void Flower(Painter p, float x, float y, Tone tone)
    {
        for (var i = 0; i < 5; i++)
            p.Fill(Circle(x, y - 7, 5.5f).Turned(i * 72, x, y), tone.Light, tone.Base);
        // Painted last to hide the inner ends of the petals, which begin 1.5 from the middle, well
        // within this radius of 4.5.
        p.Fill(Circle(x, y, 4.5f), Tones.Orange.Base);
    }

    static void House(Painter p)
    {
        // The origin is the middle of the house at ground level. The order matters: the roof
        // covers the foot of the chimney and the top of the wall, and each window sill covers the
        // lower edge of its window.
        using var _ = p.At(375, 1062, 1.25f);
        p.Fill(Oval(0, 2, 132, 14), SKColor.Parse("#2E7A3A").WithAlpha(80));
        p.Body(Box(52, -196, 24, 60, 4), Tones.DarkWood, outline: 3, depth: 4);
        p.Body(Box(-98, -104, 196, 106, 4), Tones.Cream, outline: 3.5f, depth: 5);
        p.Body(Poly(10, (-74, -176), (74, -176), (122, -92), (-122, -92)), Tones.Red, outline: 3.5f, depth: 8);
        p.Body(Poly(6, (0, -168), (52, -92), (-52, -92)), Tones.Cream, outline: 3.5f, depth: 3);
        p.Body(Circle(0, -118, 13), Tones.Sky, outline: 3.5f, depth: 2);
        p.Body(Box(-19, -58, 38, 60, 18, 2), Tones.Teal, outline: 3.5f, depth: 4);
        p.Fill(Circle(11, -26, 3.5f), Tones.Yellow.Light);
        foreach (var x in new[] { -62f, 62f })
        {
            p.Body(Box(x - 19, -70, 38, 38, 6), Tones.Sky, outline: 3.5f, depth: 3);
            // Keep the numbers put into this path whole: a fraction would be written with the
            // decimal sign of the current culture, and a comma separates numbers in path data.
            p.Line(Draw($"M{x} -68 L{x} -34 M{x - 17} -51 L{x + 17} -51"), SKColors.White, 3.5f);
            p.Body(Box(x - 22, -34, 44, 11, 4), Tones.Wood, outline: 3, depth: 2);
        }
    }

    static void Night(Painter p)
    {
        p.Fill(Box(0, 0, Wide, High), SKColor.Parse("#241F66"), SKColor.Parse("#4A3AA8"), SKColor.Parse("#8A5AD0"), SKColor.Parse("#D98BD0"));
        // The fixed seed gives the same stars each time. Each star takes four numbers in turn (x,
        // y, radius, alpha), so one more call in the loop changes the stars after it.
        var random = new Random(7);
        for (var i = 0; i < 90; i++)
            p.Fill(Circle(random.NextSingle() * Wide, random.NextSingle() * High * 0.7f, 1 + random.NextSingle() * 2.4f), SKColors.White.WithAlpha((byte)random.Next(90, 230)));
        p.FillRound(Circle(580, 260, 300), 580, 260, 300, SKColor.Parse("#FFF2C2").WithAlpha(120), SKColors.White.WithAlpha(0));
        // The second circle cuts away the upper right of the first and leaves a crescent, thickest
        // at the lower left.
        p.Fill(Circle(580, 260, 66).Without(Circle(610, 240, 58)), SKColor.Parse("#FFF6D8"));
        Hill(p, "M-20 1240 C200 1140 380 1230 520 1240 C640 1180 710 1190 770 1230 L770 1640 L-20 1640 Z", "#5A459E", "#3D3180");
        Hill(p, "M-20 1380 C220 1270 480 1290 770 1376 L770 1640 L-20 1640 Z", "#46388C", "#2A2263");
    }
}
