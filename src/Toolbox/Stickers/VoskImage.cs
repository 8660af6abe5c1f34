/*
 * Lets the player place a picture by dragging two handles, then finish with one of two buttons.
 * The first frame stores the starting pose and hooks the handlers to their listeners. One handle
 * shifts the picture; the other takes its angle from VoskSprite and its size from UpdateScale, and
 * both report their phases through callbacks. The buttons only hide the object and call back, so
 * the owner decides what follows.
 */
namespace Toolbox;

/// <summary>A picture that the player moves with one handle, turns and scales with another, and then keeps or removes.</summary>
public sealed class VoskImage : Component
{
    /// <summary>
    /// OnDrag and OnZoom get the same numbers, so a receiver tells a move from a turn by the
    /// callback alone.
    /// </summary>
    public const int PHASE_BEGIN = 1;
    public const int PHASE_UPDATE = 2;
    public const int PHASE_END = 3;

    const float LargestScale = 2f;
    const float SmallestStep = 0.001f;

    /// <summary>Shows the picture; without one, the camera through which the player drags.</summary>
    [Authored] internal Camera? _ui_camera;
    [Authored] internal Image? _img_drag;
    [Authored] internal Image? _img_remove;
    [Authored] internal Image? _img_sure;

    /// <summary>Turns and scales.</summary>
    [Authored] internal Image? _img_zoom;

    /// <summary>The one beside it, unless it's set.</summary>
    [Authored] internal RawImage? _image;

    EventListener _mover = null!;
    EventListener _remover = null!;
    EventListener _confirmer = null!;
    EventListener _turner = null!;
    bool _isStarted;
    Pose _start;

    public Camera? UICamera { get => _ui_camera; set => _ui_camera = value; }
    public RawImage Image => _image ??= Get<RawImage>()!;

    /// <summary>Gets the phase of the move.</summary>
    public Action<int>? OnDrag { get; set; }

    /// <summary>Gets the phase of the turn.</summary>
    public Action<int>? OnZoom { get; set; }
    public Action? OnRemove { get; set; }
    public Action? OnSure { get; set; }

    RectTransform Picture => Image.Rect;

    /// <summary>Puts the picture back as it was at first.</summary>
    public void Reset()
    {
        // Before the first frame _start is all zeros, and applying it would shrink the picture to
        // nothing.
        if (!_isStarted)
            return;
        (Picture.LocalPosition, Picture.LocalAngles, Picture.LocalScale) = (_start.Position, _start.Angles, _start.Scale);
        (_img_remove!.Rect.LocalScale, _img_sure!.Rect.LocalScale, _img_zoom!.Rect.LocalScale) = (_start.Remove, _start.Sure, _start.Zoom);
    }

    /// <summary>Makes the picture larger or smaller; its buttons keep their size.</summary>
    public void UpdateScale(float scale)
    {
        // Keeps the factor above zero, since the buttons are divided by it below.
        scale = Math.Max(scale, SmallestStep);
        // Only growth is refused, and only once the scale has passed the limit: from 1.9 a factor
        // of 1.5 still gives 2.85, and after that only factors below 1 work.
        if (scale >= 1f && Picture.LocalScale.X > LargestScale)
            return;
        var step = new Vector3(scale, scale, 1f);
        Picture.LocalScale *= step;
        // The inverse factor keeps picture scale times button scale constant: when the picture
        // goes from 1 to 2, a button goes from 1 to 0.5.
        _img_remove!.Rect.LocalScale /= step;
        _img_sure!.Rect.LocalScale /= step;
        _img_zoom!.Rect.LocalScale /= step;
    }

    protected override void OnFirstFrame()
    {
        _isStarted = true;
        _start = new(Picture.LocalPosition, Picture.LocalAngles, Picture.LocalScale,
            _img_remove!.Rect.LocalScale, _img_sure!.Rect.LocalScale, _img_zoom!.Rect.LocalScale);
        (_mover, _remover) = (EventListener.Get(_img_drag!.Object), EventListener.Get(_img_remove.Object));
        (_confirmer, _turner) = (EventListener.Get(_img_sure.Object), EventListener.Get(_img_zoom.Object));
        _mover.onDragBegin += BeginMove;
        _mover.onDrag += Move;
        _mover.onDragEnd += EndMove;
        _remover.onClick += Remove;
        _confirmer.onClick += Confirm;
        _turner.onDragBegin += BeginTurn;
        _turner.onDrag += Turn;
        _turner.onDragEnd += EndTurn;
    }

    protected override void OnDestroyed()
    {
        // Destroyed before its first frame, it has no listeners to unhook.
        if (!_isStarted)
            return;
        _mover.onDragBegin -= BeginMove;
        _mover.onDrag -= Move;
        _mover.onDragEnd -= EndMove;
        _remover.onClick -= Remove;
        _confirmer.onClick -= Confirm;
        _turner.onDragBegin -= BeginTurn;
        _turner.onDrag -= Turn;
        _turner.onDragEnd -= EndTurn;
    }

    void BeginMove(SceneObject handle, Pointer pointer) => OnDrag?.Invoke(PHASE_BEGIN);
    void EndMove(SceneObject handle, Pointer pointer) => OnDrag?.Invoke(PHASE_END);
    void BeginTurn(SceneObject handle, Pointer pointer) => OnZoom?.Invoke(PHASE_BEGIN);
    void EndTurn(SceneObject handle, Pointer pointer) => OnZoom?.Invoke(PHASE_END);

    void Move(SceneObject handle, Pointer pointer)
    {
        // Both points are taken in the parent's space, as the picture's own space would move along
        // with it.
        if (pointer.TryFollow((RectTransform)Picture.Parent!, out var before, out var now, _ui_camera))
            Picture.AnchoredPosition += now - before;
        OnDrag?.Invoke(PHASE_UPDATE);
    }

    void Turn(SceneObject handle, Pointer pointer)
    {
        // A start right on the origin has no direction, and its length of zero would be the
        // divisor below.
        if (pointer.TryFollow(Picture, out var before, out var now, _ui_camera) && before != Vector2.Zero)
        {
            // A drag from (100, 0) to (0, 200) turns the picture 90 degrees counterclockwise and
            // asks for twice the size.
            Picture.LocalRotation *= Angles.Around(Vector3.UnitZ, VoskSprite.GetOffsetAngle(new(before, 0f), new(now, 0f)));
            UpdateScale(now.Length() / before.Length());
        }
        OnZoom?.Invoke(PHASE_UPDATE);
    }

    void Remove(SceneObject button, Pointer pointer)
    {
        // Hidden before the callback, so a receiver that shows it again has the last word.
        Object.SetActive(false);
        OnRemove?.Invoke();
    }

    void Confirm(SceneObject button, Pointer pointer)
    {
        Object.SetActive(false);
        OnSure?.Invoke();
    }

    readonly record struct Pose(Vector3 Position, Vector3 Angles, Vector3 Scale, Vector3 Remove, Vector3 Sure, Vector3 Zoom);
}
