namespace Toolbox;

/// <summary>A point of a <see cref="ZynPathMagic"/>, in the follower's own space.</summary>
public sealed class Waypoint
{
    public Vector3 Position;

    /// <summary>How the target is turned here, in degrees, unless <see cref="LookAt"/> says where it looks.</summary>
    public Vector3 Rotation;
    public Transform? LookAt;

    /// <summary>The handles that bend the way before and behind the point, seen from it.</summary>
    public Vector3 InTangent = -Vector3.UnitZ;
    public Vector3 OutTangent = Vector3.UnitZ;

    /// <summary>Seconds from here to the next point.</summary>
    public float Duration = 1f;

    /// <summary>The target has come here.</summary>
    public BoundEvent Reached = new();

    internal Knot Knot => new(Position, InTangent, OutTangent);
}
