/*
 * Paints four icons that each combine one or two screws from Boosters with the thing that holds
 * them. The order of painting tells what lies on top: chain, lid and ice come after their screw
 * and cover it in part, while the screws of the rope come last and sit on its ends.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What holds screws fast, as on the boards.</summary>
internal static class Obstacles
{
    static readonly Tone s_ice = Tone.Of("#A9E4FF");

    public static IEnumerable<Artwork> All() =>
    [
        Icon.Of("obstacle-chain", Chain),
        Icon.Of("obstacle-rope", Rope),
        Icon.Of("obstacle-lid", Lid),
        Icon.Of("obstacle-ice", Ice),
    ];

    static void Chain(Painter p)
    {
        Boosters.Screw(p, 88, 86, 0.62f, Tones.Blue);
        // Links run down from 28, 28 to 79, 76, where the lock begins, and alternate between two
        // metals so that they stay distinct.
        for (var i = 0; i < 4; i++)
            p.Body(Ring(0, 0, 11, 7).Moved(28 + i * 17, 28 + i * 16), i % 2 == 0 ? Tones.Silver : Tones.Steel, outline: 3.5f, depth: 2);
        p.Body(Bow(89, 76, 13, 180, 180, 8), Tones.Silver, outline: 3.5f, depth: 2);
        p.Body(Box(70, 76, 38, 32, 8), Tones.Gold, depth: 5);
        p.Fill(Circle(89, 89, 5).With(Bar(89, 90, 89, 99, 4)), Tones.Gold.Line);
    }

    static void Rope(Painter p)
    {
        const string way = "M34 40 C20 116 66 116 66 70 C66 20 112 24 94 88";
        p.Body(Pen(13, way), Tones.Cream, depth: 3);
        // The slanting strands reach across the sheet, so they are clipped to the very course the
        // rope was drawn with.
        using (p.Inside(Pen(13, way)))
            for (var i = 0; i < 12; i++)
                p.Fill(Bar(8, 14 + i * 10, 120, 4 + i * 10, 2.5f), Tones.Wood.Base.WithAlpha(150));
        Boosters.Screw(p, 34, 38, 0.52f, Tones.Red);
        Boosters.Screw(p, 94, 90, 0.52f, Tones.Red);
    }

    static void Lid(Painter p)
    {
        Boosters.Screw(p, 64, 76, 0.8f, Tones.Green);
        var lid = Draw("M20 66 C20 20 108 20 108 66 Z").Soften(8);
        p.Body(lid, Tones.Steel, depth: 7);
        // The curve of the lid peaks at about y 31.5, so the knob sits on its crest.
        p.Body(Circle(64, 32, 9), Tones.Gold, depth: 3);
        p.Spark(42, 44, 10, 5);
    }

    static void Ice(Painter p)
    {
        Boosters.Screw(p, 64, 66, 0.7f, Tones.Orange);
        var block = Poly(10, (26, 24), (84, 14), (114, 46), (106, 104), (48, 116), (14, 78));
        // Only the block is see-through, so the screw shows; cracks and spark follow at full
        // strength.
        using (p.Faded(0.72f))
            p.Body(block, s_ice, depth: 8);
        p.Line(Draw("M30 48 L52 62 L44 84 M92 34 L80 52 L96 66"), SKColors.White, 4);
        p.Spark(46, 32, 13, 5, -12);
    }
}
