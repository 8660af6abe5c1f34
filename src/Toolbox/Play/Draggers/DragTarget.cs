using Runtime;

namespace Toolbox;

/// <summary>Lets the pointer drag this object by a dragger, wherever on the screen it is pressed.</summary>
public sealed class DragTarget : Component
{
    [Authored] internal PanelDragger? _dragger;

    /// <summary>Whether presses on the interface don't count.</summary>
    [Authored] internal bool _isMaskUI = true;

    /// <summary>With more fingers than this on the screen, the object rests.</summary>
    [Authored] internal int _limitTouchCnt = 1;
    [Authored] internal BoundEvent _onDragBegin = new();
    [Authored] internal BoundEvent _onDragUpdate = new();
    [Authored] internal BoundEvent _onDragEnd = new();

    public BoundEvent OnDragBegin => _onDragBegin;
    public BoundEvent OnDragUpdate => _onDragUpdate;
    public BoundEvent OnDragEnd => _onDragEnd;

    /// <summary>Begins to drag from where the pointer is now, pressed or not.</summary>
    public void CodeBegin()
    {
        if (_dragger.IsMissing())
            return;
        _dragger.DragBegin(Transform, GameInputManager.TouchPostion());
        _onDragBegin.Raise();
    }

    protected override void OnFrame()
    {
        if (_dragger.IsMissing())
            return;
        if (Input.Current.Touches.Count <= _limitTouchCnt)
            FollowPointer(_dragger);
        // However many other fingers are there: nobody would end it later.
        if (GameInputManager.IsTouchEnd() && _dragger.IsDragging)
            End(_dragger);
    }

    protected override void OnDisabled()
    {
        if (_dragger.Exists() && _dragger.Target == Transform)
            End(_dragger);
    }

    void FollowPointer(PanelDragger dragger)
    {
        if (GameInputManager.IsTouchBegin() && !(_isMaskUI && GameInputManager.IsTouchedUI()))
        {
            CodeBegin();
        }
        else if (dragger.IsDragging && GameInputManager.IsTouchMoveing() && GameInputManager.IsTouchMoved())
        {
            dragger.DragUpdate(GameInputManager.TouchPostion());
            _onDragUpdate.Raise();
        }
    }

    void End(PanelDragger dragger)
    {
        dragger.DragEnd();
        _onDragEnd.Raise();
    }
}
