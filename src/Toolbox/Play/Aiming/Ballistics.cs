namespace Toolbox;

/// <summary>
/// The flight of things that are thrown. A distance is measured over the ground, a height from where the flight begins;
/// angles are in radians above the ground.
/// </summary>
public static class Ballistics
{
    /// <summary>What of a vector lies in a plane whose normal has length one.</summary>
    public static Vector3 ProjectVectorOnPlane(Vector3 planeNormal, Vector3 vector) =>
        vector - planeNormal * Vector3.Dot(planeNormal, vector);

    /// <summary>The steep and the flat way to a goal at this speed; false when it's out of reach.</summary>
    public static bool LaunchAngle(float speed, float distance, float yOffset, float gravity, out float angle0, out float angle1)
    {
        (angle0, angle1) = (0f, 0f);
        var square = speed * speed;
        var reserve = square * square - gravity * (gravity * distance * distance + 2f * yOffset * square);
        if (reserve < 0f)
            return false;
        var root = MathF.Sqrt(reserve);
        (angle0, angle1) = (MathF.Atan2(square + root, gravity * distance), MathF.Atan2(square - root, gravity * distance));
        return true;
    }

    /// <summary>The speed that leads to a goal at this angle; 0 when the angle is too flat for any.</summary>
    public static float LaunchSpeed(float distance, float yOffset, float gravity, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var rise = 2f * cos * (distance * sin - yOffset * cos);
        return rise > 0f ? distance * MathF.Sqrt(gravity / rise) : 0f;
    }

    /// <summary>Fills in points of the flight from its start to this distance, x over the ground and y upwards.</summary>
    public static void ProjectileArcPoints(Span<Vector2> points, float speed, float distance, float gravity, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        for (var i = 0; i < points.Length; i++)
        {
            var x = distance * i / (points.Length - 1);
            var time = x / (speed * cos);
            points[i] = new(x, speed * sin * time - gravity * time * time / 2f);
        }
    }
}
