using Runtime;

namespace Game;

/// <summary>
/// The pivot on which the board hangs. It tells taps from drags, turns under the finger and runs out softly, and turns
/// slowly by itself while nobody touches it.
/// </summary>
public sealed class DragRotator : Component
{
    /// <summary>The length of a drag across the screen; one along its height is twice as long.</summary>
    const float UnitsAcross = 7.5f;

    /// <summary>On a screen that is wider than this, compared with its height, the board is no larger.</summary>
    const float WidestShape = 0.6f;

    /// <summary>Slower than this, in degrees a second, the board has come to rest.</summary>
    const float SlowestTurn = 1f;

    /// <summary>A shorter drag is a tap.</summary>
    [Authored] internal float _minDistance = 0.02f;

    // Degrees a second that each unit of a drag adds, and the most that it can become.
    [Authored] internal float _hRotAngle = 120f;
    [Authored] internal float _vRotAngle = 120f;
    [Authored] internal float _maxRotSpeed = 360f;

    /// <summary>How fast the board loses its speed, as a share a second.</summary>
    [Authored] internal float _dragRotDamping = 3f;

    // The slow turn while nobody touches the board.
    [Authored] internal float _autoWait = 2f;
    [Authored] internal float _autoSpeed = 5f;

    // The turn in which a level shows itself. A board's front looks to the player at the end, as it does at the start.
    [Authored] internal float _autoTime = 0.75f;
    [Authored] internal float _autoAngle = 360f;

    GameplayContext? _context;
    Vector3 _touchPos;
    bool _isTouch;
    bool _isMoved;
    float _hRotSpeed;
    float _vRotSpeed;
    float _autoDelay;

    /// <summary>A tap: pressed and let go without a drag.</summary>
    public event Action? ClickHandler;

    /// <summary>Around every step in which the board turns.</summary>
    public event Action? RotateBegin, RotateEnd;

    /// <summary>The player turns the board.</summary>
    public event Action? RotateHandler;

    /// <summary>Pressed, held for one more frame, and let go or joined by a second finger.</summary>
    public event Action? DownHandler, PressHandler, CancelHandler;

    /// <summary>Off, drags are followed but the board stands still.</summary>
    public bool IsRotatable { get; set; } = true;

    public bool IsAutoEnabled { get; set; } = true;

    /// <summary>Makes drags of the same share of the screen equally long on every screen.</summary>
    public static Vector2 UnitsPerPixel
    {
        get
        {
            var screen = App.Current.State<Picture>().ScreenSize;
            return new(UnitsAcross / Math.Min(screen.X, screen.Y * WidestShape), UnitsAcross / (screen.Y / 2f));
        }
    }

    public void Construct(GameplayContext context) => _context = context;

    public void ResetLocation()
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        (_hRotSpeed, _vRotSpeed, _isMoved) = (0f, 0f, false);
    }

    /// <summary>Waits anew before the board turns by itself; with a negative delay as long as usual.</summary>
    public void ResetAutoDelay(float delay) => _autoDelay = delay < 0f ? _autoWait : delay;

    /// <summary>Turns the board once around for the player to see it.</summary>
    public void RotateOnce(Action callback)
    {
        KillAllTweens();
        _ = Motion.Value(0f, _autoAngle, _autoTime, angle => Transform.LocalRotation = Angles.Around(Vector3.UnitY, angle))
            .Bind(Transform).Eased(Ease.InOutSine).Then(callback);
    }

    /// <summary>Turns the board's front to the player.</summary>
    public Motion TurnToFront(float seconds) => Motion.Value(Transform.Rotation, Quaternion.Identity, seconds, TurnTo).Bind(Transform);

    public void KillAllTweens() => Transform.StopMotions();

    protected override void OnEnabled() => (_isTouch, _autoDelay) = (false, _autoWait);

    // Whoever follows the finger doesn't hear of it again.
    protected override void OnDisabled()
    {
        if (_isTouch)
            CancelHandler?.Invoke();
        _isTouch = false;
    }

    protected override void OnFrame()
    {
        if (HasTwoFingers())
        {
            _isTouch = false;
            CancelHandler?.Invoke();
            return;
        }
        FollowFinger();
        if (_isMoved)
            RunOut();
        else if (!_isTouch && IsAutoEnabled && _context is not { IsCovered: true })
            TurnByItself();
    }

    // The wheel zooms while the board turns on.
    static bool HasTwoFingers() => Input.Current.Touches is { Count: > 1 } touches && touches[0].Id != Touch.Wheel;

    void FollowFinger()
    {
        if (GameInputManager.IsTouchBegin() && !Input.Current.IsDown(Key.A) && !GameInputManager.IsTouchedUI())
            Press();
        else if (_isTouch && GameInputManager.IsTouchMoveing())
            Hold();
        else if (_isTouch)
            Release();
    }

    void Press()
    {
        (_hRotSpeed, _vRotSpeed) = (0f, 0f);
        (_isTouch, _isMoved, _touchPos) = (true, false, GameInputManager.TouchPostion());
        DownHandler?.Invoke();
    }

    void Hold()
    {
        PressHandler?.Invoke();
        if (!GameInputManager.IsTouchMoved())
            return;
        var position = GameInputManager.TouchPostion();
        var drag = new Vector2(position.X - _touchPos.X, position.Y - _touchPos.Y) * UnitsPerPixel;
        if (!_isMoved && drag.Length() <= _minDistance)
            return;
        (_isMoved, _touchPos) = (true, position);
        if (!IsRotatable)
            return;
        Push(drag * new Vector2(_hRotAngle, _vRotAngle));
        RotateHandler?.Invoke();
    }

    // Only the longer way of a drag counts: a board that also tips over is hard to steer.
    void Push(Vector2 speed)
    {
        if (MathF.Abs(speed.X) > MathF.Abs(speed.Y))
            _hRotSpeed = Math.Clamp(_hRotSpeed + speed.X, -_maxRotSpeed, _maxRotSpeed);
        else
            _vRotSpeed = Math.Clamp(_vRotSpeed + speed.Y, -_maxRotSpeed, _maxRotSpeed);
    }

    void Release()
    {
        (_isTouch, _autoDelay) = (false, _autoWait);
        CancelHandler?.Invoke();
        if (!_isMoved)
            ClickHandler?.Invoke();
    }

    void RunOut()
    {
        // Exact for any length of a frame, so that a drag turns the board equally far on every machine.
        var left = MathF.Exp(-_dragRotDamping * App.Current.Clock.Delta);
        var way = (1f - left) / _dragRotDamping;
        if (IsRotatable)
            Turn(Angles.Around(Vector3.UnitX, _vRotSpeed * way) * Angles.Around(Vector3.UnitY, -_hRotSpeed * way));
        (_hRotSpeed, _vRotSpeed) = (_hRotSpeed * left, _vRotSpeed * left);
        if (!_isTouch && MathF.Abs(_hRotSpeed) < SlowestTurn && MathF.Abs(_vRotSpeed) < SlowestTurn)
            (_isMoved, _autoDelay) = (false, _autoWait);
    }

    void TurnByItself()
    {
        var seconds = App.Current.Clock.Delta;
        _autoDelay -= seconds;
        if (_autoDelay <= 0f && IsRotatable)
            Turn(Angles.Around(Vector3.UnitY, _autoSpeed * seconds));
    }

    void Turn(Quaternion step) => TurnTo(Quaternion.Normalize(step * Transform.Rotation));

    void TurnTo(Quaternion rotation)
    {
        RotateBegin?.Invoke();
        Transform.Rotation = rotation;
        RotateEnd?.Invoke();
    }
}
