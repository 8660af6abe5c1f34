/*
 * Paints the frames that hold a shop's goods and the striped awning above them. Offer builds a
 * whole Artwork, name and margins included, from a tone for the face and one for the rim. Awning
 * lays two stripes with a local function and shades both at the end.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>What a shop is built of: bright frames for its goods, and the awning over them.</summary>
internal static class Stalls
{
    /// <summary>
    /// The awning is two stripes wide, and half a stripe is the radius of its round ends, so both
    /// follow this number.
    /// </summary>
    const float Stripe = 62;

    public static IEnumerable<Artwork> All() =>
    [
        Offer("gold", Tones.Orange, Tones.Yellow),
        Offer("purple", Tones.Purple, Tones.Pink),
        Offer("blue", Tones.Blue, Tones.Sky),
        Offer("green", Tones.Leaf, Tones.Green),
        Offer("pink", Tones.Pink, Tones.Cream),
        Offer("navy", Tones.Navy, Tones.Steel),
        new("awning", Stripe * 2, 130, Awning),
    ];

    static Artwork Offer(string name, Tone tone, Tone rim) => new($"offer-{name}", 120, 130, p =>
    {
        var whole = Box(7, 6, p.Width - 14, p.Height - 20, 36);
        // The face ends at 104 and the whole at 116 in a picture 130 high; the lowest 7 of that
        // gap become the deep edge.
        var face = Box(15, 14, p.Width - 30, p.Height - 40, 29);
        p.Shadow(whole, drop: 5, blur: 3, strength: 0.35f);
        p.Line(whole, tone.Line, 7);
        p.Fill(whole, Tone.Mix(rim.Light, SKColors.White, 0.5f), rim.Light, rim.Base);
        using (p.Inside(whole))
            p.Fill(Box(0, 0, p.Width, p.Height).Without(whole.Moved(0, -7)), tone.Deep);
        p.Line(face, Tone.Mix(tone.Deep, tone.Line, 0.4f), 4);
        p.Fill(face, tone.Light, tone.Base, tone.Base, tone.Deep);
        p.Fill(Box(25, 18, p.Width - 50, 16, 8), SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(10));
    }, new(48, 50, 48, 46));

    /// <summary>A red and a white stripe, to be laid side by side.</summary>
    static void Awning(Painter p)
    {
        Lay(0, Tones.Red);
        // It borrows the red stripe's line, so that both stripes have the same edge.
        Lay(Stripe, new(SKColors.White, SKColor.Parse("#FFF7EC"), SKColor.Parse("#EBD3C4"), Tones.Red.Line));
        // Comes after both stripes, so that one shade runs across them.
        p.Fill(Box(0, 0, p.Width, 20), Tones.Outline.WithAlpha(70), Tones.Outline.WithAlpha(0));

        void Lay(float x, Tone tone)
        {
            // The cloth starts 40 above the picture, which hides its upper edge; it ends at 116
            // and leaves 14 for the shadow.
            var cloth = Box(x, -40, Stripe, 156, 0, Stripe / 2);
            p.Shadow(cloth, drop: 5, blur: 2.5f, strength: 0.3f);
            p.Fill(cloth, tone.Base, tone.Base, tone.Base, tone.Light, tone.Base, tone.Deep);
            using (p.Inside(cloth))
                p.Line(cloth, tone.Deep, 5);
            // Follows the round end 1.5 inside its edge, so the line stays within its own stripe.
            p.Line(Bow(x + Stripe / 2, 116 - Stripe / 2, Stripe / 2 - 1.5f, 0, 180, 0.5f), Tones.Red.Line, 2.5f);
        }
    }
}
