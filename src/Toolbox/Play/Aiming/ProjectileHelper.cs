namespace Toolbox;

/// <summary>
/// Aims at a target, shows the flight with the line beside it, and shoots. Either the angle is given and the speed found
/// for it, or the other way round.
/// </summary>
public sealed class ProjectileHelper : Component
{
    /// <summary>The number of straight pieces of which the line is made.</summary>
    [Authored] internal int _iterations = 20;
    [Authored] internal Material? _arcMeterial;
    [Authored] internal Color _initialColor = Color.Clear;

    /// <summary>That of the line when the target is out of reach.</summary>
    [Authored] internal Color _errorColor = Color.Clear;
    [Authored] internal Transform? _target;

    /// <summary>Where shots begin; its up axis is turned to where they go.</summary>
    [Authored] internal Transform? _fireSpawner;

    /// <summary>The least number of seconds from shot to shot.</summary>
    [Authored] internal float _cooldown = 1f;

    /// <summary>Something with a body that can fly.</summary>
    [Authored] internal SceneObject? _projectilePrefab;

    /// <summary>In degrees above the ground.</summary>
    [Authored] internal float _angle = 45f;
    [Authored] internal float _speed = 10f;
    [Authored] internal bool _useAngle = true;

    LineRenderer? _lineRenderer;
    SceneObject? _prefabObj;
    Vector2[] _arc = [];
    Vector3[] _points = [];
    float _currentSpeed;
    float _currentAngle;

    /// <summary>In seconds of game time.</summary>
    public double lastShotTime { get; set; }

    static float Gravity => Physics.Gravity.Length();

    /// <summary>The last shot.</summary>
    public SceneObject? GetCurPrefabObj() => _prefabObj.OrNull();

    /// <summary>Finds the speed for an angle in degrees. One that is too flat for the target keeps the speed before.</summary>
    public void DrawProjectileArcByAngle(Vector3 origin, Vector3 target, float angle)
    {
        var (way, height) = Split(target - origin);
        _currentAngle = float.DegreesToRadians(angle);
        var speed = Ballistics.LaunchSpeed(way.Length(), height, Gravity, _currentAngle);
        if (speed > 0f)
            _currentSpeed = speed;
        Show(way, isReached: speed > 0f);
    }

    /// <summary>Finds the angle for a speed. A target out of reach keeps the angle before.</summary>
    public void DrawProjectileArcBySpeed(Vector3 origin, Vector3 target, float speed, bool useLowAngle)
    {
        var (way, height) = Split(target - origin);
        _currentSpeed = speed;
        var isReached = Ballistics.LaunchAngle(speed, way.Length(), height, Gravity, out var steep, out var flat);
        if (isReached)
            _currentAngle = useLowAngle ? flat : steep;
        Show(way, isReached);
    }

    /// <summary>Turns to a direction over the ground, and shows the flight there.</summary>
    /// <param name="angle">In radians above the ground.</param>
    /// <param name="valid">Whether the flight hits; the line says so by its colour.</param>
    public void UpdateArc(float speed, float distance, float gravity, float angle, Vector3 direction, bool valid)
    {
        Transform.Rotation = Angles.Look(direction, Vector3.UnitY);
        if (_lineRenderer == null)
            return;
        var count = Math.Max(1, _iterations) + 1;
        if (_arc.Length != count)
            (_arc, _points) = (new Vector2[count], new Vector3[count]);
        Ballistics.ProjectileArcPoints(_arc, speed, distance, gravity, angle);
        for (var i = 0; i < _arc.Length; i++)
            _points[i] = new(0f, _arc[i].Y, _arc[i].X);
        _lineRenderer.SetPoints(_points);
        _lineRenderer.OwnMaterial()?.Color = valid ? _initialColor : _errorColor;
    }

    /// <summary>Turns the place of the shots to a direction over the ground, and this many degrees above it.</summary>
    public void SetTurret(Vector3 planarDirection, float turretAngle) =>
        _fireSpawner.OrNull()?.Rotation = Angles.Look(planarDirection, Vector3.UnitY) * Angles.Around(Vector3.UnitX, 90f - turretAngle);

    /// <summary>Shoots, unless the last shot is too near.</summary>
    public void Fire()
    {
        var now = App.Current.Clock.Now;
        if (now <= lastShotTime + _cooldown || _projectilePrefab.IsMissing() || _fireSpawner.IsMissing())
            return;
        lastShotTime = now;
        _prefabObj = _projectilePrefab.Copy();
        (_prefabObj.Transform.Position, _prefabObj.Transform.Rotation) = (_fireSpawner.Position, Quaternion.Identity);
        _prefabObj.SetActive(true);
        _prefabObj.Get<Rigidbody>()?.Velocity = _fireSpawner.Up * _currentSpeed;
    }

    protected override void OnCreated()
    {
        (_currentSpeed, _currentAngle) = (_speed, float.DegreesToRadians(_angle));
        _lineRenderer = Get<LineRenderer>();
        if (_lineRenderer == null)
            return;
        _lineRenderer.IsInWorld = false;
        // Its texture repeats, however far the target is.
        if (_lineRenderer.TextureLength == 0f)
            _lineRenderer.TextureLength = 1f;
        if (_arcMeterial != null)
            _lineRenderer.Material = _arcMeterial;
        _lineRenderer.OwnMaterial()?.Color = _initialColor;
    }

    protected override void OnFrame()
    {
        if (_target.IsMissing())
            return;
        if (_useAngle)
            DrawProjectileArcByAngle(Transform.Position, _target.Position, _angle);
        else
            DrawProjectileArcBySpeed(Transform.Position, _target.Position, _speed, useLowAngle: true);
    }

    static (Vector3 Way, float Height) Split(Vector3 way) => (Ballistics.ProjectVectorOnPlane(Vector3.UnitY, way), way.Y);

    void Show(Vector3 way, bool isReached)
    {
        UpdateArc(_currentSpeed, way.Length(), Gravity, _currentAngle, way, isReached);
        SetTurret(way, float.RadiansToDegrees(_currentAngle));
    }
}
