namespace Toolbox;

/// <summary>
/// Leads its target along a smooth way through waypoints and tells when it reaches them. Progress runs from 0 at the
/// first to 1 at the end, with the same share for each piece between two waypoints, whatever its length.
/// </summary>
public sealed class ZynPathMagic : Component
{
    /// <summary>Whether the target moves with the frames or with the steps of the physics.</summary>
    public enum UpdateMode { OnUpdate, OnFixedUpdate }

    const int SampleCount = 100;

    [Authored] internal List<Waypoint> _waypoints = [];
    [Authored] internal Transform? _target;

    /// <summary>What the target looks at all the way, whatever the waypoints say.</summary>
    [Authored] internal Transform? _globalLookAt;

    [Authored] internal UpdateMode _updateMode;

    /// <summary>Whether the way leads from the last waypoint back to the first.</summary>
    [Authored] internal bool _loop;
    [Authored] internal bool _autoStart = true;
    [Authored] internal float _velocityBias = 1f;
    [Authored] internal BoundEvent<int> _waypointChanged = new();

    readonly List<Vector3> _normals = [];
    readonly List<Vector3> _tangents = [];
    readonly List<Vector3> _bitangents = [];
    Motion? _seq;
    float _currentPos;
    int _lastPassedWaypoint;

    /// <summary>They may be changed at any time; the times of a run are read when it begins.</summary>
    public IList<Waypoint> Waypoints => _waypoints;
    public Transform? Target { get => _target.OrNull(); set => _target = value; }

    /// <summary>Tells the number of a waypoint that is reached, before the waypoint itself does.</summary>
    public BoundEvent<int> WaypointChanged => _waypointChanged;

    public bool IsPlaying { get; private set; }

    int SegmentCount => _waypoints.Count < 2 ? 0 : _loop ? _waypoints.Count : _waypoints.Count - 1;

    /// <summary>
    /// Sets out from the first waypoint, once to the end or round, and takes for each piece the time that its first
    /// waypoint says.
    /// </summary>
    public void Play()
    {
        _seq?.Stop();
        IsPlaying = SegmentCount > 0;
        if (!IsPlaying)
        {
            Place(0f);
            return;
        }
        var run = Motion.Sequence();
        run.On(_updateMode == UpdateMode.OnFixedUpdate ? MotionClock.Fixed : MotionClock.Frame);
        for (var i = 0; i < SegmentCount; i++)
            run.Append(Motion.Value(i / (float)SegmentCount, (i + 1f) / SegmentCount, _waypoints[i].Duration, Show).Eased(Ease.Linear));
        _seq = run.Bind(this).Then(() => IsPlaying = false);
    }

    public void Pause()
    {
        _seq?.Pause();
        IsPlaying = false;
    }

    public void Resume()
    {
        IsPlaying = true;
        _seq?.Resume();
    }

    /// <summary>Ends the run, with the target back at the start.</summary>
    public void Stop()
    {
        Pause();
        Rewind();
        Place(0f);
    }

    public void Rewind() => _currentPos = 0f;

    /// <summary>
    /// Leads the target on by one frame, at a speed that follows the waypoints' durations: the higher, the faster. For an
    /// owner who calls it in each frame after <see cref="Resume"/>, instead of <see cref="Play"/>.
    /// </summary>
    public void DoUpdate()
    {
        // While time stands still the target may wait at the start, which isn't the end of a way back.
        if (IsPlaying && App.Current.Clock.Delta > 0f)
            DoUpdate(_currentPos + _velocityBias * 0.5f * ComputeVelocityAtPos(_currentPos) * App.Current.Clock.Delta % 1f);
    }

    /// <summary>Puts the target at a progress. Either end of a way that isn't closed ends the run.</summary>
    public void DoUpdate(float prog)
    {
        if (!IsPlaying)
            return;
        if (prog is > 0f and < 1f)
            _currentPos = prog;
        else if (_loop)
            _currentPos = prog -= MathF.Floor(prog);
        else
        {
            Stop();
            prog = Math.Clamp(prog, 0f, 1f);
        }
        Place(prog);
        Report(GetWaypointFromPos(prog));
    }

    /// <summary>A place on the way, in the follower's space.</summary>
    public Vector3 ComputePositionAtPos(float pos)
    {
        if (SegmentCount == 0)
            return _waypoints.Count == 0 ? Vector3.Zero : _waypoints[0].Position;
        var (from, to, t) = Find(pos);
        return Knot.Between(_waypoints[from].Knot, _waypoints[to].Knot, t);
    }

    public Quaternion ComputeRotationAtPos(float pos)
    {
        if (_globalLookAt.Exists())
            return LookFrom(ComputePositionAtPos(pos), _globalLookAt);
        if (SegmentCount == 0)
            return _waypoints.Count == 0 ? Quaternion.Identity : GetWaypointRotation(0);
        var (from, to, t) = Find(pos);
        return MathUtils.QuaternionBezier(GetWaypointRotation(from), GetWaypointRotation(to), t);
    }

    public float ComputeVelocityAtPos(float pos)
    {
        if (SegmentCount == 0)
            return _waypoints.Count == 0 ? 1f : _waypoints[0].Duration;
        var (from, to, t) = Find(pos);
        return float.Lerp(_waypoints[from].Duration, _waypoints[to].Duration, t * t * (3f - 2f * t));
    }

    /// <summary>The waypoint that lies at or before this progress.</summary>
    public int GetWaypointFromPos(float pos) => SegmentCount == 0 ? 0 : Find(pos).From;

    public int GetCurrentWaypoint() => GetWaypointFromPos(_currentPos);

    public Quaternion GetWaypointRotation(int index)
    {
        var waypoint = _waypoints[index];
        return waypoint.LookAt.Exists() ? LookFrom(waypoint.Position, waypoint.LookAt) : Angles.FromEuler(waypoint.Rotation);
    }

    /// <summary>Puts the target at a place and a rotation of the follower's space.</summary>
    public void UpdateTarget(Vector3 position, Quaternion rotation)
    {
        if (_target.IsMissing())
            return;
        _target.Position = Transform.Point(position);
        _target.Rotation = Transform.Rotation * rotation;
    }

    /// <summary>A hundred places along the way. They begin at its start; the end itself isn't among them.</summary>
    public List<Vector3> GetWaypointPos()
    {
        var points = new List<Vector3>(SampleCount);
        GetWaypointPos(points);
        return points;
    }

    /// <summary>What lies across the way, at each of those places.</summary>
    public IReadOnlyList<Vector3> GetNormal() => CalcVectors(_normals);

    /// <summary>The directions of the way there.</summary>
    public IReadOnlyList<Vector3> GetTangent() => CalcVectors(_tangents);

    /// <summary>What lies above the way there.</summary>
    public IReadOnlyList<Vector3> GetBitangent() => CalcVectors(_bitangents);

    internal void GetWaypointPos(List<Vector3> points)
    {
        points.Clear();
        for (var i = 0; i < SampleCount; i++)
            points.Add(ComputePositionAtPos(i / (float)SampleCount));
    }

    protected override void OnFirstFrame()
    {
        if (_autoStart)
            Play();
    }

    // A run begins by showing its start, which isn't the end of the way back.
    void Show(float prog)
    {
        if (prog > 0f)
            DoUpdate(prog);
        else
            Place(prog);
    }

    void Place(float prog) => UpdateTarget(ComputePositionAtPos(prog), ComputeRotationAtPos(prog));

    void Report(int waypoint)
    {
        if (waypoint == _lastPassedWaypoint || waypoint >= _waypoints.Count)
            return;
        _lastPassedWaypoint = waypoint;
        _waypointChanged.Raise(waypoint);
        _waypoints[waypoint].Reached.Raise();
    }

    // The end of an open way is the start of a piece that nobody travels.
    (int From, int To, float T) Find(float pos)
    {
        var place = pos * SegmentCount;
        var piece = MathF.Floor(place);
        var from = ((int)piece % _waypoints.Count + _waypoints.Count) % _waypoints.Count;
        return (from, (from + 1) % _waypoints.Count, place - piece);
    }

    Quaternion LookFrom(Vector3 position, Transform target) =>
        Angles.Look(Transform.InversePoint(target.Position) - position, Vector3.UnitY);

    IReadOnlyList<Vector3> CalcVectors(List<Vector3> wanted)
    {
        MathUtils.CalcVectors(GetWaypointPos(), _normals, _tangents, _bitangents);
        return wanted;
    }
}
