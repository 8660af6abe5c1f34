namespace Toolbox;

/// <summary>
/// Moves its object along the splines of a container, for a time or at a speed, and tells every step and the arrival.
/// What lies on the object flies with it.
/// </summary>
public sealed class SplineAnimator : Component
{
    public enum LoopMode
    {
        Once,
        Loop,

        /// <summary>The first pass sets out gently, the others run through at twice the pace.</summary>
        LoopEaseInOnce,

        PingPong,
    }

    public enum Method { Time, Speed }
    public enum EasingMode { None, EaseIn, EaseOut, EaseInOut, AnimationCurve }
    public enum AlignmentMode { None, SplineElement, SplineObject, World, Custom }

    [Authored] internal SplineContainer? _container;
    [Authored] internal bool _playOnAwake = true;
    [Authored] internal LoopMode _loop = LoopMode.Loop;
    [Authored] internal Method _method;
    [Authored] internal float _duration = 1f;
    [Authored] internal float _maxSpeed = 10f;
    [Authored] internal EasingMode _easing;
    [Authored] internal Curve? _animationCurve;
    [Authored] internal AlignmentMode _alignment = AlignmentMode.SplineElement;
    [Authored] internal ObjectAxis _forwardAxis = ObjectAxis.Z;
    [Authored] internal ObjectAxis _upAxis = ObjectAxis.Y;
    [Authored] internal float _startOffset;

    SplinePath? _path;
    float _normalizedTime;
    float _elapsedTime;

    /// <summary>Where it was put, and how it was turned there.</summary>
    public event Action<Vector3, Quaternion>? Updated;

    /// <summary>A run of <see cref="LoopMode.Once"/> has come to its end.</summary>
    public event Action? Completed;

    public SplineContainer? Container
    {
        get => _container.OrNull();
        set
        {
            _container = value;
            if (IsRunning)
                RecalculateAnimationParameters();
        }
    }

    public bool PlayOnAwake { get => _playOnAwake; set => _playOnAwake = value; }
    public LoopMode Loop { get => _loop; set => _loop = value; }
    public Method AnimationMethod { get => _method; set => _method = value; }
    public EasingMode Easing { get => _easing; set => _easing = value; }
    public AlignmentMode Alignment { get => _alignment; set => _alignment = value; }

    /// <summary>Seconds of one pass. They can be set while it goes by time.</summary>
    public float Duration
    {
        get => _duration;
        set
        {
            if (_method != Method.Time)
                return;
            _duration = Math.Max(0f, value);
            FindTiming();
        }
    }

    /// <summary>The highest speed of a pass, in units of the world a second. It can be set while it goes by speed.</summary>
    public float MaxSpeed
    {
        get => _maxSpeed;
        set
        {
            if (_method != Method.Speed)
                return;
            _maxSpeed = Math.Max(0f, value);
            FindTiming();
        }
    }

    /// <summary>The axis of the object that points along the way. It never shares a line with <see cref="ObjectUpAxis"/>.</summary>
    public ObjectAxis ObjectForwardAxis { get => _forwardAxis; set => SetAxis(ref _forwardAxis, ref _upAxis, value); }
    public ObjectAxis ObjectUpAxis { get => _upAxis; set => SetAxis(ref _upAxis, ref _forwardAxis, value); }

    /// <summary>The share of the way at which a pass begins.</summary>
    public float StartOffset { get => _startOffset; set => _startOffset = Math.Clamp(value, 0f, 1f); }

    /// <summary>How far the pass has come after easing, from 0 to 1.</summary>
    public float NormalizedTime
    {
        get => _normalizedTime;
        set
        {
            var isReturning = _loop == LoopMode.PingPong && _duration > 0f && (int)(_elapsedTime / _duration) % 2 == 1;
            (_normalizedTime, _elapsedTime) = (value, _duration * (isReturning ? value + 1f : value));
            Place();
        }
    }

    public float ElapsedTime
    {
        get => _elapsedTime;
        set
        {
            _elapsedTime = value;
            Advance();
        }
    }

    /// <summary>What <see cref="SplineAnimatorRotation"/> turns to on the way. Unless it is set, nothing turns.</summary>
    public Quaternion TargetRotation { get; set; }

    /// <summary>What <see cref="SplineAnimatorScale"/> grows or shrinks to on the way.</summary>
    public Vector3 TargetScale { get; set; } = Vector3.One;

    public bool IsPlaying { get; private set; }

    bool HasWay => Container is { Splines.Count: > 0 };

    /// <summary>Starts, or goes on from where it was paused.</summary>
    public void Play() => IsPlaying = FindWay();

    public void Pause() => IsPlaying = false;

    /// <summary>Goes back to the start, and sets out from there if it is told to.</summary>
    public void Restart(bool autoplay)
    {
        if (!FindWay())
            return;
        IsPlaying = false;
        RecalculateAnimationParameters();
        ElapsedTime = 0f;
        IsPlaying = autoplay;
    }

    /// <summary>Measures the way anew, and with it the speed or the time of a pass.</summary>
    public void RecalculateAnimationParameters()
    {
        _path = HasWay ? new(Container!.Splines) : null;
        FindTiming();
    }

    /// <summary>The share of the way at which it is. Beyond the end it goes on at the start; the end itself is the end.</summary>
    public float GetLoopInterpolation(bool offset)
    {
        var share = _normalizedTime + (offset ? _startOffset : 0f);
        return MathF.Floor(share) == share ? Math.Clamp(share, 0f, 1f) : share % 1f;
    }

    protected override void OnEnabled()
    {
        RecalculateAnimationParameters();
        if (_alignment > AlignmentMode.SplineObject)
            Journal.Warn($"{_alignment} animation alignment mode is not supported!", this);
        App.Current.State<SplineNotice>().Changed += OnSplineChanged;
    }

    protected override void OnDisabled() => App.Current.State<SplineNotice>().Changed -= OnSplineChanged;

    protected override void OnFirstFrame()
    {
        // A flight sets out in the frame in which it was made.
        if (!IsPlaying)
            Restart(_playOnAwake);
    }

    protected override void OnFrame()
    {
        if (!IsPlaying || _loop == LoopMode.Once && _normalizedTime >= 1f)
            return;
        _elapsedTime += App.Current.Clock.Delta;
        Advance();
    }

    void Advance()
    {
        _normalizedTime = Eased(Progress());
        // A curve that ends below 1 arrives with the end of its time.
        var hasArrived = _loop == LoopMode.Once && (_normalizedTime >= 1f || _elapsedTime > 0f && _elapsedTime >= _duration);
        if (hasArrived)
            _normalizedTime = 1f;
        Place();
        if (!hasArrived || !IsPlaying)
            return;
        IsPlaying = false;
        Completed?.Invoke();
    }

    float Progress()
    {
        if (_duration <= 0f)
            return _elapsedTime > 0f ? 1f : 0f;
        switch (_loop)
        {
            case LoopMode.Once:
                return Math.Min(_elapsedTime / _duration, 1f);
            case LoopMode.PingPong:
                return 1f - MathF.Abs(_elapsedTime % (2f * _duration) / _duration - 1f);
            default:
                var period = SetsOutGently && _elapsedTime >= _duration ? _duration / 2f : _duration;
                return _elapsedTime % period / period;
        }
    }

    bool SetsOutGently => _loop == LoopMode.LoopEaseInOnce && _easing is EasingMode.EaseIn or EasingMode.EaseInOut;

    float Eased(float t)
    {
        if (_loop == LoopMode.LoopEaseInOnce)
            return SetsOutGently && _elapsedTime < _duration ? t * t : t;
        return _easing switch
        {
            EasingMode.EaseIn => Ease.InQuad.At(t),
            EasingMode.EaseOut => Ease.OutQuad.At(t),
            EasingMode.EaseInOut => Ease.InOutQuad.At(t),
            EasingMode.AnimationCurve => _animationCurve?.At(t) ?? t,
            _ => t,
        };
    }

    void Place()
    {
        if (_path == null || !HasWay)
            return;
        var (way, share) = (_container!.Transform, GetLoopInterpolation(offset: true));
        var position = way.Point(_path.PositionAt(share));
        var rotation = _alignment switch
        {
            AlignmentMode.None => Quaternion.Identity,
            AlignmentMode.SplineElement => Facing(way.Direction(_path.TangentAt(share)), way.Direction(_path.UpAt(share))),
            AlignmentMode.SplineObject => Facing(way.Forward, way.Up),
            _ => Facing(Vector3.UnitZ, Vector3.UnitY),
        };
        Transform.Position = position;
        if (_alignment != AlignmentMode.None)
            Transform.Rotation = rotation;
        Updated?.Invoke(position, rotation);
    }

    Quaternion Facing(Vector3 forward, Vector3 up) =>
        Angles.Look(forward, up) * Quaternion.Inverse(Angles.Look(_forwardAxis.Direction(), _upAxis.Direction()));

    // An eased pass is at its fastest twice as fast as on average.
    void FindTiming()
    {
        if (_path == null)
            return;
        var length = _path.Length * Container!.Transform.WorldScale.X * (_easing == EasingMode.None ? 1f : 2f);
        if (_method == Method.Time && _duration > 0f)
            _maxSpeed = length / _duration;
        else if (_method == Method.Speed)
            _duration = _maxSpeed > 0f ? length / _maxSpeed : 0f;
    }

    bool FindWay()
    {
        if (!HasWay)
            Journal.Error($"{this} does not have a valid spline container set.", this);
        return HasWay;
    }

    void OnSplineChanged(Spline spline)
    {
        if (Container?.Splines.Contains(spline) == true)
            RecalculateAnimationParameters();
    }

    static void SetAxis(ref ObjectAxis axis, ref ObjectAxis other, ObjectAxis value)
    {
        if (value == other)
            (axis, other) = (other, axis);
        else if ((int)value % 3 != (int)other % 3)
            axis = value;
    }
}
