/*
 * Paints the frames, cards, ribbons and labels that windows are put together from. All lists each
 * name with its size, a painter and mostly four margins; the painters take their outer measures
 * from the picture's size, but corners, folds and notches are fixed numbers. Most shapes are
 * layered the same way: shadow, outline, fill, then highlights clipped to the shape. The margins
 * must enclose those fixed corners, so a change in a painter may need one in All.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What windows are built of: panels, cards, ribbons, tabs and labels.</summary>
internal static class Panels
{
    /// <summary>
    /// Shared by the plain card and by the upper part of every window's paper.
    /// </summary>
    static readonly SKColor s_paper = SKColor.Parse("#F7FBFF");
    static readonly SKColor s_paperShade = SKColor.Parse("#DDEBFB");

    /// <summary>
    /// The tab shows the order of the margins: its 10 belongs to the cut-off foot and its 34 to the
    /// rounded top, so they run left, bottom, right, top. The callbacks parse most colours only
    /// when they paint, so a mistyped one fails then and not when the list is built.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        new("panel", 200, 200, p => Window(p, Tones.Blue), new(62, 62, 62, 62)),
        new("panel-purple", 200, 200, p => Window(p, Tones.Purple), new(62, 62, 62, 62)),
        new("panel-gold", 200, 200, p => Window(p, Tones.Gold), new(62, 62, 62, 62)),
        new("panel-pink", 200, 200, p => Window(p, Tones.Pink), new(62, 62, 62, 62)),
        new("panel-green", 200, 200, p => Window(p, Tones.Leaf), new(62, 62, 62, 62)),
        new("panel-inner", 80, 80, p => Hollow(p, SKColor.Parse("#C4DBF6"), SKColor.Parse("#D3E5FA"), SKColor.Parse("#6E97CF")), new(30, 30, 30, 30)),
        new("panel-dark", 80, 80, p => Hollow(p, SKColor.Parse("#23376B"), SKColor.Parse("#2E4684"), SKColor.Parse("#101C40")), new(30, 30, 30, 30)),
        new("panel-stage", 80, 80, p => Hollow(p, SKColor.Parse("#5A2FC4"), SKColor.Parse("#8A55F0"), SKColor.Parse("#34157E")), new(30, 30, 30, 30)),
        new("card", 96, 96, p => Card(p, new Tone(SKColors.White, s_paper, SKColor.Parse("#B4CDEB"), SKColor.Parse("#5E83BC"))), new(36, 40, 36, 34)),
        new("card-yellow", 96, 96, p => Card(p, Soft("#FFF3C9", "#FFE08A", "#F0A92E", "#A4630F")), new(36, 40, 36, 34)),
        new("card-green", 96, 96, p => Card(p, Soft("#E6FBD0", "#C2F09A", "#77C844", "#3A7C22")), new(36, 40, 36, 34)),
        new("card-blue", 96, 96, p => Card(p, Soft("#D5F0FF", "#A3DBFF", "#4FA6EA", "#215E9E")), new(36, 40, 36, 34)),
        new("card-purple", 96, 96, p => Card(p, Soft("#F1E2FF", "#D9B8FF", "#9C67E8", "#553096")), new(36, 40, 36, 34)),
        new("card-pink", 96, 96, p => Card(p, Soft("#FFE4EF", "#FFBDD7", "#F0709F", "#9A2F5C")), new(36, 40, 36, 34)),
        new("ribbon", 340, 118, p => Ribbon(p, Tones.Red), new(110, 60, 110, 56)),
        new("ribbon-blue", 340, 118, p => Ribbon(p, Tones.Blue), new(110, 60, 110, 56)),
        new("ribbon-green", 340, 118, p => Ribbon(p, Tones.Green), new(110, 60, 110, 56)),
        new("ribbon-purple", 340, 118, p => Ribbon(p, Tones.Purple), new(110, 60, 110, 56)),
        new("ribbon-gold", 340, 118, p => Ribbon(p, Tones.Gold), new(110, 60, 110, 56)),
        new("banner", 240, 90, Banner, new(70, 44, 70, 44)),
        new("tab", 90, 84, p => Tab(p, Tones.Navy, 12), new(32, 10, 32, 34)),
        new("tab-selected", 90, 84, p => Tab(p, Tones.Sky, 3), new(32, 10, 32, 34)),
        new("tooltip", 80, 80, p => Bubble(p, tail: false), new(30, 30, 30, 30)),
        new("tooltip-tail", 44, 30, p => Bubble(p, tail: true)),
        new("price-tag", 120, 60, PriceTag, new(46, 30, 30, 28)),
        new("badge", 52, 54, Badge, new(25, 28, 25, 24)),
        new("burst", 128, 128, Burst),
        new("stamp-card", 640, 430, StampCard, new(60, 330, 60, 60), scale: 1.5f),
        new("input-field", 70, 70, p => Hollow(p, SKColors.White, SKColors.White, SKColor.Parse("#7FA3D6")), new(28, 28, 28, 28)),
    ];

    /// <summary>
    /// The order is that of Tone itself: light, base, deep, line.
    /// </summary>
    static Tone Soft(string light, string color, string deep, string line) =>
        new(SKColor.Parse(light), SKColor.Parse(color), SKColor.Parse(deep), SKColor.Parse(line));

    static void Window(Painter p, Tone rim)
    {
        var whole = Box(9, 7, p.Width - 18, p.Height - 22, 48);
        // At 200 by 200 the rim around the paper is 12 wide at the sides, 11 above and 15 below,
        // where the thick edge needs room.
        var paper = Box(21, 18, p.Width - 42, p.Height - 48, 37);
        p.Shadow(whole, drop: 7, blur: 4, strength: 0.35f);
        p.Line(whole, rim.Line, 9);
        p.Fill(whole, rim.Light, rim.Base, rim.Base, rim.Base, rim.Deep);
        using (p.Inside(whole))
        {
            // Moved down a little, so that the light is strongest along the top. The dark edge
            // comes after it and covers it at the foot.
            p.Line(whole.Moved(0, 1.5f), SKColors.White.WithAlpha(150), 5);
            // Everything outside a copy raised by 6, clipped to the whole, leaves a band 6 high
            // along the foot: the thickness of the frame.
            p.Fill(Box(0, 0, p.Width, p.Height).Without(whole.Moved(0, -6)), Tone.Mix(rim.Deep, rim.Line, 0.3f));
        }
        p.Line(paper, Tone.Mix(rim.Deep, rim.Line, 0.25f), 5);
        p.Fill(paper, s_paper, s_paper, s_paperShade);
        using (p.Inside(paper))
            p.Line(paper, SKColors.White, 5);
    }

    /// <summary>Thick paper with a perforated edge above and below. Its end can be torn off.</summary>
    static void StampCard(Painter p)
    {
        // The edge is measured from the top, but the tear line from the bottom; at 430 high it
        // lies 134 below the top. The lower margin of 330 in All takes in the tear line and its
        // notches.
        const float edge = 16, tearLine = 296, hole = 9;
        var paper = Box(10, edge, p.Width - 20, p.Height - edge - 24, 14);
        // The holes sit on the paper's upper and lower edges, so only half of each cuts into it.
        // At 640 wide they run from 40 to 600, which leaves 30 on both sides; another width or
        // step would make the ends uneven.
        for (var x = 40f; x < p.Width - 30; x += 28)
            paper = paper.Without(Circle(x, edge, hole)).Without(Circle(x, p.Height - 24, hole));
        var tear = p.Height - tearLine;
        // The notches are cut before anything is painted, so that shadow, outline and highlight
        // follow them as they do the holes.
        paper = paper.Without(Circle(10, tear, 18)).Without(Circle(p.Width - 10, tear, 18));
        var line = SKColor.Parse("#9A6433");
        p.Shadow(paper, drop: 7, blur: 4, strength: 0.35f);
        p.Line(paper, line, 8);
        p.Fill(paper, SKColor.Parse("#FFF4DC"));
        using (p.Inside(paper))
        {
            // This box reaches far below the picture; the clip cuts it to the part under the tear
            // line.
            p.Fill(Box(0, tear, p.Width, p.Height), SKColor.Parse("#FFE3A8"));
            p.Line(paper, SKColors.White.WithAlpha(220), 7);
        }
        // The dashes are 14 long, from 40 to 600 at a width of 640, so they stay clear of the
        // notches, which end at 28, and are even on both sides.
        for (var x = 40f; x < p.Width - 40; x += 26)
            p.Fill(Box(x, tear - 2.5f, 14, 5, 2.5f), SKColor.Parse("#D9A968"));
    }

    static void Hollow(Painter p, SKColor top, SKColor bottom, SKColor edge)
    {
        // The corner ends 4 + 24 = 28 from the edge, just the margin of the input field, so a
        // larger corner needs larger margins.
        var shape = Box(4, 4, p.Width - 8, p.Height - 8, 24);
        // The same box 2 lower; only its lower rim stays in sight, as a light lip.
        p.Fill(Box(4, 6, p.Width - 8, p.Height - 8, 24), SKColors.White.WithAlpha(120));
        p.Fill(shape, top, bottom);
        p.Sink(shape, edge.WithAlpha(150), 5);
        using (p.Inside(shape))
            p.Line(shape, edge.WithAlpha(190), 4);
    }

    static void Card(Painter p, Tone tone)
    {
        var whole = Box(6, 5, p.Width - 12, p.Height - 13, 26);
        // It is 7 lower in height than the whole, which leaves the deep tone visible as the card's
        // thickness.
        var face = Box(6, 5, p.Width - 12, p.Height - 20, 26, 24);
        p.Shadow(whole, drop: 3, blur: 2, strength: 0.25f);
        p.Line(whole, tone.Line, 6);
        p.Fill(whole, tone.Deep);
        p.Fill(face, tone.Light, tone.Base);
        using (p.Inside(face))
            p.Line(face, SKColors.White.WithAlpha(200), 6);
    }

    static void Ribbon(Painter p, Tone tone)
    {
        // Each tone moves one step darker, so that the tails seem to lie behind the front.
        var dark = new Tone(tone.Base, tone.Deep, Tone.Mix(tone.Deep, tone.Line, 0.5f), tone.Line);
        var tail = Poly(5, (6, 38), (70, 38), (70, 108), (6, 108), (24, 73));
        // The fold joins the front's lower corner at (42, 93) to the foot of the tail, as if the
        // cloth were bent backwards.
        var fold = Poly(1, (42, 92), (70, 92), (70, 109));
        // Only the left side has coordinates; the right one is mirrored about the middle, so at
        // 340 wide x = 6 becomes 334.
        foreach (var side in new Func<SKPath, SKPath>[] { s => s, s => s.Mirrored(p.Width / 2) })
        {
            p.Body(side(tail), dark, outline: 4, depth: 5);
            p.Body(side(fold), dark with { Light = tone.Line, Base = tone.Line }, outline: 4, depth: 0);
        }
        // Painted after the tails and folds, whose inner ends it has to cover.
        var front = Box(42, 9, p.Width - 84, 84, 18);
        p.Shadow(front, drop: 4, blur: 2.5f, strength: 0.35f);
        p.Body(front, tone, outline: 4, depth: 7);
        p.Fill(Box(52, 15, p.Width - 104, 30, 12), SKColors.White.WithAlpha(95), SKColors.White.WithAlpha(25));
    }

    static void Banner(Painter p)
    {
        // The points at 26 from either side lie halfway between 8 and 78 and cut the swallow
        // tails.
        var shape = Poly(6, (6, 8), (p.Width - 6, 8), (p.Width - 26, 43), (p.Width - 6, 78), (6, 78), (26, 43));
        p.Shadow(shape, drop: 3, blur: 2, strength: 0.3f);
        p.Body(shape, Tones.Yellow, outline: 4, depth: 6);
        p.Fill(Box(34, 14, p.Width - 68, 22, 10), SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(30));
    }

    static void Tab(Painter p, Tone tone, float top)
    {
        // The box runs past the lower edge of the picture, so the tab has no bottom line or
        // corners and can join what lies below. With top 3 it ends at 110 and its lower corners
        // begin at 86, just under the picture's 84. A smaller top makes the tab stand higher.
        var shape = Box(5, top + 3, p.Width - 10, p.Height + 20, 24);
        p.Line(shape, tone.Line, 7);
        p.Fill(shape, tone.Light, tone.Base, tone.Base);
        using (p.Inside(shape))
            p.Line(shape.Moved(0, 1), SKColors.White.WithAlpha(150), 5);
    }

    static void Bubble(Painter p, bool tail)
    {
        var line = SKColor.Parse("#4C6CAE");
        // The tail begins above the picture, so its upper side is cut off and only the two
        // slanting sides keep their line.
        var shape = tail ? Poly(4, (3, -12), (41, -12), (22, 24)) : Box(5, 5, p.Width - 10, p.Height - 12, 24);
        p.Shadow(shape, drop: 3, blur: 1.6f, strength: 0.25f);
        p.Line(shape, line, 6);
        p.Fill(shape, SKColors.White);
        // Its line begins where that of the bubble runs.
        if (tail)
            p.Fill(Box(3, -4, 38, 5), SKColors.White);
    }

    static void PriceTag(Painter p)
    {
        var shape = Poly(8, (5, 29), (28, 6), (p.Width - 6, 6), (p.Width - 6, 52), (28, 52));
        p.Shadow(shape, drop: 2.5f, blur: 1.5f);
        p.Body(shape, Tones.Red, outline: 3.5f, depth: 4);
        p.Line(Circle(27, 29, 5), Tones.Red.Line, 3);
        // The hole is white paint, not an opening, so what lies behind the tag does not show in
        // it.
        p.Fill(Circle(27, 29, 5), SKColors.White);
    }

    static void Badge(Painter p)
    {
        // At 52 by 54 this is 42 by 42 with corner 21, thus a circle; a wider badge becomes a
        // pill.
        var shape = Box(5, 4, p.Width - 10, p.Height - 12, 21);
        p.Shadow(shape, drop: 2.5f, blur: 1.5f, strength: 0.4f);
        p.Line(shape, Tones.Red.Line, 8);
        // Narrower than the dark line beneath and half hidden by the fill above: 2.5 of white
        // remain, with 1.5 of dark around it.
        p.Line(shape, SKColors.White, 5);
        p.Fill(shape, Tones.Red.Light, Tones.Red.Base, Tones.Red.Base, Tones.Red.Deep);
        p.Fill(Box(13, 8, p.Width - 26, 13, 7), SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(20));
    }

    static void Burst(Painter p)
    {
        // The same centre and number of tips as the inner line below, so that the two run side by
        // side.
        var shape = Star(64, 62, 56, inner: 0.84f, tips: 14, corner: 5);
        p.Shadow(shape, drop: 3, blur: 2);
        p.Body(shape, Tones.Red, outline: 4, depth: 5);
        p.Line(Star(64, 62, 48, inner: 0.85f, tips: 14, corner: 5), SKColors.White.WithAlpha(130), 2);
    }
}
