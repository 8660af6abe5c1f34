/*
 * Paints the glossy buttons in three shapes, each in eight colours. All pairs the shared colour
 * table with the sizes and gives each picture a callback; Press does the drawing once that
 * callback runs. Later layers cover earlier ones, so the order of the calls in Press is part of
 * the look.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Things to press: a glossy face on a thick, darker edge.</summary>
internal static class Buttons
{
    /// <summary>
    /// One more entry here yields three more pictures, as All walks the table once for each shape.
    /// </summary>
    static readonly (string Name, Tone Tone)[] s_colors =
    [
        ("green", Tones.Green), ("blue", Tones.Blue), ("yellow", Tones.Yellow), ("orange", Tones.Orange),
        ("red", Tones.Red), ("purple", Tones.Purple), ("pink", Tones.Pink), ("grey", Tones.Grey),
    ];

    public static IEnumerable<Artwork> All() =>
    [
        .. s_colors.Select(c => new Artwork($"button-{c.Name}", 100, 104, p => Press(p, c.Tone, corner: 30, lip: 11), new(38, 48, 38, 40))),
        .. s_colors.Select(c => new Artwork($"button-small-{c.Name}", 64, 66, p => Press(p, c.Tone, corner: 18, lip: 7), new(25, 31, 25, 26))),
        .. s_colors.Select(c => new Artwork($"button-round-{c.Name}", 100, 106, p => Press(p, c.Tone, corner: 46, lip: 9))),
    ];

    static void Press(Painter p, Tone tone, float corner, float lip)
    {
        var (left, top, width, height) = (5f, 5f, p.Width - 10, p.Height - 12);
        var whole = Box(left, top, width, height, corner);
        // The lip is what the face leaves free at the foot: in a picture 104 high with lip 11, the
        // whole is 92 high and the face 81.
        var face = Box(left, top, width, height - lip, corner, corner - lip * 0.2f);

        p.Shadow(whole, drop: 3.5f, blur: 2, strength: 0.35f);
        // Drawn before the fills, which hide the inner half of the line.
        p.Line(whole, tone.Line, 8);
        p.Fill(whole, tone.Deep, tone.Deep, Tone.Mix(tone.Deep, tone.Line, 0.35f));
        p.Fill(face, tone.Light, tone.Base, tone.Base, Tone.Mix(tone.Base, tone.Deep, 0.25f));
        using (p.Inside(face))
        {
            p.Line(face.Moved(0, 1.2f), SKColors.White.WithAlpha(130), 4);
            p.Line(face, SKColors.White.WithAlpha(50), 3);
        }
        var sheen = Box(left + corner * 0.32f, top + 5.5f, width - corner * 0.64f, (height - lip) * 0.36f, corner * 0.62f, corner * 0.4f);
        p.Fill(sheen, SKColors.White.WithAlpha(125), SKColors.White.WithAlpha(35));
    }
}
