using Jitter2.Collision;

namespace Engine;

/// <summary>Something that travels through the colliders and may hit them.</summary>
interface IProbe
{
    /// <summary>What it can reach at most.</summary>
    Bounds Reach { get; }

    bool Hits(Collider collider, out PhysicsHit hit);
}

readonly struct RayProbe(Ray ray, float distance) : IProbe
{
    public Bounds Reach { get; } = Probe.Path(ray, distance, 0f);

    public bool Hits(Collider collider, out PhysicsHit hit) => collider.Raycast(ray, distance, out hit);
}

readonly struct BallProbe(Ray ray, float radius, float distance) : IProbe
{
    public Ray Ray => ray;
    public float Radius => radius;
    public Bounds Reach { get; } = Probe.Path(ray, distance, radius);

    public bool Hits(Collider collider, out PhysicsHit hit) => collider.SphereCast(this, out hit);

    /// <summary>Where the ball meets a convex shape; 0 when it touches it from the start, infinity when it never does.</summary>
    public float Meet<T>(in T shape, Quaternion rotation, Vector3 position, out Vector3 point, out Vector3 normal)
        where T : ISupportMappable
    {
        var ball = SupportPrimitives.CreateSphere(radius);
        var met = NarrowPhase.Sweep(ball, shape, Quaternion.Identity, rotation, ray.Origin, position, ray.Direction, Vector3.Zero,
            out _, out var onShape, out var towards, out var time);
        (point, normal) = (onShape, -(Vector3)towards);
        return met && time <= distance ? time : float.PositiveInfinity;
    }
}

static class Probe
{
    public static Bounds Path(Ray ray, float distance, float radius)
    {
        var end = ray.At(distance);
        var margin = new Vector3(radius);
        return new(Vector3.Min(ray.Origin, end) - margin, Vector3.Max(ray.Origin, end) + margin);
    }
}
