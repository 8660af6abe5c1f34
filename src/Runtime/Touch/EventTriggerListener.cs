namespace Runtime;

/// <summary>
/// Passes presses and the selection of a part of the interface to callbacks. Unlike <see cref="DynamicEventHelper"/>
/// it leaves drags to what lies above it in the tree, a scrolling list say.
/// </summary>
public sealed class EventTriggerListener : Component, IClickable, IPressable, IHoverable, ISelectable
{
    bool _isFollowed;

    public Action<SceneObject>? onClick { get; set; }
    public Action<SceneObject>? onDown { get; set; }
    public Action<SceneObject>? onEnter { get; set; }
    public Action<SceneObject>? onExit { get; set; }
    public Action<SceneObject>? onUp { get; set; }
    public Action<SceneObject>? onSelect { get; set; }

    /// <summary>Called in every frame while it is selected. It has to be set by then.</summary>
    public Action<SceneObject>? onUpdateSelect { get; set; }

    public static EventTriggerListener Get(SceneObject item) => item.GetOrAdd<EventTriggerListener>();

    void IClickable.OnClick(Pointer pointer) => onClick?.Invoke(Object);
    void IPressable.OnPress(Pointer pointer) => onDown?.Invoke(Object);
    void IPressable.OnRelease(Pointer pointer) => onUp?.Invoke(Object);
    void IHoverable.OnEnter(Pointer pointer) => onEnter?.Invoke(Object);
    void IHoverable.OnExit(Pointer pointer) => onExit?.Invoke(Object);

    void ISelectable.OnSelect()
    {
        onSelect?.Invoke(Object);
        if (onUpdateSelect != null && !_isFollowed)
            FollowSelection().Forget();
    }

    async Task FollowSelection()
    {
        _isFollowed = true;
        await Frames.Next(Life);
        while (TouchDispatcher.Current.Selected == Object)
        {
            App.Current.Journal.Guard(() => onUpdateSelect?.Invoke(Object));
            await Frames.Next(Life);
        }
        _isFollowed = false;
    }
}
