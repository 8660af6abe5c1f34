namespace Game;

/// <summary>Ties two screws with a rope: when one has landed, the other is taken too.</summary>
public sealed class Pair : Component
{
    const float SecondsToFall = 3f;

    // Just below the screws' heads.
    static readonly Vector3 s_knot = new(0, -0.05f, 0);

    /// <summary>Pinned to both holes.</summary>
    [Authored] internal Rope? _rope;
    [Authored] internal Hole? _bindHole1;
    [Authored] internal Hole? _bindHole2;

    LevelArea _area = null!;
    FlyingEnd? _end;
    RopePin? _pin1;
    RopePin? _pin2;
    bool _isPulled;

    public Rope? Rope => _rope;

    internal void Init(LevelArea area)
    {
        _area = area;
        _end = new(Transform);
        Object.SetActive(true);
        _pin1 = Tie(_bindHole1);
        _pin2 = Tie(_bindHole2);
        ShowRope();
    }

    internal bool Ties(Hole hole) => hole == _bindHole1 || hole == _bindHole2;

    /// <summary>Goes when one of the screws isn't there.</summary>
    internal void CheckHideHole()
    {
        if (_bindHole1?.ScrewObj != null && _bindHole2?.ScrewObj != null)
            return;
        _bindHole1?.SetBindPair(null);
        _bindHole2?.SetBindPair(null);
        Object.Destroy();
    }

    public void OnScrewCreated(Hole hole) => ShowRope();

    /// <summary>The screw of a tied hole begins to come out.</summary>
    public void OnScrewTaked(Hole hole)
    {
        if (hole.ScrewObj is { } screw)
            PinOf(hole)?.MoveTo(screw);
    }

    /// <param name="t">How far the screw has flown, from 0 to 1.</param>
    public void OnPairSync(Hole hole, Transform screw, float t)
    {
        if (PinOf(hole) is { } pin)
            _end?.Follow(pin, screw, t);
    }

    /// <summary>The screw of a tied hole has landed.</summary>
    public void OnPairPulled(Hole hole)
    {
        if (hole == _bindHole1)
            Release(ref _bindHole1, _pin1, _bindHole2);
        else if (hole == _bindHole2)
            Release(ref _bindHole2, _pin2, _bindHole1);
    }

    RopePin? Tie(Hole? hole)
    {
        if (hole == null)
            return null;
        hole.SetBindPair(this);
        var pin = _rope?.PinAt(hole.Transform);
        pin?.Point = s_knot;
        return pin;
    }

    RopePin? PinOf(Hole hole) => hole == _bindHole1 ? _pin1 : hole == _bindHole2 ? _pin2 : null;

    void ShowRope() => _rope?.Object.SetActive(_bindHole1?.ScrewObj != null || _bindHole2?.ScrewObj != null);

    void Release(ref Hole? hole, RopePin? pin, Hole? partner)
    {
        hole?.SetBindPair(null);
        hole = null;
        pin?.IsEnabled = false;
        // It may stay where it is, when there is no place for it. It's an ordinary screw then.
        if (partner != null)
            _area.TakeScrew?.Invoke(partner);
        if (_isPulled)
            return;
        _isPulled = true;
        _rope?.Collides = false;
        Motion.After(SecondsToFall, Hide).Unscaled().Bind(this);
    }

    void Hide()
    {
        _rope?.LetFall();
        Object.SetActive(false);
    }
}
