using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class BoxCollider : PrimitiveCollider
{
    [Authored] internal Vector3 _size = Vector3.One;

    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            MarkFormChanged();
        }
    }

    /// <summary>Whether a point of the world lies in the box, widened on every side by a margin in its object's own measure.</summary>
    public bool Contains(Vector3 point, float margin = 0f)
    {
        var offset = Vector3.Abs(Transform.InversePoint(point) - _center);
        var reach = _size / 2 + new Vector3(margin);
        return offset.X <= reach.X && offset.Y <= reach.Y && offset.Z <= reach.Z;
    }

    private protected override RigidBodyShape MakeShape(Vector3 scale) =>
        new BoxShape(Vector3.Max(Vector3.Abs(_size * scale), new(1e-4f)));
}
