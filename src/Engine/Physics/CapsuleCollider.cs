/*
 * Turns a radius, a full height and an axis into the solver's capsule, which stands along Y.
 * MakeShape gives the scaled measures and FormRotation the turn to the chosen axis, so both must
 * treat an axis alike; each setter marks the form as changed.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>A rod with round ends.</summary>
public sealed class CapsuleCollider : PrimitiveCollider
{
    [Authored] internal float _radius = 0.5f;
    [Authored] internal float _height = 2f;
    [Authored] internal Axis _direction = Axis.Y;

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkFormChanged();
        }
    }

    /// <summary>From end to end, the round ends included.</summary>
    public float Height
    {
        get => _height;
        set
        {
            _height = value;
            MarkFormChanged();
        }
    }

    public Axis Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            MarkFormChanged();
        }
    }

    private protected override Quaternion FormRotation => _direction switch
    {
        Axis.X => Angles.Around(Vector3.UnitZ, -90f),
        Axis.Z => Angles.Around(Vector3.UnitX, 90f),
        _ => Quaternion.Identity,
    };

    /// <summary>
    /// The solver wants the length between the round ends. Radius 0.5 and height 2 along Y at scale
    /// (1, 3, 2) give radius 1 and length 6 - 2 = 4; a height below two radii leaves a ball.
    /// </summary>
    private protected override RigidBodyShape MakeShape(Vector3 scale)
    {
        var (along, across) = _direction switch
        {
            Axis.X => (scale.X, Math.Max(scale.Y, scale.Z)),
            Axis.Z => (scale.Z, Math.Max(scale.X, scale.Y)),
            _ => (scale.Y, Math.Max(scale.X, scale.Z)),
        };
        var radius = Math.Max(1e-4f, _radius * across);
        return new CapsuleShape(radius, Math.Max(0f, _height * along - 2f * radius));
    }
}
