using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>
/// A solid form that rays find and bodies bump into. It belongs to the nearest <see cref="Rigidbody"/> above it
/// and moves with it; without one it stands still until its object is moved.
/// </summary>
public abstract class Collider : Component
{
    [Authored] internal PhysicsMaterial? _material;

    Bounds _worldBounds;
    (int Place, int Form) _measured = (-1, 0);

    /// <summary>None is a plain surface.</summary>
    public PhysicsMaterial? Material
    {
        get => _material;
        set
        {
            _material = value;
            MarkChanged();
        }
    }

    public Rigidbody? Body => Object.GetInParents<Rigidbody>(includeInactive: true);

    /// <summary>The upright box around it in the world.</summary>
    public Bounds WorldBounds
    {
        get
        {
            if (_measured == (Transform.Revision, FormRevision))
                return _worldBounds;
            _worldBounds = MeasureWorld();
            _measured = (Transform.Revision, FormRevision);
            return _worldBounds;
        }
    }

    /// <summary>Its place among the enabled colliders.</summary>
    internal int Slot { get; set; }

    /// <summary>The body that carries its shapes in the solver, once something can bump into it.</summary>
    internal Solid? Solid { get; set; }

    /// <summary>Grows when the form changed by itself.</summary>
    internal virtual int FormRevision => 0;

    internal abstract bool Raycast(Ray ray, float distance, out PhysicsHit hit);
    internal abstract bool SphereCast(in BallProbe ball, out PhysicsHit hit);

    /// <summary>A simple shape as heavy as this one.</summary>
    internal abstract RigidBodyShape MassShape(in Placement placement);

    internal abstract void AddShapes(in Placement placement, List<RigidBodyShape> shapes);

    protected override void OnEnabled()
    {
        World.Colliders.Add(this);
        Body.OrNull()?.MarkShapesChanged();
    }

    protected override void OnDisabled()
    {
        World.Colliders.Remove(this);
        Solid?.Lose(this);
    }

    // A screw's ball starts on its own plate, which mustn't hold it back, and perhaps right under another one, which must.
    private protected bool IsRightAhead(in BallProbe ball, out PhysicsHit hit)
    {
        var isAhead = Raycast(ball.Ray, ball.Radius, out hit);
        hit = hit with { Distance = 0f };
        return isAhead;
    }

    private protected static PhysicsWorld World => App.Current.State<PhysicsWorld>();

    private protected abstract Bounds MeasureWorld();

    private protected void MarkChanged()
    {
        _measured = (-1, 0);
        Solid?.MarkStale();
    }
}
