/*
 * Paints three empty rooms, the furniture for them and five animal friends, as separate artworks.
 * Room draws its wall and floor itself, while Piece and Friend add a name prefix and open a Lifted
 * scope around what they paint. A furniture painter works from the top left corner of its own
 * piece, so its coordinates belong with the width and height given in All. Within a painter the
 * order of calls is the depth: what is painted later covers what came before.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Rooms to furnish, the furniture that players win for them, and the friends who move in.</summary>
internal static class Rooms
{
    public static IEnumerable<Artwork> All() =>
    [
        Room("room-living", "#FFE7C9", "#F9CFA0", Tones.Wood),
        Room("room-bedroom", "#E4DBFF", "#C5B3F5", Tones.Cream),
        Room("room-kitchen", "#D4F5E6", "#A2E0CB", Tones.Sky),
        Piece("window", 170, 180, Window),
        Piece("painting", 140, 110, Painting),
        Piece("rug", 300, 90, Rug),
        Piece("sofa", 260, 150, Sofa),
        Piece("armchair", 150, 150, Armchair),
        Piece("lamp", 110, 240, Lamp),
        Piece("plant", 160, 190, Plant),
        Piece("table", 180, 110, Table),
        Piece("bookshelf", 150, 230, Bookshelf),
        Piece("television", 200, 190, Television),
        Piece("bed", 270, 180, Bed),
        Piece("wardrobe", 160, 240, Wardrobe),
        Piece("fridge", 120, 240, Fridge),
        Piece("stove", 140, 160, Stove),
        Piece("clock", 90, 90, WallClock),
        Friend("cat", Tones.Orange, Tones.Cream, Avatars.Cat),
        Friend("dog", Tones.Cream, Tones.White, Avatars.Dog),
        Friend("bear", Tones.Wood, Tones.Cream, Avatars.Bear),
        Friend("panda", Tones.Ink, Tones.White, Avatars.Panda),
        Friend("rabbit", Tones.White, Tones.Pink, Avatars.Rabbit),
    ];

    static Artwork Room(string name, string light, string wall, Tone floor) => new(name, 700, 560, p =>
    {
        p.Fill(Box(0, 0, 700, 560), SKColor.Parse(light), SKColor.Parse(wall));
        for (var x = 0; x < 700; x += 70)
            p.Fill(Box(x, 0, 35, 420), SKColors.White.WithAlpha(38));
        // The floor starts at 404, behind the skirting board painted over it later at 396 to 418,
        // so no gap can show between wall and floor.
        p.Fill(Box(0, 404, 700, 160), floor.Light, floor.Base);
        for (var row = 0; row < 4; row++)
        {
            var y = 420 + row * 36f;
            p.Fill(Box(0, y + 34, 700, 2.5f), floor.Deep.WithAlpha(130));
            // Odd rows start half a plank further right, so the joints are staggered: row 0 has
            // them at 0, 140, 280 and row 1 at 70, 210, 350.
            for (var x = row % 2 * 70f; x < 700; x += 140)
                p.Fill(Box(x, y, 2.5f, 36), floor.Deep.WithAlpha(130));
        }
        p.Fill(Box(0, 396, 700, 22), SKColors.White, SKColor.Parse("#E3E9F4"));
        p.Fill(Box(0, 418, 700, 5), SKColor.Parse("#5A3A28").WithAlpha(60));
    }, scale: 1.5f);

    static Artwork Piece(string name, float width, float height, Action<Painter> paint) => new($"furniture-{name}", width, height, p =>
    {
        using (p.Lifted(drop: 3, blur: 2, strength: 0.25f))
            paint(p);
    });

    /// <summary>
    /// With the shift of 12 the parts land where Friends.Stand puts them: the feet are centred at
    /// 192 + 12 = 204 here and at 216 - 12 = 204 there. The two figures stay alike only if a change
    /// to one is made in the other.
    /// </summary>
    static Artwork Friend(string name, Tone coat, Tone belly, Action<Painter> face) => new($"friend-{name}", 150, 222, p =>
    {
        using (p.Lifted(drop: 3, blur: 2, strength: 0.25f))
        using (p.At(0, 12))
        {
            foreach (var x in new[] { 50f, 100f })
                p.Body(Oval(x, 192, 19, 12), coat, depth: 3);
            p.Body(Oval(75, 158, 39, 40), coat, depth: 6);
            p.Fill(Oval(75, 166, 24, 26), belly.Light);
            foreach (var (x, turn) in new[] { (39f, 24f), (111f, -24f) })
                p.Body(Oval(x, 150, 10, 20).Turned(turn, x, 150), coat, depth: 3);
            using (p.At(75, 82, 1.12f))
                face(p);
        }
    });

    static void Window(Painter p)
    {
        p.Body(Box(14, 16, 142, 150, 14), Tones.White, depth: 4);
        p.Fill(Box(26, 28, 118, 126, 6), Tones.Sky.Base, Tones.Sky.Light, SKColor.Parse("#E8FAFF"));
        // The hills reach down to 188 and 196, well below the glass, which ends at 154; the scope
        // holds them to the pane.
        using (p.Inside(Box(26, 28, 118, 126, 6)))
        {
            p.Fill(Circle(58, 80, 14).With(Circle(78, 74, 18)).With(Box(44, 76, 54, 18, 9)), SKColors.White);
            p.Fill(Oval(60, 160, 60, 28), Tones.Leaf.Light);
            p.Fill(Oval(128, 162, 50, 34), Tones.Leaf.Base);
        }
        p.Fill(Box(81, 28, 8, 126), SKColors.White);
        p.Fill(Box(26, 88, 118, 8), SKColors.White);
        // Mirroring at 85, the middle of the 170 wide piece, turns this left curtain at 8 to 56
        // into a right one at 114 to 162.
        var curtain = Draw("M8 22 L56 22 C54 70 40 110 14 128 L8 128 Z").Soften(4);
        p.Body(curtain, Tones.Pink, outline: 4, depth: 4);
        p.Body(curtain.Mirrored(85), Tones.Pink, outline: 4, depth: 4);
        p.Body(Box(5, 8, 160, 13, 6), Tones.Wood, outline: 4, depth: 3);
    }

    static void Painting(Painter p)
    {
        p.Body(Box(7, 7, 126, 92, 8), Tones.Gold, depth: 5);
        var scene = Box(20, 20, 100, 66, 3);
        p.Fill(scene, Tones.Orange.Light, Tones.Pink.Light);
        using (p.Inside(scene))
        {
            p.Fill(Circle(84, 46, 13), SKColors.White);
            p.Fill(Poly(3, (10, 92), (46, 38), (84, 92)), Tones.Purple.Base);
            p.Fill(Poly(3, (56, 92), (92, 56), (130, 92)), Tones.Navy.Base);
        }
        // Painted after the scope has closed, so the mountains cannot cover this edge and the line
        // shows at its full width.
        p.Line(scene, Tones.Gold.Line, 3.5f);
    }

    static void Rug(Painter p)
    {
        p.Body(Oval(150, 42, 140, 34), Tones.Teal, depth: 5);
        p.Line(Oval(150, 41, 116, 25), SKColors.White.WithAlpha(210), 5);
        p.Fill(Oval(150, 41, 88, 17), Tones.Yellow.Base);
        p.Fill(Oval(150, 41, 58, 10), Tones.Cream.Light);
    }

    static void Sofa(Painter p)
    {
        foreach (var x in new[] { 34f, 212f })
            p.Body(Box(x, 122, 14, 20, 3), Tones.DarkWood, outline: 4, depth: 0);
        p.Body(Box(26, 10, 208, 96, 26), Tones.Blue, depth: 7);
        p.Line(Bar(130, 24, 130, 74, 0.1f), Tones.Blue.Deep, 4);
        // The with expression makes a copy with another Base, so the shared Tones.Blue keeps its
        // own for the back, front and arms.
        p.Body(Box(36, 74, 94, 40, 12), Tones.Blue with { Base = Tones.Sky.Base }, depth: 6);
        p.Body(Box(130, 74, 94, 40, 12), Tones.Blue with { Base = Tones.Sky.Base }, depth: 6);
        p.Body(Box(26, 104, 208, 26, 8), Tones.Blue, depth: 5);
        p.Body(Box(8, 52, 40, 78, 18, 10), Tones.Blue, depth: 6);
        p.Body(Box(212, 52, 40, 78, 18, 10), Tones.Blue, depth: 6);
        // The pivot is the cushion's own centre, 54 + 20 and 44 + 19, so it tilts without
        // shifting.
        p.Body(Box(54, 44, 40, 38, 9).Turned(-10, 74, 63), Tones.Yellow, outline: 4, depth: 4);
        p.Body(Box(166, 44, 40, 38, 9).Turned(9, 186, 63), Tones.Pink, outline: 4, depth: 4);
    }

    static void Armchair(Painter p)
    {
        foreach (var x in new[] { 30f, 106f })
            p.Body(Box(x, 124, 14, 18, 3), Tones.DarkWood, outline: 4, depth: 0);
        p.Body(Box(24, 10, 102, 104, 36, 12), Tones.Orange, depth: 7);
        foreach (var (x, y) in new[] { (55f, 40f), (95f, 40f), (75f, 58f) })
            p.Fill(Circle(x, y, 3.5f), Tones.Orange.Deep);
        p.Body(Box(36, 78, 78, 38, 12), Tones.Yellow, depth: 5);
        p.Body(Box(26, 106, 98, 26, 8), Tones.Orange, depth: 5);
        p.Body(Box(8, 62, 34, 70, 16, 10), Tones.Orange, depth: 6);
        p.Body(Box(108, 62, 34, 70, 16, 10), Tones.Orange, depth: 6);
    }

    static void Lamp(Painter p)
    {
        p.Glow(Oval(55, 84, 40, 24), SKColor.Parse("#FFF3B0").WithAlpha(190), 10);
        p.Body(Box(51, 80, 8, 140, 3), Tones.Steel, outline: 4, depth: 0);
        p.Body(Oval(55, 222, 30, 9), Tones.Steel, outline: 4, depth: 3);
        // The shade comes after the pole and hides its top: the pole starts at 80 and the shade
        // ends at 86.
        p.Body(Poly(8, (34, 10), (76, 10), (102, 86), (8, 86)), Tones.Yellow, depth: 7);
        p.Fill(Poly(5, (40, 18), (52, 18), (46, 74), (26, 74)), SKColors.White.WithAlpha(110));
    }

    static void Plant(Painter p)
    {
        // The plant is laid out around x 60; moving it by 20 centres it in the 160 wide piece.
        using var _ = p.At(20, 0);
        // The leaves grow from one point, and the list runs from the outermost inwards so that the
        // upright one, also the largest, lies in front. The pot's rim, painted later from 118
        // down, covers the shared root at 126.
        foreach (var (turn, size) in new[] { (-62f, 0.8f), (62f, 0.8f), (-34f, 1f), (34f, 1f), (0f, 1.12f) })
            using (p.At(60, 126, size, turn))
            {
                p.Body(Draw("M0 0 C-26 -30 -22 -74 0 -98 C22 -74 26 -30 0 0 Z"), Tones.Leaf, outline: 4, depth: 4);
                p.Line(Bar(0, -14, 0, -76, 0.1f), Tones.Leaf.Deep, 3);
            }
        p.Body(Poly(7, (28, 128), (92, 128), (82, 182), (38, 182)), Tones.Orange, depth: 6);
        p.Body(Box(22, 118, 76, 20, 7), Tones.Orange, depth: 4);
    }

    static void Table(Painter p)
    {
        p.Body(Poly(3, (36, 50), (52, 50), (44, 100), (30, 100)), Tones.Wood, outline: 4, depth: 0);
        p.Body(Poly(3, (128, 50), (144, 50), (150, 100), (136, 100)), Tones.Wood, outline: 4, depth: 0);
        p.Body(Box(8, 40, 164, 22, 10), Tones.Wood, depth: 5);
        p.Body(Box(74, 14, 28, 28, 4, 10), Tones.Red, outline: 4, depth: 4);
        p.Line(Bow(104, 26, 7, -90, 180, 0.1f), Tones.Red.Line, 5);
    }

    static void Bookshelf(Painter p)
    {
        p.Body(Box(8, 8, 134, 212, 8), Tones.Wood, depth: 5);
        var books = new[] { Tones.Red, Tones.Yellow, Tones.Blue, Tones.Green, Tones.Purple, Tones.Pink, Tones.Teal };
        for (var shelf = 0; shelf < 3; shelf++)
        {
            // The shelf floors fall at 76, 142 and 208. Books are measured upwards from them, so
            // they stand level whatever their height.
            var floor = 76 + shelf * 66f;
            p.Fill(Box(19, floor - 54, 112, 54, 3), Tones.DarkWood.Deep, Tones.DarkWood.Base);
            for (var i = 0; i < 5; i++)
            {
                // The remainder spreads the heights over 34 to 46 without any chance in it, and
                // below the 54 of the recess. Shelf 0 gets 34, 41, 35, 42, 36 and shelf 1 gets 45,
                // 39, 46, 40, 34.
                var high = 34 + (i * 7 + shelf * 11) % 13;
                // A shelf starts three tones after the one above: shelf 2 begins at index 6 and
                // wraps round to 0. The fifth book ends at x 101, which leaves the right side free
                // for the ornaments.
                p.Body(Box(24 + i * 16, floor - high, 13, high, 2), books[(i + shelf * 3) % books.Length], outline: 2.5f, depth: 0);
            }
        }
        p.Body(Circle(117, 66, 9), Tones.Gold, outline: 3, depth: 2);
        p.Body(Box(106, 184, 20, 24, 3, 8), Tones.Sky, outline: 3, depth: 2);
    }

    static void Television(Painter p)
    {
        p.Body(Box(14, 130, 172, 46, 8), Tones.Wood, depth: 6);
        foreach (var x in new[] { 60f, 140f })
            p.Fill(Circle(x, 151, 4.5f), Tones.Wood.Line);
        p.Line(Bar(100, 138, 100, 168, 0.1f), Tones.Wood.Deep, 4);
        p.Body(Box(80, 112, 40, 18, 4), Tones.Ink, outline: 4, depth: 0);
        p.Body(Box(10, 12, 180, 106, 14), Tones.Ink, depth: 5);
        var screen = Box(21, 22, 158, 82, 7);
        p.Fill(screen, Tones.Teal.Light, Tones.Blue.Base);
        // The slanted gleam runs from 10 to 120, past the screen's edges at 22 and 104, so the
        // scope gives its ends the shape of the screen.
        using (p.Inside(screen))
            p.Fill(Poly(0, (40, 10), (82, 10), (40, 120), (-2, 120)), SKColors.White.WithAlpha(60));
    }

    static void Bed(Painter p)
    {
        p.Body(Box(14, 12, 242, 120, 30, 6), Tones.Wood, depth: 6);
        p.Body(Box(24, 82, 222, 66, 10), Tones.White, depth: 5);
        p.Body(Box(44, 60, 80, 40, 16), Tones.White, depth: 5);
        p.Body(Box(146, 60, 80, 40, 16), Tones.White, depth: 5);
        // The blanket comes after the mattress and covers it from 100 down; the footboard, painted
        // later from 144, covers the blanket's lower edge in turn.
        p.Body(Box(16, 100, 238, 52, 18, 8), Tones.Purple, depth: 7);
        p.Fill(Box(22, 106, 226, 12, 6), Tones.Purple.Light);
        foreach (var x in new[] { 60f, 110f, 160f, 210f })
            p.Fill(Star(x, 133, 8, inner: 0.55f, corner: 2), Tones.Yellow.Light);
        p.Body(Box(10, 144, 250, 18, 7), Tones.Wood, depth: 4);
        foreach (var x in new[] { 20f, 234f })
            p.Body(Box(x, 158, 16, 14, 3), Tones.DarkWood, outline: 4, depth: 0);
    }

    static void Wardrobe(Painter p)
    {
        p.Body(Box(8, 10, 144, 216, 12, 6), Tones.Teal, depth: 6);
        // Two doors of 59 leave a gap of 6 around the middle at 80, and their knobs sit 12 to
        // either side of it.
        foreach (var x in new[] { 18f, 83f })
            p.Body(Box(x, 26, 59, 146, 7), Tones.Teal with { Base = Tones.Teal.Light }, outline: 3, depth: 4);
        p.Body(Box(18, 180, 124, 34, 6), Tones.Teal with { Base = Tones.Teal.Light }, outline: 3, depth: 4);
        foreach (var (x, y) in new[] { (68f, 100f), (92f, 100f), (80f, 196f) })
            p.Body(Circle(x, y, 5), Tones.Gold, outline: 2.5f, depth: 0);
    }

    static void Fridge(Painter p)
    {
        p.Body(Box(8, 8, 104, 220, 18, 10), Tones.Red, depth: 6);
        p.Line(Bar(8, 88, 112, 88, 0.1f), Tones.Red.Line, 4.5f);
        p.Body(Box(22, 46, 9, 32, 4), Tones.Silver, outline: 3, depth: 0);
        p.Body(Box(22, 102, 9, 46, 4), Tones.Silver, outline: 3, depth: 0);
        p.Fill(Box(92, 24, 8, 50, 4).With(Box(92, 102, 8, 70, 4)), SKColors.White.WithAlpha(110));
        p.Body(Box(48, 112, 32, 28, 2).Turned(-5, 64, 126), Tones.Yellow, outline: 2.5f, depth: 0);
    }

    static void Stove(Painter p)
    {
        p.Body(Box(8, 44, 124, 106, 6), Tones.White, depth: 6);
        p.Body(Box(8, 34, 124, 16, 6), Tones.Ink, outline: 4, depth: 3);
        foreach (var x in new[] { 28f, 50f, 90f, 112f })
            p.Fill(Circle(x, 63, 5.5f), Tones.Red.Base);
        p.Body(Box(22, 78, 96, 56, 8), Tones.Ink, outline: 3.5f, depth: 3);
        p.Fill(Box(31, 87, 78, 38, 5), Tones.Orange.Base, Tones.Yellow.Base);
        p.Body(Box(42, 10, 56, 26, 4, 9), Tones.Teal, outline: 4, depth: 4);
        p.Body(Bar(30, 18, 38, 18, 7).With(Bar(102, 18, 110, 18, 7)), Tones.Ink, outline: 3, depth: 0);
    }

    static void WallClock(Painter p)
    {
        p.Body(Circle(45, 43, 35), Tones.Red, depth: 5);
        p.Fill(Circle(45, 43, 25), SKColors.White);
        // Both hands are one path from the centre: 16 units straight up, and about 12.5 units to
        // the lower right, which reads as four o'clock.
        p.Line(Draw("M45 43 L45 27 M45 43 L56 49"), Tones.Outline, 5);
    }
}
