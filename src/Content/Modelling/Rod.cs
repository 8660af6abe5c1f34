/*
 * Turns a path into a round tube. The constructor smooths the path and gives each point a Ring, a
 * frame of unit vectors at right angles; Wrap then draws a circle in each frame and joins them as
 * rows of a Shape. An open rod ends in half balls, a closed one returns to its first row.
 * Neighbouring points must differ, or directions become NaN.
 */
namespace Content;

/// <summary>A smooth line through points, with a sense of "sideways" that doesn't twist on the way.</summary>
sealed class Rod
{
    public const int StepsBetweenPoints = 4;
    const int AroundSteps = 10;
    const int EndSteps = 3;

    readonly record struct Ring(Vector3 Center, Vector3 Along, Vector3 Side);

    readonly Ring[] _rings;
    readonly bool _closed;

    public Rod(Vector3[] path, bool closed)
    {
        // Set first, because Direction reads it below.
        _closed = closed;
        var points = path.Length == 2 ? path : Smooth(path, closed);
        _rings = new Ring[points.Length];
        var along = Direction(points, 0);
        // A cross product with a parallel axis is zero, so a steep start uses x: straight up gives
        // a side of (0, 0, −1).
        var side = Vector3.Normalize(Vector3.Cross(along, Math.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        for (var i = 0; i < points.Length; i++)
        {
            along = Direction(points, i);
            // Keeps the previous side and removes only what leans along the new direction;
            // choosing a side afresh at each point could make the tube twist.
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            _rings[i] = new(points[i], along, side);
        }
    }

    public Shape Wrap(float radius)
    {
        var rows = _rings.Select(ring => Around(ring, radius, 0)).ToList();
        if (_closed)
            return Shape.OfRows([.. rows, rows[0]]);
        // Leans of 30°, 60° and 90°; the path's own rings are the 0° rows. At 90° the circle
        // shrinks to a point, and Shape.Of drops the triangles left without an area.
        var ends = Enumerable.Range(1, EndSteps).Select(i => 90f * i / EndSteps).ToArray();
        return Shape.OfRows([
            .. ends.Reverse().Select(lean => Around(_rings[0], radius, -lean)), .. rows,
            .. ends.Select(lean => Around(_rings[^1], radius, lean))]);
    }

    /// <summary>The ring's circle, leaning to the front end (+90°) or the rear end (−90°) of a half ball.</summary>
    static Vertex[] Around(Ring ring, float radius, float lean)
    {
        var (up, ahead) = (Vector3.Cross(ring.Along, ring.Side), ring.Along);
        var (sinLean, cosLean) = MathF.SinCos(lean * MathF.PI / 180);
        return [.. Enumerable.Range(0, AroundSteps + 1).Select(j =>
        {
            // The eleventh vertex repeats the first one's place exactly but has u = 1, so a
            // texture closes without running backwards.
            var (sin, cos) = MathF.SinCos(j % AroundSteps * MathF.Tau / AroundSteps);
            var normal = (ring.Side * cos + up * sin) * cosLean + ahead * sinLean;
            return new Vertex(ring.Center + normal * radius, normal, new(j / (float)AroundSteps, 0));
        })];
    }

    Vector3 Direction(Vector3[] points, int i)
    {
        var before = _closed ? points[(i + points.Length - 1) % points.Length] : points[Math.Max(i - 1, 0)];
        var after = _closed ? points[(i + 1) % points.Length] : points[Math.Min(i + 1, points.Length - 1)];
        return Vector3.Normalize(after - before);
    }

    /// <summary>Bends a flat line smoothly through its points.</summary>
    public static Vector2[] Smooth(Vector2[] path) =>
        path.Length == 2 ? path : [.. Smooth([.. path.Select(point => new Vector3(point, 0))], closed: false).Select(point => new Vector2(point.X, point.Y))];

    static Vector3[] Smooth(Vector3[] path, bool closed)
    {
        var result = new List<Vector3>();
        for (var i = 0; i < (closed ? path.Length : path.Length - 1); i++)
            for (var step = 0; step < StepsBetweenPoints; step++)
                result.Add(Between(At(i - 1), At(i), At(i + 1), At(i + 2), step / (float)StepsBetweenPoints));
        // Each stretch adds its start but not its end, so an open line lacks its last point: three
        // points give 2 · 4 + 1 = 9, or 12 when closed.
        if (!closed)
            result.Add(path[^1]);
        return [.. result];

        Vector3 At(int i) => closed ? path[(i + path.Length) % path.Length] : path[Math.Clamp(i, 0, path.Length - 1)];
    }

    /// <summary>
    /// A Catmull-Rom curve: it gives a at t = 0 and b at t = 1, and its slope at a, (b − before) /
    /// 2, matches the stretch before, so there is no kink.
    /// </summary>
    static Vector3 Between(Vector3 before, Vector3 a, Vector3 b, Vector3 after, float t) =>
        a + (b - before) * (t / 2) + (2 * before - 5 * a + 4 * b - after) * (t * t / 2) + (3 * a - before - 3 * b + after) * (t * t * t / 2);
}
