/*
 * Paints four season pictures, each a framed land with friends in front of it. All hands Scene a
 * rim tone, sky colours and two painters: one for the land, which Scene runs inside the framed
 * view, and one for the friends, which it runs after that scope has closed so that they may
 * overlap the rim. Both painters use the coordinates of the whole 600 by 440 picture. The friends'
 * painters set an origin and scale with At before they call Friends.Stand.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>The seasons as they greet the player: a land in a frame, and friends who step out of it.</summary>
internal static class Seasons
{
    /// <summary>
    /// The frame is worked out from these, but the land and friends painters use fixed points that
    /// do not move with them.
    /// </summary>
    const float Wide = 600, High = 440;

    static readonly SKColor[] s_rainbow = [.. new[] { "#FF5A5F", "#FF9A3D", "#FFD93B", "#5FD35F", "#3FB4FF", "#9A6BF0" }.Select(SKColor.Parse)];

    public static IEnumerable<Artwork> All() =>
    [
        Scene("valentine", Tones.Pink, ["#FF7FB0", "#FFB3B8", "#FFE3C4"], HeartLand, InLove),
        Scene("clover", Tones.Green, ["#3FAEF7", "#9BDDFF", "#E9FBF0"], RainbowLand, AtTheRainbowsEnd),
        Scene("flowers", Tones.Purple, ["#B79BFF", "#F5BFEF", "#FFF1C9"], FlowerLand, WithFlowers),
        Scene("easter", Tones.Yellow, ["#58CBE8", "#B5F0E4", "#FFFBD9"], EggLand, HidingEggs),
    ];

    static Artwork Scene(string name, Tone rim, string[] sky, Action<Painter> land, Action<Painter> friends) => new($"season-{name}", Wide, High, p =>
    {
        // The frame starts at 112 to leave headroom: a friend 200 units high at scale 1.62, with
        // the feet at 414, reaches up to 90.
        var whole = Box(12, 112, Wide - 24, High - 132, 52);
        // The rim is 12 wide at the top and sides but 16 at the bottom, where the outer box ends
        // at 420 and the view at 404.
        var view = Box(24, 124, Wide - 48, High - 160, 42);
        p.Shadow(whole, drop: 6, blur: 4);
        p.Body(whole, rim, outline: 4.5f, depth: 7);
        p.Line(view, rim.Line, 5);
        p.Fill(view, [.. sky.Select(SKColor.Parse)]);
        using (p.Inside(view))
            land(p);
        p.Sink(view, rim.Line.WithAlpha(110), 7);
        using (p.Lifted(drop: 4, blur: 2.5f))
            friends(p);
    }, scale: 1.6f);

    static void HeartLand(Painter p)
    {
        p.FillRound(Circle(300, 250, 220), 300, 250, 220, SKColor.Parse("#FFF8E4"), SKColor.Parse("#FFF0DC").WithAlpha(130), SKColors.White.WithAlpha(0));
        foreach (var (x, y, size) in new[] { (96f, 176f, 1f), (520f, 150f, 0.85f), (470f, 250f, 0.6f) })
            Cloud(p, x, y, size, SKColor.Parse("#FFF0F3"));
        // Hills go from back to front, and their centres lie below the view's end at 404, so only
        // their tops show: the last one peaks at 470 - 96 = 374.
        Hill(p, 110, 430, 250, 92, "#FFA3BE", "#F0709F");
        Hill(p, 500, 440, 260, 104, "#FF8FB3", "#E85A90");
        Hill(p, 300, 470, 380, 96, "#FFC0CF", "#FF8FB0");
    }

    static void InLove(Painter p)
    {
        Balloon(p, 52, 118, 0.62f, Tones.Purple, 150);
        Balloon(p, 262, 66, 0.6f, Tones.Red, 130);
        Balloon(p, 336, 92, 0.78f, Tones.Pink, 130);
        using (p.At(168, 414, 1.62f))
            Friends.Stand(p, Tones.Wood, Tones.Cream, Avatars.Bear);
        using (p.At(432, 414, 1.62f))
            Friends.Stand(p, Tones.Ink, Tones.White, Avatars.Panda);
        p.Body(Heart(300, 336, 78), Tones.Red, outline: 5.5f, depth: 10);
        p.Spark(261, 299, 17, 10);
    }

    static void RainbowLand(Painter p)
    {
        // The radii shrink by 17 from 290 to 205 while the lines are 18 wide, so neighbouring
        // bands overlap by 1 and no sky shows between them. The centre at 440 lies below the view,
        // which leaves just an arch.
        using (p.Faded(0.92f))
            for (var band = 0; band < s_rainbow.Length; band++)
                p.Line(Circle(296, 440, 290 - band * 17), s_rainbow[band], 18);
        foreach (var (x, y, size) in new[] { (60f, 222f, 0.8f), (548f, 236f, 0.9f), (300f, 270f, 0.6f) })
            Cloud(p, x, y, size, SKColors.White);
        Hill(p, 100, 436, 260, 110, "#8FE07C", "#43B35A");
        Hill(p, 520, 440, 260, 100, "#79D672", "#38A353");
        Hill(p, 300, 470, 400, 100, "#A8EA79", "#5CC04F");
        foreach (var (x, y) in new[] { (62f, 374f), (300f, 392f), (548f, 366f) })
            using (p.At(x, y, 0.26f))
                SeasonPacks.Clover(p, 0, 0);
    }

    static void AtTheRainbowsEnd(Painter p)
    {
        using (p.At(180, 418, 1.62f))
        {
            Friends.Stand(p, Tones.Cream, Tones.White, Avatars.Dog);
            // Still inside the friend's scope, so the hat scales with the head: -156 comes to
            // about 253 units above the feet.
            Hat(p, 0, -156);
        }
        using (p.At(420, 418, 1.72f))
            SeasonPacks.PotOfGold(p);
        foreach (var (x, y, size, turn) in new[] { (276f, 404f, 0.36f, -14f), (312f, 418f, 0.3f, 20f), (548f, 412f, 0.34f, 12f) })
            Treasures.Coin(p, x, y, size, turn);
    }

    static void FlowerLand(Painter p)
    {
        p.FillRound(Circle(300, 190, 190), 300, 190, 190, SKColor.Parse("#FFFBE0"), SKColor.Parse("#FFF3C4").WithAlpha(120), SKColors.White.WithAlpha(0));
        foreach (var (x, y, size) in new[] { (90f, 160f, 0.8f), (510f, 190f, 0.9f) })
            Cloud(p, x, y, size, SKColors.White);
        Hill(p, 110, 436, 260, 100, "#A9E68A", "#5DBD63");
        Hill(p, 500, 440, 260, 108, "#95DE85", "#4CB05D");
        Hill(p, 300, 476, 400, 96, "#BDEE85", "#6CC653");
        foreach (var (x, y, size, tone) in new[] { (60f, 352f, 0.42f, Tones.Pink), (118f, 384f, 0.5f, Tones.Yellow), (486f, 380f, 0.5f, Tones.Purple), (544f, 346f, 0.42f, Tones.Red), (300f, 396f, 0.4f, Tones.Sky) })
            SeasonPacks.Blossom(p, x, y, size, tone);
    }

    static void WithFlowers(Painter p)
    {
        using (p.At(170, 418, 1.62f))
        {
            Friends.Stand(p, Tones.Orange, Tones.Cream, Avatars.Cat);
            SeasonPacks.Blossom(p, 34, -160, 0.5f, Tones.Pink);
        }
        using (p.At(414, 420, 2.05f))
            SeasonPacks.Bouquet(p);
        Butterfly(p, 48, 132, 0.9f, -18, Tones.Yellow);
        Butterfly(p, 462, 80, 1.05f, 16, Tones.Sky);
        Butterfly(p, 276, 88, 0.85f, 8, Tones.Pink);
    }

    static void EggLand(Painter p)
    {
        p.FillRound(Circle(470, 150, 200), 470, 150, 200, SKColor.Parse("#FFFDE8"), SKColor.Parse("#FFF6C8").WithAlpha(130), SKColors.White.WithAlpha(0));
        foreach (var (x, y, size) in new[] { (104f, 176f, 0.95f), (420f, 214f, 0.65f) })
            Cloud(p, x, y, size, SKColors.White);
        Hill(p, 120, 438, 270, 112, "#9FE37F", "#4FB95A");
        Hill(p, 500, 440, 250, 96, "#8BDA78", "#43AE56");
        Hill(p, 300, 474, 400, 100, "#B9EE7C", "#66C450");
    }

    static void HidingEggs(Painter p)
    {
        using (p.At(180, 418, 1.62f))
            Friends.Stand(p, Tones.White, Tones.Pink, Avatars.Rabbit);
        using (p.At(418, 418, 1.72f))
            SeasonPacks.EggBasket(p);
        SeasonPacks.Egg(p, 56, 388, 0.62f, -16, Tones.Purple);
        SeasonPacks.Egg(p, 556, 392, 0.5f, 18, Tones.Red);
        Chick(p, 290, 424);
    }

    /// <summary>
    /// Sizes are multiplied here rather than through At, so the thread's width and the heart's
    /// depth do not change with size. Nor is thread scaled: with y 118, size 0.62 and thread 150,
    /// the line runs from 142.8 to 268. It hangs down only while thread is more than 40 * size.
    /// </summary>
    static void Balloon(Painter p, float x, float y, float size, Tone tone, float thread)
    {
        p.Line(Bar(x, y + 40 * size, x, y + thread, 0.1f), tone.Line.WithAlpha(190), 3);
        p.Body(Heart(x, y, 60 * size), tone, depth: 7);
        p.Spark(x - 28 * size, y - 28 * size, 12 * size, 7 * size);
    }

    /// <summary>A green top hat; the point is the middle of its brim.</summary>
    static void Hat(Painter p, float x, float y)
    {
        using var _ = p.At(x, y, 1, -7);
        p.Body(Poly(6, (-28, -44), (28, -44), (23, 0), (-23, 0)), Tones.Leaf, depth: 5);
        p.Body(Box(-25, -15, 50, 13, 2), Tones.Ink, outline: 3, depth: 0);
        // The opening cut into the buckle lets the dark band behind it show through.
        p.Body(Box(-9, -17, 18, 17, 4).Without(Box(-4, -12, 8, 7, 2)), Tones.Yellow, outline: 2.5f, depth: 2);
        p.Body(Oval(0, 1, 43, 8), Tones.Leaf, depth: 3);
    }

    static void Butterfly(Painter p, float x, float y, float size, float turn, Tone tone)
    {
        using var _ = p.At(x, y, size, turn);
        // The wings are described once, for the right side; the second function mirrors them at 0,
        // the middle of the body. The body is painted after both pairs and hides where they meet.
        foreach (var side in new Func<SKPath, SKPath>[] { s => s, s => s.Mirrored(0) })
        {
            p.Body(side(Draw("M2 2 C10 4 26 8 24 20 C20 30 6 22 2 6 Z")), tone, outline: 3.5f, depth: 3);
            p.Body(side(Draw("M2 2 C6 -18 26 -32 34 -20 C40 -6 20 6 2 4 Z")), tone, outline: 3.5f, depth: 3);
            p.Fill(side(Circle(23, -13, 4.5f)), SKColors.White.WithAlpha(210));
        }
        p.Body(Oval(0, 3, 3, 12), Tones.Ink, outline: 2, depth: 0);
    }

    /// <summary>It has just come out of its egg.</summary>
    static void Chick(Painter p, float x, float y)
    {
        using var _ = p.At(x, y);
        p.Body(Circle(0, -38, 25), Tones.Yellow, depth: 5);
        foreach (var eye in new[] { -9f, 9f })
            p.Fill(Circle(eye, -42, 3.6f), Tones.Outline);
        p.Body(Poly(2, (-6, -35), (6, -35), (0, -27)), Tones.Orange, outline: 2.5f, depth: 0);
        // The shell goes last because the body is a full circle: it covers the lower part, and the
        // zigzag forms its broken edge.
        p.Body(Poly(3, (-29, -26), (-17, -17), (-6, -28), (5, -17), (16, -28), (29, -20), (24, -4), (12, 2), (-12, 2), (-24, -4)), Tones.White with { Line = Tones.Sky.Line }, depth: 4);
    }

    static void Hill(Painter p, float x, float y, float wide, float high, string light, string deep) =>
        p.Fill(Oval(x, y, wide, high), SKColor.Parse(light), SKColor.Parse(deep));

    static void Cloud(Painter p, float x, float y, float size, SKColor color)
    {
        using var _ = p.At(x, y, size);
        // The circles and the bar are joined before filling, so the half clear second colour does
        // not build up where they overlap. The bar ends at 2 + 24 = 26, level with the lowest
        // circle, which gives a flat base.
        p.Fill(Circle(-38, 4, 22).With(Circle(-6, -10, 32)).With(Circle(32, 0, 25)).With(Box(-60, 2, 116, 24, 12)), color, color.WithAlpha(190));
    }
}
