namespace Content.Boards;

/// <summary>What is seen of a mesh from one side: where screws sit and pictures are printed.</summary>
internal sealed class Surface
{
    readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C, int Corner);

    /// <summary>So far a flat piece of a print may sink into a round surface before it's cut in two.</summary>
    const float PrintSlack = 0.005f;

    const float SmallestPrint = 0.05f;

    /// <summary>A smallest piece that is longer than this would hang over an edge.</summary>
    const float SteepestPrint = SmallestPrint * 5;

    readonly Mesh _mesh;
    readonly Quaternion _side;
    readonly List<Triangle> _triangles = [];

    public Surface(Mesh mesh, Quaternion side)
    {
        (_mesh, _side) = (mesh, side);
        var toSide = Quaternion.Inverse(side);
        var seen = Array.ConvertAll(mesh.Vertices.ToArray(), vertex => Vector3.Transform(vertex, toSide));
        var corners = mesh.Triangles;
        for (var i = 0; i < corners.Length; i += 3)
            _triangles.Add(new(seen[corners[i]], seen[corners[i + 1]], seen[corners[i + 2]], i));
    }

    /// <summary>The point that's seen at this place, and the way out there.</summary>
    public (Vector3 Point, Vector3 Normal)? Find(Vector2 place)
    {
        var nearest = float.MaxValue;
        var normal = Vector3.Zero;
        foreach (var (a, b, c, corner) in _triangles)
        {
            if (Math.Min(a.Z, Math.Min(b.Z, c.Z)) >= nearest)
                continue;
            var (u, v, w) = Shares(place, new(a.X, a.Y), new(b.X, b.Y), new(c.X, c.Y));
            var depth = a.Z * u + b.Z * v + c.Z * w;
            if (Math.Min(u, Math.Min(v, w)) < -1e-4f || depth >= nearest)
                continue;
            nearest = depth;
            normal = NormalOf(corner) * u + NormalOf(corner + 1) * v + NormalOf(corner + 2) * w;
        }
        return nearest < float.MaxValue ? (Vector3.Transform(new(place, nearest), _side), Vector3.Normalize(normal)) : null;
    }

    /// <summary>A thin skin of this outline that lies on the surface, as high above it as told. What reaches beyond is cut off.</summary>
    public Shape Print(Outline outline, float height)
    {
        var skin = new List<Vertex>();
        foreach (var corners in Outline.Triangulate([.. outline.Loops]).Chunk(3))
            Print(skin, height, corners[0], corners[1], corners[2]);
        return Shape.Of(skin);
    }

    void Print(List<Vertex> skin, float height, Vector2 a, Vector2 b, Vector2 c)
    {
        // The longest side comes first.
        var (ab, bc, ca) = (Vector2.Distance(a, b), Vector2.Distance(b, c), Vector2.Distance(c, a));
        if (bc > ab && bc >= ca)
            (a, b, c, ab) = (b, c, a, bc);
        else if (ca > ab)
            (a, b, c, ab) = (c, a, b, ca);
        var middle = (a + b) / 2;
        var (atA, atB, atC) = (Find(a), Find(b), Find(c));
        if (ab > SmallestPrint && !(Lies(atA, atB, a, b) && Lies(atB, atC, b, c) && Lies(atC, atA, c, a)))
        {
            Print(skin, height, a, middle, c);
            Print(skin, height, middle, b, c);
        }
        else if (atA is { } one && atB is { } two && atC is { } three
            && (ab > SmallestPrint || Vector3.Distance(one.Point, two.Point) + Vector3.Distance(two.Point, three.Point) < SteepestPrint))
        {
            skin.AddRange([Above(one), Above(two), Above(three)]);
        }

        Vertex Above((Vector3 Point, Vector3 Normal) place) => new(place.Point + place.Normal * height, place.Normal);
    }

    /// <summary>Whether a straight line between two points of the surface stays close to it.</summary>
    bool Lies((Vector3 Point, Vector3)? one, (Vector3 Point, Vector3)? other, Vector2 from, Vector2 to) =>
        one is { } start && other is { } end && Find((from + to) / 2) is { } between
        && Vector3.Distance(between.Point, (start.Point + end.Point) / 2) < PrintSlack;

    Vector3 NormalOf(int corner) => _mesh.Normals[_mesh.Triangles[corner]];

    // How much each corner of a triangle counts at a point; a triangle seen edge-on counts nowhere.
    static (float U, float V, float W) Shares(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        var area = Cross(b - a, c - a);
        if (MathF.Abs(area) < 1e-7f)
            return (-1, -1, -1);
        var v = Cross(point - a, c - a) / area;
        var w = Cross(b - a, point - a) / area;
        return (1 - v - w, v, w);
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
