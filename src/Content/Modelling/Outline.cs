using Clipper2Lib;

namespace Content;

/// <summary>
/// A flat area, possibly with holes, in the plane of a board seen from the front: x right, y up.
/// Areas are joined with +, cut with − and overlapped with &amp;.
/// </summary>
public sealed class Outline
{
    const double Grid = 1 << 18;

    // Edges of the area turn anticlockwise, edges of holes clockwise: the area always lies on the left.
    readonly Vector2[][] _loops;

    Outline(Vector2[][] loops) => _loops = loops;

    internal IReadOnlyList<Vector2[]> Loops => _loops;

    public static Outline Rectangle(float width, float height, float corner = 0) =>
        Polygon(corner, new(-width / 2, -height / 2), new(width / 2, -height / 2), new(width / 2, height / 2), new(-width / 2, height / 2));

    public static Outline Square(float size, float corner = 0) => Rectangle(size, size, corner);

    public static Outline Circle(float radius) => Ellipse(radius * 2, radius * 2);

    public static Outline Ellipse(float width, float height) =>
        Curve(Math.Clamp((int)(28 + 6 * Math.Max(width, height)), 28, 72) / 4 * 4, t => new(MathF.Cos(t * MathF.Tau) * width / 2, MathF.Sin(t * MathF.Tau) * height / 2));

    /// <summary>Any corners in order, each rounded by <paramref name="corner"/>.</summary>
    public static Outline Polygon(float corner, params Vector2[] points) => Clean([Corners.Round(points, corner, closed: true)]);

    /// <summary>A triangle, pentagon, hexagon… standing on a side.</summary>
    public static Outline Regular(int sides, float radius, float corner = 0) =>
        Polygon(corner, [.. Enumerable.Range(0, sides).Select(i => OnCircle(radius, 360f * i / sides - 90 + 180f / sides))]);

    /// <summary>A star with one tip up.</summary>
    public static Outline Star(int tips, float radius, float innerRadius, float corner = 0) =>
        Polygon(corner, [.. Enumerable.Range(0, tips * 2).Select(i => OnCircle(i % 2 == 0 ? radius : innerRadius, 180f * i / tips + 90))]);

    public static Outline Heart(float size) => Curve(56, t =>
    {
        var (sin, cos) = MathF.SinCos(t * MathF.Tau);
        var y = 13 * cos - 5 * MathF.Cos(2 * t * MathF.Tau) - 2 * MathF.Cos(3 * t * MathF.Tau) - MathF.Cos(4 * t * MathF.Tau);
        return new Vector2(16 * sin * sin * sin, y + 2.5f) * (size / 32);
    });

    public static Outline Ring(float radius, float innerRadius) => Circle(radius) - Circle(innerRadius);

    /// <summary>A bow with round ends; degrees run anticlockwise from the right.</summary>
    public static Outline Arc(float radius, float width, float from, float to)
    {
        var steps = Math.Max(2, (int)MathF.Ceiling(Math.Abs(to - from) / 9));
        return Line(width, [.. Enumerable.Range(0, steps + 1).Select(i => OnCircle(radius, from + (to - from) * i / steps))]);
    }

    /// <summary>A stroke with round ends and joints.</summary>
    public static Outline Line(float width, params Vector2[] points) =>
        From(Clipper.InflatePaths([ToPath(points)], width / 2 * Grid, JoinType.Round, EndType.Round, 2, Tolerance(width / 2)));

    /// <summary>A closed curve; <paramref name="point"/> gets 0 to 1.</summary>
    public static Outline Curve(int steps, Func<float, Vector2> point) =>
        Clean([[.. Enumerable.Range(0, steps).Select(i => point(i / (float)steps))]]);

    public static Outline operator +(Outline a, Outline b) => Combine(ClipType.Union, a, b);
    public static Outline operator -(Outline a, Outline b) => Combine(ClipType.Difference, a, b);
    public static Outline operator &(Outline a, Outline b) => Combine(ClipType.Intersection, a, b);

    /// <summary>Cuts a round hole.</summary>
    public Outline Hole(float x, float y, float radius) => this - Circle(radius).Move(x, y);

    public Outline Move(float x, float y) => Map(point => point + new Vector2(x, y));
    public Outline Turn(float degrees) => Map(point => Corners.Turned(point, degrees * MathF.PI / 180));
    public Outline Scale(float factor) => Scale(factor, factor);
    public Outline Scale(float x, float y) => Map(point => point * new Vector2(x, y));

    /// <summary>Left becomes right.</summary>
    public Outline Mirror() => Scale(-1, 1);

    /// <summary>This and its mirror image.</summary>
    public Outline Both() => this + Mirror();

    /// <summary>Copies of this at each of these places.</summary>
    public Outline AtEach(params (float X, float Y)[] places) => places.Select(place => Move(place.X, place.Y)).Aggregate((a, b) => a + b);

    /// <summary>Moves the edge outwards, or inwards for a negative distance.</summary>
    public Outline Grow(float distance) =>
        From(Clipper.Union(ToPaths(_loops.Select(loop => Corners.Shift(loop, distance))), FillRule.Positive));

    /// <summary>Rounds the corners that stick out; tips and necks thinner than twice the radius go.</summary>
    public Outline Soften(float radius) => Grow(-radius).Grow(radius);

    /// <summary>Rounds the corners that go in, where two joined shapes meet; gaps thinner than twice the radius close.</summary>
    public Outline Fill(float radius) => Grow(radius).Grow(-radius);

    /// <summary>The loops moved inwards, point by point, so that they can be joined to the old ones.</summary>
    internal IReadOnlyCollection<Vector2[]> Shrunk(float distance) => [.. _loops.Select(loop => Shrunk(loop, distance))];

    internal static Vector2[] Shrunk(Vector2[] loop, float distance) =>
        [.. EdgePoint.Trace(loop, closed: true).Select(point => point.Moved(-distance)).Distinct()];

    /// <summary>Whether the loops can move inwards without folding at a corner or meeting in a narrow place.</summary>
    internal bool CanShrink(float distance)
    {
        if (_loops.Any(loop => Folds(EdgePoint.Trace(loop, closed: true), distance)))
            return false;
        var shrunk = ToPaths(Shrunk(distance));
        var lost = Clipper.Area(shrunk) - Clipper.Area(Clipper.Union(shrunk, FillRule.Positive));
        return Math.Abs(lost) < 1e-5 * Grid * Grid;
    }

    static bool Folds(EdgePoint[] edge, float distance)
    {
        for (var i = 1; i < edge.Length; i++)
        {
            var along = edge[i].Position - edge[i - 1].Position;
            if (along != default && Vector2.Dot(along, edge[i].Moved(-distance) - edge[i - 1].Moved(-distance)) < along.LengthSquared() * 0.05f)
                return true;
        }
        return false;
    }

    /// <summary>Splits the area between loops into triangles: three points each.</summary>
    internal static Vector2[] Triangulate(IReadOnlyCollection<Vector2[]> loops)
    {
        if (loops.Count == 0)
            return [];
        var paths = ToPaths(loops);
        var points = new Dictionary<Point64, Vector2>();
        foreach (var (path, loop) in paths.Zip(loops))
            for (var i = 0; i < loop.Length; i++)
                points[path[i]] = loop[i];
        var result = Clipper.Triangulate(paths, out var triangles, useDelaunay: true);
        if (result != TriangulateResult.success)
            result = Clipper.Triangulate(Clipper.Union(paths, FillRule.Positive), out triangles, useDelaunay: true);
        if (result != TriangulateResult.success)
            throw new InvalidOperationException($"An outline can't be filled: {result}.");
        return [.. triangles.SelectMany(triangle => triangle).Select(point => points.GetValueOrDefault(point, ToVector(point)))];
    }

    static Vector2 OnCircle(float radius, float degrees) => Corners.Turned(new(radius, 0), degrees * MathF.PI / 180);

    Outline Map(Func<Vector2, Vector2> change) => Clean(_loops.Select(loop => Array.ConvertAll(loop, point => change(point))));

    static Outline Clean(IEnumerable<Vector2[]> loops) => From(Clipper.Union(ToPaths(loops), FillRule.NonZero));

    static Outline Combine(ClipType type, Outline a, Outline b) =>
        From(Clipper.BooleanOp(type, ToPaths(a._loops), ToPaths(b._loops), FillRule.NonZero));

    /// <summary>How far an arc may stray from its true curve: small ones need fewer steps.</summary>
    static double Tolerance(float radius) => Math.Max(0.0015, Math.Abs(radius) * 0.003) * Grid;

    static Outline From(Paths64 paths) =>
        new([.. paths.Select(WithoutCrumbs).Where(path => path.Count > 2).Select(path => path.Select(ToVector).ToArray())]);

    /// <summary>Cutting leaves edges too short to have a direction of their own.</summary>
    static Path64 WithoutCrumbs(Path64 path)
    {
        var kept = new Path64(path.Count);
        foreach (var point in path)
            if (kept.Count == 0 || IsApart(point, kept[^1]))
                kept.Add(point);
        while (kept.Count > 1 && !IsApart(kept[0], kept[^1]))
            kept.RemoveAt(kept.Count - 1);
        return kept;
    }

    static bool IsApart(Point64 a, Point64 b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) > Grid / 1000;

    static Vector2 ToVector(Point64 point) => new((float)(point.X / Grid), (float)(point.Y / Grid));
    static Path64 ToPath(Vector2[] loop) => [.. loop.Select(point => new Point64(point.X * Grid, point.Y * Grid))];
    static Paths64 ToPaths(IEnumerable<Vector2[]> loops) => [.. loops.Select(ToPath)];
}
