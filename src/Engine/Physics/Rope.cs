namespace Engine;

/// <summary>
/// A rope that hangs between the scene objects to which it is pinned. It has no look of its own:
/// whoever draws it follows its points, which lie in the world.
/// </summary>
public sealed class Rope : Component
{
    const int Tightenings = 8;
    const float Damping = 1.5f;
    const float Skin = 0.005f;

    // A rope that hardly moved for a while rests.
    const float SecondsToRest = 0.5f;
    const float StillDistance = 0.004f;

    [Authored] internal List<RopePin> _pins = [];
    [Authored] internal int _pointCount = 12;
    [Authored] internal float _length;
    [Authored] internal float _radius = 0.03f;
    [Authored] internal bool _collides = true;
    [Authored] internal int _collisionMask = -1;
    [Authored] internal int _substeps = 4;

    Vector3[] _points = [];
    Vector3[] _before = [];
    Vector3[] _recorded = [];
    Vector3[] _watched = [];
    float _watchedSeconds;
    int? _restedAmong;
    int _held;

    public IReadOnlyList<RopePin> Pins => _pins;
    public float Radius => _radius;

    /// <summary>From the start of the rope to its end.</summary>
    public ReadOnlySpan<Vector3> Points => _points;

    /// <summary>Whether it lies on colliders or falls through them.</summary>
    public bool Collides
    {
        get => _collides;
        set
        {
            _collides = value;
            _restedAmong = null;
        }
    }

    /// <summary>In how many stretches a frame is worked out; more make a stiffer, steadier rope.</summary>
    public int Substeps { get => _substeps; set => _substeps = Math.Max(1, value); }

    float LinkLength => _length / (_points.Length - 1);

    /// <summary>The pin that holds it at this object.</summary>
    public RopePin? PinAt(Transform? node) => node == null ? null : _pins.Find(pin => pin.Node == node);

    /// <summary>Remembers where the points lie on an object that is about to be moved.</summary>
    public void Record(Transform node)
    {
        Array.Resize(ref _recorded, _points.Length);
        var toNode = node.ToLocal;
        for (var i = 0; i < _points.Length; i++)
            _recorded[i] = Vector3.Transform(_points[i], toNode);
    }

    /// <summary>Takes the points along to where the object is now.</summary>
    public void Apply(Transform node)
    {
        if (_recorded.Length != _points.Length)
            return;
        _restedAmong = null;
        var toWorld = node.ToWorld;
        for (var i = 0; i < _points.Length; i++)
        {
            var moved = Vector3.Transform(_recorded[i], toWorld);
            _before[i] += moved - _points[i];
            _points[i] = moved;
        }
    }

    // Its pins may have moved anywhere while it was hidden.
    protected override void OnEnabled() => Stretch();

    protected override void OnLateFrame()
    {
        if (_restedAmong is { } before && before == Surroundings())
            return;
        _restedAmong = null;
        var held = CountHeld();
        if (held < _held)
            Slacken();
        _held = held;
        var seconds = App.Current.Clock.Delta / _substeps;
        for (var i = 0; i < _substeps; i++)
        {
            if (seconds > 0f)
                Fall(seconds);
            Tighten();
            if (_collides && seconds > 0f)
                StayOutside();
        }
        if (HasComeToRest())
            _restedAmong = Surroundings();
    }

    bool HasComeToRest()
    {
        _watchedSeconds += App.Current.Clock.Delta;
        if (_watchedSeconds < SecondsToRest)
            return false;
        _watchedSeconds = 0f;
        var isStill = true;
        for (var i = 0; i < _points.Length; i++)
            isStill &= Vector3.Distance(_points[i], _watched[i]) < StillDistance;
        _points.CopyTo(isStill ? _before : _watched, 0);
        return isStill;
    }

    /// <summary>Another number when a pin, or something that the rope may touch, is elsewhere.</summary>
    int Surroundings()
    {
        var surroundings = new HashCode();
        var reach = new Bounds(_points[0], _points[0]);
        foreach (var point in _points)
            reach = reach.Include(point);
        for (var i = 0; i < _pins.Count; i++)
            if (IsHeld(_pins[i]))
                surroundings.Add(_pins[i].Node!.Point(_pins[i].Point));
        if (_collides)
            Physics.Colliders.AddPlaces(new(reach.Min - new Vector3(_radius + Skin), reach.Max + new Vector3(_radius + Skin)), _collisionMask, ref surroundings);
        return surroundings.ToHashCode();
    }

    // Lays the rope straight between its outermost pins.
    void Stretch()
    {
        var (start, end) = (Transform.Position, Transform.Position);
        var (first, last) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var pin in _pins)
        {
            if (pin.Node.IsMissing())
                continue;
            if (pin.Place < first)
                (first, start) = (pin.Place, pin.Node.Point(pin.Point));
            if (pin.Place > last)
                (last, end) = (pin.Place, pin.Node.Point(pin.Point));
        }
        _points = new Vector3[Math.Max(2, _pointCount)];
        for (var i = 0; i < _points.Length; i++)
            _points[i] = Vector3.Lerp(start, end, i / (_points.Length - 1f));
        _before = [.. _points];
        _watched = [.. _points];
        (_restedAmong, _watchedSeconds) = (null, 0f);
        if (_length <= 0f)
            _length = Vector3.Distance(start, end);
    }

    int CountHeld()
    {
        var count = 0;
        foreach (var pin in _pins)
            if (IsHeld(pin))
                count++;
        return count;
    }

    // A stretched rope would snap together when an end gets free.
    void Slacken()
    {
        var rest = _pins.Find(IsHeld) is { } pin ? IndexOf(pin) : _points.Length / 2;
        for (var i = rest; i + 1 < _points.Length; i++)
            _points[i + 1] = Within(LinkLength, _points[i], _points[i + 1]);
        for (var i = rest; i > 0; i--)
            _points[i - 1] = Within(LinkLength, _points[i], _points[i - 1]);
        _points.CopyTo(_before, 0);

        static Vector3 Within(float reach, Vector3 from, Vector3 to) =>
            Vector3.Distance(from, to) <= reach ? to : from + Vector3.Normalize(to - from) * reach;
    }

    void Fall(float seconds)
    {
        var kept = MathF.Exp(-Damping * seconds);
        var gravity = Physics.Gravity * (seconds * seconds);
        for (var i = 0; i < _points.Length; i++)
        {
            var from = _points[i];
            _points[i] = from + (from - _before[i]) * kept + gravity;
            _before[i] = from;
        }
    }

    void Tighten()
    {
        var link = LinkLength;
        for (var round = 0; round < Tightenings; round++)
        {
            for (var i = 0; i + 1 < _points.Length; i++)
            {
                var between = _points[i + 1] - _points[i];
                var length = between.Length();
                if (length <= link)
                    continue;
                var pull = between * ((length - link) / length / 2f);
                _points[i] += pull;
                _points[i + 1] -= pull;
            }
            HoldPins();
        }
    }

    void HoldPins()
    {
        for (var i = 0; i < _pins.Count; i++)
        {
            var pin = _pins[i];
            if (IsHeld(pin))
                _points[IndexOf(pin)] = pin.Node!.Point(pin.Point);
        }
    }

    static bool IsHeld(RopePin pin) => pin.IsEnabled && pin.Node.Exists();

    int IndexOf(RopePin pin) => (int)MathF.Round(Math.Clamp(pin.Place, 0f, 1f) * (_points.Length - 1));

    void StayOutside()
    {
        for (var i = 0; i < _points.Length; i++)
            _points[i] = Slide(_before[i], _points[i]);
        HoldPins();
    }

    // Goes up to the first obstacle, and the rest of the way along it.
    Vector3 Slide(Vector3 from, Vector3 to)
    {
        var way = to - from;
        var length = way.Length();
        if (length < 1e-5f)
            return to;
        var ray = new Ray(from, way / length);
        if (!Physics.SphereCast(ray, _radius, out var hit, length + Skin, _collisionMask))
            return to;
        var stop = ray.At(Math.Max(0f, hit.Distance - Skin));
        var rest = to - stop;
        return stop + rest - hit.Normal * Math.Min(0f, Vector3.Dot(rest, hit.Normal));
    }
}
