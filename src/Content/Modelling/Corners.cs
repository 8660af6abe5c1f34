namespace Content;

/// <summary>What happens to lines of points at their corners.</summary>
static class Corners
{
    const float NearlyStraight = 0.8f;

    /// <summary>Rounds corners as a sander would: the straight parts stay where they are.</summary>

    public static Vector2[] Round(ReadOnlySpan<Vector2> points, float radius, bool closed)
    {
        if (radius <= 0 || points.Length < 3)
            return points.ToArray();
        var result = new List<Vector2>();
        for (var i = 0; i < points.Length; i++)
        {
            if (!closed && (i == 0 || i == points.Length - 1))
                result.Add(points[i]);
            else
                AddArc(result, points[(i + points.Length - 1) % points.Length], points[i], points[(i + 1) % points.Length], radius);
        }
        return [.. result];
    }

    static void AddArc(List<Vector2> result, Vector2 before, Vector2 corner, Vector2 after, float radius)
    {
        var (back, ahead) = (before - corner, after - corner);
        var (backLength, aheadLength) = (back.Length(), ahead.Length());
        (back, ahead) = (back / backLength, ahead / aheadLength);
        var turn = MathF.PI - MathF.Acos(Math.Clamp(Vector2.Dot(back, ahead), -1, 1));
        if (turn < 0.02f || turn > 3.1f)
        {
            result.Add(corner);
            return;
        }
        // The arc may use up at most half of each side: the other half belongs to the next corner.
        var reach = Math.Min(radius * MathF.Tan(turn / 2), Math.Min(backLength, aheadLength) * 0.4999f);
        var arcRadius = reach / MathF.Tan(turn / 2);
        var center = corner + Vector2.Normalize(back + ahead) * (arcRadius / MathF.Cos(turn / 2));
        var steps = Steps(turn, arcRadius);
        var first = corner + back * reach - center;
        var direction = Cross(-back, ahead) > 0 ? 1 : -1;
        for (var i = 0; i <= steps; i++)
            result.Add(center + Turned(first, direction * turn * i / steps));
    }

    /// <summary>
    /// Moves a closed edge outwards, with round arcs where sharp corners open. Where they close instead, the edge folds
    /// over itself and turns backwards there, which tells the fold from the area.
    /// </summary>
    public static Vector2[] Shift(Vector2[] loop, float distance)
    {
        var result = new List<Vector2>(loop.Length);
        for (var i = 0; i < loop.Length; i++)
        {
            var corner = loop[i];
            var back = Out(corner - loop[(i + loop.Length - 1) % loop.Length]);
            var ahead = Out(loop[(i + 1) % loop.Length] - corner);
            var cosine = Vector2.Dot(back, ahead);
            var turn = MathF.Atan2(Cross(back, ahead), cosine);
            if (cosine > NearlyStraight)
                result.Add(corner + (back + ahead) * (distance / (1 + cosine)));
            else if (turn > 0 != distance > 0)
                result.AddRange([corner + back * distance, corner, corner + ahead * distance]);
            else
                for (int step = 0, steps = Steps(Math.Abs(turn), Math.Abs(distance)); step <= steps; step++)
                    result.Add(corner + Turned(back, turn * step / steps) * distance);
        }
        return [.. result];
    }

    /// <summary>The way to the right of a line: out of an area whose edge turns anticlockwise.</summary>
    public static Vector2 Out(Vector2 along) => Vector2.Normalize(new Vector2(along.Y, -along.X));

    static int Steps(float turn, float radius) => Math.Max(2, (int)MathF.Ceiling(turn * (radius < 0.1f ? 2 : 4)));

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    public static Vector2 Turned(Vector2 vector, float radians)
    {
        var (sin, cos) = MathF.SinCos(radians);
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }
}
