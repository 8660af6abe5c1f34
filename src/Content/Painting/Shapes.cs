/*
 * Makes and reshapes Skia paths for the painted pictures. The makers go through Build, Poly or
 * Draw, and lines, rings and bows are then traced with a pen to give them an area. The reshaping
 * methods are extensions that chain: growing and shrinking trace the outline and join it to the
 * shape or cut it away, while moving, sizing, mirroring and turning run a matrix through Changed.
 * As sizing works from the origin, the order in a chain matters.
 */
using SkiaSharp;

namespace Content.Painting;

/// <summary>Outlines to paint, in design units with y downwards. Every call gives a new shape and leaves the old one alone.</summary>
internal static class Shapes
{
    public static SKPath Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float radiusX, float radiusY) =>
        Build(path => path.AddOval(new(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));

    public static SKPath Box(float x, float y, float width, float height, float corner = 0) =>
        Build(path => path.AddRoundRect(SKRect.Create(x, y, width, height), corner, corner));

    /// <summary>A box with its own rounding at the top and at the bottom.</summary>
    public static SKPath Box(float x, float y, float width, float height, float top, float bottom)
    {
        using var box = new SKRoundRect();
        // Skia takes the radii clockwise from the upper left, so the first two belong to the top
        // and the last two to the bottom.
        box.SetRectRadii(SKRect.Create(x, y, width, height), [new(top, top), new(top, top), new(bottom, bottom), new(bottom, bottom)]);
        return Build(path => path.AddRoundRect(box));
    }

    /// <summary>Straight edges through the points, the corners rounded.</summary>
    public static SKPath Poly(float corner, params ReadOnlySpan<(float X, float Y)> points)
    {
        var builder = new SKPathBuilder();
        // At least one point is needed, as the path starts at the first.
        builder.MoveTo(points[0].X, points[0].Y);
        foreach (var (x, y) in points[1..])
            builder.LineTo(x, y);
        // Closing adds the last edge and makes the start a corner like the others, so that it is
        // rounded too.
        builder.Close();
        return builder.Detach().Soften(corner);
    }

    public static SKPath Star(float x, float y, float radius, float inner = 0.5f, int tips = 5, float corner = 0)
    {
        // Two points for each tip: the tip itself and the notch after it.
        Span<(float, float)> points = stackalloc (float, float)[tips * 2];
        for (var i = 0; i < points.Length; i++)
        {
            // The angle starts at the top and grows clockwise. With five tips a step is 36
            // degrees, so even points are tips at the full radius and odd ones are notches at the
            // radius times inner.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / tips);
            var reach = i % 2 == 0 ? radius : radius * inner;
            points[i] = (x + sin * reach, y - cos * reach);
        }
        return Poly(corner, points);
    }

    /// <summary>A heart that fills a square of twice the radius.</summary>
    public static SKPath Heart(float x, float y, float radius) =>
        Draw("M0 .92 C-.2 .8 -1 .3 -1 -.3 C-1 -.66 -.74 -.9 -.46 -.9 C-.24 -.9 -.08 -.78 0 -.6 C.08 -.78 .24 -.9 .46 -.9 C.74 -.9 1 -.66 1 -.3 C1 .3 .2 .8 0 .92 Z")
            .Sized(radius).Moved(x, y);

    /// <summary>A shape from path data ("M0 0 L10 10 Z").</summary>
    public static SKPath Draw(string data) =>
        SKPath.ParseSvgPathData(data) ?? throw new FormatException($"'{data}' is no path.");

    /// <summary>A thick line with round ends along path data.</summary>
    public static SKPath Pen(float width, string data) => Draw(data).Traced(width);

    /// <summary>
    /// The round ends reach half the width beyond both points: from 0 to 100 with a width of 20 it
    /// covers -10 to 110.
    /// </summary>
    public static SKPath Bar(float x1, float y1, float x2, float y2, float width) =>
        Build(path => { path.MoveTo(x1, y1); path.LineTo(x2, y2); }).Traced(width);

    /// <summary>
    /// The radius runs to the middle of the line: 50 with a width of 10 covers 45 to 55.
    /// </summary>
    public static SKPath Ring(float x, float y, float radius, float width) => Circle(x, y, radius).Traced(width);

    /// <summary>A thick bow; 0 degrees point right and the angle grows clockwise.</summary>
    public static SKPath Bow(float x, float y, float radius, float start, float sweep, float width) =>
        Build(path => path.AddArc(new(x - radius, y - radius, x + radius, y + radius), start, sweep)).Traced(width);

    /// <summary>What a round pen of this width leaves when it follows the outline.</summary>
    public static SKPath Traced(this SKPath shape, float width)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // The scale of 8 asks Skia for finer curves than its default. Simplify then resolves the
        // overlaps a stroke makes with itself, leaving a plain area to combine with others.
        return pen.GetFillPath(shape, 8f)!.Simplify() ?? shape;
    }

    public static SKPath Soften(this SKPath shape, float corner)
    {
        // Without rounding the same path comes back, not a copy.
        if (corner <= 0)
            return shape;
        using var rounding = SKPathEffect.CreateCorner(corner);
        using var paint = new SKPaint { PathEffect = rounding };
        // The paint keeps its fill style, so only the corner effect changes the path and no stroke
        // is added.
        return paint.GetFillPath(shape, 8f) ?? shape;
    }

    /// <summary>
    /// The pen is centred on the outline, so only half its width lies outside. Growing by 17 traces
    /// with 34, and the round joins soften the outer corners.
    /// </summary>
    public static SKPath Grown(this SKPath shape, float by) => shape.With(shape.Traced(by * 2));
    /// <summary>
    /// Takes away the inner half of the traced line; parts thinner than twice the amount vanish.
    /// </summary>
    public static SKPath Shrunk(this SKPath shape, float by) => shape.Without(shape.Traced(by * 2));

    public static SKPath With(this SKPath shape, SKPath other) => Combine(shape, other, SKPathOp.Union);
    public static SKPath Without(this SKPath shape, SKPath other) => Combine(shape, other, SKPathOp.Difference);
    public static SKPath Within(this SKPath shape, SKPath other) => Combine(shape, other, SKPathOp.Intersect);

    /// <summary>
    /// Positive y moves down.
    /// </summary>
    public static SKPath Moved(this SKPath shape, float x, float y) => Changed(shape, SKMatrix.CreateTranslation(x, y));
    /// <summary>
    /// Scales from the origin, so a shape drawn around 0, 0 is sized first and moved afterwards, as
    /// Heart does. The other way round its position would be scaled as well.
    /// </summary>
    public static SKPath Sized(this SKPath shape, float by) => Changed(shape, SKMatrix.CreateScale(by, by));
    /// <summary>
    /// The axis is an upright line at that x: with an axis of 100 a point at 30 lands at 170.
    /// </summary>
    public static SKPath Mirrored(this SKPath shape, float axis) => Changed(shape, SKMatrix.CreateScale(-1, 1, axis, 0));
    public static SKPath Turned(this SKPath shape, float degrees, float x, float y) =>
        Changed(shape, SKMatrix.CreateRotationDegrees(degrees, x, y));

    static SKPath Changed(SKPath shape, SKMatrix change)
    {
        var changed = new SKPath();
        shape.Transform(in change, changed);
        return changed;
    }

    /// <summary>
    /// If Skia can't work out the result, the first shape is returned as it was.
    /// </summary>
    static SKPath Combine(SKPath one, SKPath other, SKPathOp how) => one.Op(other, how) ?? one;

    /// <summary>
    /// The detached path stands on its own, so it outlives the builder that is disposed here.
    /// </summary>
    static SKPath Build(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }
}
