using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// The marks that every picture is made of. Light falls softly from above: a body is brightest at its top, has a
/// bright rim there, a darker lip below, and one outline in a dark shade of its own colour.
/// </summary>
internal sealed class Painter(SKCanvas canvas, float width, float height)
{
    const float UsualOutline = 4.5f;

    public float Width => width;
    public float Height => height;

    /// <summary>A solid, rounded thing: the mark that most pictures consist of.</summary>
    public void Body(SKPath shape, Tone tone, float outline = UsualOutline, float depth = 5)
    {
        if (outline > 0)
            Line(shape, tone.Line, outline * 2);
        Fill(shape, tone.Light, tone.Base, tone.Base, tone.Deep);
        if (depth <= 0)
            return;
        using (Inside(shape))
        {
            Blurred(Hollow(shape, 0, -depth), tone.Deep.WithAlpha(230), depth * 0.22f);
            Blurred(Hollow(shape, 0, depth * 0.5f), SKColors.White.WithAlpha(150), depth * 0.16f);
        }
    }

    public void Fill(SKPath shape, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Fills from the top of the shape to its bottom, the colours evenly spread.</summary>
    public void Fill(SKPath shape, params ReadOnlySpan<SKColor> colors)
    {
        var bounds = shape.Bounds;
        using var gradient = SKShader.CreateLinearGradient(
            new(0, bounds.Top), new(0, bounds.Bottom), colors.ToArray(), SKShaderTileMode.Clamp);
        Shade(shape, gradient);
    }

    /// <summary>Fills from a point outwards.</summary>
    public void FillRound(SKPath shape, float x, float y, float radius, params ReadOnlySpan<SKColor> colors)
    {
        using var gradient = SKShader.CreateRadialGradient(new(x, y), radius, colors.ToArray(), SKShaderTileMode.Clamp);
        Shade(shape, gradient);
    }

    public void Line(SKPath shape, SKColor color, float thickness)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = thickness,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A small bright spot, as a lamp leaves on something polished.</summary>
    public void Spark(float x, float y, float radiusX, float radiusY, float degrees = -35, float strength = 0.9f) =>
        Fill(Shapes.Oval(x, y, radiusX, radiusY).Turned(degrees, x, y), SKColors.White.WithAlpha(Alpha(strength)));

    public void Shadow(SKPath shape, float drop = 4, float blur = 4, float strength = 0.3f) =>
        Blurred(shape.Moved(0, drop), Tones.Outline.WithAlpha(Alpha(strength)), blur);

    public void Glow(SKPath shape, SKColor color, float blur) => Blurred(shape, color, blur);

    /// <summary>A torn edge along a line, where something is painted already.</summary>
    public void Torn(SKPath line, SKColor color)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = 11, StrokeJoin = SKStrokeJoin.Round, BlendMode = SKBlendMode.SrcATop,
        };
        canvas.DrawPath(line, paint);
    }

    /// <summary>Shade along the inner top edge: the shape becomes a hollow.</summary>
    public void Sink(SKPath shape, SKColor color, float depth)
    {
        using (Inside(shape))
            Blurred(Hollow(shape, 0, depth), color, depth * 0.5f);
    }

    public void Text(string text, float x, float y, float size, Tone tone, float outline = UsualOutline, float depth = 3)
    {
        using var font = new SKFont(Fonts.Headline, size);
        Body(font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y)), tone, outline, depth);
    }

    /// <summary>Streaks and clouds of one colour that go on seamlessly past the far edge; a lower number stretches them.</summary>
    public void Noise(SKPath shape, float acrossX, float acrossY, SKColor color)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(acrossX, acrossY, 3, 4, new SKSizeI((int)width, (int)height));
        using var tint = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, color.Red / 255f,
            0, 0, 0, 0, color.Green / 255f,
            0, 0, 0, 0, color.Blue / 255f,
            color.Alpha / 255f * 2.4f, 0, 0, 0, color.Alpha / 255f * -0.8f,
        ]);
        using var paint = new SKPaint { Shader = noise, ColorFilter = tint };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Until disposed, only marks inside the shape show.</summary>
    public Scope Inside(SKPath shape)
    {
        var scope = new Scope(canvas);
        canvas.ClipPath(shape, antialias: true);
        return scope;
    }

    /// <summary>Until disposed, marks are moved, then turned and sized around the new origin.</summary>
    public Scope At(float x, float y, float size = 1, float degrees = 0)
    {
        var scope = new Scope(canvas);
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(size);
        return scope;
    }

    /// <summary>Until disposed, marks gather on a sheet of their own that is laid down with this strength.</summary>
    public Scope Faded(float strength)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(Alpha(strength)) };
        return new Scope(canvas, paint);
    }

    /// <summary>Until disposed, marks gather on a sheet of their own that throws one soft shadow.</summary>
    public Scope Lifted(float drop = 3, float blur = 1.6f, float strength = 0.35f)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, drop, blur, blur, Tones.Outline.WithAlpha(Alpha(strength)));
        using var paint = new SKPaint { ImageFilter = shadow };
        return new Scope(canvas, paint);
    }

    void Shade(SKPath shape, SKShader shader)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = shader, IsDither = true };
        canvas.DrawPath(shape, paint);
    }

    void Blurred(SKPath shape, SKColor color, float blur)
    {
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = soft };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>All around the shape, but not the shape itself once it is moved: its blurred edge is an inner shade.</summary>
    static SKPath Hollow(SKPath shape, float x, float y)
    {
        var around = shape.Bounds;
        around.Inflate(40, 40);
        return Shapes.Box(around.Left, around.Top, around.Width, around.Height).Without(shape.Moved(x, y));
    }

    static byte Alpha(float strength) => (byte)Math.Clamp(strength * 255, 0, 255);

    /// <summary>Puts the canvas back as it was.</summary>
    internal readonly struct Scope : IDisposable
    {
        readonly SKCanvas _canvas;
        readonly int _level;

        internal Scope(SKCanvas canvas, SKPaint? sheet = null)
        {
            _canvas = canvas;
            _level = sheet is null ? canvas.Save() : canvas.SaveLayer(sheet);
        }

        public void Dispose() => _canvas.RestoreToCount(_level);
    }
}
