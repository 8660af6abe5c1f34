namespace Runtime;

/// <summary>
/// Passes presses and the selection of a part of the interface to callbacks. Unlike <see cref="DynamicEventHelper"/>
/// it leaves drags to what lies above it in the tree, a scrolling list say.
/// </summary>
public sealed class EventTriggerListener : Component, IClickable, IPressable, IHoverable, ISelectable
{
    public Action<SceneObject>? onClick { get; set; }
    public Action<SceneObject>? onDown { get; set; }
    public Action<SceneObject>? onEnter { get; set; }
    public Action<SceneObject>? onExit { get; set; }
    public Action<SceneObject>? onUp { get; set; }
    public Action<SceneObject>? onSelect { get; set; }

    /// <summary>Called in every frame while it is selected.</summary>
    public Action<SceneObject>? onUpdateSelect { get; set; }

    public static EventTriggerListener Get(SceneObject item) => item.GetOrAdd<EventTriggerListener>();

    void IClickable.OnClick(Pointer pointer) => onClick?.Invoke(Object);
    void IPressable.OnPress(Pointer pointer) => onDown?.Invoke(Object);
    void IPressable.OnRelease(Pointer pointer) => onUp?.Invoke(Object);
    void IHoverable.OnEnter(Pointer pointer) => onEnter?.Invoke(Object);
    void IHoverable.OnExit(Pointer pointer) => onExit?.Invoke(Object);

    void ISelectable.OnSelect() => onSelect?.Invoke(Object);

    protected override void OnFrame()
    {
        if (TouchDispatcher.Current.Selected == Object)
            onUpdateSelect?.Invoke(Object);
    }
}
