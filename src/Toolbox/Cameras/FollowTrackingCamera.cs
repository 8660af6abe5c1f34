using Runtime;

namespace Toolbox;

/// <summary>Circles around a target: one finger turns it, two fingers or the wheel bring it nearer and further away.</summary>
public sealed class FollowTrackingCamera : Component
{
    const float Sensitivity = 0.02f;

    [Authored] internal Transform? _target;
    [Authored] internal bool _canZoom;

    /// <summary>How many units a second a pinch takes, and the share of them that is made up in a second.</summary>
    [Authored] internal float _zoomSpeed = 5f;

    /// <summary>How much nearer and how much further away than at first it may come.</summary>
    [Authored] internal float _minZoomFac;
    [Authored] internal float _maxZoomFac = 10f;
    [Authored] internal bool _doRotate;

    /// <summary>Between which angles it may look down, and around.</summary>
    [Authored] internal float _minRotX = 45f;
    [Authored] internal float _maxRotX = 180f;
    [Authored] internal float _minRotY = 45f;
    [Authored] internal float _maxRotY = 180f;
    [Authored] internal float _rotSpeed = 30f;

    /// <summary>The share of its turn that it loses in a second.</summary>
    [Authored] internal float _brakeSpeed = 2f;

    readonly FreeFingers _fingers = new();
    Vector2 _angles;
    Vector2 _velocity;
    float _initDistance;
    float _distance;
    float _distanceWanted;
    bool _isDragged;

    /// <summary>The one that came last.</summary>
    public static FollowTrackingCamera? Instance => App.Current.State<Latest>().Camera.OrNull();

    /// <summary>The first one is followed from where the camera stands, others from as far away as the last one.</summary>
    public Transform? Target
    {
        get => _target;
        set
        {
            var isFirst = _target.IsMissing();
            _target = value;
            if (isFirst)
                Reset();
        }
    }

    public bool CanZoom { get => _canZoom; set => _canZoom = value; }
    public bool DoRotate { get => _doRotate; set => _doRotate = value; }

    /// <summary>Follows from where it stands now.</summary>
    public void Reset()
    {
        if (_target.IsMissing())
            return;
        var angles = Transform.EulerAngles;
        _angles = new(ClampAngle(angles.X, _minRotX, _maxRotX), ClampAngle(angles.Y, _minRotY, _maxRotY));
        _initDistance = _distance = _distanceWanted = Vector3.Distance(Transform.Position, _target.Position);
        Follow();
    }

    protected override void OnCreated() => App.Current.State<Latest>().Camera = this;

    protected override void OnFirstFrame() => Reset();

    protected override void OnFrame()
    {
        _fingers.Read();
        NoteDrag();
        if (_doRotate && _fingers.Count == 1)
            Turn(_fingers.Move);
        if (_canZoom && _fingers.Count == 2 && _fingers.PinchRatio != 1f)
            Zoom(_fingers.PinchRatio > 1f ? _zoomSpeed : -_zoomSpeed);
    }

    protected override void OnLateFrame() => Follow();

    void NoteDrag()
    {
        var isDragged = _fingers.Count == 1 && (_isDragged || _fingers.Move != Vector2.Zero);
        if (isDragged && !_isDragged)
            Log.Dev("DragStart");
        _isDragged = isDragged;
    }

    void Turn(Vector2 move)
    {
        _velocity += move * (App.Current.Clock.Delta * _rotSpeed * Sensitivity);
        _angles = new(ClampAngle(_angles.X - _velocity.Y, _minRotX, _maxRotX), ClampAngle(_angles.Y + _velocity.X, _minRotY, _maxRotY));
    }

    void Zoom(float speed)
    {
        var delta = App.Current.Clock.Delta;
        _distanceWanted = Math.Clamp(_distanceWanted + speed * delta, _initDistance - _minZoomFac, _initDistance + _maxZoomFac);
        _distance = float.Lerp(_distance, _distanceWanted, Math.Min(1f, delta * _zoomSpeed));
    }

    void Follow()
    {
        if (_target.IsMissing())
            return;
        Transform.Rotation = Angles.FromEuler(_angles.X, _angles.Y, 0f);
        Transform.Position = _target.Position - Transform.Forward * _distance;
        _velocity *= 1f - Math.Min(1f, App.Current.Clock.Delta * _brakeSpeed);
    }

    /// <summary>The angle itself, or the limit that lies nearer to it on the circle.</summary>
    internal static float ClampAngle(float angle, float min, float max)
    {
        angle = MathF.IEEERemainder(angle, 360f);
        if (angle >= min && angle <= max)
            return angle;
        return MathF.Abs(MathF.IEEERemainder(angle - min, 360f)) <= MathF.Abs(MathF.IEEERemainder(angle - max, 360f)) ? min : max;
    }

    sealed class Latest
    {
        public FollowTrackingCamera? Camera { get; set; }
    }
}
