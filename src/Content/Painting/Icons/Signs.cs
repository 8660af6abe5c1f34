/*
 * Builds the white button signs, each as a single path. All pairs a name with a function that
 * returns the path, and Sign wraps it so that one place decides tone, outline and depth. The
 * shapes are composed with With, which adds, and Without, which cuts, and the chain works from
 * left to right. Helpers such as Speaker, Note and Phone return the parts shared by several signs,
 * and Struck turns a finished sign into its switched-off form.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>White signs for buttons: what happens when they are pressed.</summary>
internal static class Signs
{
    /// <summary>
    /// The order within a chain counts, since a cut touches what is already there and spares what
    /// is added later. In "copy" the back sheet first loses a box starting at (40, 38), then the
    /// front sheet is added at (47, 45), which leaves a gap of 7 units between them to the left and
    /// above.
    /// </summary>
    public static IEnumerable<Artwork> All() =>
    [
        Sign("close", () => Bar(40, 40, 88, 88, 21).With(Bar(88, 40, 40, 88, 21))),
        Sign("back", () => Pen(20, "M76 32 L44 64 L76 96")),
        Sign("next", () => Pen(20, "M52 32 L84 64 L52 96")),
        Sign("arrow-up", () => Pen(20, "M64 98 L64 36 M36 60 L64 32 L92 60")),
        Sign("arrow-down", () => Pen(20, "M64 30 L64 92 M36 68 L64 96 L92 68")),
        Sign("check", () => Pen(22, "M32 66 L55 89 L98 42")),
        Sign("plus", () => Bar(64, 34, 64, 94, 22).With(Bar(34, 64, 94, 64, 22))),
        Sign("minus", () => Bar(34, 64, 94, 64, 22)),
        Sign("play", () => Poly(12, (40, 24), (104, 64), (40, 104))),
        Sign("pause", () => Box(34, 28, 23, 72, 8).With(Box(71, 28, 23, 72, 8))),
        Sign("stop", () => Box(32, 32, 64, 64, 12)),
        Sign("info", () => Circle(64, 33, 12).With(Box(53, 52, 22, 50, 9))),
        Sign("question", () => Pen(18, "M43 46 C43 20 87 20 87 46 C87 62 64 60 64 78").With(Circle(64, 100, 11))),
        Sign("settings", Gear),
        Sign("home", () => Poly(8, (64, 20), (112, 64), (98, 64), (98, 104), (76, 104), (76, 76), (52, 76), (52, 104), (30, 104), (30, 64), (16, 64))),
        Sign("menu", () => Bar(34, 38, 94, 38, 15).With(Bar(34, 64, 94, 64, 15)).With(Bar(34, 90, 94, 90, 15))),
        Sign("refresh", () => Bow(64, 66, 33, -62, -255, 17).With(Poly(4, (70, 10), (70, 62), (108, 36)))),
        Sign("share", () => Pen(12, "M42 64 L86 40 M42 64 L86 88").With(Circle(40, 64, 16)).With(Circle(88, 38, 16)).With(Circle(88, 90, 16))),
        Sign("edit", () => Poly(4, (26, 102), (32, 76), (82, 26), (102, 46), (52, 96)).Without(Pen(5, "M72 36 L92 56"))),
        Sign("copy", () => Box(28, 22, 56, 62, 10).Without(Box(40, 38, 66, 74, 14)).With(Box(47, 45, 54, 62, 10))),
        Sign("trash", () => Box(36, 46, 56, 62, 4, 12).Without(Bar(53, 60, 53, 92, 6)).Without(Bar(75, 60, 75, 92, 6)).With(Box(26, 30, 76, 12, 6)).With(Box(50, 20, 28, 14, 6))),
        Sign("zoom-in", () => Lens().With(Bar(54, 40, 54, 68, 9)).With(Bar(40, 54, 68, 54, 9))),
        Sign("zoom-out", () => Lens().With(Bar(40, 54, 68, 54, 9))),
        Sign("sound-on", () => Speaker().With(Bow(62, 64, 22, -45, 90, 10)).With(Bow(62, 64, 40, -45, 90, 10))),
        Sign("sound-off", () => Speaker().With(Bar(82, 50, 108, 78, 11)).With(Bar(108, 50, 82, 78, 11))),
        Sign("music-on", Note),
        Sign("music-off", () => Struck(Note())),
        Sign("vibration-on", () => Phone().With(Pen(9, "M24 44 L16 54 L24 64 L16 74 L24 84")).With(Pen(9, "M104 44 L112 54 L104 64 L112 74 L104 84"))),
        Sign("vibration-off", () => Struck(Phone())),
        Sign("bell", () => Draw("M64 20 C88 20 92 42 94 62 C95 76 102 80 104 90 L24 90 C26 80 33 76 34 62 C36 42 40 20 64 20 Z").Soften(5).With(Bow(64, 92, 12, 0, 180, 11))),
        Sign("lock", () => Bow(64, 48, 20, 180, 180, 13).With(Box(32, 52, 64, 52, 12)).Without(Circle(64, 73, 8)).Without(Bar(64, 74, 64, 88, 8))),
        Sign("video", () => Box(20, 34, 62, 60, 14).With(Poly(6, (86, 58), (112, 40), (112, 88), (86, 70)))),
        Sign("camera", () => Box(20, 40, 88, 60, 14).With(Box(46, 28, 36, 20, 8)).Without(Ring(64, 69, 18, 8))),
        Sign("person", () => Circle(64, 42, 22).With(Box(28, 70, 72, 38, 34, 10))),
        Sign("globe", () => Ring(64, 64, 38, 11).With(Oval(64, 64, 17, 38).Traced(9)).With(Bar(28, 64, 100, 64, 9))),
        Sign("cloud", () => Circle(46, 70, 24).With(Circle(72, 56, 28)).With(Circle(92, 76, 18)).With(Box(40, 70, 54, 24, 12))),
        Sign("exclamation", () => Box(53, 22, 22, 54, 10).With(Circle(64, 95, 12))),
    ];

    /// <summary>
    /// The shape is a function and is called inside the drawing delegate, so a fresh path is made
    /// whenever the sign is painted. The "sign-" prefix keeps names such as "home" and "lock" apart
    /// from the coloured icons.
    /// </summary>
    static Artwork Sign(string name, Func<SKPath> shape) =>
        Icon.Of($"sign-{name}", p => p.Body(shape(), Tones.White, outline: 4.5f, depth: 4));

    /// <summary>
    /// Eight teeth stand 45 degrees apart. A tooth reaches from y 18 to 48 while the disc begins at
    /// 31, so 13 units stick out and the rest is rooted in the disc. The hole is cut last, once the
    /// union is complete.
    /// </summary>
    static SKPath Gear()
    {
        var gear = Circle(64, 64, 33);
        for (var i = 0; i < 8; i++)
            gear = gear.With(Box(53, 18, 22, 30, 6).Turned(i * 45, 64, 64));
        return gear.Without(Circle(64, 64, 14));
    }

    /// <summary>
    /// The glass is centred on (54, 54) instead of the middle of the icon to leave room for the
    /// handle. The plus and minus of the zoom signs are centred on that same point and must move
    /// with it.
    /// </summary>
    static SKPath Lens() => Ring(54, 54, 31, 12).With(Bar(80, 80, 102, 102, 18));

    /// <summary>
    /// The horn ends at x 60, which leaves the right half free for the sound waves or the cross.
    /// </summary>
    static SKPath Speaker() => Poly(6, (16, 48), (34, 48), (60, 26), (60, 102), (34, 80), (16, 80));

    /// <summary>
    /// Each head is turned by -18 degrees around its own centre, so it tilts without leaving the
    /// foot of its stem.
    /// </summary>
    static SKPath Note() =>
        Poly(3, (46, 30), (102, 20), (102, 84), (90, 84), (90, 46), (58, 52), (58, 94), (46, 94))
            .With(Oval(44, 94, 17, 13).Turned(-18, 44, 94)).With(Oval(88, 85, 17, 13).Turned(-18, 88, 85));

    static SKPath Phone() => Box(40, 20, 48, 88, 12).Without(Box(49, 33, 30, 54, 4)).Without(Circle(64, 97, 4.5f));

    /// <summary>
    /// A slot 26 wide is cut before the bar of 10 is added, which leaves 8 units of gap on either
    /// side and keeps the bar readable in a sign of one colour. In the reverse order the cut would
    /// take the bar away as well.
    /// </summary>
    static SKPath Struck(SKPath sign) => sign.Without(Bar(22, 26, 102, 106, 26)).With(Bar(22, 26, 102, 106, 10));
}
