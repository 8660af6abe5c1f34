namespace Toolbox;

/// <summary>A place on which something can be dropped. It tells what was dragged, not the copy below the finger.</summary>
public sealed class ZynDropable : Component, IHoverable, IDropTarget
{
    public Action<SceneObject>? enterHandler { get; set; }
    public Action<SceneObject>? exitHandler { get; set; }
    public Action<SceneObject>? dropHandler { get; set; }

    void IHoverable.OnEnter(Pointer pointer) => Tell(enterHandler, pointer);
    void IHoverable.OnExit(Pointer pointer) => Tell(exitHandler, pointer);

    void IDropTarget.OnDrop(Pointer pointer)
    {
        if (pointer.Dragged?.Transform.Parent is { } parent)
            Journal.Warn(parent.Name, this);
        Tell(dropHandler, pointer);
    }

    static void Tell(Action<SceneObject>? handler, Pointer pointer)
    {
        if (pointer is { IsDragging: true, Dragged: { } item })
            handler?.Invoke(item);
    }
}
