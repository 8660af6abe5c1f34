using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Where a collider stands in the frame of its body or of the world, with its scale kept apart.</summary>
readonly record struct Placement(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    // A collider squeezed flat would have no volume, which the solver refuses.
    const float ThinnestScale = 1e-4f;

    public static Placement InWorld(Transform node) =>
        new(node.Position, node.Rotation, Thickened(node.WorldScale));

    /// <summary>The scale without its mirroring.</summary>
    public Vector3 Size => Vector3.Abs(Scale);

    /// <summary>The turn and scale as the solver takes them.</summary>
    public JMatrix Turn => JMatrix.CreateFromQuaternion(Rotation) * JMatrix.CreateScale(Scale);

    public Vector3 Point(Vector3 local) => Position + Vector3.Transform(local * Scale, Rotation);

    /// <summary>The same place seen from a body that stands here with its centre of mass there.</summary>
    public Placement Within(Vector3 bodyPosition, Quaternion bodyRotation)
    {
        var back = Quaternion.Inverse(bodyRotation);
        return new(Vector3.Transform(Position - bodyPosition, back), Quaternion.Normalize(back * Rotation), Scale);
    }

    public bool IsNear(in Placement other) =>
        Vector3.DistanceSquared(Position, other.Position) < 1e-6f
        && Vector3.DistanceSquared(Scale, other.Scale) < 1e-6f
        && MathF.Abs(Quaternion.Dot(Rotation, other.Rotation)) > 0.99999f;

    static Vector3 Thickened(Vector3 scale) =>
        Vector3.CopySign(Vector3.Max(Vector3.Abs(scale), new(ThinnestScale)), scale);
}

/// <summary>A shape of the solver that knows whose it is. Several may share the shape inside.</summary>
sealed class PlacedShape(Collider collider, RigidBodyShape shape, in Placement placement, Vector3 center = default)
    : TransformedShape(shape, placement.Point(center), placement.Turn)
{
    public Collider Collider => collider;
}
