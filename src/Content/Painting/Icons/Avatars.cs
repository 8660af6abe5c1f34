/*
 * Paints the animal portraits and the rings that go around them. Face prepares a coloured disc,
 * clips to it and moves the origin, so each animal is drawn around (0, 0) and may overlap the
 * disc's edge. The animals share small helpers for eyes, cheeks, mouths, noses and ears, which
 * take heights in those same coordinates. What is painted later lies in front, so the order of
 * calls inside an animal decides what covers what.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Eight friendly animals for players to choose from, each on its own colour.</summary>
internal static class Avatars
{
    public static IEnumerable<Artwork> All() =>
    [
        Face("cat", "#FFD36B", Cat),
        Face("dog", "#8FD4FF", Dog),
        Face("bear", "#B5E88A", Bear),
        Face("panda", "#FFB3CF", Panda),
        Face("fox", "#A5E4DA", Fox),
        Face("rabbit", "#C9B2FF", Rabbit),
        Face("frog", "#FFC38A", Frog),
        Face("penguin", "#BFE3FF", Penguin),
        Frame("", Tones.White),
        Frame("-blue", Tones.Blue),
        Frame("-green", Tones.Green),
        Frame("-orange", Tones.Orange),
        Frame("-pink", Tones.Pink),
        Frame("-purple", Tones.Purple),
        Frame("-teal", Tones.Teal),
        new("avatar-frame-gold", 128, 128, GoldFrame),
    ];

    /// <summary>
    /// The colour is parsed when the picture is painted, so a mistyped one fails then.
    /// </summary>
    static Artwork Face(string name, string ground, Action<Painter> face) => new($"avatar-{name}", 128, 128, p =>
    {
        var color = SKColor.Parse(ground);
        var disc = Box(4, 4, 120, 120, 30);
        p.Fill(disc, Tone.Mix(color, SKColors.White, 0.45f), color);
        // The clip is what cuts tall parts off: the rabbit's ears reach about 74 above the origin
        // at 72, beyond the disc's top at 4.
        using (p.Inside(disc))
        using (p.At(64, 72))
            face(p);
    });

    /// <summary>
    /// The name is appended as it is, so it must bring its own hyphen; an empty one gives the plain
    /// avatar-frame. Cutting the inner box out leaves the middle open, and the ring, 8 wide from 5
    /// to 123, covers the rim of a portrait's disc, which runs from 4 to 124.
    /// </summary>
    static Artwork Frame(string name, Tone tone) => new($"avatar-frame{name}", 128, 128, p =>
        p.Body(Box(5, 5, 118, 118, 30).Without(Box(13, 13, 102, 102, 23)), tone, outline: 3, depth: 3));

    static void GoldFrame(Painter p)
    {
        var ring = Box(6, 6, 116, 116, 30).Without(Box(17, 17, 94, 94, 21));
        p.Body(ring, Tones.Gold, outline: 3.5f, depth: 4);
        // Painted after the ring, since the stone sticks out of its upper bar, which runs from 6
        // to 17, on both sides.
        p.Body(Poly(3, (64, 2), (74, 13), (64, 25), (54, 13)), Tones.Red, outline: 3, depth: 3);
    }

    /// <summary>
    /// Both eyes stand at the same distance from the middle, so apart is half of the space between
    /// their centres.
    /// </summary>
    static void Eyes(Painter p, float apart = 18, float y = -4, float size = 6.5f)
    {
        foreach (var x in new[] { -apart, apart })
        {
            p.Fill(Oval(x, y, size, size * 1.2f), Tones.Outline);
            // The glint sits to the upper left in both eyes and is not mirrored, so that the light
            // comes from one side.
            p.Fill(Circle(x - size * 0.25f, y - size * 0.45f, size * 0.42f), SKColors.White);
        }
    }

    static void Cheeks(Painter p, float apart = 30, float y = 10)
    {
        // Translucent, so the fur shows through; the head must be painted before.
        p.Fill(Oval(-apart, y, 7, 4.5f), Tones.Red.Base.WithAlpha(95));
        p.Fill(Oval(apart, y, 7, 4.5f), Tones.Red.Base.WithAlpha(95));
    }

    /// <summary>It hangs from the nose, whose lower end is at this height.</summary>
    static void Smile(Painter p, float y)
    {
        // The shift lasts until the end of the method, so the path can start at 0.
        using var _ = p.At(0, y);
        p.Line(Draw("M0 0 L0 4 M-10 4 C-10 11 -1 11 0 4 C1 11 10 11 10 4"), Tones.Outline, 3);
    }

    /// <summary>A smile that is open, with what is seen in it.</summary>
    static void Laugh(Painter p, float y, Action inside)
    {
        using (p.At(0, y))
        {
            var mouth = Draw("M-8 7 C-8 23 8 23 8 7 C4 10 1 8 0 4 C-1 8 -4 10 -8 7 Z");
            p.Line(mouth, Tones.Outline, 3);
            p.Fill(mouth, SKColor.Parse("#8C2138"));
            // The callback draws with the origin at the smile's height, not the face's, and only
            // what lies within the mouth shows. The dog's tongue at 19 with y = 15 is thus at 34
            // of the face.
            using (p.Inside(mouth))
                inside();
        }
        // Called after the shift has ended, because Smile shifts by y itself; within it the height
        // would count twice. It also redraws the lip over the mouth's upper edge.
        Smile(p, y);
    }

    /// <summary>
    /// The tip lies 5 below y. A smile is given about that height, so that the two meet: the cat's
    /// nose at 11 ends at 16 and its smile starts at 15.
    /// </summary>
    static void Nose(Painter p, float y, SKColor color) => p.Fill(Poly(3, (-7, y - 4), (7, y - 4), (0, y + 5)), color);

    /// <summary>
    /// To be called before the head, which covers the roots of the ears. The coordinates are those
    /// of the left ear; the other is mirrored about x = 0.
    /// </summary>
    static void Ears(Painter p, Tone tone, Tone inner)
    {
        var ear = Poly(6, (-44, -48), (-10, -32), (-40, -4));
        var inside = Poly(4, (-38, -38), (-20, -29), (-36, -14));
        foreach (var side in new[] { 1f, -1f })
        {
            p.Body(side > 0 ? ear : ear.Mirrored(0), tone, depth: 4);
            p.Fill(side > 0 ? inside : inside.Mirrored(0), inner.Base);
        }
    }

    public static void Cat(Painter p)
    {
        Ears(p, Tones.Orange, Tones.Pink);
        p.Body(Oval(0, 4, 46, 39), Tones.Orange, depth: 6);
        // Three stripes in one path, so they are softened and filled together.
        p.Fill(Draw("M-5 -33 L5 -33 L2 -18 L-2 -18 Z M-20 -30 L-11 -32 L-10 -20 L-13 -20 Z M20 -30 L11 -32 L10 -20 L13 -20 Z").Soften(2), Tones.Orange.Deep);
        p.Fill(Oval(0, 18, 20, 14), Tones.Cream.Light);
        p.Line(Draw("M-50 8 L-34 11 M-49 21 L-34 18 M50 8 L34 11 M49 21 L34 18"), Tones.Orange.Line.WithAlpha(180), 2.5f);
        Eyes(p);
        Nose(p, 11, Tones.Pink.Deep);
        Smile(p, 15);
    }

    public static void Dog(Painter p)
    {
        p.Body(Oval(0, 2, 42, 42), Tones.Cream, depth: 6);
        var ear = Draw("M-22 -38 C-50 -46 -60 -8 -48 16 C-40 26 -30 12 -32 -8 Z").Soften(4);
        // Unlike the other animals' ears, these come after the head, as they hang down over it.
        p.Body(ear, Tones.Wood, depth: 5);
        p.Body(ear.Mirrored(0), Tones.Wood, depth: 5);
        // The clip repeats the oval of the head, so the two must change together; it keeps the
        // patch around the eye from running over the edge.
        using (p.Inside(Oval(0, 2, 42, 42)))
            p.Fill(Oval(19, -8, 15, 19), Tones.Wood.Light);
        p.Fill(Oval(0, 20, 20, 15), SKColors.White);
        Eyes(p, apart: 17);
        Laugh(p, 15, () => p.Fill(Oval(0, 19, 6, 6), Tones.Pink.Base));
        // Painted after the mouth: it reaches down to 17 and hides the beginning of the smile at
        // 15.
        p.Fill(Oval(0, 11, 8.5f, 6), Tones.Outline);
        p.Fill(Oval(-2, 9, 3, 1.6f), SKColors.White.WithAlpha(180));
    }

    public static void Bear(Painter p)
    {
        RoundEars(p, Tones.Wood, Tones.Cream.Base);
        p.Body(Oval(0, 3, 46, 41), Tones.Wood, depth: 6);
        p.Fill(Oval(0, 17, 21, 17), Tones.Cream.Light);
        Eyes(p);
        p.Fill(Oval(0, 9, 8, 5.5f), Tones.Outline);
        Smile(p, 14);
        Cheeks(p, apart: 33);
    }

    public static void Panda(Painter p)
    {
        RoundEars(p, Tones.Ink, Tones.Ink.Base);
        p.Body(Oval(0, 3, 47, 41), Tones.White, depth: 6);
        // Each patch is turned about its own centre, so that it leans without moving.
        p.Fill(Oval(-19, -2, 12, 15).Turned(28, -19, -2), Tones.Ink.Base);
        p.Fill(Oval(19, -2, 12, 15).Turned(-28, 19, -2), Tones.Ink.Base);
        // Drawn here and not with Eyes, as dark eyes would vanish on the dark patches; the white
        // rim sets them off.
        foreach (var x in new[] { -17f, 17f })
        {
            p.Fill(Circle(x, -3, 6.5f), SKColors.White);
            p.Fill(Circle(x, -2, 4.5f), Tones.Outline);
        }
        p.Fill(Oval(0, 12, 7, 5), Tones.Outline);
        Smile(p, 16);
        Cheeks(p, apart: 33, y: 16);
    }

    /// <summary>
    /// To be called before the head, which hides the lower part of the ears.
    /// </summary>
    static void RoundEars(Painter p, Tone tone, SKColor inner)
    {
        foreach (var x in new[] { -34f, 34f })
        {
            p.Body(Circle(x, -30, 16), tone, depth: 4);
            p.Fill(Circle(x, -29, 8.5f), inner);
        }
    }

    static void Fox(Painter p)
    {
        var coat = Tone.Of("#FF7A33");
        Ears(p, coat, Tones.Ink);
        var head = Draw("M0 -32 C34 -34 52 -10 54 16 C36 22 20 44 0 44 C-20 44 -36 22 -54 16 C-52 -10 -34 -34 0 -32 Z").Soften(5);
        p.Body(head, coat, depth: 5);
        using (p.Inside(head))
        {
            // The cheek reaches beyond the head on purpose; the clip gives it the head's outline.
            // Joined with its mirror image it takes one gradient across both halves.
            var cheek = Draw("M-60 14 C-34 -2 -18 4 0 22 L0 60 L-60 60 Z");
            p.Fill(cheek.With(cheek.Mirrored(0)), SKColors.White, SKColor.Parse("#E9EEF8"));
        }
        Eyes(p, apart: 20, y: 0);
        p.Fill(Oval(0, 30, 8, 6), Tones.Outline);
        p.Fill(Oval(-2, 28, 3, 1.6f), SKColors.White.WithAlpha(180));
    }

    public static void Rabbit(Painter p)
    {
        // Outer and inner ear are turned by the same angle about the same point, so they stay
        // aligned while they lean outwards.
        foreach (var (x, turn) in new[] { (-19f, -9f), (19f, 9f) })
        {
            p.Body(Oval(x, -42, 12, 32).Turned(turn, x, -20), Tones.White, depth: 4);
            p.Fill(Oval(x, -40, 5.5f, 22).Turned(turn, x, -20), Tones.Pink.Light);
        }
        p.Body(Oval(0, 12, 42, 35), Tones.White, depth: 6);
        Eyes(p, apart: 17, y: 6);
        Laugh(p, 21, () =>
        {
            p.Fill(Oval(0, 20, 6, 5), Tones.Pink.Base);
            // The teeth come after the tongue and begin above the mouth's edge, where the clip
            // trims them. Between them stays a gap of 0.8.
            p.Fill(Box(-5.2f, 3, 4.8f, 11, 1.5f).With(Box(0.4f, 3, 4.8f, 11, 1.5f)), SKColors.White);
        });
        Nose(p, 18, Tones.Pink.Base);
        Cheeks(p, apart: 28, y: 19);
    }

    static void Frog(Painter p)
    {
        foreach (var x in new[] { -24f, 24f })
            p.Body(Circle(x, -24, 18), Tones.Green, depth: 4);
        p.Body(Oval(0, 10, 50, 35), Tones.Green, depth: 6);
        // A second loop, since the body must cover the lower part of the bulges but not the eyes
        // in them.
        foreach (var x in new[] { -24f, 24f })
        {
            p.Fill(Circle(x, -23, 12), SKColors.White);
            p.Fill(Circle(x, -22, 7.5f), Tones.Outline);
            p.Fill(Circle(x - 2.5f, -25, 3), SKColors.White);
        }
        p.Line(Draw("M-26 10 C-16 26 16 26 26 10"), Tones.Green.Line, 4.5f);
        p.Fill(Circle(-5, 1, 2), Tones.Green.Line);
        p.Fill(Circle(5, 1, 2), Tones.Green.Line);
        Cheeks(p, apart: 36, y: 12);
    }

    static void Penguin(Painter p)
    {
        p.Body(Oval(0, 4, 45, 46), Tones.Navy, depth: 6);
        // Two circles and an oval become one shape, so that no seams show and the gradient runs
        // over face and belly together.
        p.Fill(Circle(-16, 2, 20).With(Circle(16, 2, 20)).With(Oval(0, 28, 30, 20)), SKColors.White, SKColor.Parse("#E6EEFA"));
        Eyes(p, apart: 16, y: 0);
        p.Body(Poly(4, (-11, 9), (11, 9), (0, 22)), Tones.Orange, outline: 3, depth: 2);
        Cheeks(p, apart: 26, y: 15);
    }
}
