namespace Toolbox;

/// <summary>The knob of a joystick on the screen. It follows the finger within its background and tells how far it's pushed.</summary>
public sealed class ZynJoystick : Component, IPressable, IDraggable
{
    [Authored] internal JoystickDir dir = JoystickDir.Both;

    /// <summary>The knob moves within half its width.</summary>
    [Authored] internal RectTransform? bg;

    /// <summary>How fast a held knob gives way towards the middle, in units a second.</summary>
    [Authored] internal float relocateSpeed = 5f;

    Vector2 _originPosition;
    Vector2 _touchedAxis;
    float _radius;
    bool _isTouched;

    public event Action<Vector2>? OnJoyStickTouchBegin;

    /// <summary>Comes with every move, and in each frame while the knob is held at the rim.</summary>
    public event Action<Vector2>? OnJoyStickTouchMove;
    public event Action? OnJoyStickTouchEnd;

    /// <summary>Where it's pushed: of length 1 at the rim.</summary>
    public Vector2 TouchedAxis => _radius > 0f ? _touchedAxis / _radius : Vector2.Zero;

    RectTransform Knob => (RectTransform)Transform;

    void IPressable.OnPress(Pointer pointer)
    {
        _isTouched = true;
        Follow(pointer);
        OnJoyStickTouchBegin?.Invoke(TouchedAxis);
    }

    void IDraggable.OnDrag(Pointer pointer)
    {
        if (!_isTouched)
            return;
        Follow(pointer);
        OnJoyStickTouchMove?.Invoke(TouchedAxis);
    }

    void IPressable.OnRelease(Pointer pointer) => LetGo();

    protected override void OnFirstFrame() => (_radius, _originPosition) = (bg!.Width * 0.5f, Knob.AnchoredPosition);

    protected override void OnFrame()
    {
        if (!_isTouched)
            return;
        if (TouchedAxis.Length() > 0.999f)
            OnJoyStickTouchMove?.Invoke(TouchedAxis);
        var offset = Knob.AnchoredPosition - _originPosition;
        var step = TouchedAxis.Length() * relocateSpeed * App.Current.Clock.Delta;
        Knob.AnchoredPosition -= step < offset.Length() ? offset * (step / offset.Length()) : offset;
    }

    // Hidden below a finger it would push on for ever.
    protected override void OnDisabled() => LetGo();

    void Follow(Pointer pointer)
    {
        if (pointer.Camera is { } camera && Knob.TryFromScreen(camera, pointer.Position, out var point))
            Knob.Position = Knob.Point(new(point, 0f));
        var offset = Knob.AnchoredPosition - _originPosition;
        offset = dir switch
        {
            JoystickDir.Horizontal => offset with { Y = 0f },
            JoystickDir.Vertical => offset with { X = 0f },
            _ => offset,
        };
        _touchedAxis = offset.Length() > _radius ? offset * (_radius / offset.Length()) : offset;
        Knob.AnchoredPosition = _originPosition + _touchedAxis;
    }

    void LetGo()
    {
        if (!_isTouched)
            return;
        (_isTouched, _touchedAxis, Knob.AnchoredPosition) = (false, Vector2.Zero, _originPosition);
        OnJoyStickTouchEnd?.Invoke();
    }
}
