/*
 * Paints the title picture, a single artwork of 640 by 404. Bend turns each of two lines into
 * letter outlines along an arch and marks the round letter, whose outline becomes a plain circle.
 * Paint joins all outlines into one silhouette for the shadow and the rims, then goes over the
 * letters again to colour them one by one, with a screw in place of the marked one.
 */
using SkiaSharp;
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>The name of the game as it greets the player; its round letter is a screw.</summary>
internal static class Title
{
    const char Round = 'o';

    /// <summary>As it is painted in its full size.</summary>
    const float ScrewRadius = 52f;

    public static IEnumerable<Artwork> All() => [new("title", 640, 404, Paint)];

    static void Paint(Painter p)
    {
        // The array runs Bend just once; as a lazy sequence it would measure and build the letters
        // anew for both the silhouette and the loop.
        var letters = Bend("Toys", 320, 168, 178, -5).Concat(Bend("& Screws", 318, 306, 126, -5)).ToArray();
        var all = letters.Select(letter => letter.Shape).Aggregate((a, b) => a.With(b));

        // From here the layers narrow from 17 to 12 to 6, so each leaves a rim of the one beneath
        // it showing.
        p.Shadow(all.Grown(17), drop: 9, blur: 5, strength: 0.45f);
        p.Fill(all.Grown(17), SKColor.Parse("#17255C"));
        p.Fill(all.Grown(12), Tones.Blue.Light, Tones.Blue.Base, Tones.Navy.Base);
        p.Fill(all.Grown(6).Moved(0, 5), SKColor.Parse("#17255C"));

        var paints = new[] { Tones.Yellow, Tones.Pink, Tones.Green, Tones.Sky, Tones.Orange };
        for (var i = 0; i < letters.Length; i++)
        {
            // A screw uses up its index too: in "Toys" the T is yellow, pink is passed over at the
            // o, and the y is green.
            var letter = letters[i];
            if (letter.IsScrew)
            {
                // The last number is a scale: a circle 104 wide has half a width of 52 and gives
                // 1.
                Boosters.Screw(p, letter.Shape.Bounds.MidX, letter.Shape.Bounds.MidY, letter.Shape.Bounds.Width / 2 / ScrewRadius, Tones.Red);
                continue;
            }
            p.Body(letter.Shape, paints[i % paints.Length], outline: 5, depth: 8);
            p.Fill(letter.Shape.Shrunk(6).Within(Box(0, letter.Shape.Bounds.Top, 640, letter.Shape.Bounds.Height * 0.42f)), SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(20));
        }
    }

    readonly record struct Letter(SKPath Shape, bool IsScrew);

    /// <summary>Sets the letters side by side on a gentle arch; x is the middle of the line.</summary>
    static IEnumerable<Letter> Bend(string text, float x, float y, float size, float tightness)
    {
        using var font = new SKFont(Fonts.Headline, size);
        var wide = text.Sum(c => font.MeasureText(c.ToString()) + tightness);
        var left = x - wide / 2;
        foreach (var c in text)
        {
            var advance = font.MeasureText(c.ToString()) + tightness;
            // Runs from -1 at the left end of the line to 1 at the right, 0 being the middle.
            var side = (left + advance / 2 - x) / (wide / 2);
            if (c != ' ')
            {
                // The square lowers both ends alike, while the turn keeps its sign and leans them
                // outwards. At a size of 178 a side of 0.5 gives 3 degrees and a drop of about
                // 5.8.
                var (turn, drop) = (side * 6, side * side * size * 0.13f);
                var shape = font.GetTextPath(c.ToString(), new SKPoint(left, y + drop)).Turned(turn, left + advance / 2, y);
                var isRound = c == Round;
                yield return new(isRound ? Circle(shape.Bounds.MidX, shape.Bounds.MidY, shape.Bounds.Width / 2) : shape, isRound);
            }
            // Spaces get no letter but still move the pen.
            left += advance;
        }
    }
}
