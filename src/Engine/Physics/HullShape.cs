/*
 * Gives the solver a convex hull as bare points, with no faces, by answering which point lies
 * farthest in a direction.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The tightest convex skin around some points.</summary>
sealed class HullShape : RigidBodyShape
{
    readonly VertexSupportMap _points;
    readonly JVector _center;

    public HullShape(Vector3[] points)
    {
        _points = new(Array.ConvertAll(points, static point => (JVector)point));
        // The mean of the points, not of the volume, so it leans to where they crowd. There must
        // be at least one point.
        _center = points.Aggregate(Vector3.Zero, static (sum, point) => sum + point) / points.Length;
    }

    public override void SupportMap(in JVector direction, out JVector result) => _points.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = _center;
}
