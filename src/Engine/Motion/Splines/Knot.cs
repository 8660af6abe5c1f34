namespace Engine;

/// <summary>A point that a spline goes through, with the handles that bend it before and behind, turned by the knot's rotation.</summary>
public readonly record struct Knot(Vector3 Position, Vector3 In, Vector3 Out, Quaternion Rotation)
{
    public Knot(Vector3 position, Vector3 @in = default, Vector3 @out = default) : this(position, @in, @out, Quaternion.Identity)
    {
    }

    /// <summary>A place on the curve between two neighbours: the first at 0, the second at 1.</summary>
    public static Vector3 Between(in Knot a, in Knot b, float t)
    {
        var u = 1f - t;
        return u * u * u * a.Position + 3f * u * u * t * a.Behind + 3f * u * t * t * b.Before + t * t * t * b.Position;
    }

    internal Vector3 Before => Position + Vector3.Transform(In, Rotation);
    internal Vector3 Behind => Position + Vector3.Transform(Out, Rotation);
}
