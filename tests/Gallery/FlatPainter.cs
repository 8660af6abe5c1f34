/*
 * Renders what the app's cameras see into a PNG file, on a Skia surface in memory. Save goes
 * through the cameras in turn, picks the batch renderers on their layers and hands each batch to
 * Paint, which draws its parts as textured triangles. Converted textures are kept in one
 * dictionary for the whole picture and released only after the file is written.
 */
using SkiaSharp;

namespace Gallery;

/// <summary>Paints the flat things that cameras see, without a window or a graphics card. Meshes are left out.</summary>
static class FlatPainter
{
    public static void Save(App app, string file)
    {
        var picture = app.State<Picture>();
        var info = new SKImageInfo((int)picture.ScreenSize.X, (int)picture.ScreenSize.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var images = new Dictionary<Texture, SKImage>();
        foreach (var camera in picture.Cameras)
        {
            // A camera that doesn't clear by colour paints over what the cameras before it left.
            if (camera.Clear == CameraClear.Color)
                surface.Canvas.Clear(Shade(camera.Background));
            // The shift binds tighter than the mask: a renderer on layer 5 is seen if bit 32 is
            // set.
            var flat = picture.Renderers.OfType<BatchRenderer>().Where(r => (camera.Mask & 1 << r.Object.Layer) != 0);
            // The sort is stable, so renderers of equal order keep their sequence. The array fixes
            // the list before painting begins.
            foreach (var renderer in flat.OrderBy(r => r.SortingOrder).ToArray())
                Paint(surface.Canvas, camera, renderer.Batch(camera), info.Height, images);
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
        foreach (var used in images.Values)
            used.Dispose();
    }

    static void Paint(SKCanvas canvas, Camera camera, VertexBatch batch, int height, Dictionary<Texture, SKImage> images)
    {
        var points = new SKPoint[batch.Vertices.Length];
        var colors = new SKColor[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var seen = camera.WorldToScreen(batch.Vertices[i].Position);
            // Screen heights grow upwards here and downwards in Skia: at a height of 1000, 200
            // becomes 800.
            points[i] = new(seen.X, height - seen.Y);
            colors[i] = Shade(batch.Vertices[i].Color);
        }
        foreach (var part in batch.Parts)
        {
            var (width, tall) = part.Texture is { } texture ? (texture.Width, texture.Height) : (1, 1);
            // The shader is addressed in pixels, not fractions: 0.5 on a texture 256 wide becomes
            // 128. Without a texture the size is 1 by 1.
            var uvs = new SKPoint[points.Length];
            for (var i = 0; i < uvs.Length; i++)
                uvs[i] = new(batch.Vertices[i].Uv.X * width, batch.Vertices[i].Uv.Y * tall);
            // Corners are numbered in 16 bits here, so each part brings only its own.
            var indices = batch.Indices.Slice(part.FirstIndex, part.IndexCount).ToArray();
            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles,
                [.. indices.Select(i => points[i])], [.. indices.Select(i => uvs[i])], [.. indices.Select(i => colors[i])]);
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            if (part.Texture != null)
                paint.Shader = ImageOf(part.Texture, images).ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // Red, green and blue all become the same weighted sum, and alpha stays. The weights
            // add up to 1, so white stays white and pure red turns into 0.3 grey.
            if (part.Shader == "grey")
                paint.ColorFilter = SKColorFilter.CreateColorMatrix([0.3f, 0.6f, 0.1f, 0, 0, 0.3f, 0.6f, 0.1f, 0, 0, 0.3f, 0.6f, 0.1f, 0, 0, 0, 0, 0, 1, 0]);
            canvas.Save();
            // An unset clip means no limit. Turning the heights over makes the upper edge, Max.Y,
            // the top of Skia's rectangle. Save and Restore keep the clip from reaching the next
            // part.
            if (part.Clip != default)
                canvas.ClipRect(new(part.Clip.X, height - part.Clip.Max.Y, part.Clip.Max.X, height - part.Clip.Y));
            // The corner colours are the destination of this blend: Dst keeps them alone where
            // there is no texture, Modulate multiplies them with the texture.
            canvas.DrawVertices(vertices, part.Texture == null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
            canvas.Restore();
        }
    }

    static SKImage ImageOf(Texture texture, Dictionary<Texture, SKImage> images)
    {
        if (images.TryGetValue(texture, out var image))
            return image;
        // Raw pixels are taken as they are, with alpha not multiplied in; a texture without them
        // is decoded from its PNG data.
        image = texture.Pixels is { } pixels
            ? SKImage.FromPixelCopy(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels)
            : SKImage.FromEncodedData(texture.Png);
        // Decodes right away, so later parts and cameras reuse finished pixels.
        return images[texture] = image.ToRasterImage(ensurePixelData: true);
    }

    static SKColor Shade(Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <summary>
    /// Clamped before the cast, so values out of range don't wrap: 1.2 gives 306 and becomes 255,
    /// 0.5 becomes 128.
    /// </summary>
    static byte Byte(float value) => (byte)Math.Clamp(MathF.Round(value * 255), 0, 255);
}
