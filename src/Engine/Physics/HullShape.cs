using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The tightest convex skin around some points.</summary>
sealed class HullShape : RigidBodyShape
{
    readonly VertexSupportMap _points;
    readonly JVector _center;

    public HullShape(ReadOnlySpan<JVector> points)
    {
        _points = new(points);
        var sum = JVector.Zero;
        foreach (var point in points)
            sum += point;
        _center = sum * (1f / points.Length);
    }

    public override void SupportMap(in JVector direction, out JVector result) => _points.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = _center;
}
