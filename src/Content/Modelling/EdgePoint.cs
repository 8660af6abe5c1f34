namespace Content;

/// <summary>A point of an edge and the way out of the area there; where the edge has a sharp corner, two points share the place.</summary>
readonly record struct EdgePoint(Vector2 Position, Vector2 Normal, Vector2 Lean)
{
    const float SmoothCosine = 0.76f;

    public EdgePoint(Vector2 position, Vector2 normal) : this(position, normal, normal) { }

    /// <summary>The point when the whole edge moves outwards.</summary>
    public Vector2 Moved(float distance) => Position + Lean * distance;

    /// <summary>Walks along points with the area on the left. A closed edge ends with its first point again.</summary>
    public static EdgePoint[] Trace(ReadOnlySpan<Vector2> points, bool closed)
    {
        var result = new List<EdgePoint>(points.Length + 1);
        for (var i = 0; i <= points.Length; i++)
        {
            if (!closed && i == points.Length)
                break;
            var point = points[i % points.Length];
            var before = closed || i > 0 ? point - points[(i + points.Length - 1) % points.Length] : points[1] - point;
            var after = closed || i < points.Length - 1 ? points[(i + 1) % points.Length] - point : before;
            var (back, ahead) = (Corners.Out(before), Corners.Out(after));
            var cosine = Vector2.Dot(back, ahead);
            var lean = (back + ahead) / Math.Max(0.3f, 1 + cosine);
            if (cosine > SmoothCosine)
            {
                // The longer side decides, so that straight edges stay flat beside a round corner.
                result.Add(new(point, Vector2.Normalize(back * before.Length() + ahead * after.Length()), lean));
                continue;
            }
            if (closed || i > 0)
                result.Add(new(point, back, lean));
            if (closed || i < points.Length - 1)
                result.Add(new(point, ahead, lean));
        }
        return [.. result];
    }
}
