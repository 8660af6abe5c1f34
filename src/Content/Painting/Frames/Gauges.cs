/*
 * Paints the tracks, fillings, grooves and knobs of bars, switches and sliders, and lists the dial
 * next to them. All binds each name to a size and a painter; several names share one painter and
 * differ only in size or tone. The hollow parts are built alike: a pale copy a little lower, the
 * dark shape over it, then an inner shade.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>Bars, switches and sliders.</summary>
internal static class Gauges
{
    public static IEnumerable<Artwork> All() =>
    [
        new("bar-track", 60, 46, Track, new(25, 23, 25, 21)),
        .. new (string Name, Tone Tone)[]
            {
                ("green", Tones.Green), ("blue", Tones.Blue), ("yellow", Tones.Yellow), ("orange", Tones.Orange),
                ("purple", Tones.Purple), ("pink", Tones.Pink),
            }.Select(c => new Artwork($"bar-fill-{c.Name}", 44, 32, p => Filling(p, c.Tone), new(17, 15, 17, 15))),
        new("toggle-on", 104, 58, p => Groove(p, Tones.Green)),
        new("toggle-off", 104, 58, p => Groove(p, Tones.Grey)),
        new("toggle-knob", 56, 60, Knob),
        new("slider-track", 40, 26, p => Groove(p, Tones.Steel), new(16, 13, 16, 11)),
        new("slider-fill", 40, 26, p => Groove(p, Tones.Blue), new(16, 13, 16, 11)),
        new("slider-knob", 56, 60, Knob),
        new("scroll-track", 16, 40, p => p.Fill(Box(2, 2, 12, 36, 6), SKColor.Parse("#8FB0DB").WithAlpha(110)), new(7, 12, 7, 12)),
        new("scroll-handle", 16, 40, p => p.Body(Box(3, 3, 10, 34, 5), Tones.Blue, outline: 1.5f, depth: 0), new(7, 12, 7, 12)),
        new("resource-bar", 80, 58, Resource, new(30, 29, 30, 27)),
        new("dial", Dial.Width, Dial.Height, Dial.Paint),
        new("dial-pointer", 84, 84, Dial.PaintPointer),
        new("dot-on", 24, 24, p => p.Body(Circle(12, 11, 8), Tones.Yellow, outline: 2.5f, depth: 2)),
        new("dot-off", 24, 24, p => p.Body(Circle(12, 11, 8), Tones.Grey, outline: 2.5f, depth: 2)),
    ];

    static void Track(Painter p)
    {
        // The corner of 18 is half the height of 36 that a picture 46 high leaves, so the ends are
        // half circles; another height needs another corner.
        var shape = Box(4, 4, p.Width - 8, p.Height - 10, 18);
        p.Fill(shape.Moved(0, 2.5f), SKColors.White.WithAlpha(110));
        p.Fill(shape, SKColor.Parse("#1F3264"), SKColor.Parse("#324B87"));
        p.Sink(shape, SKColor.Parse("#0C1636").WithAlpha(170), 5);
        using (p.Inside(shape))
            p.Line(shape, SKColor.Parse("#16234C"), 5);
    }

    static void Filling(Painter p, Tone tone)
    {
        // Here too the corner is half the height: 32 - 4 = 28, and 14 is its half.
        var shape = Box(2, 2, p.Width - 4, p.Height - 4, 14);
        p.Fill(shape, tone.Light, tone.Base, tone.Base, tone.Deep);
        // The clip keeps only the inner half of the line, so the filling does not grow beyond its
        // shape.
        using (p.Inside(shape))
            p.Line(shape, tone.Deep.WithAlpha(150), 3);
        p.Fill(Box(9, 5.5f, p.Width - 18, 8, 4), SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(70));
    }

    static void Groove(Painter p, Tone tone)
    {
        // The corner follows from the height, so one painter serves both sizes: a switch 58 high
        // gets 24, a slider track 26 high gets 8.
        var shape = Box(4, 4, p.Width - 8, p.Height - 10, (p.Height - 10) / 2);
        p.Fill(shape.Moved(0, 2), SKColors.White.WithAlpha(120));
        p.Line(shape, tone.Line, 5);
        // The tones run from deep to light, the reverse of Filling, which makes the shape look
        // hollow instead of raised.
        p.Fill(shape, tone.Deep, tone.Base, tone.Light);
        p.Sink(shape, tone.Line.WithAlpha(150), p.Height * 0.09f);
    }

    static void Knob(Painter p)
    {
        // The circle has fixed numbers and ignores the picture's size, so both knobs must stay 56
        // by 60.
        var shape = Circle(28, 27, 22);
        p.Shadow(shape, drop: 3, blur: 2, strength: 0.4f);
        p.Body(shape, Tones.White, outline: 3.5f, depth: 5);
    }

    static void Resource(Painter p)
    {
        var shape = Box(5, 6, p.Width - 10, p.Height - 14, 22);
        // The colours laid over this copy are translucent, so it shows through them as well as
        // along the lower edge.
        p.Fill(shape.Moved(0, 2), SKColors.White.WithAlpha(60));
        p.Fill(shape, SKColor.Parse("#1B2C60").WithAlpha(215), SKColor.Parse("#2B4382").WithAlpha(215));
        p.Sink(shape, SKColor.Parse("#0A1430").WithAlpha(140), 4);
        using (p.Inside(shape))
            p.Line(shape, SKColor.Parse("#0E1A40").WithAlpha(190), 5);
    }
}
