using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What the physics knows of a mesh, worked out once, at its first use, for all colliders that share it.</summary>
sealed class MeshForm(Mesh mesh)
{
    // Two rounds of refinement give some dozens of points: enough for something that falls off the screen.
    const int HullDetail = 2;

    MeshTree? _tree;
    Vector3[]? _hull;
    Vector3? _centroid;

    public int Revision { get; } = mesh.Revision;
    public Mesh Mesh => mesh;
    public MeshTree Tree => _tree ??= new(mesh);

    /// <summary>Points whose hull wraps the mesh.</summary>
    public Vector3[] Hull => _hull ??= MakeHull();

    /// <summary>The middle of the enclosed volume.</summary>
    public Vector3 Centroid => _centroid ??= FindCentroid();

    Vector3[] MakeHull()
    {
        var points = new JVector[mesh.Vertices.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = mesh.Vertices[i];
        return [.. ShapeHelper.SampleHull(points, HullDetail).Select(point => (Vector3)point)];
    }

    // Each triangle and the middle of the box span a piece of the volume; pieces seen from behind count negative.
    Vector3 FindCentroid()
    {
        var vertices = mesh.Vertices;
        var corners = mesh.Triangles;
        var middle = mesh.Bounds.Center;
        var sum = Vector3.Zero;
        var volume = 0f;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var (a, b, c) = (vertices[corners[i]] - middle, vertices[corners[i + 1]] - middle, vertices[corners[i + 2]] - middle);
            var piece = Vector3.Dot(a, Vector3.Cross(b, c));
            sum += (a + b + c) / 4f * piece;
            volume += piece;
        }
        var centroid = middle + sum / volume;
        return mesh.Bounds.Contains(centroid) ? centroid : middle;
    }
}
