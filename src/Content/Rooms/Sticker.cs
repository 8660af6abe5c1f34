/*
 * Turns a 3D shape into a sprite with a white rim and a shadow. The public Paint measures the
 * shape as seen through s_view and picks a scale that fits it into the square; the private one
 * draws it at that scale and returns the PNG that becomes the texture. Both must use the same
 * view, or centre and scale no longer fit.
 */
using SkiaSharp;

namespace Content.Rooms;

/// <summary>The picture of a thing, cut out with a white rim.</summary>
static class Sticker
{
    const int Size = 256, Fine = 3, Rim = 7;

    static readonly Matrix4x4 s_view = Matrix4x4.CreateRotationY(0.5f) * Matrix4x4.CreateRotationX(-0.45f);

    public static Sprite Paint(string name, Shape thing)
    {
        var bounds = thing.Transform(s_view).Bounds;
        // The longer side gets 256 - 28 = 228 pixels, which leaves 14 at either end for the rim
        // and its shadow.
        var scale = (Size - Rim * 4) / Math.Max(bounds.Size.X, bounds.Size.Y);
        var texture = new Recipe("Rooms/Sticker.cs", "Modelling/ModelPainter.cs").With(thing)
            .Make(name, () => Texture.FromPng(name, Size, Size, Paint(thing.ToMesh(name), bounds.Center, scale)));
        // Without the empty edges, or a flat thing would fill with colour long after its level has begun.
        var (width, height) = (MathF.Ceiling(bounds.Size.X * scale) + Rim * 4, MathF.Ceiling(bounds.Size.Y * scale) + Rim * 4);
        return new() { Name = name, _texture = texture, _area = new((Size - width) / 2, (Size - height) / 2, width, height) };
    }

    static byte[] Paint(Mesh mesh, Vector3 center, float scale)
    {
        // Drawn at three times the size, 768 pixels, and scaled down below, which smooths the
        // edges.
        var painter = new ModelPainter(Size * Fine);
        painter.Draw(mesh, s_view * Matrix4x4.CreateTranslation(-center) * Matrix4x4.CreateScale(scale * Fine), static (_, color) => color);
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var image = painter.Picture;
        // The filters work from the inside out: the picture turns white but keeps its alpha, grows
        // by 7 pixels, then gets a shadow. That pass has no colours of its own, so the picture is
        // drawn once more on top.
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var grown = SKImageFilter.CreateDilate(Rim, Rim, SKImageFilter.CreateColorFilter(white));
        using var shaded = SKImageFilter.CreateDropShadow(0, 3, 2, 2, new SKColor(0x501A2550), grown);
        using var rim = new SKPaint { ImageFilter = shaded };
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        surface.Canvas.DrawImage(image, SKRect.Create(Size, Size), smooth, rim);
        surface.Canvas.DrawImage(image, SKRect.Create(Size, Size), smooth);
        using var sticker = surface.Snapshot();
        using var png = sticker.Encode(SKEncodedImageFormat.Png, 90);
        return png.ToArray();
    }
}
