/*
 * Looks at a mesh along one direction and answers two questions there: which point is seen at a
 * place, and how a flat outline lies on what is seen. The constructor turns the vertices once into
 * the view's frame, where X and Y are the picture and a smaller Z is nearer to the viewer. Find
 * and Print both walk these triangles and weigh their corners with Shares, and Print also relies
 * on Find to drop hidden parts. Results are turned back by the side, so points and normals come
 * out in the mesh's own frame.
 */
namespace Content.Boards;

/// <summary>What is seen of a mesh from one side: where screws sit and pictures are printed.</summary>
internal sealed class Surface
{
    readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C, int Corner);

    /// <summary>
    /// Slack for comparing depths in IsInSight: with the nearest point at -1.00, a triangle at
    /// -0.99 still counts as seen and one at -0.97 doesn't.
    /// </summary>
    const float SameDepth = 0.02f;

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
            // No point of a triangle is nearer than its nearest corner, so this one can't win any
            // more.
            if (Math.Min(a.Z, Math.Min(b.Z, c.Z)) >= nearest)
                continue;
            var (u, v, w) = Shares(place, new(a.X, a.Y), new(b.X, b.Y), new(c.X, c.Y));
            var depth = a.Z * u + b.Z * v + c.Z * w;
            // An edge-on triangle has shares of -1 and drops out here. The small tolerance keeps a
            // place on a shared edge from falling between two triangles.
            if (Math.Min(u, Math.Min(v, w)) < -1e-4f || depth >= nearest)
                continue;
            nearest = depth;
            normal = NormalAt(corner, (u, v, w));
        }
        return nearest < float.MaxValue ? (Vector3.Transform(new(place, nearest), _side), Vector3.Normalize(normal)) : null;
    }

    /// <summary>A thin skin of this outline that lies on the surface, as high above it as told. What reaches beyond is cut off.</summary>
    public Shape Print(Outline outline, float height)
    {
        var skin = new List<Vertex>();
        var points = outline.Loops.SelectMany(loop => loop).ToArray();
        // Aggregate without a seed throws on an empty sequence, so the outline needs at least one
        // point.
        var (low, high) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        foreach (var triangle in _triangles)
        {
            Vector2 a = Flat(triangle.A), b = Flat(triangle.B), c = Flat(triangle.C);
            if (!FacesPrinter(triangle) || IsBeyond(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c))))
                continue;
            var covered = Outline.Triangulate([.. (outline & Outline.Polygon(0, a, b, c)).Loops]);
            // One test, in the middle of the first covered part, decides for the whole triangle;
            // where something hides the print, it ends along the mesh's triangles.
            if (covered.Length > 0 && IsInSight(triangle, (covered[0] + covered[1] + covered[2]) / 3))
                skin.AddRange(covered.Select(place => Above(triangle, Shares(place, a, b, c))));
        }
        return Shape.Of(skin);

        bool IsBeyond(Vector2 from, Vector2 to) => from.X > high.X || from.Y > high.Y || to.X < low.X || to.Y < low.Y;

        Vertex Above(Triangle triangle, (float U, float V, float W) share)
        {
            var normal = Vector3.Normalize(NormalAt(triangle.Corner, share));
            return new(Vector3.Transform(triangle.A * share.U + triangle.B * share.V + triangle.C * share.W, _side) + normal * height, normal);
        }
    }

    /// <summary>
    /// Only the sign of Z counts, so the three normals are summed without dividing.
    /// </summary>
    bool FacesPrinter(Triangle triangle) => Vector3.Transform(NormalAt(triangle.Corner, (1, 1, 1)), Quaternion.Inverse(_side)).Z < 0;

    /// <summary>Whether nothing else of the mesh lies before this place of the triangle.</summary>
    bool IsInSight(Triangle triangle, Vector2 place)
    {
        var (u, v, w) = Shares(place, Flat(triangle.A), Flat(triangle.B), Flat(triangle.C));
        return Find(place) is { } seen && triangle.A.Z * u + triangle.B.Z * v + triangle.C.Z * w < Vector3.Transform(seen.Point, Quaternion.Inverse(_side)).Z + SameDepth;
    }

    Vector3 NormalAt(int corner, (float U, float V, float W) share) =>
        NormalOf(corner) * share.U + NormalOf(corner + 1) * share.V + NormalOf(corner + 2) * share.W;

    Vector3 NormalOf(int corner) => _mesh.Normals[_mesh.Triangles[corner]];

    // How much each corner of a triangle counts at a point; a triangle seen edge-on counts nowhere.
    static (float U, float V, float W) Shares(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        // Twice the signed area. Its sign cancels in the divisions, so both windings work: a (0,
        // 0), b (1, 0), c (0, 1) and the point (0.25, 0.5) give v 0.25, w 0.5 and u 0.25.
        var area = Cross(b - a, c - a);
        if (MathF.Abs(area) < 1e-7f)
            return (-1, -1, -1);
        var v = Cross(point - a, c - a) / area;
        var w = Cross(b - a, point - a) / area;
        return (1 - v - w, v, w);
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
