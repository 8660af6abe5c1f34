/*
 * Answers searches with the triangles of a mesh and gives the solver convex hulls in their place.
 * Both come from a form that the world keeps for each mesh, fetched again when the mesh or its
 * revision changes. A ray is taken into the mesh's own space and walks the tree there, while a
 * ball stays in the world and the triangles near it are brought out to it. That second way fills
 * lists that belong to the world, so one such search must end before the next begins.
 */
using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// A collider with the form of a mesh. Searches always meet its very triangles. Bodies bump into some hulls that
/// follow its form or, when it is convex, into a single one, which is cheaper and right for things that tumble.
/// </summary>
public sealed class MeshCollider : Collider
{
    [Authored] internal Mesh? _mesh;
    [Authored] internal bool _isConvex;

    /// <summary>What bodies bump into. None: it's worked out from the mesh.</summary>
    [Authored] internal Hulls? _hulls;

    MeshForm? _form;

    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            _mesh = value;
            MarkChanged();
        }
    }

    public bool IsConvex
    {
        get => _isConvex;
        set
        {
            if (_isConvex == value)
                return;
            _isConvex = value;
            MarkChanged();
        }
    }

    /// <summary>
    /// None without a mesh. The form in hand is kept until another mesh is set or the revision
    /// moves on, so callers should ask here and not read the field.
    /// </summary>
    MeshForm? Form
    {
        get
        {
            if (_mesh.IsMissing())
                return null;
            if (_form == null || _form.Mesh != _mesh || _form.Revision != _mesh.Revision)
                _form = World.FormOf(_mesh);
            return _form;
        }
    }

    internal override int FormRevision => _mesh?.Revision ?? 0;

    internal override bool Raycast(Ray ray, float distance, out PhysicsHit hit)
    {
        hit = default;
        var place = Transform.ToWorld;
        // A place that can't be inverted, such as one with a scale of 0 along an axis, is never
        // hit.
        if (Form is not { } form || !Matrix4x4.Invert(place, out var back))
            return false;
        var facing = place.GetDeterminant() < 0f ? -1f : 1f;
        // The direction isn't made unit length again, so distances stay those of the world. At
        // scale 2 a unit direction shrinks to 0.5 in the mesh, and a triangle 3 away there is met
        // at 6, which fits the ray outside.
        var triangle = form.Tree.Raycast(
            Vector3.Transform(ray.Origin, back), Vector3.TransformNormal(ray.Direction, back), facing, ref distance, out var inside);
        if (triangle < 0)
            return false;
        var (a, b, c) = form.Tree.Corners(triangle);
        var normal = Vector3.Cross(Vector3.TransformNormal(b - a, place), Vector3.TransformNormal(c - a, place)) * facing;
        hit = new(this, ray.At(distance), Vector3.Normalize(normal), distance, UvAt(triangle, inside));
        return true;
    }

    internal override bool SphereCast(in BallProbe ball, out PhysicsHit hit)
    {
        hit = default;
        foreach (var triangle in Near(ball.Reach))
        {
            // The triangles are in world terms already, hence no turn and no offset.
            var distance = ball.Meet(triangle, Quaternion.Identity, Vector3.Zero, out var point, out var normal);
            // Touching at the start settles it for the whole collider: the answer is whether it
            // lies right ahead, and neither the remaining triangles nor an earlier hit count.
            if (distance <= 0f)
                return IsRightAhead(ball, out hit);
            if (distance < float.PositiveInfinity && (hit.Collider == null || distance < hit.Distance))
                hit = new(this, point, normal, distance);
        }
        return hit.Collider != null;
    }

    internal override RigidBodyShape MassShape(in Placement placement)
    {
        // A flat mesh has a side of 0, and a box without volume would have no mass, so each side
        // is at least 0.001.
        var size = Vector3.Max(_mesh?.Bounds.Size ?? Vector3.One, new(1e-3f));
        return new PlacedShape(this, new BoxShape(size), placement, Form?.Centroid ?? Vector3.Zero);
    }

    internal override void AddShapes(in Placement placement, List<RigidBodyShape> shapes)
    {
        if (Form is not { } form || form.Mesh.Triangles.Length == 0)
            return;
        // Hulls that were set win over both forms worked out from the mesh. If a worker is still
        // busy with the pieces, asking for them here waits for it.
        foreach (var piece in _hulls.OrNull()?.Shapes ?? (_isConvex ? form.Hull : form.Pieces))
            shapes.Add(new PlacedShape(this, piece, placement));
    }

    private protected override Bounds MeasureWorld() => _mesh?.Bounds.Transform(Transform.ToWorld) ?? default;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Both run on workers, and with hulls at hand there are no pieces to prepare.
        Form?.PrepareSearch();
        if (_hulls.IsMissing())
            Form?.PreparePieces();
    }

    // The triangles in the world that reach into a box.
    ReadOnlySpan<Triangle> Near(in Bounds box)
    {
        // The result is a view into the shared list, good only until the next call clears it.
        var (indices, triangles) = (World.FoundIndices, World.FoundTriangles);
        indices.Clear();
        triangles.Clear();
        if (Form is not { } form || !Matrix4x4.Invert(Transform.ToWorld, out var back))
            return [];
        // The tree hands out whole leaves, so some triangles may lie outside the box.
        form.Tree.Collect(box.Transform(back), indices);
        var place = Transform.ToWorld;
        foreach (var index in indices)
        {
            var (a, b, c) = form.Tree.Corners(index);
            triangles.Add(new(Vector3.Transform(a, place), Vector3.Transform(b, place), Vector3.Transform(c, place)));
        }
        return CollectionsMarshal.AsSpan(triangles);
    }

    /// <summary>
    /// Weighs the corners by where the ray went through: inside (0.25, 0.5) takes 0.25 of the
    /// first, 0.25 of the second and 0.5 of the third.
    /// </summary>
    Vector2 UvAt(int triangle, Vector2 inside)
    {
        var uvs = _mesh!.Uvs;
        if (uvs.IsEmpty)
            return default;
        var corners = _mesh.Triangles.Slice(triangle * 3, 3);
        return uvs[corners[0]] * (1f - inside.X - inside.Y) + uvs[corners[1]] * inside.X + uvs[corners[2]] * inside.Y;
    }
}

/// <summary>A triangle as the solver's searches take it.</summary>
readonly struct Triangle(Vector3 a, Vector3 b, Vector3 c) : ISupportMappable
{
    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 along = direction;
        var (onA, onB, onC) = (Vector3.Dot(a, along), Vector3.Dot(b, along), Vector3.Dot(c, along));
        // The farthest corner along the direction; on a tie the earlier one, so the answer doesn't
        // waver.
        result = onA >= onB && onA >= onC ? a : onB >= onC ? b : c;
    }

    public void GetCenter(out JVector point) => point = (a + b + c) / 3f;
}
