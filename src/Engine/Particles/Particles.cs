namespace Engine;

/// <summary>
/// An effect of many small pictures: sparks, confetti, coins that fly to their counter. Effects on the objects below
/// play with it. Its end is told whether or not anybody sees it.
/// <code>
/// sparks.Ended += OpenLid;
/// sparks.Play();
/// coins.FlyTo(counter, 0.6f, delay: new(0.2f, 0.5f));
/// </code>
/// </summary>
public sealed class Particles : BatchRenderer
{
    [Authored] internal bool _playsWhenEnabled = true;
    [Authored] internal float _delay;

    /// <summary>How long particles are born.</summary>
    [Authored] internal float _duration = 1f;
    [Authored] internal bool _isLooping;
    [Authored] internal ParticleBurst[] _bursts = [];
    [Authored] internal float _perSecond;
    [Authored] internal ParticleEnd _end;
    [Authored] internal bool _isUnscaled;

    [Authored] internal ParticleShape _shape;
    [Authored] internal Vector3 _shapeSize = Vector3.One;

    /// <summary>Where they set out to, and by how many degrees they may stray: 180 is every way.</summary>
    [Authored] internal Vector3 _direction = Vector3.UnitY;
    [Authored] internal float _stray = 180f;

    /// <summary>Keeps them in the plane of the object, as the interface needs it.</summary>
    [Authored] internal bool _isFlat;

    [Authored] internal Spread _life = 1f;
    [Authored] internal Spread _speed = 1f;
    [Authored] internal Spread _size = 0.2f;
    [Authored] internal Spread _angle;
    [Authored] internal Spread _spin;

    /// <summary>How often a second they turn over, like confetti.</summary>
    [Authored] internal float _flutter;
    [Authored] internal Vector3 _gravity;

    /// <summary>The share of the speed that is lost in a second.</summary>
    [Authored] internal float _drag;

    /// <summary>They move with the object after their birth.</summary>
    [Authored] internal bool _followsObject;

    [Authored] internal Sprite[] _sprites = [];

    /// <summary>Shows the pictures one after another over each life; otherwise every particle takes one of them.</summary>
    [Authored] internal bool _playsSprites;

    /// <summary>Each takes a colour from here.</summary>
    [Authored] internal Gradient? _colors;
    [Authored] internal Gradient? _colorOverLife;
    [Authored] internal Curve? _sizeOverLife;
    [Authored] internal Curve? _speedOverLife;

    /// <summary>Adds its light to what lies behind, for sparks and glows.</summary>
    [Authored] internal bool _isGlowing;
    [Authored] internal bool _isHiddenByThings = true;

    readonly VertexBatch _batch = new();
    readonly Random _random;
    Speck[] _specks = [];
    int _count;
    float _time;
    float _owed;
    int _nextBurst;
    Particles[] _parts = [];
    Transform? _goal;
    float _flight;
    Ease _flightEase;
    Spread _rest;

    // Its own chance, so that a picture never changes what the rules draw.
    public Particles() => _random = new(Id);

    /// <summary>Told once when the last particle is gone, those of the effects below included.</summary>
    public event Action? Ended;

    /// <summary>Told for each particle that reaches the goal of <see cref="FlyTo"/>.</summary>
    public event Action? Arrived;

    /// <summary>Colours all new particles.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>New particles are still to come.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Something of it, or of the effects below, is still to be seen or to come.</summary>
    public bool IsAlive { get; private set; }

    public int Count => _count;
    public float Duration => _delay + _duration;

    public override bool IsHiddenByThings => _isHiddenByThings;

    // Only their middle is asked for, to put effects in order.
    public override Bounds WorldBounds => Bounds.Around(Transform.Position, Vector3.One);

    public void Play()
    {
        if (!IsRunning)
            return;
        _parts = [.. Object.GetAllInChildren<Particles>().Where(part => part != this)];
        Start();
        foreach (var part in _parts)
            part.Start();
    }

    /// <summary>Lets nothing new come; what lives plays out.</summary>
    public void Stop()
    {
        IsPlaying = false;
        foreach (var part in _parts)
            part.IsPlaying = false;
    }

    /// <summary>Removes everything at once, without a word to those who wait for the end.</summary>
    public void Clear()
    {
        (IsPlaying, IsAlive, _count) = (false, false, 0);
        foreach (var part in _parts)
            part.Clear();
    }

    /// <summary>Brings some now, whatever the effect's own times say.</summary>
    public void Emit(int count)
    {
        IsAlive = true;
        if (_specks.Length < _count + count)
            Array.Resize(ref _specks, Math.Max(_count + count, _specks.Length * 2));
        for (; count > 0; count--)
            _specks[_count++] = Bear();
    }

    /// <summary>Shows these pictures from now on.</summary>
    public void SetSprites(params Sprite[] sprites) => _sprites = sprites;

    /// <summary>
    /// Plays with this many particles, which set out as usual and, each after its delay, fly to the goal, wherever it is by then.
    /// They take their swing along, unless the flight is linear: that is a straight line at an even speed.
    /// </summary>
    public void FlyTo(Transform goal, float seconds, Spread delay = default, int? count = null, Ease ease = Ease.InOutQuad)
    {
        (_goal, _flight, _rest, _flightEase) = (goal, seconds, delay, ease);
        if (count != null)
            (_bursts, _perSecond) = ([new(0, count.Value)], 0f);
        Play();
    }

    public override VertexBatch Batch(Camera camera)
    {
        if (_count == 0 && _batch.Parts.Length == 0)
            return _batch;
        _batch.Clear();
        var (right, up) = (camera.Transform.Right, camera.Transform.Up);
        for (var i = 0; i < _count; i++)
            Draw(_specks[i], right, up);
        return _batch;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_playsWhenEnabled)
            Start();
    }

    protected override void OnFirstFrame()
    {
        // By now the effects below are there, and this one can wait for them.
        if (IsPlaying)
            _parts = [.. Object.GetAllInChildren<Particles>().Where(part => part != this)];
    }

    protected override void OnLateFrame()
    {
        if (!IsAlive)
            return;
        var clock = App.Current.Clock;
        var delta = _isUnscaled ? clock.UnscaledDelta : clock.Delta;
        Move(delta);
        if (IsPlaying)
            Bring(delta);
        if (IsAlive && !IsPlaying && _count == 0 && !Array.Exists(_parts, static part => part.IsAlive))
            Finish();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    void Start()
    {
        if (!IsRunning)
            return;
        (_time, _owed, _nextBurst) = (-_delay, 0f, 0);
        (IsPlaying, IsAlive) = (true, true);
    }

    void Finish()
    {
        IsAlive = false;
        Ended?.Invoke();
        if (_end == ParticleEnd.Hide)
            Object.SetActive(false);
        else if (_end == ParticleEnd.Destroy)
            Object.Destroy();
    }

    void Bring(float delta)
    {
        _time += delta;
        if (_time < 0f)
            return;
        for (; _nextBurst < _bursts.Length && _bursts[_nextBurst].Time <= _time; _nextBurst++)
            Emit(_bursts[_nextBurst].Count);
        _owed += _perSecond * delta;
        Emit((int)_owed);
        _owed -= (int)_owed;
        if (_time < _duration)
            return;
        IsPlaying = _isLooping;
        (_time, _nextBurst) = (_duration > 0f ? _time % _duration : 0f, 0);
    }

    Speck Bear()
    {
        var place = Place();
        var velocity = Direction() * _speed.Draw(_random);
        var size = _size.Draw(_random);
        if (!_followsObject)
        {
            var scale = Transform.WorldScale.X;
            (place, velocity, size) = (Transform.Point(place), Transform.Direction(velocity) * scale, size * scale);
        }
        return new()
        {
            Position = place,
            Velocity = velocity,
            Size = size,
            Color = _colors == null ? Tint : Tint * _colors.At(_random.NextSingle()),
            Angle = _angle.Draw(_random),
            Spin = _spin.Draw(_random),
            Life = _goal.Exists() ? _rest.Draw(_random) + _flight : Math.Max(0.001f, _life.Draw(_random)),
            Sprite = _sprites.Length > 1 ? _random.Next(_sprites.Length) : 0,
        };
    }

    Vector3 Place()
    {
        var way = _random.Direction();
        var place = _shape switch
        {
            ParticleShape.Point => Vector3.Zero,
            ParticleShape.Ring => Vector3.Normalize(new Vector3(way.X, way.Y, 0) + new Vector3(1e-6f, 0, 0)),
            ParticleShape.Disc => Vector3.Normalize(new Vector3(way.X, way.Y, 0) + new Vector3(1e-6f, 0, 0)) * MathF.Sqrt(_random.NextSingle()),
            ParticleShape.Ball => way * MathF.Cbrt(_random.NextSingle()),
            _ => new Vector3(_random.NextSingle(), _random.NextSingle(), _random.NextSingle()) * 2f - Vector3.One,
        };
        return place * _shapeSize / 2f * (_isFlat ? new Vector3(1, 1, 0) : Vector3.One);
    }

    Vector3 Direction()
    {
        var straight = Vector3.Normalize(_direction);
        var angle = (_random.NextSingle() * 2f - 1f) * _stray;
        if (_isFlat)
            return Vector3.Transform(straight, Angles.Around(Vector3.UnitZ, angle));
        var axis = Vector3.Cross(straight, _random.Direction());
        return axis.LengthSquared() < 1e-8f ? straight : Vector3.Transform(straight, Angles.Around(axis, angle));
    }

    void Move(float delta)
    {
        var gravity = _gravity * (_followsObject ? 1f : Transform.WorldScale.X) * delta;
        var isLinear = _goal.Exists() && _flightEase == Ease.Linear;
        var kept = 0;
        var arrivals = 0;
        for (var i = 0; i < _count; i++)
        {
            ref var speck = ref _specks[i];
            speck.Age += delta;
            if (speck.Age >= speck.Life)
            {
                arrivals++;
                continue;
            }
            var free = isLinear ? Math.Clamp(speck.Life - _flight - speck.Age + delta, 0f, delta) : delta;
            speck.Velocity = (speck.Velocity + gravity) * Math.Max(0f, 1f - _drag * delta);
            speck.Position += speck.Velocity * (free * (_speedOverLife?.At(speck.Share) ?? 1f));
            speck.Angle += speck.Spin * delta;
            _specks[kept++] = speck;
        }
        _count = kept;
        for (; arrivals > 0 && _goal.Exists(); arrivals--)
            Arrived?.Invoke();
    }

    void Draw(in Speck speck, Vector3 right, Vector3 up)
    {
        var share = speck.Share;
        var place = _followsObject ? Transform.Point(speck.Position) : speck.Position;
        if (_goal.Exists())
            place = Vector3.Lerp(place, _goal.Position, _flightEase.At(1f - (speck.Life - speck.Age) / _flight));
        var half = speck.Size * (_sizeOverLife?.At(share) ?? 1f) * (_followsObject ? Transform.WorldScale.X : 1f) / 2f;
        var color = _colorOverLife == null ? speck.Color : speck.Color * _colorOverLife.At(share);
        var (sin, cos) = MathF.SinCos(speck.Angle * MathF.PI / 180f);
        var turned = _flutter > 0f ? MathF.Cos((speck.Age + speck.Life) * _flutter * MathF.Tau) : 1f;
        var (x, y) = ((right * cos + up * sin) * half, (up * cos - right * sin) * (half * turned));
        var sprite = _sprites.Length == 0 ? null : _sprites[_playsSprites ? (int)(share * _sprites.Length) : speck.Sprite % _sprites.Length];
        var uv = sprite?.Uv ?? new(0, 0, 1, 1);
        _batch.AddQuad(
            new(place - x - y, new(uv.X, uv.Y + uv.Height), color),
            new(place - x + y, new(uv.X, uv.Y), color),
            new(place + x + y, new(uv.X + uv.Width, uv.Y), color),
            new(place + x - y, new(uv.X + uv.Width, uv.Y + uv.Height), color),
            sprite?.Texture, _isGlowing ? "additive" : "");
    }
}
