using Runtime;

namespace Toolbox;

/// <summary>Tells a short press from a long one, which goes on calling while it's held. Lists around it still scroll.</summary>
public sealed class ZynLongTouchButton : Component, IPressable, IHoverable, IDraggable
{
    /// <summary>A press is long after this time.</summary>
    [Authored] internal float longPressTime = 0.5f;

    /// <summary>From then on the calls repeat.</summary>
    [Authored] internal float startLongPressTime = 1f;
    [Authored] internal float pressInterval = 0.2f;

    readonly ZynTimer.Handle _longPress = new();
    readonly ZynTimer.Handle _repeats = new();
    bool _isExcuteLongHandler;
    int _cnt;

    /// <summary>A press has become a long one.</summary>
    public Action<SceneObject>? onLongClickEnterHandler { get; set; }

    /// <summary>Again and again while it's held on.</summary>
    public Action<SceneObject>? onLongClickExectuteHandler { get; set; }

    /// <summary>The pointer left; with the number of long presses so far.</summary>
    public Action<SceneObject, int>? onLongClickExitHandler { get; set; }

    /// <summary>It was a short press.</summary>
    public Action<SceneObject>? onLongClickUpHandler { get; set; }

    bool IsStartLongPress => _repeats.Active && _repeats.Duration < startLongPressTime;

    void IPressable.OnPress(Pointer pointer)
    {
        _isExcuteLongHandler = false;
        ZynTimer.In(longPressTime, ExecuteLongClickHandler, handle: _longPress);
        ZynTimer.In(startLongPressTime + pressInterval, Repeat, iterations: 0, pressInterval, _repeats);
    }

    void IPressable.OnRelease(Pointer pointer)
    {
        var wasShort = IsStartLongPress && !_isExcuteLongHandler;
        Forget();
        if (wasShort)
            onLongClickUpHandler?.Invoke(Object);
    }

    void IHoverable.OnExit(Pointer pointer)
    {
        Forget();
        onLongClickExitHandler?.Invoke(Object, _cnt);
    }

    void IDraggable.OnTouch(Pointer pointer) => PassOn(pointer, static (above, pointer) => above.OnTouch(pointer));
    void IDraggable.OnBeginDrag(Pointer pointer) => PassOn(pointer, (above, pointer) =>
    {
        // Whoever scrolls a list presses nothing in it.
        Forget();
        pointer.IsClick = false;
        above.OnBeginDrag(pointer);
    });

    void IDraggable.OnDrag(Pointer pointer) => PassOn(pointer, static (above, pointer) => above.OnDrag(pointer));
    void IDraggable.OnEndDrag(Pointer pointer) => PassOn(pointer, static (above, pointer) => above.OnEndDrag(pointer));

    protected override void OnDisabled() => Forget();

    void ExecuteLongClickHandler()
    {
        if (!IsStartLongPress)
            return;
        _cnt++;
        if (onLongClickEnterHandler == null)
            return;
        _isExcuteLongHandler = true;
        onLongClickEnterHandler(Object);
    }

    void Repeat() => onLongClickExectuteHandler?.Invoke(Object);

    void PassOn(Pointer pointer, Action<IDraggable, Pointer> kind) => EventListener.PassEvent(pointer, kind, Transform);

    void Forget()
    {
        _longPress.Cancel();
        _repeats.Cancel();
    }
}
