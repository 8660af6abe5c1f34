/*
 * Forwards each touch event that arrives through the four interfaces to the callback property of
 * its kind, with this object and the pointer, and drops it while that callback is null.
 */
namespace Runtime;

/// <summary>Passes what a part of the interface hears of touches to callbacks; put there when somebody asks for it.</summary>
public class DynamicEventHelper : Component, IClickable, IPressable, IHoverable, IDraggable
{
    /// <summary>
    /// Assigning with = replaces the callbacks that others have set here; += keeps them.
    /// </summary>
    public Action<SceneObject, Pointer>? onClick { get; set; }
    public Action<SceneObject, Pointer>? onDown { get; set; }
    public Action<SceneObject, Pointer>? onEnter { get; set; }
    public Action<SceneObject, Pointer>? onExit { get; set; }
    public Action<SceneObject, Pointer>? onUp { get; set; }
    public Action<SceneObject, Pointer>? onDragBegin { get; set; }
    public Action<SceneObject, Pointer>? onDrag { get; set; }
    public Action<SceneObject, Pointer>? onDragEnd { get; set; }

    /// <summary>
    /// Callers that ask for the same object share one component, and so its callbacks.
    /// </summary>
    public static DynamicEventHelper Get(SceneObject item) => item.GetOrAdd<DynamicEventHelper>();

    void IClickable.OnClick(Pointer pointer) => onClick?.Invoke(Object, pointer);
    void IPressable.OnPress(Pointer pointer) => onDown?.Invoke(Object, pointer);
    void IPressable.OnRelease(Pointer pointer) => onUp?.Invoke(Object, pointer);
    void IHoverable.OnEnter(Pointer pointer) => onEnter?.Invoke(Object, pointer);
    void IHoverable.OnExit(Pointer pointer) => onExit?.Invoke(Object, pointer);
    /// <summary>
    /// Implementing IDraggable keeps drags from a scrolling list above, even while the drag
    /// callbacks are null.
    /// </summary>
    void IDraggable.OnBeginDrag(Pointer pointer) => onDragBegin?.Invoke(Object, pointer);
    void IDraggable.OnDrag(Pointer pointer) => onDrag?.Invoke(Object, pointer);
    void IDraggable.OnEndDrag(Pointer pointer) => onDragEnd?.Invoke(Object, pointer);
}
