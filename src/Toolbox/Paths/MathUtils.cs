using Runtime;

namespace Toolbox;

/// <summary>What paths and the meshes along them work out.</summary>
public static class MathUtils
{
    /// <summary>
    /// Finds for each point of a way its direction, what lies across it and what lies above it. With fewer than two
    /// points there is no way, and the lists stay as they are.
    /// </summary>
    public static void CalcVectors(IReadOnlyList<Vector3> points, List<Vector3> normalList, List<Vector3> tangentList, List<Vector3> bitangentList)
    {
        if (points.Count < 2)
            return;
        normalList.Clear();
        tangentList.Clear();
        bitangentList.Clear();
        for (var i = 0; i < points.Count; i++)
        {
            var tangent = TangentAt(points, i);
            // Straight up or down there is no side to tell; a hint of forward chooses one.
            var up = tangent.X * tangent.X + tangent.Z * tangent.Z < 1e-10f ? new Vector3(0f, 1f, 0.01f) : Vector3.UnitY;
            var normal = Vector3.Cross(up, tangent).Unit();
            normalList.Add(normal);
            tangentList.Add(tangent);
            bitangentList.Add(Vector3.Cross(tangent, normal));
        }
    }

    /// <summary>Between two rotations: it sets out swiftly and comes in gently.</summary>
    public static Quaternion QuaternionBezier(Quaternion from, Quaternion to, float t) =>
        Quaternion.Slerp(from, to, t * (1.5f - 0.5f * t * t));

    /// <summary>A number on the way from p0 to p3, drawn towards the other two.</summary>
    public static float FloatBezier(float p0, float p1, float p2, float p3, float t) =>
        Vector3Bezier(new(p0), new(p1), new(p2), new(p3), t).X;

    /// <inheritdoc cref="FloatBezier"/>
    public static Vector3 Vector3Bezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        Vector3.Lerp(new Bezier2(p0, p1, p2).GetPointAtTime(t), new Bezier2(p1, p2, p3).GetPointAtTime(t), t);

    /// <summary>How far a point is from the line through two others, or from these where they are one.</summary>
    public static float PointLineDistance(Vector3 point, Vector3 linePoint1, Vector3 linePoint2)
    {
        var direction = (linePoint2 - linePoint1).Unit();
        var way = point - linePoint1;
        return (way - direction * Vector3.Dot(way, direction)).Length();
    }

    /// <summary>Turns a point around an axis through another one.</summary>
    public static Vector3 RotateAround(Vector3 position, Vector3 center, Vector3 axis, float angle) =>
        angle == 0f || axis == Vector3.Zero ? position : center + Vector3.Transform(position - center, Angles.Around(axis, angle));

    /// <summary>Where a line meets a plane; null when it runs beside it.</summary>
    public static Vector3? RayPlaneIntersect(Vector3 origin, Vector3 direction, Vector3 planeNormal, Vector3 planePoint) =>
        new Ray(origin, direction).Meet(planePoint, planeNormal);

    static Vector3 TangentAt(IReadOnlyList<Vector3> points, int index)
    {
        var before = index > 0 ? (points[index] - points[index - 1]).Unit() : Vector3.Zero;
        var behind = index < points.Count - 1 ? (points[index + 1] - points[index]).Unit() : Vector3.Zero;
        var tangent = (before + behind).Unit();
        if (tangent == Vector3.Zero)
            tangent = behind;
        // Where the way rests, the next point further on shows its direction.
        for (var i = index + 2; tangent == Vector3.Zero && i < points.Count; i++)
            tangent = (points[i] - points[index]).Unit();
        return tangent;
    }
}
