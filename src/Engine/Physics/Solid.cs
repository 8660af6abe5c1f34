using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// What the solver holds of a rigidbody, or of a collider without one. Only bodies that move, and those that a moving
/// one comes near, have it, so that a board full of resting plates costs nothing. Shapes come with the first neighbour.
/// </summary>
sealed class Solid
{
    // For each unit of mass. What is shrunk to nothing has none of its own, and the solver takes nothing without.
    const float LeastInertia = 1e-4f;

    readonly PhysicsWorld _world;
    readonly Transform _node;
    readonly Rigidbody? _owner;
    readonly List<Part> _parts = [];
    bool _hasShapes;
    bool _isStale = true;
    int _seenPlace;
    Vector3 _massCenter;

    public Solid(PhysicsWorld world, Rigidbody owner) : this(world, owner.Transform) => _owner = owner;

    public Solid(PhysicsWorld world, Collider lone) : this(world, lone.Transform)
    {
        _parts.Add(new(lone, default, 0));
        Refresh();
    }

    Solid(PhysicsWorld world, Transform node)
    {
        (_world, _node) = (world, node);
        Body = world.Solver.CreateRigidBody();
        Body.MotionType = MotionType.Static;
        Body.DeactivationThreshold = (0.05f, 0.05f);
        Body.Tag = this;
        Place();
    }

    public RigidBody Body { get; }

    /// <summary>Grows when shapes and centre of mass were made anew.</summary>
    public int Build { get; private set; }

    public bool IsDynamic => Body.MotionType == MotionType.Dynamic;

    public void SetDynamic(bool dynamic)
    {
        if (dynamic == IsDynamic)
            return;
        Body.MotionType = dynamic ? MotionType.Dynamic : MotionType.Static;
        Place();
    }

    public void WantShapes()
    {
        if (_hasShapes)
            return;
        _hasShapes = true;
        Rebuild();
    }

    public void MarkStale() => _isStale = true;

    public void Lose(Collider collider)
    {
        collider.Solid = null;
        if (_owner == null)
            _world.Remove(this);
        else
            MarkStale();
    }

    /// <summary>Takes over what the game changed since the last step.</summary>
    public void Refresh()
    {
        if (_owner == null && _node.Revision != _seenPlace && _parts[0].Collider.Body is { IsRunning: true })
            _world.Remove(this);
        else if (_isStale || PartsMoved())
            Rebuild();
        else if (_node.Revision != _seenPlace)
            Place();
    }

    public void Brake(float seconds) => _owner?.Brake(seconds);

    /// <summary>Moves the scene object to where the solver has brought the body.</summary>
    public void MoveNode()
    {
        if (!IsDynamic || !Body.IsActive)
            return;
        Quaternion rotation = Body.Orientation;
        _node.Rotation = Quaternion.Normalize(rotation);
        _node.Position = Body.Position - Vector3.Transform(_massCenter, rotation);
        RememberPlace();
    }

    public void Release()
    {
        DropParts();
        foreach (var neighbour in Body.Connections)
            neighbour.SetActivationState(true);
        _world.Solver.Remove(Body);
    }

    /// <summary>The room that it takes, with what it can reach in the next moment.</summary>
    public Bounds Reach(float seconds)
    {
        var margin = new Vector3(0.1f + ((Vector3)Body.Velocity).Length() * seconds);
        var reach = new Bounds(_node.Position, _node.Position);
        foreach (var part in _parts)
            reach = reach.Include(part.Collider.WorldBounds);
        return new(reach.Min - margin, reach.Max + margin);
    }

    public bool Touches(int layer)
    {
        foreach (var part in _parts)
            if (_world.AreTouching(part.Collider.Object.Layer, layer))
                return true;
        return false;
    }

    void Rebuild()
    {
        _isStale = false;
        Build++;
        Body.ClearShapes(MassInertiaUpdateMode.Preserve);
        GatherParts();
        if (_owner != null)
            SetMass(_owner.Mass);
        Place();
        if (_hasShapes)
            AddShapes();
    }

    void AddShapes()
    {
        var shapes = new List<RigidBodyShape>();
        var surface = new PhysicsMaterial();
        foreach (var part in _parts)
        {
            part.Collider.AddShapes(part.Placement with { Position = part.Placement.Position - _massCenter }, shapes);
            surface = part.Collider.Material.OrNull() ?? surface;
        }
        Body.AddShapes(shapes, MassInertiaUpdateMode.Preserve);
        (Body.Friction, Body.Restitution) = (surface.Friction, surface.Bounce);
    }

    void GatherParts()
    {
        var colliders = _owner == null ? [_parts[0].Collider] : _owner.Object.GetAllInChildren<Collider>();
        DropParts();
        foreach (var collider in colliders)
        {
            if (!collider.IsRunning || collider.Body != _owner && _owner != null)
                continue;
            // It may have stood alone or belonged to another body before.
            collider.Solid?.Lose(collider);
            collider.Solid = this;
            _parts.Add(new(collider, PlacementOf(collider), collider.FormRevision));
        }
    }

    void DropParts()
    {
        foreach (var part in _parts)
            if (part.Collider.Solid == this)
                part.Collider.Solid = null;
        _parts.Clear();
    }

    // The solver turns a body around its origin, so that must be the centre of mass.
    void SetMass(float mass)
    {
        var (weight, moment) = (0f, Vector3.Zero);
        JSymmetricMatrix inertia = default;
        foreach (var part in _parts)
        {
            part.Collider.MassShape(part.Placement).CalculateMassInertia(out var partInertia, out var center, out var partWeight);
            inertia += partInertia;
            moment += (Vector3)center * partWeight;
            weight += partWeight;
        }
        _massCenter = weight > 0f ? moment / weight : Vector3.Zero;
        if (weight <= 0f)
            (weight, inertia) = (1f, new(1f, 0f, 0f, 1f, 0f, 1f));
        var (x, y, z) = (_massCenter.X, _massCenter.Y, _massCenter.Z);
        inertia -= weight * new JSymmetricMatrix(y * y + z * z, -x * y, -x * z, x * x + z * z, -y * z, x * x + y * y);
        inertia += weight * LeastInertia * JSymmetricMatrix.Identity;
        Body.SetMassInertia(inertia * (mass / weight), mass, false);
    }

    bool PartsMoved()
    {
        foreach (var (collider, placement, form) in _parts)
        {
            if (collider.FormRevision != form || !PlacementOf(collider).IsNear(placement))
                return true;
        }
        return false;
    }

    Placement PlacementOf(Collider collider) => Placement.InWorld(collider.Transform).Within(_node.Position, _node.Rotation);

    void Place()
    {
        var rotation = _node.Rotation;
        // The solver sorts its shapes anew each time that it's told; here once for both.
        Body.Data.Position = _node.Position + Vector3.Transform(_massCenter, rotation);
        Body.Orientation = rotation;
        RememberPlace();
    }

    // The revision only counts changes since the place was last read.
    void RememberPlace()
    {
        _ = _node.ToWorld;
        _seenPlace = _node.Revision;
    }

    readonly record struct Part(Collider Collider, Placement Placement, int Form);
}
