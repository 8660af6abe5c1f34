using System.Security.Cryptography;
using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// A picture that paints itself when it is asked for. Sizes and border are in pixels;
/// <see cref="Scale"/> says how many of them make one unit of the 750 wide design.
/// </summary>
internal sealed class Artwork
{
    readonly Action<Painter> _paint;

    /// <param name="border">Edges that keep their size when stretched, in design units: left, bottom, right, top.</param>
    public Artwork(string name, float width, float height, Action<Painter> paint, Vector4 border = default, float scale = 2, bool repeats = false)
    {
        Name = name;
        Width = (int)MathF.Ceiling(width * scale);
        Height = (int)MathF.Ceiling(height * scale);
        Border = border * scale;
        Scale = scale;
        Repeats = repeats;
        _paint = paint;
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    public float Scale { get; }
    public float PixelsPerUnit => 100 * Scale;
    public bool Repeats { get; }

    public SKImage Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        PaintOn(surface.Canvas);
        return surface.Snapshot();
    }

    public byte[] ToPng()
    {
        using var image = Paint();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>
    /// Changes with every mark of the picture, at a fraction of the time it takes to paint it:
    /// whoever keeps painted pictures sees from it which ones are out of date.
    /// </summary>
    public string Fingerprint()
    {
        using var recorder = new SKPictureRecorder();
        PaintOn(recorder.BeginRecording(new SKRect(0, 0, Width, Height)));
        using var marks = recorder.EndRecording();
        using var data = marks.Serialize();
        return Convert.ToHexString(SHA256.HashData(data.AsSpan()), 0, 16);
    }

    void PaintOn(SKCanvas canvas)
    {
        canvas.Scale(Scale);
        _paint(new Painter(canvas, Width / Scale, Height / Scale));
    }
}
