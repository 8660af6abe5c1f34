using Runtime;

namespace Toolbox;

/// <summary>
/// A brush that the player draws over a dragger's area: it is pressed down, bends forwards and back as it goes, and comes up
/// again when it's let go.
/// </summary>
public sealed class DragBrush : Component
{
    const string Idle = "idle", Control = "control", Front = "front", Back = "back";
    const float ReleaseSeconds = 0.2f;

    [Authored] internal PanelDragger? _dragArea;

    /// <summary>Keeps the brush on the ground.</summary>
    [Authored] internal ProjectToSurface? _projSurface;

    /// <summary>Turns the brush to where it goes, and tells how far that was.</summary>
    [Authored] internal MoveTurning? _moveTurning;

    /// <summary>Has the states "idle", "control" for the way down, and the poses from upright to bent, "front" and "back".</summary>
    [Authored] internal AniWrapper? _brushAni;
    [Authored] internal float _pressSpeed = 1f;

    /// <summary>How much of the whole bend each unit of the way brings.</summary>
    [Authored] internal float _bendFactor = 0.5f;

    /// <summary>Brings the brush into its area at the beginning.</summary>
    [Authored] internal bool _initPosition = true;

    Animator? _brushAnimator;
    float _aniSpeed = 1f;
    float _brushBending;
    bool _isControl;

    protected override void OnFirstFrame()
    {
        _brushAnimator = _brushAni.OrNull()?.Get<Animator>();
        _aniSpeed = _brushAnimator?.Speed ?? 1f;
        _brushAni.OrNull()?.Play(Idle);
        if (_initPosition && _dragArea.Exists())
            EnterArea(_dragArea);
        _projSurface.OrNull()?.Project();
        _moveTurning.OrNull()?.OnForwardMoved = OnForwardMoved;
    }

    protected override void OnFrame()
    {
        if (_dragArea.IsMissing())
            return;
        if (GameInputManager.IsTouchBegin() && !GameInputManager.IsTouchedUI())
            Press(_dragArea);
        else if (GameInputManager.IsTouchMoveing() && _dragArea.Target == Transform)
            Draw(_dragArea);
        if (GameInputManager.IsTouchEnd())
            LetGo(_dragArea);
    }

    // Without a jump to the pointer, wherever that is.
    void EnterArea(PanelDragger area)
    {
        var isRelative = area._isRelative;
        area._isRelative = true;
        area.DragBegin(Transform, GameInputManager.TouchPostion());
        area.DragEnd();
        area._isRelative = isRelative;
    }

    void Press(PanelDragger area)
    {
        area.DragBegin(Transform, GameInputManager.TouchPostion());
        _projSurface.OrNull()?.Project();
        if (_brushAni.Exists())
            _brushAni.Play(Control, TakeControl, speed: _pressSpeed);
        else
            TakeControl();
    }

    void Draw(PanelDragger area)
    {
        area.DragUpdate(GameInputManager.TouchPostion());
        _projSurface.OrNull()?.Project();
    }

    void LetGo(PanelDragger area)
    {
        area.DragEnd();
        (_isControl, _brushBending) = (false, 0f);
        _brushAnimator?.Speed = _aniSpeed;
        // The fade is given as a share of the pose that it leaves.
        var length = _brushAnimator?.Clip is { Length: > 0f } pose ? pose.Length : 1f;
        _brushAni.OrNull()?.CrossFade(Idle, ReleaseSeconds / length, normalizedTime: 0f);
    }

    // From here on the way bends the brush, and no clip runs.
    void TakeControl()
    {
        _isControl = true;
        _brushAnimator?.Speed = 0f;
        ShowBend();
    }

    void OnForwardMoved(float distance)
    {
        if (!_isControl)
            return;
        _brushBending = Math.Clamp(_brushBending + _bendFactor * distance, -1f, 1f);
        ShowBend();
    }

    void ShowBend() => _brushAni.OrNull()?.Play(_brushBending >= 0f ? Front : Back, normalizedTime: MathF.Abs(_brushBending));
}
