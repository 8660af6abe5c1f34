namespace Engine;

/// <summary>A point that a spline goes through, with the handles that bend it before and behind, turned by the knot's rotation.</summary>
public readonly record struct Knot(Vector3 Position, Vector3 In, Vector3 Out, Quaternion Rotation)
{
    public Knot(Vector3 position, Vector3 @in = default, Vector3 @out = default) : this(position, @in, @out, Quaternion.Identity)
    {
    }

    internal Vector3 Before => Position + Vector3.Transform(In, Rotation);
    internal Vector3 Behind => Position + Vector3.Transform(Out, Rotation);
}
