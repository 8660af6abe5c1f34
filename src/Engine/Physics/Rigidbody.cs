using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Makes an object, with all colliders on and below it, one body that falls, swings and is pushed.
/// A kinematic one is held: it goes where its object is moved.
/// </summary>
public sealed class Rigidbody : Component
{
    [Authored] internal float _mass = 1f;
    [Authored] internal bool _isKinematic;
    [Authored] internal bool _usesGravity = true;
    [Authored] internal float _drag;
    [Authored] internal float _angularDrag = 0.05f;
    [Authored] internal float _fastestTurn = 400f;

    Solid? _solid;

    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            _isKinematic = value;
            ApplyMotion();
        }
    }

    public bool UsesGravity
    {
        get => _usesGravity;
        set
        {
            _usesGravity = value;
            ApplyMotion();
        }
    }

    public float Mass
    {
        get => _mass;
        set
        {
            _mass = value;
            _solid?.MarkStale();
        }
    }

    /// <summary>The share of its speed that it loses in a second, roughly.</summary>
    public float Drag { get => _drag; set => _drag = value; }
    public float AngularDrag { get => _angularDrag; set => _angularDrag = value; }

    /// <summary>It never turns faster than this many degrees a second, however hard it's pushed.</summary>
    public float FastestTurn { get => _fastestTurn; set => _fastestTurn = value; }

    /// <summary>In units a second. A held body has none.</summary>
    public Vector3 Velocity
    {
        get => Moving?.Body.Velocity ?? Vector3.Zero;
        set => Moving?.Body.Velocity = value;
    }

    /// <summary>The axis around which it turns, as long as the degrees that it turns in a second.</summary>
    public Vector3 AngularVelocity
    {
        get => Moving is { } solid ? (Vector3)solid.Body.AngularVelocity * (180f / MathF.PI) : Vector3.Zero;
        set => Moving?.Body.AngularVelocity = value * (MathF.PI / 180f);
    }

    /// <summary>The middle of its mass, in the world.</summary>
    public Vector3 CenterOfMass
    {
        get
        {
            if (!IsRunning)
                return Transform.Position;
            var solid = TakeSolid();
            solid.Refresh();
            return solid.Body.Position;
        }
    }

    public bool IsSleeping => Moving is not { Body.IsActive: true };

    Solid? Moving => _solid is { IsDynamic: true } ? _solid : null;

    public void Sleep() => Moving?.Body.SetActivationState(false);

    /// <summary>Pushes it at its centre of mass: a body of mass 1 gains this velocity.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (Moving is not { } solid)
            return;
        solid.Refresh();
        solid.Body.Velocity += (JVector)(impulse / _mass);
    }

    /// <summary>Pushes it at a point in the world, which also spins it unless its centre of mass lies straight ahead.</summary>
    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        AddImpulse(impulse);
        AddTorqueImpulse(Vector3.Cross(point - CenterOfMass, impulse));
    }

    /// <summary>
    /// Blows it away from a point, with the whole strength there and none from the radius on.
    /// A lift pushes as if the blast came from that much further down.
    /// </summary>
    public void AddExplosionImpulse(Vector3 source, float radius, float strength, float lift = 0f)
    {
        var center = CenterOfMass;
        var distance = Vector3.Distance(source, center);
        if (distance >= radius)
            return;
        var way = (center - source + Vector3.UnitY * lift).Unit();
        AddImpulse((way == Vector3.Zero ? Vector3.UnitY : way) * (strength * (1f - distance / radius)));
    }

    /// <summary>Spins it around this axis; a long or wide body takes more to turn.</summary>
    public void AddTorqueImpulse(Vector3 impulse)
    {
        if (Moving is not { } solid)
            return;
        solid.Refresh();
        Quaternion rotation = solid.Body.Orientation;
        JVector local = Vector3.Transform(impulse, Quaternion.Inverse(rotation));
        Vector3 gain = JVector.Transform(local, solid.Body.InverseInertia);
        solid.Body.AngularVelocity += (JVector)Vector3.Transform(gain, rotation);
    }

    /// <summary>Its side of the solver, made when it's first needed.</summary>
    internal Solid TakeSolid() => _solid ??= World.Add(this);

    internal void MarkShapesChanged() => _solid?.MarkStale();

    /// <summary>Slows it down as its drag says, just before a step.</summary>
    internal void Brake(float seconds)
    {
        if (Moving is not { Body: var body })
            return;
        body.Damping = (1f - MathF.Exp(-_drag * seconds), 1f - MathF.Exp(-_angularDrag * seconds));
        var fastest = _fastestTurn * (MathF.PI / 180f);
        if (body.AngularVelocity.LengthSquared() > fastest * fastest)
            body.AngularVelocity = JVector.Normalize(body.AngularVelocity) * fastest;
    }

    protected override void OnEnabled() => ApplyMotion();

    protected override void OnDisabled()
    {
        World.LetGo(this);
        if (_solid == null)
            return;
        World.Remove(_solid);
        _solid = null;
    }

    static PhysicsWorld World => App.Current.State<PhysicsWorld>();

    void ApplyMotion()
    {
        if (!IsRunning || _isKinematic && _solid == null)
            return;
        TakeSolid().SetDynamic(!_isKinematic);
        _solid!.Body.AffectedByGravity = _usesGravity;
    }
}
