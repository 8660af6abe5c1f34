namespace Content;

/// <summary>
/// Simple solids with soft edges to build things from, each centred on the origin.
/// Standing things have their top at +y; plates face the player (−z).
/// </summary>
public static class Solids
{
    const int EdgeSteps = 3;

    static readonly EdgePoint[] s_sharpEnd = [new(Vector2.Zero, Vector2.UnitX)];

    /// <summary>A flat piece of the outline's shape with a round rim on both sides, narrower where the outline has no room for it.</summary>
    public static Shape Plate(Outline outline, float thickness, float rim = 0.06f)
    {
        rim = Math.Min(rim, thickness / 2);
        if (!outline.CanShrink(rim))
            (outline, rim) = Softened(outline, rim);
        var edges = outline.Loops.Select(loop => EdgePoint.Trace(loop, closed: true)).ToArray();
        EdgePoint[] profile = [.. Bow(rim, new(-rim, rim - thickness / 2), -90, 0, EdgeSteps), .. Bow(rim, new(-rim, thickness / 2 - rim), 0, 90, EdgeSteps)];
        var face = Outline.Triangulate(outline.Shrunk(rim));
        return Shape.Join(edges.Select(edge => Rim(edge, profile))) + Face(face, -thickness / 2, -1) + Face(face, thickness / 2, 1);
    }

    /// <summary>A box with all edges rounded.</summary>
    public static Shape Box(float width, float height, float depth, float round = 0.06f)
    {
        round = Math.Min(round, Math.Min(width, Math.Min(height, depth)) / 2);
        var inner = new Vector3(width, height, depth) / 2 - new Vector3(round);
        var (x, y, z) = (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        return Side(x, z, y) + Side(-x, z, y) + Side(y, x, z) + Side(-y, x, z) + Side(z, x, y) + Side(-z, x, y);

        // Each side reaches half way round its edges and a third round its corners, where three sides meet.
        Shape Side(Vector3 ahead, Vector3 right, Vector3 up) => Shape.OfRows([.. Slopes().Select(v => Slopes().Select(u =>
        {
            var normal = Vector3.Normalize(ahead + right * u.Slope + up * v.Slope);
            var position = (ahead + right * u.End + up * v.End) * inner + normal * round;
            return new Vertex(position, normal, new(Vector3.Dot(position, right), -Vector3.Dot(position, up)));
        }).ToArray())]);

        static IEnumerable<(int End, float Slope)> Slopes()
        {
            for (var i = EdgeSteps; i >= 0; i--)
                yield return (-1, -MathF.Tan(MathF.PI / 4 * i / EdgeSteps));
            for (var i = 0; i <= EdgeSteps; i++)
                yield return (1, MathF.Tan(MathF.PI / 4 * i / EdgeSteps));
        }
    }

    public static Shape Cylinder(float radius, float height, float round = 0.06f) => Cone(radius, radius, height, round);

    /// <summary>A cone, or a stump when it has a top.</summary>
    public static Shape Cone(float bottom, float top, float height, float round = 0.06f) =>
        Lathe(round, new(0, -height / 2), new(bottom, -height / 2), new(top, height / 2), new(0, height / 2));

    public static Shape Ball(float radius) => Spin(Bow(radius, default, -90, 90, radius < 0.5f ? 10 : 18));

    /// <summary>A rod with half balls as ends, which count as part of its height.</summary>
    public static Shape Capsule(float radius, float height) =>
        Spin([.. Bow(radius, new(0, radius - height / 2), -90, 0, 4), .. Bow(radius, new(0, height / 2 - radius), 0, 90, 4)]);

    /// <summary>A lying ring made of a rod.</summary>
    public static Shape Torus(float radius, float rodRadius) => Spin(Bow(rodRadius, new(radius, 0), -180, 180, rodRadius < 0.4f ? 10 : 20));

    /// <summary>
    /// Turns a profile around the y axis, as a potter does. It runs from the bottom to the top: x is the distance from
    /// the axis, y the height; its corners are rounded.
    /// </summary>
    public static Shape Lathe(float round, params Vector2[] profile) =>
        Spin(EdgePoint.Trace(Corners.Round(WithoutRepeats(profile), round, closed: false), closed: false));

    /// <summary>
    /// A soft turned body, such as an egg, a pear or a drop: its profile goes smoothly through these points, from its
    /// lowest point on the y axis to its highest.
    /// </summary>
    public static Shape Turned(params Vector2[] profile)
    {
        // It goes on as its own mirror image beyond the axis, so that its ends are round.
        var line = Rod.Smooth([profile[1] * new Vector2(-1, 1), .. profile, profile[^2] * new Vector2(-1, 1)]);
        var edge = EdgePoint.Trace(line, closed: false)[Rod.StepsBetweenPoints..^Rod.StepsBetweenPoints];
        (edge[0], edge[^1]) = (new(profile[0], -Vector2.UnitY), new(profile[^1], Vector2.UnitY));
        return Spin(edge);
    }

    /// <summary>
    /// A bent plate: a part of a round hull whose wall goes smoothly through these points, from below. Each gives the
    /// distance from the upright axis and the height. The player looks at its middle.
    /// </summary>
    /// <param name="around">The degrees that it goes around. Its ends are round, so that two of them meet in a clean groove.</param>
    public static Shape Shell(float around, float thickness, params Vector2[] wall)
    {
        var round = Math.Min(0.05f, thickness / 4);
        return Shell(around, Wall(Smooth(wall, thickness), thickness / 2, 6), 7.5f, around < 360 ? Bow(round, new(-round, round), 0, -90, EdgeSteps) : s_sharpEnd);
    }

    /// <summary>
    /// Bends a wall smoothly. An end that all but reaches the axis goes on to it, round as a ball, so that the parts of a hull
    /// leave no pit there.
    /// </summary>
    static Vector2[] Smooth(Vector2[] wall, float widestPit)
    {
        wall = [Closed(wall[0]), .. wall[1..^1], Closed(wall[^1])];
        // Two points make a straight wall.
        if (wall.Length == 2)
            return wall;
        var line = Rod.Smooth([Beyond(wall[0], wall[1]), .. wall, Beyond(wall[^1], wall[^2])]);
        return line[Rod.StepsBetweenPoints..^Rod.StepsBetweenPoints];

        Vector2 Closed(Vector2 end) => end.X < widestPit ? end with { X = 0 } : end;

        // Beyond the axis it goes on as its own mirror image.
        static Vector2 Beyond(Vector2 end, Vector2 next) => end.X == 0 ? next * new Vector2(-1, 1) : end;
    }

    /// <summary>The same in a few flat pieces.</summary>
    public static Shape PlainShell(float around, float thickness, params Vector2[] wall) => Shell(around, Wall(wall, thickness / 2, 1), 24, s_sharpEnd);

    /// <summary>The plain one cut into convex lumps, each a part of its own. They leave the room inside free.</summary>
    public static Shape ShellLumps(float around, float thickness, params Vector2[] wall)
    {
        const float Widest = 48;
        var count = (int)MathF.Ceiling(around / Widest);
        var step = around / count;
        // The flat inside of a lump would cut off a part of the room.
        var bulge = 1 / MathF.Cos(step / 2 * MathF.PI / 180) - 1;
        return Shape.Join(
            from i in Enumerable.Range(0, count)
            from j in Enumerable.Range(0, wall.Length - 1)
            select Lump(wall[j], wall[j + 1]).Turn(0, (i - (count - 1) / 2f) * step, 0).Part(i * (wall.Length - 1) + j));

        Shape Lump(Vector2 low, Vector2 high)
        {
            var lost = Math.Min(bulge * Math.Max(low.X, high.X), thickness * 0.7f);
            var outwards = new Vector2(lost / 2, 0);
            return Shell(step, Wall([low + outwards, high + outwards], (thickness - lost) / 2, 1), step, s_sharpEnd);
        }
    }

    /// <param name="end">From the middle outwards: x counts out of the wall, y is the distance from the end.</param>
    static Shape Shell(float around, EdgePoint[] section, float degreesPerStep, EdgePoint[] end)
    {
        var half = around / 2 * MathF.PI / 180;
        var steps = (int)MathF.Ceiling(around / degreesPerStep);
        var rows = new List<Vertex[]>();
        foreach (var point in end.Reverse())
            rows.Add(Row(-1, point));
        for (var i = 1; i < steps; i++)
            rows.Add(Row(i * 2f / steps - 1, end[0]));
        foreach (var point in end)
            rows.Add(Row(1, point));
        var face = Outline.Triangulate([[.. section.SkipLast(1).Select(point => point.Moved(end[^1].Position.X))]]);
        return Shape.OfRows(rows) + End(-1) + End(1);

        // The share goes from -1 at one end to 1 at the other.
        Vertex[] Row(float share, EdgePoint rim) => [.. section.Select(point => At(point.Moved(rim.Position.X), point.Normal * rim.Normal.X, share, rim))];

        Vertex At(Vector2 place, Vector2 normal, float share, EdgePoint rim)
        {
            // What reaches beyond the axis would stick out into the next part.
            place.X = Math.Max(place.X, 0);
            // Near the axis there is less room for the round ends.
            var missing = Math.Min(rim.Position.Y / Math.Max(place.X, 0.05f), half / 2);
            var (sin, cos) = MathF.SinCos(share * (half - missing));
            var along = -rim.Normal.Y * MathF.Sign(share);
            return new(new(place.X * sin, place.Y, -place.X * cos), new(normal.X * sin + along * cos, normal.Y, -normal.X * cos + along * sin), PlaneUv(place));
        }

        Shape End(float side) => Shape.Of([.. face.Select(place => At(place, default, side, end[^1] with { Normal = -Vector2.UnitY }))]);
    }

    /// <summary>A round rod that bends smoothly through the points, with half balls as ends.</summary>
    public static Shape Tube(float radius, params Vector3[] path) => new Rod(path, closed: false).Wrap(radius);

    /// <summary>A round rod through the points and back to the first.</summary>
    public static Shape Loop(float radius, params Vector3[] path) => new Rod(path, closed: true).Wrap(radius);

    /// <summary>Runs a profile along an edge: its x counts outwards from the edge, its y is the depth.</summary>
    internal static Shape Rim(EdgePoint[] edge, EdgePoint[] profile) => Shape.OfRows([.. profile.Select(step => edge.Select(point =>
    {
        var place = point.Moved(step.Position.X);
        var normal = new Vector3(point.Normal * step.Normal.X, step.Normal.Y);
        return new Vertex(new(place, step.Position.Y), normal, PlaneUv(place));
    }).ToArray())]);

    /// <summary>Triangles in the plane of the board.</summary>
    internal static Shape Face(IEnumerable<Vector2> triangles, float z, float facing) =>
        Shape.Of([.. triangles.Select(point => new Vertex(new(point, z), new(0, 0, facing), PlaneUv(point)))]);

    /// <summary>A part of a circle as a profile; degrees run anticlockwise from the right.</summary>
    internal static EdgePoint[] Bow(float radius, Vector2 center, float from, float to, int steps) =>
        [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.PI / 180);
            return new EdgePoint(center + new Vector2(cos, sin) * radius, new Vector2(cos, sin));
        })];

    internal static Shape Spin(EdgePoint[] profile) => Spin(profile, StepsAround(profile.Max(point => point.Position.X)));

    internal static Shape Spin(EdgePoint[] profile, int steps) => Shape.OfRows([.. profile.Select((step, i) => Enumerable.Range(0, steps + 1).Select(j =>
    {
        var (sin, cos) = MathF.SinCos(j % steps * MathF.Tau / steps);
        return new Vertex(
            new(step.Position.X * cos, step.Position.Y, step.Position.X * sin), new(step.Normal.X * cos, step.Normal.Y, step.Normal.X * sin),
            new(j / (float)steps, 1 - i / (profile.Length - 1f)));
    }).ToArray())]);

    /// <summary>Goes up the outside of a line and down its inside, with round ends.</summary>
    static EdgePoint[] Wall(Vector2[] line, float radius, int endSteps)
    {
        var outside = line.Select((point, i) => Corners.Out(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)])).ToArray();
        var (bottom, top) = (Degrees(outside[0]), Degrees(outside[^1]));
        return [
            .. line.Select((point, i) => new EdgePoint(point + outside[i] * radius, outside[i])),
            .. Bow(radius, line[^1], top, top + 180, endSteps)[1..],
            .. line.Select((point, i) => new EdgePoint(point - outside[i] * radius, -outside[i])).Reverse().Skip(1),
            .. Bow(radius, line[0], bottom + 180, bottom + 360, endSteps)[1..]];

        static float Degrees(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    /// <summary>Rounds sharp corners for a rim to run round them, without losing whole arms and legs to it.</summary>
    static (Outline Outline, float Rim) Softened(Outline outline, float rim)
    {
        const float Narrowest = 0.004f;
        while (true)
        {
            var soft = outline.Soften(rim * 1.2f);
            var isWhole = soft.Loops.Count == outline.Loops.Count && (outline - soft.Grow(rim * 3)).Loops.Count == 0;
            if (rim < Narrowest || isWhole && soft.CanShrink(rim))
                return (soft, rim);
            rim *= 0.7f;
        }
    }

    static int StepsAround(float radius) => radius switch { < 0.12f => 10, < 0.3f => 18, < 1.5f => 32, _ => 48 };

    static Vector2[] WithoutRepeats(Vector2[] points) => [.. points.Where((point, i) => i == 0 || point != points[i - 1])];

    /// <summary>One copy of a texture a unit, its rows running down.</summary>
    static Vector2 PlaneUv(Vector2 place) => new(place.X, -place.Y);
}
