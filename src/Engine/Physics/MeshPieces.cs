using System.Runtime.InteropServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Wraps a mesh in a few convex hulls, since that is what bodies can bump into quickly. A hollow or bent mesh is cut
/// into blocks first, each with a hull of its own, so that a ring stays open.
/// </summary>
static class MeshPieces
{
    const int MostCuts = 4;

    // Each step looks in four times as many directions for the points that a hull needs.
    const int WholeDetail = 2;
    const int PieceDetail = 1;

    /// <summary>The corners of each hull.</summary>
    public static Vector3[][] Split(Mesh mesh)
    {
        if (IsConvex(mesh))
            return [Hull(mesh.Vertices, WholeDetail)];
        var pieces = new List<Vector3[]>();
        var size = mesh.Bounds.Size;
        var longest = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var (countX, countY, countZ) = (Cuts(size.X / longest), Cuts(size.Y / longest), Cuts(size.Z / longest));
        var block = size / new Vector3(countX, countY, countZ);
        for (var x = 0; x < countX; x++)
            for (var y = 0; y < countY; y++)
                for (var z = 0; z < countZ; z++)
                {
                    var corner = mesh.Bounds.Min + block * new Vector3(x, y, z);
                    var inside = PointsInside(mesh, new(corner, corner + block));
                    if (IsSolid(inside))
                        pieces.Add(Hull(CollectionsMarshal.AsSpan(inside), PieceDetail));
                }
        return [.. pieces];
    }

    public static Vector3[] Hull(ReadOnlySpan<Vector3> points, int detail = WholeDetail)
    {
        var converted = new JVector[points.Length];
        for (var i = 0; i < points.Length; i++)
            converted[i] = points[i];
        return [.. ShapeHelper.SampleHull(converted, detail)];
    }

    static int Cuts(float share) => Math.Clamp((int)MathF.Round(MostCuts * share), 1, MostCuts);

    // Nothing of a convex mesh stands out in front of any of its triangles.
    static bool IsConvex(Mesh mesh)
    {
        var vertices = mesh.Vertices;
        var corners = mesh.Triangles;
        var tolerance = mesh.Bounds.Size.Length() * 0.01f;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var start = vertices[corners[i]];
            var normal = Vector3.Cross(vertices[corners[i + 1]] - start, vertices[corners[i + 2]] - start);
            if (normal.LengthSquared() < 1e-16f)
                continue;
            normal = Vector3.Normalize(normal);
            var highest = Vector3.Dot(normal, start) + tolerance;
            foreach (var vertex in vertices)
                if (Vector3.Dot(normal, vertex) > highest)
                    return false;
        }
        return true;
    }

    static bool IsSolid(List<Vector3> points)
    {
        if (points.Count < 4)
            return false;
        var bounds = new Bounds(points[0], points[0]);
        foreach (var point in points)
            bounds = bounds.Include(point);
        return Math.Min(bounds.Size.X, Math.Min(bounds.Size.Y, bounds.Size.Z)) > 1e-4f;
    }

    static List<Vector3> PointsInside(Mesh mesh, Bounds block)
    {
        var found = new List<Vector3>();
        var vertices = mesh.Vertices;
        var corners = mesh.Triangles;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var (a, b, c) = (vertices[corners[i]], vertices[corners[i + 1]], vertices[corners[i + 2]]);
            if (!new Bounds(a, a).Include(b).Include(c).Overlaps(block))
                continue;
            List<Vector3> outline = [a, b, c];
            for (var axis = 0; axis < 3 && outline.Count > 0; axis++)
                outline = CutOff(CutOff(outline, axis, block.Min[axis], 1f), axis, block.Max[axis], -1f);
            found.AddRange(outline);
        }
        return found;
    }

    // Keeps the part of an outline on one side of a plane across an axis.
    static List<Vector3> CutOff(List<Vector3> outline, int axis, float at, float side)
    {
        var kept = new List<Vector3>();
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            var (fromDepth, toDepth) = ((from[axis] - at) * side, (to[axis] - at) * side);
            if (fromDepth >= 0f)
                kept.Add(from);
            if (fromDepth * toDepth < 0f)
                kept.Add(Vector3.Lerp(from, to, fromDepth / (fromDepth - toDepth)));
        }
        return kept;
    }
}
