namespace Engine;

/// <summary>Where a ray or a moving ball met a collider. <see cref="Uv"/> is known for meshes that a ray hit.</summary>
public readonly record struct PhysicsHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance, Vector2 Uv = default);
