namespace Content.Boards;

/// <summary>Finds where screws sit.</summary>
internal static class Surface
{
    /// <summary>The point of a mesh that's seen at this place from a side, and the way out there.</summary>
    public static (Vector3 Point, Vector3 Normal)? Find(Mesh mesh, Quaternion side, Vector2 place)
    {
        var toSide = Quaternion.Inverse(side);
        var nearest = float.MaxValue;
        var normal = Vector3.Zero;
        var corners = mesh.Triangles;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (Seen(corners[i]), Seen(corners[i + 1]), Seen(corners[i + 2]));
            var (u, v, w) = Shares(place, new(a.X, a.Y), new(b.X, b.Y), new(c.X, c.Y));
            var depth = a.Z * u + b.Z * v + c.Z * w;
            if (Math.Min(u, Math.Min(v, w)) < -1e-4f || depth >= nearest)
                continue;
            nearest = depth;
            normal = mesh.Normals[corners[i]] * u + mesh.Normals[corners[i + 1]] * v + mesh.Normals[corners[i + 2]] * w;
        }
        return nearest < float.MaxValue ? (Vector3.Transform(new(place, nearest), side), Vector3.Normalize(normal)) : null;

        Vector3 Seen(int vertex) => Vector3.Transform(mesh.Vertices[vertex], toSide);
    }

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
