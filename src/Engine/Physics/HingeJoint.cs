using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>
/// Lets the body of its object turn around one axis only, at a point of another body, or of the world without one.
/// When the other body is disabled it lets go, until it's given one again.
/// </summary>
public sealed class HingeJoint : Component
{
    [Authored] internal Vector3 _anchor;
    [Authored] internal Vector3 _axis = Vector3.UnitX;
    [Authored] internal Rigidbody? _connectedBody;
    [Authored] internal Vector3 _connectedAnchor;
    [Authored] internal bool _findsConnectedAnchor = true;

    BallSocket? _socket;
    HingeAngle? _bearing;
    (Solid, int, Solid?, int) _joined;
    bool _hasLetGo;

    /// <summary>The point that stays in place, in the terms of this object.</summary>
    public Vector3 Anchor
    {
        get => _anchor;
        set => Change(ref _anchor, value);
    }

    /// <summary>The axis, in the terms of this object.</summary>
    public Vector3 Axis
    {
        get => _axis;
        set => Change(ref _axis, value);
    }

    public Rigidbody? ConnectedBody
    {
        get => _connectedBody;
        set
        {
            _hasLetGo = false;
            Change(ref _connectedBody, value);
        }
    }

    /// <summary>Where the anchor is held, in the terms of the connected body's object.</summary>
    public Vector3 ConnectedAnchor
    {
        get => _connectedAnchor;
        set => Change(ref _connectedAnchor, value);
    }

    /// <summary>Holds the anchor wherever it is when the two are joined, in place of <see cref="ConnectedAnchor"/>.</summary>
    public bool FindsConnectedAnchor
    {
        get => _findsConnectedAnchor;
        set => Change(ref _findsConnectedAnchor, value);
    }

    /// <summary>Joins the two sides in the solver, or parts them, as it stands now.</summary>
    internal void Refresh()
    {
        var own = Get<Rigidbody>();
        if (own is not { IsRunning: true } || _hasLetGo || _connectedBody is { IsRunning: false }
            || own.IsKinematic && (_connectedBody?.IsKinematic ?? true))
        {
            Part();
            return;
        }
        var solid = own.TakeSolid();
        var other = _connectedBody?.TakeSolid();
        var joined = (solid, solid.Build, other, other?.Build ?? 0);
        if (_socket is { IsValid: true } && _joined == joined)
            return;
        Part();
        _joined = joined;
        Join(solid, other);
    }

    internal void LetGo(Rigidbody body)
    {
        if (_connectedBody == body && Object.IsActive)
            _hasLetGo = true;
    }

    protected override void OnEnabled() => World.Add(this);

    protected override void OnDisabled()
    {
        World.Remove(this);
        Part();
    }

    static PhysicsWorld World => App.Current.State<PhysicsWorld>();

    void Change<T>(ref T field, T value)
    {
        field = value;
        Part();
    }

    void Join(Solid solid, Solid? other)
    {
        var anchor = Transform.Point(_anchor);
        if (_findsConnectedAnchor)
            _connectedAnchor = _connectedBody?.Transform.InversePoint(anchor) ?? anchor;
        var solver = World.Solver;
        var holder = other?.Body ?? solver.NullBody;
        _socket = solver.CreateConstraint<BallSocket>(solid.Body, holder);
        _socket.Initialize(anchor);
        _socket.Anchor2 = _connectedBody?.Transform.Point(_connectedAnchor) ?? _connectedAnchor;
        _bearing = solver.CreateConstraint<HingeAngle>(solid.Body, holder);
        _bearing.Initialize(Vector3.Normalize(Transform.Direction(_axis)), AngularLimit.Full);
        solid.Body.SetActivationState(true);
    }

    void Part()
    {
        if (_socket is { IsValid: true })
            World.Solver.Remove(_socket);
        if (_bearing is { IsValid: true })
            World.Solver.Remove(_bearing);
        (_socket, _bearing) = (null, null);
    }
}
