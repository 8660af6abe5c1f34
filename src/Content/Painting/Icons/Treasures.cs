/*
 * Draws the icons of currency, prizes and gifts, most of them on a field of 128 by 128 units. All
 * binds names to drawing methods, with lambdas where one method serves several icons through a
 * tone, ribbon or place number. Larger pictures reuse smaller ones: piles are made of Stack, while
 * the bag, heap and piggy bank borrow Coin, and the season pass borrows Crown and Key. Reused
 * parts are shrunk by an At scope, so a change to one of them shows wherever it appears. Parts go
 * from back to front.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What the player earns and spends.</summary>
internal static class Treasures
{
    /// <summary>
    /// Star, Gem, Medal and Gift take their colours as arguments, so a new variant needs just
    /// another entry here. An empty star is the same drawing in the ink tone.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        Icon.Of("coin", p => Coin(p, 64, 62, 1)),
        Icon.Of("coin-pile", CoinPile),
        Icon.Of("coin-bag", CoinBag),
        Icon.Of("coin-heap", CoinHeap),
        Icon.Of("heart", p => Heart(p)),
        Icon.Of("heart-infinite", InfiniteHeart),
        Icon.Of("heart-broken", BrokenHeart),
        Icon.Of("star", p => Star(p, Tones.Yellow)),
        Icon.Of("star-empty", p => Star(p, Tones.Ink)),
        Icon.Of("gem", p => Gem(p, Tones.Sky)),
        Icon.Of("gem-pink", p => Gem(p, Tones.Pink)),
        Icon.Of("gem-green", p => Gem(p, Tones.Green)),
        Icon.Of("ticket", Ticket),
        Icon.Of("flower-token", FlowerToken),
        Icon.Of("key", Key),
        Icon.Of("pass", SeasonPass),
        Icon.Of("crown", Crown),
        Icon.Of("trophy", Trophy),
        Icon.Of("medal-gold", p => Medal(p, Tones.Gold, "1")),
        Icon.Of("medal-silver", p => Medal(p, Tones.Silver, "2")),
        Icon.Of("medal-bronze", p => Medal(p, Tone.Of("#E08A4A"), "3")),
        Icon.Of("gift", p => Gift(p, Tones.Pink, Tones.Yellow)),
        Icon.Of("gift-blue", p => Gift(p, Tones.Blue, Tones.Yellow)),
        Icon.Of("gift-green", p => Gift(p, Tones.Green, Tones.Pink)),
        Icon.Of("piggy-bank", PiggyBank),
    ];

    /// <summary>A coin seen from the front, 52 units of radius at full size.</summary>
    public static void Coin(Painter p, float x, float y, float size, float turn = 0)
    {
        using var _ = p.At(x, y, size, turn);
        // Two circles 5 units apart are joined and filled with the deep shade. The face, painted
        // without an outline over the upper one, leaves a strip visible below it, which looks like
        // the coin's thickness.
        p.Body(Circle(0, 3, 51).With(Circle(0, -2, 51)), Tones.Gold with { Light = Tones.Gold.Deep, Base = Tones.Gold.Deep }, outline: 4.5f, depth: 0);
        p.Body(Circle(0, -2, 51), Tones.Gold, outline: 0, depth: 4);
        // The inner disc is slightly smaller and sits 2 units lower than the dark one. About 3.5
        // units of shadow stay visible at the top and hardly any below, so the field looks sunken.
        p.Fill(Circle(0, -2, 40), Tones.Orange.Deep);
        p.Fill(Circle(0, 0, 38.5f), Tones.Gold.Deep, Tones.Gold.Base);
        // The star carries the class name because Star alone would mean the drawing method of this
        // class; Shapes.Heart is written out further down for the same reason.
        var star = Shapes.Star(0, 1, 29, inner: 0.54f, corner: 5);
        p.Fill(star.Moved(0, 4), Tones.Orange.Deep.WithAlpha(170));
        p.Fill(star, SKColor.Parse("#FFF6C4"), SKColor.Parse("#FFD84E"));
        p.Spark(-33, -31, 9, 4.5f, -45);
    }

    /// <summary>A pile of coins lying on each other; x and y are the middle of its foot.</summary>
    static void Stack(Painter p, float x, float y, int coins, float radius = 25)
    {
        // A coin seen at an angle is an ellipse 0.36 times as high as it is wide: a radius of 25
        // gives 9 units. The thickness stays 10 for any radius, so smaller coins look relatively
        // thicker.
        var (flat, thick) = (radius * 0.36f, 10f);
        // Coins are laid from the foot upwards, each covering the top of the one below. With y 82
        // and five coins the tops lie at 72, 62, 52, 42 and 32. A count of zero paints nothing.
        for (var i = 0; i < coins; i++)
        {
            var top = y - i * thick - thick;
            // The side is the lower ellipse plus a box up to the top. Joining the upper ellipse as
            // well gives the coin one closed outline, and the lighter top is then filled in half a
            // unit smaller so that it stays within the edge.
            var side = Oval(x, top + thick, radius, flat).With(Box(x - radius, top, radius * 2, thick));
            p.Body(side.With(Oval(x, top, radius, flat)), Tones.Gold with { Light = Tones.Gold.Base }, outline: 3.5f, depth: 0);
            p.Fill(Box(x - radius * 0.7f, top + flat * 0.75f, 5, thick * 0.9f, 2), SKColors.White.WithAlpha(150));
            p.Fill(Oval(x, top, radius - 0.5f, flat - 0.5f), Tones.Gold.Light, SKColor.Parse("#FFD651"));
            p.Line(Oval(x, top, radius * 0.68f, flat * 0.62f), Tones.Gold.Deep, 2);
        }
    }

    /// <summary>
    /// The feet go from y 82 to 110 in the order of the calls, so nearer stacks cover farther ones.
    /// A new stack belongs where its foot fits in that order.
    /// </summary>
    static void CoinPile(Painter p)
    {
        Stack(p, 64, 82, 5);
        Stack(p, 34, 96, 3);
        Stack(p, 94, 98, 4);
        Stack(p, 62, 110, 2);
    }

    static void CoinHeap(Painter p)
    {
        Stack(p, 36, 84, 5, 22);
        Stack(p, 90, 82, 6, 22);
        Stack(p, 63, 90, 6, 23);
        Stack(p, 24, 106, 2, 20);
        Stack(p, 104, 106, 3, 20);
        Stack(p, 48, 112, 2, 21);
        // The single coin comes last and leans against the stacks in front, at 0.4 of its size,
        // about 21 units in radius.
        Coin(p, 80, 96, 0.4f, 12);
    }

    static void CoinBag(Painter p)
    {
        var sack = Tone.Of("#C98B4E");
        p.Body(Draw("M44 34 C30 14 40 12 50 18 C56 10 72 10 78 18 C88 12 98 14 84 34 Z").Soften(4), sack);
        p.Body(Draw("M46 38 C24 52 12 78 18 98 C22 112 36 116 64 116 C92 116 106 112 110 98 C116 78 104 52 82 38 Z"), sack, depth: 8);
        // The band spans y 31 to 43 and hides the gap between the gathered top, which ends at 34,
        // and the sack, which starts at 38.
        p.Body(Box(40, 31, 48, 12, 6), Tones.Red, outline: 4, depth: 3);
        Coin(p, 64, 80, 0.5f);
    }

    static void Heart(Painter p)
    {
        var shape = Shapes.Heart(64, 64, 53);
        p.Body(shape, Tones.Red, depth: 9);
        // The gloss is a smaller heart cut off at y 56. It fades from a faint white to nothing, so
        // the cut leaves no visible edge.
        p.Fill(Shapes.Heart(64, 60, 43).Within(Box(0, 0, 128, 56)), SKColors.White.WithAlpha(70), SKColors.White.WithAlpha(0));
        p.Spark(36, 38, 13, 8);
    }

    static void InfiniteHeart(Painter p)
    {
        Heart(p);
        // The scope opens after the heart is painted, so it shrinks the sign alone. The loops
        // cross at (64, 62), and with a scale of 0.81 the shift of 12 and 11 brings that point
        // back to about (64, 61).
        using var _ = p.At(12, 11, 0.81f);
        p.Body(Pen(11.5f, "M64 62 C80 38 105 43 105 62 C105 81 80 86 64 62 C48 38 23 43 23 62 C23 81 48 86 64 62 Z"), Tones.White with { Line = Tones.Red.Line }, outline: 5, depth: 4);
    }

    static void BrokenHeart(Painter p)
    {
        // The path is the zigzag plus everything to its right. Cutting it away gives the left half
        // and keeping it gives the right, so both halves share one edge and fit exactly. They are
        // then pushed and turned apart, which opens the crack.
        var crack = Draw("M70 0 L58 34 L74 50 L54 70 L68 86 L62 128 L128 128 L128 0 Z");
        var heart = Shapes.Heart(64, 64, 50);
        using (p.At(-4, 2, 1, -4))
            p.Body(heart.Without(crack), Tones.Red, depth: 7);
        using (p.At(5, -2, 1, 4))
            p.Body(heart.Within(crack), Tones.Red, depth: 7);
        p.Spark(32, 42, 10, 6);
    }

    static void Star(Painter p, Tone tone)
    {
        p.Body(Shapes.Star(64, 68, 58, inner: 0.56f, corner: 12), tone, depth: 9);
        p.Fill(Shapes.Star(64, 65, 42, inner: 0.56f, corner: 10), SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0));
        p.Spark(54, 36, 4, 9, 22, 0.8f);
    }

    public static void Gem(Painter p, Tone tone)
    {
        // The body supplies outline and base colour, and the facets are filled on top of it. Their
        // corners are set in a little, such as x 14 against 10 and y 23 against 20, so that the
        // outline stays free. Facets above and below meet around y 51 and 52.
        p.Body(Poly(5, (34, 20), (94, 20), (118, 52), (64, 114), (10, 52)), tone, depth: 0);
        p.Fill(Poly(0, (14, 52), (42, 52), (64, 110)), tone.Base);
        p.Fill(Poly(0, (42, 52), (86, 52), (64, 110)), tone.Light, tone.Base);
        p.Fill(Poly(0, (86, 52), (114, 52), (64, 110)), tone.Deep);
        p.Fill(Poly(0, (36, 23), (64, 23), (42, 51), (15, 51)), SKColors.White.WithAlpha(150));
        p.Fill(Poly(0, (64, 23), (86, 51), (42, 51)), SKColors.White.WithAlpha(215));
        p.Fill(Poly(0, (64, 23), (92, 23), (113, 51), (86, 51)), tone.Light);
        p.Spark(98, 30, 3, 3);
    }

    static void Ticket(Painter p)
    {
        using var _ = p.At(64, 62, 1, -16);
        // The circles are centred on the short edges at x -54 and 54, so half of each cuts into
        // the card as a notch 11 units deep.
        var shape = Box(-54, -32, 108, 64, 9).Without(Circle(-54, 0, 11)).Without(Circle(54, 0, 11));
        p.Body(shape, Tones.Purple, depth: 7);
        p.Line(Box(-34, -21, 68, 42, 5), SKColors.White.WithAlpha(130), 2.5f);
        p.Body(Shapes.Star(0, 1, 20, inner: 0.55f, corner: 4), Tones.Yellow, outline: 3, depth: 3);
    }

    static void FlowerToken(Painter p)
    {
        var petals = Circle(64, 62, 26);
        // Six petals stand 60 degrees apart around (64, 62) and form one path with a shared
        // outline. The pale spots below use the same turns, so each falls on its petal.
        for (var i = 0; i < 6; i++)
            petals = petals.With(Circle(64, 30, 25).Turned(i * 60, 64, 62));
        p.Body(petals, Tones.Pink, depth: 8);
        for (var i = 0; i < 6; i++)
            p.Fill(Oval(64, 27, 9, 12).Turned(i * 60, 64, 62), SKColors.White.WithAlpha(95));
        p.Body(Circle(64, 62, 23), Tones.Yellow, outline: 4, depth: 4);
        p.Fill(Oval(56, 60, 3.4f, 4.6f), Tones.Outline);
        p.Fill(Oval(72, 60, 3.4f, 4.6f), Tones.Outline);
        // The arc starts at 25 degrees and sweeps 130, ending at 155. That is even around 90,
        // which points down, so it forms a level smile.
        p.Fill(Bow(64, 64, 8, 25, 130, 3.6f), Tones.Outline);
    }

    static void Key(Painter p)
    {
        using var _ = p.At(64, 64, 1, 45);
        // The hole is cut after the round head is added, since the head would otherwise fill it
        // again. It ends at y -20, above the shaft's top at -12.
        var shape = Box(-8, -12, 16, 66, 5).With(Box(0, 24, 24, 12, 3)).With(Box(0, 42, 20, 12, 3)).With(Circle(0, -30, 29)).Without(Circle(0, -32, 12));
        p.Body(shape, Tones.Gold, depth: 5);
        p.Line(Bow(0, -31, 20.5f, 170, 70, 0.1f), SKColors.White.WithAlpha(220), 4);
    }

    /// <summary>A golden card with a crown, and a key before it.</summary>
    static void SeasonPass(Painter p)
    {
        using (p.At(61, 60, 0.9f, -9))
        {
            p.Body(Box(-46, -50, 92, 100, 16), Tones.Gold, depth: 7);
            var field = Box(-35, -39, 70, 74, 10);
            p.Line(field, Tones.Gold.Line, 5);
            p.Fill(field, Tones.Purple.Light, Tones.Purple.Base, Tones.Purple.Deep);
            // Eight faint rays start at the middle of the field, 45 degrees apart. Each is 24 wide
            // at a distance of 70, about 19 degrees, so the gaps are a little wider than the rays.
            // They run past the field and are clipped to it.
            using (p.Inside(field))
                for (var ray = 0; ray < 8; ray++)
                    p.Fill(Poly(0, (0, 0), (-12, -70), (12, -70)).Turned(ray * 45, 0, 0), SKColors.White.WithAlpha(38));
            // The crown is drawn for a 128 field with its middle at x 64. At 0.62 that is nearly
            // 40 units, so the shift of -40 centres it on the card, and it tilts with the card
            // because the outer scope is still open.
            using (p.At(-40, -44, 0.62f))
                Crown(p);
        }
        // The card's scope has ended, so the key keeps its own 45 degrees and does not take on the
        // card's tilt. Being painted last, it lies in front.
        using (p.At(56, 58, 0.52f))
            Key(p);
    }

    static void Crown(Painter p)
    {
        p.Body(Poly(6, (12, 36), (40, 58), (64, 18), (88, 58), (116, 36), (104, 104), (24, 104)), Tones.Gold, depth: 6);
        // The balls sit on the three points of the crown and cover their tips. Moving a point in
        // the outline means moving its ball as well.
        foreach (var (x, y) in new[] { (13f, 33f), (64f, 17f), (115f, 33f) })
            p.Body(Circle(x, y, 8.5f), Tones.Yellow, outline: 4, depth: 2);
        p.Body(Box(23, 88, 82, 18, 6), Tones.Orange, outline: 3.5f, depth: 3);
        p.Body(Poly(3, (64, 58), (75, 72), (64, 86), (53, 72)), Tones.Red, outline: 3, depth: 3);
        p.Fill(Circle(38, 97, 4.5f), Tones.Sky.Light);
        p.Fill(Circle(64, 97, 4.5f), SKColors.White);
        p.Fill(Circle(90, 97, 4.5f), Tones.Sky.Light);
    }

    static void Trophy(Painter p)
    {
        var handle = Pen(10, "M36 28 C8 22 12 60 44 62");
        p.Body(handle, Tones.Orange, outline: 4, depth: 2);
        // These coordinates are those of the icon, whose middle is x 64, so the mirror axis is 64
        // and not 0. The cup painted later hides the inner ends of both handles.
        p.Body(handle.Mirrored(64), Tones.Orange, outline: 4, depth: 2);
        p.Body(Poly(4, (56, 66), (72, 66), (76, 98), (52, 98)), Tones.Orange, depth: 3);
        p.Body(Draw("M30 16 L98 16 C98 50 88 76 64 78 C40 76 30 50 30 16 Z").Soften(5), Tones.Gold, depth: 6);
        p.Body(Box(36, 94, 56, 20, 6), Tones.DarkWood, depth: 4);
        p.Fill(Shapes.Star(64, 44, 17, inner: 0.54f, corner: 3), SKColors.White.WithAlpha(235));
        p.Fill(Box(38, 22, 7, 28, 3.5f), SKColors.White.WithAlpha(150));
    }

    /// <summary>
    /// The straps come first, and the disc covers their lower ends. Sixteen tips with an inner
    /// ratio of 0.9 turn the star into a finely notched rim. The place is text and is drawn as
    /// given.
    /// </summary>
    static void Medal(Painter p, Tone tone, string place)
    {
        var strap = Poly(2, (30, 10), (56, 10), (76, 58), (54, 66));
        p.Body(strap.Mirrored(64), Tones.Blue, outline: 4, depth: 0);
        p.Body(strap, Tones.Red, outline: 4, depth: 0);
        p.Body(Shapes.Star(64, 78, 40, inner: 0.9f, tips: 16, corner: 3), tone, depth: 5);
        p.Fill(Circle(64, 78, 28), tone.Deep);
        p.Fill(Circle(64, 79.5f, 26.5f), tone.Base, tone.Light);
        p.Text(place, 64, 93, 40, Tones.White with { Line = tone.Line }, outline: 3, depth: 2);
    }

    public static void Gift(Painter p, Tone paper, Tone ribbon)
    {
        // The box is painted with its ribbon before the lid, which overlaps both by 10 units or
        // more, and the lid then gets its own piece of ribbon. The two pieces are nearly the same
        // width around x 64, so they look like one band.
        p.Body(Box(20, 52, 88, 62, 6, 12), paper, depth: 7);
        p.Body(Box(54, 54, 20, 60, 2), ribbon, outline: 2.5f, depth: 0);
        p.Body(Box(12, 38, 104, 26, 8), paper, depth: 5);
        p.Body(Box(53, 39, 22, 24, 2), ribbon, outline: 2.5f, depth: 0);
        // The left loop is mirrored at x 64, the middle of the ribbon, and the knot painted last
        // covers the place where the loops meet.
        var bow = Draw("M64 34 C40 -2 14 10 26 28 C34 38 52 38 64 36 Z");
        p.Body(bow, ribbon, outline: 4, depth: 4);
        p.Body(bow.Mirrored(64), ribbon, outline: 4, depth: 4);
        p.Body(Box(54, 25, 20, 16, 7), ribbon, outline: 4, depth: 3);
    }

    static void PiggyBank(Painter p)
    {
        foreach (var x in new[] { 30f, 76f })
            p.Body(Box(x, 88, 20, 27, 4, 8), Tones.Pink with { Base = Tones.Pink.Deep }, depth: 3);
        p.Body(Pen(6, "M110 62 C122 58 118 48 112 52"), Tones.Pink, outline: 3.5f, depth: 0);
        // The coin comes before the body. It reaches down to about y 43 and the body starts at 33,
        // so its lower part is hidden and it seems to drop into the slot filled in at y 37. The
        // legs are painted earlier for the same reason.
        Coin(p, 66, 24, 0.37f);
        p.Body(Oval(64, 70, 49, 37), Tones.Pink, depth: 9);
        p.Fill(Box(50, 37, 32, 6, 3), Tones.Pink.Line);
        p.Body(Poly(6, (22, 30), (46, 42), (28, 58)), Tones.Pink, outline: 4, depth: 3);
        p.Body(Oval(19, 74, 12, 15), Tones.Pink with { Base = Tones.Pink.Light }, outline: 4, depth: 4);
        p.Fill(Oval(15.5f, 74, 2.5f, 4.5f), Tones.Pink.Line);
        p.Fill(Oval(23, 74, 2.5f, 4.5f), Tones.Pink.Line);
        p.Fill(Circle(42, 62, 5.5f), Tones.Outline);
        p.Fill(Circle(40.5f, 60, 2), SKColors.White);
        p.Fill(Oval(50, 76, 7, 4.5f), Tones.Red.Base.WithAlpha(110));
        p.Spark(88, 50, 12, 6, 28, 0.6f);
    }
}
