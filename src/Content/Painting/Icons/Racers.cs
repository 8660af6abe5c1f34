/*
 * Draws the upright racers, their flame, the finish strip and the podium. All builds five racers
 * from one template that differ in name and tone alone, and adds three artworks with sizes of
 * their own. The template is laid out around a vertical axis at x 0, which is moved to the middle
 * of the picture, so one side can be mirrored into the other. Within each picture the parts go
 * from back to front, and wide bands are cut to shape by a clip.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Rockets that stand upright, with a window for a face, and where they race.</summary>
internal static class Racers
{
    /// <summary>
    /// The template uses the width for its placement as well as for the size of the artwork: half
    /// of 128 puts the axis at x 64. The path coordinates are fixed, however, and do not grow with
    /// these values.
    /// </summary>
    public const float Width = 128, Height = 176;

    public static IEnumerable<Artwork> All() =>
    [
        Racer("racer-red", Tones.Red),
        Racer("racer-purple", Tones.Purple),
        Racer("racer-green", Tones.Green),
        Racer("racer-orange", Tones.Orange),
        Racer("racer-blue", Tones.Blue),
        new("racer-fire", 56, 96, Fire),
        new("race-finish", 560, 40, Finish),
        new("race-podium", 560, 128, Podium),
    ];

    static Artwork Racer(string name, Tone tone) => new(name, Width, Height, p =>
    {
        using var _ = p.Lifted();
        using var __ = p.At(Width / 2, 0);
        p.Body(Box(-19, 146, 38, 18, 3, 8), Tones.Steel, outline: 4, depth: 3);
        var fin = Draw("M-36 92 C-56 104 -60 128 -57 158 C-48 148 -38 144 -26 144 Z").Soften(4);
        p.Body(fin, tone, outline: 4, depth: 4);
        p.Body(fin.Mirrored(0), tone, outline: 4, depth: 4);
        var hull = Draw("M0 8 C34 30 50 74 42 132 C40 146 34 152 24 152 L-24 152 C-34 152 -40 146 -42 132 C-50 74 -34 30 0 8 Z").Soften(4);
        p.Body(hull, Tones.White, depth: 6);
        // The boxes are 120 wide, more than the hull at its broadest, and the clip gives them its
        // curved sides. The nose colour ends at y 43 where the dark seam of 4 units begins, so
        // those two numbers belong together.
        using (p.Inside(hull))
        {
            p.Fill(Box(-60, 0, 120, 43), tone.Light, tone.Base);
            p.Fill(Box(-60, 43, 120, 4), tone.Line.WithAlpha(120));
            p.Fill(Box(-60, 118, 120, 40), tone.Base, tone.Deep);
        }
        p.Spark(-13, 28, 4, 9, degrees: 28, strength: 0.7f);
    });

    static void Fire(Painter p)
    {
        p.Fill(Draw("M12 4 L44 4 C56 32 44 64 28 92 C12 64 0 32 12 4 Z").Soften(6), Tones.Yellow.Light, Tones.Orange.Base, Tones.Red.Base.WithAlpha(200));
        p.Fill(Draw("M18 4 L38 4 C46 24 38 46 28 64 C18 46 10 24 18 4 Z").Soften(4), SKColor.Parse("#FFFBE0"), Tones.Yellow.Light, Tones.Yellow.Base.WithAlpha(200));
    }

    static void Finish(Painter p)
    {
        // The strip is 560 by 40, so 28 columns make squares of 20 and exactly two rows. Another
        // count needs another height, because the side would no longer be half of 40. Only the
        // dark squares are painted, at y 0 for even and y 20 for odd columns; the white strip
        // shows through as the others.
        const int columns = 28;
        const float side = 560f / columns;
        var strip = Box(0, 0, 560, 40, 6);
        p.Fill(strip, SKColors.White, SKColor.Parse("#DCE6F5"));
        using (p.Inside(strip))
            for (var i = 0; i < columns; i++)
                p.Fill(Box(i * side, i % 2 * side, side, side), Tones.Outline);
    }

    static void Podium(Painter p)
    {
        using var _ = p.Lifted();
        Step(14, 56, "2", Tones.Silver);
        Step(378, 70, "3", Tones.Wood);
        Step(188, 20, "1", Tones.Gold);

        // The steps stand at x 14 to 182, 188 to 372 and 378 to 546, with gaps of 6 and margins of
        // 14, so a new width has to be balanced by the x of the callers. They are 160 high and run
        // past the picture's lower edge at 128. The digits share one height, whatever the top of
        // the step.
        void Step(float x, float y, string place, Tone tone)
        {
            var width = place == "1" ? 184 : 168;
            p.Body(Box(x, y, width, 160, 10), tone, outline: 4, depth: 6);
            p.Fill(Box(x + 9, y + 8, width - 18, 7, 3.5f), SKColors.White.WithAlpha(110));
            p.Text(place, x + width / 2, 118, 44, Tones.White with { Line = tone.Line });
        }
    }
}
