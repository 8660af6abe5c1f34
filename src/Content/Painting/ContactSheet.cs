/*
 * Paints the chosen pictures into one PNG, where Write picks them and lays out a grid of square
 * cells, and Show fills each cell with a scaled picture and its name beneath.
 */
using SkiaSharp;

namespace Content.Painting;

/// <summary>All pictures side by side with their names, to look at them as one family.</summary>
internal static class ContactSheet
{
    const int Columns = 10, Cell = 190, Picture = 160, Caption = 12;

    /// <param name="words">Only pictures whose name holds one of these are shown; without any, all are.</param>
    public static void Write(string file, params string[] words)
    {
        // The match is case-sensitive.
        var pictures = Pictures.All.Values.Where(picture => words.Length == 0 || words.Any(picture.Name.Contains)).ToArray();
        // Rounds up, so that a partly filled last row has room: 23 pictures give 32 / 10 = 3 rows.
        var rows = (pictures.Length + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * Cell, rows * Cell));
        surface.Canvas.Clear(SKColor.Parse("#9DB9DE"));
        for (var i = 0; i < pictures.Length; i++)
            Show(surface.Canvas, pictures[i], i % Columns * Cell, i / Columns * Cell);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    static void Show(SKCanvas canvas, Artwork picture, float x, float y)
    {
        using var image = picture.Paint();
        // A design unit takes 1.25 pixels at any scale, so sizes stay comparable until the longer
        // side would pass 160: at scale 2, 200 pixels become 125, but 400 are held to 160.
        var size = Math.Min(1 / picture.Scale * 1.25f, Picture / (float)Math.Max(picture.Width, picture.Height));
        var (width, height) = (picture.Width * size, picture.Height * size);
        var left = x + (Cell - width) / 2;
        // Reaches y + 164 at most, which leaves the name's baseline at y + 182 clear.
        var top = y + (Picture - height) / 2 + 4;
        canvas.DrawImage(image, SKRect.Create(left, top, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        using var font = new SKFont(SKTypeface.FromData(SKData.CreateCopy(Fonts.Bold)), Caption);
        using var ink = new SKPaint { IsAntialias = true, Color = Tones.Outline };
        canvas.DrawText(picture.Name, x + Cell / 2f, y + Cell - 8, SKTextAlign.Center, font, ink);
    }
}
