using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>A ball; it stays round, with the largest scale of its object.</summary>
public sealed class SphereCollider : PrimitiveCollider
{
    [Authored] internal float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkFormChanged();
        }
    }

    private protected override RigidBodyShape MakeShape(Vector3 scale) =>
        new SphereShape(Math.Max(1e-4f, _radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z))));
}
