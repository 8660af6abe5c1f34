/*
 * Paints two families of pictures: emblems for collections, and landscapes of 300 by 200 units.
 * All passes emblem painters to Icon.Of under their full names, and land painters to Area, which
 * adds the prefix, fills the sky and runs the painter inside a rounded frame. Lands may therefore
 * draw past the edges, and several do. Collections runs three of the emblem painters again at a
 * smaller scale, so a change to Fruits, Guitar or Pets shows there too. Sun and Pine serve more
 * than one land.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Emblems of the themed collections, and landscapes for their maps.</summary>
internal static class Themes
{
    public static IEnumerable<Artwork> All() =>
    [
        Icon.Of("theme-christmas", Christmas),
        Icon.Of("theme-fruits", Fruits),
        Icon.Of("theme-sea", Sea),
        Icon.Of("theme-pets", Pets),
        Icon.Of("theme-shops", Shops),
        Icon.Of("theme-valentine", Valentine),
        Icon.Of("theme-fair", Tent),
        Icon.Of("theme-foods", Burger),
        Icon.Of("theme-journey", Journey),
        Icon.Of("theme-music", Guitar),
        Icon.Of("theme-clover", Clover),
        Icon.Of("theme-flowers", Flowers),
        Icon.Of("theme-easter", Easter),
        Icon.Of("collections", Collections),
        Area("beach", "#4FC3FF", "#CFF3FF", Beach),
        Area("forest", "#8BE0C0", "#E8FBD8", Forest),
        Area("snow", "#7FB8F5", "#E9F5FF", Snow),
        Area("desert", "#FFB46B", "#FFEDC2", Desert),
        Area("city", "#8A7BEA", "#FFC7D8", City),
        Area("candy", "#FF9CCB", "#FFE9F3", Candy),
        Area("space", "#1E1B5A", "#6A4FC9", Space),
        Area("village", "#79CBFF", "#EAFBFF", Village),
    ];

    static Artwork Area(string name, string sky, string horizon, Action<Painter> land) => new($"area-{name}", 300, 200, p =>
    {
        var frame = Box(0, 0, 300, 200, 22);
        p.Fill(frame, SKColor.Parse(sky), SKColor.Parse(horizon));
        using (p.Inside(frame))
            land(p);
    });

    static void Collections(Painter p)
    {
        foreach (var (emblem, x, y) in new (Action<Painter>, float, float)[] { (Fruits, 2, 0), (Guitar, 60, 0), (Pets, 29, 54) })
        {
            // The scope closes at the end of each turn of the loop, so the moves do not add up.
            // Pets comes last and lies in front of the two emblems above it.
            using var _ = p.At(x, y, 0.56f);
            emblem(p);
        }
    }

    static void Christmas(Painter p)
    {
        using var _ = p.At(4, 8, 0.93f);
        p.Body(Box(54, 96, 20, 20, 3), Tones.DarkWood, depth: 3);
        // The tiers run from the lowest to the highest, so each one overlaps the tier below. The
        // first has its tip at 58 and its corners at (114, 104) and (14, 104), which also hides
        // the top of the trunk at 96.
        foreach (var (top, wide) in new[] { (58f, 50f), (36f, 40f), (14f, 29f) })
            p.Body(Poly(8, (64, top), (64 + wide, top + 46), (64 - wide, top + 46)), Tones.Green, depth: 6);
        foreach (var (x, y, tone) in new[] { (46f, 94f, Tones.Red), (82f, 92f, Tones.Yellow), (66f, 72f, Tones.Blue), (50f, 52f, Tones.Yellow), (78f, 56f, Tones.Red) })
            p.Body(Circle(x, y, 5.5f), tone, outline: 2.5f, depth: 0);
        p.Body(Star(64, 17, 15, inner: 0.52f, corner: 3), Tones.Yellow, outline: 3.5f, depth: 2);
    }

    static void Fruits(Painter p)
    {
        // The same path is drawn twice, 9 wide and then 4 wide, which leaves 2.5 of the darker
        // tone on each side as an outline; both strings must stay equal. The cherries come later
        // and cover the lower ends.
        p.Line(Draw("M38 74 C44 40 60 24 78 16 M90 76 C92 48 88 30 78 16"), Tones.Leaf.Line, 9);
        p.Line(Draw("M38 74 C44 40 60 24 78 16 M90 76 C92 48 88 30 78 16"), Tones.Leaf.Base, 4);
        p.Body(Draw("M78 18 C86 0 112 4 118 16 C108 30 90 30 78 18 Z").Soften(3), Tones.Leaf, outline: 4, depth: 4);
        foreach (var (x, y) in new[] { (36f, 88f), (90f, 92f) })
        {
            p.Body(Circle(x, y, 25), Tones.Red, depth: 6);
            p.Spark(x - 10, y - 11, 6, 4);
        }
    }

    static void Sea(Painter p)
    {
        p.Body(Poly(9, (88, 68), (120, 40), (113, 68), (120, 98)), Tones.Orange, depth: 5);
        p.Body(Draw("M44 44 C52 18 78 20 82 30 L76 52 Z").Soften(5), Tones.Orange, depth: 3);
        var body = Oval(56, 70, 47, 34);
        p.Body(body, Tones.Orange, depth: 7);
        // Shrinking the scope by 1.5 keeps the white stripes off the outline that Body has just
        // drawn.
        using (p.Inside(body.Shrunk(1.5f)))
        {
            p.Fill(Bow(104, 70, 52, 130, 100, 13), SKColors.White);
            p.Fill(Bow(134, 70, 52, 130, 100, 11), SKColors.White);
        }
        p.Fill(Circle(30, 62, 8.5f), SKColors.White);
        p.Fill(Circle(28, 62, 5), Tones.Outline);
        p.Fill(Bow(24, 76, 9, 20, 100, 3.6f), Tones.Outline);
        p.Body(Circle(20, 26, 8), Tones.Sky, outline: 3.5f, depth: 2);
        p.Body(Circle(36, 12, 5), Tones.Sky, outline: 3, depth: 1);
    }

    static void Pets(Painter p)
    {
        p.Body(Draw("M64 58 C84 58 100 80 102 94 C104 112 84 114 64 108 C44 114 24 112 26 94 C28 80 44 58 64 58 Z"), Tones.Wood, depth: 6);
        foreach (var (x, y, turn) in new[] { (22f, 56f, -24f), (46f, 32f, -8f), (82f, 32f, 8f), (106f, 56f, 24f) })
            p.Body(Oval(x, y, 12.5f, 17).Turned(turn, x, y), Tones.Wood, depth: 4);
    }

    static void Shops(Painter p)
    {
        p.Line(Draw("M44 48 C44 8 84 8 84 48"), Tones.Purple.Line, 15);
        // The thinner line leaves (15 - 6) / 2 = 4.5 of the darker one on each side. The ends at
        // 48 disappear behind the bag, which starts at 40.
        p.Line(Draw("M44 48 C44 8 84 8 84 48"), Tones.Purple.Base, 6);
        p.Body(Poly(9, (20, 40), (108, 40), (116, 114), (12, 114)), Tones.Pink, depth: 8);
        p.Body(Heart(64, 78, 20), Tones.White with { Line = Tones.Pink.Line }, outline: 3.5f, depth: 3);
    }

    static void Valentine(Painter p)
    {
        using (p.At(84, 46, 0.62f, 14))
            p.Body(Heart(0, 0, 53), Tones.Pink, outline: 7, depth: 8);
        using (p.At(51, 76, 0.74f, -10))
        {
            p.Body(Heart(0, 0, 53), Tones.Red, outline: 5.5f, depth: 8);
            p.Spark(-27, -27, 12, 7);
        }
    }

    static void Tent(Painter p)
    {
        p.Line(Bar(64, 8, 64, 34, 0.1f), Tones.Gold.Line, 6);
        p.Body(Poly(3, (65, 5), (94, 14), (65, 23)), Tones.Yellow, outline: 3.5f, depth: 0);
        p.Body(Poly(6, (24, 62), (104, 62), (110, 114), (18, 114)), Tones.Cream, depth: 5);
        p.Body(Draw("M46 112 C52 100 58 88 64 72 C70 88 76 100 82 112 Z").Soften(2), Tones.Navy, outline: 3.5f, depth: 0);
        var roof = Poly(7, (64, 25), (121, 70), (7, 70));
        p.Body(roof, Tones.Red, depth: 0);
        // Both stripes fan out from (64, 20), above the roof's peak at 25, and end at 74, below
        // its edge at 70. The shrunken scope trims them and keeps them off the roof's outline.
        using (p.Inside(roof.Shrunk(1.5f)))
            foreach (var x in new[] { 34f, 74f })
                p.Fill(Poly(1, (64, 20), (x + 20, 74), (x, 74)), SKColors.White);
        // Six circles 20 across stand 18.8 apart, so they overlap by 1.2 and cover the roof's
        // lower edge from 7 to 121. Even ones are red; the with applies to the white tone only.
        foreach (var i in Enumerable.Range(0, 6))
            p.Body(Circle(17 + i * 18.8f, 70, 10), i % 2 == 0 ? Tones.Red : Tones.White with { Line = Tones.Red.Line }, outline: 3.5f, depth: 2);
    }

    static void Burger(Painter p)
    {
        var bun = Tone.Of("#F2A24A");
        // The burger is built from the bottom up, so each layer covers the upper edge of the one
        // beneath: the patty at 74 to 92 lies over a bun that starts at 84.
        p.Body(Box(16, 84, 96, 28, 6, 18), bun, depth: 6);
        p.Body(Box(12, 74, 104, 18, 9), Tones.DarkWood, depth: 4);
        p.Body(Poly(4, (14, 66), (114, 66), (94, 80), (78, 70), (60, 84), (42, 70), (28, 78)), Tones.Yellow, outline: 3.5f, depth: 0);
        p.Body(Draw("M10 62 C20 52 30 70 42 60 C54 52 64 70 76 60 C88 52 98 70 118 60 L114 70 L14 70 Z").Soften(3), Tones.Green, outline: 3.5f, depth: 0);
        p.Body(Draw("M14 58 C14 8 114 8 114 58 Z").Soften(6), bun, depth: 6);
        foreach (var (x, y, turn) in new[] { (42f, 38f, -30f), (62f, 28f, 10f), (84f, 36f, 34f), (72f, 45f, -10f), (52f, 48f, 20f) })
            p.Fill(Oval(x, y, 4.5f, 2.8f).Turned(turn, x, y), Tones.Cream.Light);
    }

    static void Journey(Painter p)
    {
        p.Body(Poly(7, (84, 26), (122, 108), (46, 108)), Tones.Navy, depth: 5);
        p.Body(Poly(7, (46, 42), (88, 108), (6, 108)), Tones.Teal, depth: 5);
        p.Fill(Poly(3, (84, 33), (97, 60), (86, 54), (78, 62), (72, 56)), SKColors.White);
        p.Body(Circle(32, 28, 14), Tones.Yellow, outline: 4, depth: 3);
        p.Body(Circle(36, 102, 14).With(Circle(60, 96, 18)).With(Circle(86, 102, 15)).With(Box(24, 100, 78, 17, 8)), Tones.White, outline: 4, depth: 4);
    }

    static void Guitar(Painter p)
    {
        // The guitar is drawn upright around the origin and leans only through this turn of 40
        // degrees, so its parts can keep straight coordinates. The neck comes first, and the body
        // then covers its lower end.
        using var _ = p.At(56, 73, 0.88f, 40);
        p.Body(Box(-6, -72, 12, 66, 3), Tones.DarkWood, depth: 0);
        p.Body(Box(-11, -84, 22, 24, 6), Tones.Wood, outline: 4, depth: 3);
        p.Body(Oval(0, -6, 25, 22).With(Oval(0, 24, 34, 29)), Tones.Orange, depth: 7);
        p.Fill(Circle(0, 6, 11), Tones.Orange.Line);
        p.Body(Box(-14, 32, 28, 8, 3), Tones.DarkWood, outline: 3, depth: 0);
        foreach (var x in new[] { -2.5f, 2.5f })
            p.Line(Bar(x, -66, x, 34, 0.1f), SKColors.White.WithAlpha(220), 1.6f);
    }

    static void Clover(Painter p)
    {
        p.Line(Draw("M64 66 C66 90 74 104 88 116"), Tones.Leaf.Line, 15);
        p.Line(Draw("M64 66 C66 90 74 104 88 116"), Tones.Leaf.Base, 6);
        // Quarter turns starting at 45 degrees put the leaves on the diagonals, at 45, 135, 225
        // and 315. The pivot (62, 58) lies near the top of the stem, so the leaves hide where it
        // begins.
        for (var i = 0; i < 4; i++)
            using (p.At(62, 58, 1, 45 + i * 90))
            {
                p.Body(Heart(0, -29, 25).Turned(0, 0, -29), Tones.Green, outline: 4.5f, depth: 0);
                p.Line(Bar(0, -10, 0, -30, 0.1f), Tones.Green.Light, 3.5f);
            }
    }

    static void Flowers(Painter p)
    {
        p.Line(Draw("M64 60 L64 118"), Tones.Leaf.Line, 15);
        p.Line(Draw("M64 60 L64 117"), Tones.Leaf.Base, 6);
        var leaf = Draw("M66 108 C74 84 96 80 110 84 C108 100 90 114 66 108 Z").Soften(2);
        p.Body(leaf, Tones.Leaf, outline: 4, depth: 4);
        p.Body(leaf.Mirrored(64), Tones.Leaf, outline: 4, depth: 4);
        // The petal's centre is 24 from the pivot (64, 48), so after turns of 60 degrees
        // neighbours are also 24 apart. With a radius of 17 they overlap, and the ring has no
        // gaps.
        var petals = Circle(64, 24, 17);
        for (var i = 1; i < 6; i++)
            petals = petals.With(Circle(64, 24, 17).Turned(i * 60, 64, 48));
        p.Body(petals, Tones.Pink, depth: 6);
        p.Body(Circle(64, 48, 15), Tones.Yellow, outline: 3.5f, depth: 4);
    }

    static void Easter(Painter p)
    {
        var egg = Draw("M64 8 C90 8 110 48 110 76 C110 102 90 118 64 118 C38 118 18 102 18 76 C18 48 38 8 64 8 Z");
        p.Body(egg, Tones.Sky, depth: 8);
        using (p.Inside(egg))
        {
            p.Line(Draw("M10 52 L26 42 L42 54 L58 42 L74 54 L90 42 L106 54 L122 42"), SKColors.White, 8);
            p.Fill(Box(0, 66, 128, 17), Tones.Pink.Base);
            foreach (var x in new[] { 28f, 52f, 76f, 100f })
                p.Fill(Circle(x, 74.5f, 5), Tones.Yellow.Light);
            p.Line(Draw("M10 98 L26 90 L42 100 L58 90 L74 100 L90 90 L106 100 L122 90"), Tones.Yellow.Base, 7);
        }
        // The bands run past the egg on both sides and are held to its shape, so they cover the
        // inner part of its outline; this line puts it back.
        p.Line(egg, Tones.Sky.Line, 3);
        p.Spark(44, 28, 9, 5, -52);
    }

    static void Sun(Painter p, float x, float y, float radius)
    {
        // The halo is three times as wide as the disc, 54 for a radius of 18, and fades to nothing
        // at its rim so that no edge shows against the sky.
        p.FillRound(Circle(x, y, radius * 3), x, y, radius * 3, SKColors.White.WithAlpha(170), SKColors.White.WithAlpha(0));
        p.Fill(Circle(x, y, radius), SKColor.Parse("#FFF8D6"));
    }

    static void Beach(Painter p)
    {
        Sun(p, 232, 48, 18);
        p.Fill(Box(0, 108, 300, 92), Tones.Blue.Base, Tones.Teal.Base);
        p.Fill(Oval(120, 204, 230, 52), SKColors.White.WithAlpha(190));
        // The sand peaks at 210 - 52 = 158 and the white oval before it at 204 - 52 = 152, so a
        // strip of foam stays visible along the shore.
        p.Fill(Oval(120, 210, 224, 52), Tones.Cream.Base, SKColor.Parse("#F2C988"));
        p.Line(Draw("M70 172 C72 130 80 104 96 84"), Tones.DarkWood.Base, 9);
        foreach (var turn in new[] { -100f, -55f, -10f, 40f, 85f })
            using (p.At(96, 84, 1, turn))
                p.Fill(Draw("M0 0 C14 -20 14 -44 0 -58 C-6 -40 -8 -20 0 0 Z"), Tones.Leaf.Light, Tones.Leaf.Deep);
        p.Body(Draw("M206 110 L256 110 L246 124 L214 124 Z"), Tones.Red, outline: 2.5f, depth: 0);
        p.Body(Poly(2, (231, 62), (231, 106), (204, 106)), Tones.White, outline: 2.5f, depth: 0);
    }

    /// <summary>
    /// The point is the foot of the tree, so trees of different sizes stand on the ground at the y
    /// they are given. The three tiers are joined before filling, which lets one run of colour go
    /// from top to bottom of the whole tree.
    /// </summary>
    static void Pine(Painter p, float x, float y, float size, SKColor top, SKColor bottom)
    {
        using var _ = p.At(x, y, size);
        p.Fill(Box(-4, -12, 8, 14), Tones.DarkWood.Base);
        p.Fill(Poly(3, (0, -84), (17, -52), (-17, -52)).With(Poly(3, (0, -66), (22, -30), (-22, -30))).With(Poly(3, (0, -46), (27, -8), (-27, -8))), top, bottom);
    }

    static void Forest(Painter p)
    {
        Sun(p, 70, 44, 16);
        p.Fill(Oval(80, 190, 170, 74), SKColor.Parse("#8FDB97"));
        p.Fill(Oval(250, 196, 170, 74), SKColor.Parse("#6CC986"));
        // Remainders vary the trees in a fixed pattern. The multiplication comes before the
        // remainder, so the feet stand at 158, 173, 166, 159, 174, 167 and 160, while the sizes
        // repeat 0.85, 1.05, 1.25.
        for (var i = 0; i < 7; i++)
            Pine(p, 24 + i * 43, 158 + i * 37 % 22, 0.85f + i % 3 * 0.2f, SKColor.Parse("#5CC678"), SKColor.Parse("#1F8763"));
        p.Fill(Oval(150, 214, 230, 42), SKColor.Parse("#9EE26C"), SKColor.Parse("#5DBB4C"));
    }

    static void Snow(Painter p)
    {
        p.Fill(Poly(6, (70, 40), (160, 170), (-20, 170)), SKColor.Parse("#7D9EDB"));
        p.Fill(Poly(6, (206, 24), (320, 180), (96, 180)), SKColor.Parse("#6486CC"));
        p.Fill(Poly(3, (206, 26), (236, 68), (218, 62), (204, 74), (190, 60), (174, 68)), SKColors.White);
        // The snowfields come after the mountains and cover their straight lower edges at 170 and
        // 180.
        p.Fill(Oval(70, 200, 190, 56), SKColors.White, SKColor.Parse("#CFE3F8"));
        p.Fill(Oval(250, 206, 160, 50), SKColors.White, SKColor.Parse("#D8E9FA"));
        Pine(p, 44, 166, 0.9f, SKColor.Parse("#D9F3F2"), SKColor.Parse("#3E9A94"));
        Pine(p, 256, 172, 1f, SKColor.Parse("#D9F3F2"), SKColor.Parse("#3E9A94"));
        // The flakes look scattered but fall in the same places each time: number 5 lands at 305 %
        // 300 = 5 and 185 % 150 = 35 with a radius of 3.5. The second remainder keeps their
        // centres above 150.
        for (var i = 0; i < 26; i++)
            p.Fill(Circle(i * 61 % 300, i * 37 % 150, 1.5f + i % 3), SKColors.White.WithAlpha(220));
    }

    static void Desert(Painter p)
    {
        Sun(p, 214, 60, 24);
        p.Fill(Poly(2, (84, 70), (150, 160), (18, 160)), SKColor.Parse("#E0904E"));
        // This triangle shares the peak and the right slope with the one before and covers its
        // right part, which gives the mountain a shaded side.
        p.Fill(Poly(2, (84, 70), (150, 160), (96, 160)), SKColor.Parse("#BF6D3C"));
        p.Fill(Oval(60, 206, 200, 62), SKColor.Parse("#FFD07A"), SKColor.Parse("#F0A24E"));
        p.Fill(Oval(260, 214, 180, 58), SKColor.Parse("#FFC168"), SKColor.Parse("#E58F40"));
        p.Body(Bar(236, 118, 236, 172, 15).With(Pen(10, "M236 152 L216 152 L216 134 M236 144 L256 144 L256 126")), Tones.Leaf, outline: 2.5f, depth: 2);
    }

    static void City(Painter p)
    {
        var colors = new[] { "#6C63D8", "#8B6BE0", "#5A57C4", "#A06BD8", "#6C63D8", "#8B6BE0", "#5A57C4" };
        for (var i = 0; i < colors.Length; i++)
        {
            // Buildings 42 wide stand 44 apart, and the first and last run past the frame so that
            // no sky shows at the sides. Their tops fall at 60, 107, 92, 77, 62, 109 and 94.
            var (x, top) = (i * 44f - 4, 60f + i * 47 % 62);
            p.Fill(Box(x, top, 42, 160, 4), SKColor.Parse(colors[i]));
            // One window in about five stays dark. The cast applies to the sum before the
            // remainder is taken: in the first building the window at y 87 with dx 8 gives 95 % 5
            // = 0 and is left out, while dx 24 gives 111 % 5 = 1 and is lit.
            for (var y = top + 10; y < 170; y += 17)
                foreach (var dx in new[] { 8f, 24f })
                    if ((int)(y + dx + i) % 5 != 0)
                        p.Fill(Box(x + dx, y, 9, 9, 2), SKColor.Parse("#FFE68A"));
        }
        // The road comes after the buildings and hides their feet, and any part of a window that
        // reaches below 168.
        p.Fill(Box(0, 168, 300, 40), SKColor.Parse("#3B3788"));
        for (var x = 10f; x < 300; x += 50)
            p.Fill(Box(x, 182, 26, 5, 2), SKColors.White.WithAlpha(190));
    }

    static void Candy(Painter p)
    {
        p.Fill(Oval(70, 200, 170, 70), SKColor.Parse("#C6F3E4"), SKColor.Parse("#7EDCC8"));
        p.Fill(Oval(250, 206, 150, 66), SKColor.Parse("#FFE3A6"), SKColor.Parse("#FFC46E"));
        foreach (var (x, y, size, tone) in new[] { (66f, 84f, 1f, Tones.Red), (222f, 70f, 1.2f, Tones.Purple), (150f, 110f, 0.8f, Tones.Sky) })
            using (p.At(x, y, size))
            {
                // The stick goes before the sweet, which covers its upper end; the hills are
                // already painted, so the stick stands in front of them.
                p.Line(Bar(0, 0, 0, 76, 0.1f), SKColors.White, 7);
                p.Body(Circle(0, 0, 29), tone, outline: 3, depth: 4);
                p.Line(Draw("M0 0 C6 -8 14 2 6 10 C-6 20 -20 6 -14 -8 C-6 -22 18 -20 22 0"), SKColors.White.WithAlpha(220), 5);
            }
    }

    static void Space(Painter p)
    {
        // Stars take fixed places from remainders and four radii from 0.8 to 2.3. They are painted
        // before the planets, which cover those behind them.
        for (var i = 0; i < 44; i++)
            p.Fill(Circle(i * 83 % 300, i * 47 % 200, 0.8f + i % 4 * 0.5f), SKColors.White.WithAlpha(210));
        p.Body(Circle(212, 76, 36), Tones.Orange, outline: 3, depth: 6);
        // The box cuts away the part of the ring's shape that lies over the upper half of the
        // planet: it ends at 40 + 36 = 76, the height of the planet's centre.
        p.Line(Oval(212, 78, 60, 13).Turned(-16, 212, 78).Without(Box(170, 40, 84, 36)), SKColor.Parse("#FFE3A0"), 6);
        p.Body(Circle(62, 146, 24), Tones.Teal, outline: 3, depth: 5);
        p.Fill(Circle(54, 140, 5).With(Circle(70, 152, 4)), Tones.Teal.Deep);
    }

    static void Village(Painter p)
    {
        Sun(p, 54, 44, 16);
        p.Fill(Oval(90, 200, 200, 80), SKColor.Parse("#A5E579"), SKColor.Parse("#62C054"));
        p.Fill(Oval(260, 210, 170, 76), SKColor.Parse("#8FDB6B"), SKColor.Parse("#4FAF4D"));
        // Houses are measured from x and y. For (70, 138) the wall spans 48 to 92 and 114 to 150,
        // the roof ends at 116 to overlap the wall by 2, and the door shares the wall's foot at
        // 150.
        foreach (var (x, y, roof) in new[] { (70f, 138f, Tones.Red), (150f, 146f, Tones.Blue), (232f, 150f, Tones.Orange) })
        {
            p.Body(Box(x - 22, y - 24, 44, 36, 2), Tones.Cream, outline: 2.5f, depth: 2);
            p.Body(Poly(4, (x, y - 54), (x + 32, y - 22), (x - 32, y - 22)), roof, outline: 2.5f, depth: 3);
            p.Fill(Box(x - 6, y - 8, 12, 20, 5, 0), Tones.Wood.Base);
        }
    }
}
