using SkiaSharp;

namespace Content;

/// <summary>Draws models side by side, lit like in the game, to judge their shapes without starting it.</summary>
static class ModelSheet
{
    const int Columns = 6;
    const int Fine = 2;

    static readonly Matrix4x4 View = Matrix4x4.CreateRotationY(0.45f) * Matrix4x4.CreateRotationX(-0.6f);
    static readonly Color[] PartColors = [Color.Hex("FF6B5E"), Color.Hex("5E9BFF"), Color.Hex("FFD04A"), Color.Hex("6CD97E")];

    /// <summary>Draws the models whose names contain one of the words; all without words. A few are drawn larger.</summary>
    public static void Write(string path, params string[] words) =>
        Write(path, [.. Models.All.Names.Where(name => words.Length == 0 || words.Any(name.Contains)).Select(name => Models.All[name])]);

    public static void Write(string path, IReadOnlyList<Mesh> all)
    {
        var columns = all.Count > Columns ? Columns : Math.Min(all.Count, Columns / 2);
        var tile = 1536 / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * tile, (all.Count + columns - 1) / columns * tile));
        surface.Canvas.Clear(new SKColor(0xFFB9C9DD));
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (var i = 0; i < all.Count; i++)
        {
            var (x, y) = (i % columns * tile, i / columns * tile);
            using var picture = Draw(all[i], tile * Fine);
            surface.Canvas.DrawImage(picture, SKRect.Create(x, y, tile, tile), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            surface.Canvas.DrawText($"{all[i].Name}  {all[i].Triangles.Length / 3}", x + 8, y + tile - 8, SKTextAlign.Left, font, ink);
        }
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    static SKImage Draw(Mesh mesh, int size)
    {
        var painter = new ModelPainter(size);
        painter.Draw(mesh, Matrix4x4.CreateTranslation(-mesh.Bounds.Center) * View * Matrix4x4.CreateScale(size * 0.8f / mesh.Bounds.Size.Length()), Tint);
        return painter.Picture;
    }

    /// <summary>Grey tones are meant to be tinted by the material, so the sheet tints them; painted parts keep their colour.</summary>
    static Color Tint(int part, Color color) =>
        Math.Abs(color.R - color.G) + Math.Abs(color.G - color.B) < 0.01f ? color * PartColors[part % PartColors.Length] : color;
}
