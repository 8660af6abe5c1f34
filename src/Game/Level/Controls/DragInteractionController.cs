/*
 * Links the rotator's touch events to the level. A press stores the piece under the finger in the
 * context, holding it long enough makes that piece transparent, and letting go restores it. The
 * rotator raises its cancel event before its click event, so _hasLookedThrough has to outlive the
 * cancel for OnClick to read it. Init moves the subscriptions to a new board's rotator.
 */
using Runtime;

namespace Game;

/// <summary>Follows the finger on the board: passes taps on, and lets the player look through what the finger rests on.</summary>
public sealed class DragInteractionController(GameplayContext context, LevelRaycaster raycaster, WinStreakManager? winStreak = null)
{
    DragRotator? _dragRotator;
    LevelArea? _levelArea;
    Material? _transparentMaterial;
    int _areaId;
    float _clickDownTime;
    float _showXRayTime = 0.3f;
    bool _hasLookedThrough;

    bool IsPlaying => context is { IsStarted: true, IsOver: false, IsPause: false };

    /// <summary>Takes over a new board.</summary>
    public void Init()
    {
        // Has to come before _dragRotator is replaced, or the old rotator would keep calling these
        // handlers.
        Listen(false);
        var config = context.LevelConfig;
        (_levelArea, _areaId, _dragRotator) = (context.LevelArea, context.AreaId, config.DragRotator);
        (_showXRayTime, _transparentMaterial) = (config.ShowXRayTime, config.TransparentMaterial);
        Listen(true);
    }

    /// <summary>
    /// Unsubscribes even when switching on, so a handler is never attached twice to the same
    /// rotator.
    /// </summary>
    void Listen(bool on)
    {
        if (_dragRotator is not { } rotator)
            return;
        rotator.ClickHandler -= OnClick;
        rotator.DownHandler -= OnDragDown;
        rotator.PressHandler -= OnDragPress;
        rotator.CancelHandler -= OnDragCancel;
        rotator.RotateHandler -= OnDragRotated;
        rotator.RotateBegin -= OnRotateBegin;
        rotator.RotateEnd -= OnRotateEnd;
        if (!on)
            return;
        rotator.ClickHandler += OnClick;
        rotator.DownHandler += OnDragDown;
        rotator.PressHandler += OnDragPress;
        rotator.CancelHandler += OnDragCancel;
        rotator.RotateHandler += OnDragRotated;
        rotator.RotateBegin += OnRotateBegin;
        rotator.RotateEnd += OnRotateEnd;
    }

    // Who has looked through a piece lets go of it, and doesn't mean the screw below the finger.
    void OnClick()
    {
        if (!_hasLookedThrough)
            raycaster.Raycast();
    }

    void OnDragDown()
    {
        // Cleared even when the level isn't playing, so an earlier look through can't swallow this
        // press's tap.
        _hasLookedThrough = false;
        if (!IsPlaying)
            return;
        _clickDownTime = 0f;
        (context.SelectedPian, context.SelectedBlock) = (null, null);
        if (LevelRaycaster.PointerRay is not { } ray || !Physics.Raycast(ray, out var hit, LevelRaycaster.Reach))
            return;
        context.SelectedPian = hit.Collider.Object.GetInParents<Pian>();
        context.SelectedBlock = hit.Collider.Get<Block>();
    }

    void OnDragPress()
    {
        if (!IsPlaying)
            return;
        // Counts while the finger drags too, since the rotator raises this event before it checks
        // for movement. With 0.3 s and frames of 0.02 s, the piece turns transparent after about
        // 15 frames.
        _clickDownTime += App.Current.Clock.Delta;
        if (_clickDownTime < _showXRayTime || winStreak is not { StartXRay: true } || _transparentMaterial == null)
            return;
        // Stays false when nothing lies under the finger, so a long press there still ends as a
        // tap.
        _hasLookedThrough = context.SelectedPian.Exists() || context.SelectedBlock.Exists();
        context.SelectedPian.OrNull()?.SetXRayState(_transparentMaterial);
        context.SelectedBlock.OrNull()?.SetXRayState(_transparentMaterial);
        if (GuideMediator.s_view.IsOpen)
            UIManager.Instance.CloseUI(GuideMediator.s_view);
    }

    void OnDragCancel()
    {
        // Doesn't ask for IsPlaying: a pause disables the rotator, which cancels the touch, and
        // the piece must still get its normal look back.
        context.SelectedPian.OrNull()?.SetNormalState();
        context.SelectedBlock.OrNull()?.SetNormalState();
        (context.SelectedPian, context.SelectedBlock) = (null, null);
    }

    void OnDragRotated()
    {
        if (context.Mode == ELevelMode.kNormal && _areaId == 1)
            CrossCtxEvtManager.PubEvt(CrossConst.TU_ROTATE_AREA, false);
    }

    void OnRotateBegin() => _levelArea.OrNull()?.RecordRelativePositions();
    void OnRotateEnd() => _levelArea.OrNull()?.ApplyRelativePositions();
}
