namespace Toolbox;

/// <summary>Lets the player drag a copy of something away from its place. A <see cref="ZynDropable"/> takes it.</summary>
public sealed class ZynDragable : Component, IDraggable, IHoverable
{
    [Authored] internal SceneObject? _copyPrefab;

    /// <summary>Where the copy is put.</summary>
    [Authored] internal Transform? container;

    /// <summary>Shows the copy; without one, the camera through which the player drags.</summary>
    [Authored] internal Camera? renderCam;

    SceneObject? _tmpCopyItem;

    /// <summary>What is copied. Nothing can be dragged without it.</summary>
    public SceneObject? copyPrefab { get => _copyPrefab.OrNull(); set => _copyPrefab = value; }

    public Action<SceneObject>? beginHandler { get; set; }
    public Action<SceneObject>? dragingHandler { get; set; }
    public Action<SceneObject>? endHandler { get; set; }

    void IDraggable.OnBeginDrag(Pointer pointer)
    {
        if (copyPrefab is not { } template)
            return;
        _tmpCopyItem = template.Copy(container);
        // What lies below it has to hear of the pointer.
        _tmpCopyItem.GetOrAdd<CanvasGroup>().BlocksTouches = false;
        beginHandler?.Invoke(_tmpCopyItem);
        Follow(pointer);
    }

    void IDraggable.OnDrag(Pointer pointer)
    {
        if (_tmpCopyItem.IsMissing())
            return;
        dragingHandler?.Invoke(_tmpCopyItem);
        Follow(pointer);
    }

    void IDraggable.OnEndDrag(Pointer pointer)
    {
        if (_tmpCopyItem.Exists())
            endHandler?.Invoke(_tmpCopyItem);
        Remove();
    }

    void IHoverable.OnEnter(Pointer pointer) => Journal.Warn("OnPointerEnter", this);

    // Nobody tells it of the end of a drag while it's hidden.
    protected override void OnDisabled() => Remove();

    void Follow(Pointer pointer)
    {
        if (_tmpCopyItem is not { IsDestroyed: false, Transform: RectTransform copy })
            return;
        var eye = renderCam.OrNull() ?? pointer.Camera;
        copy.Position = eye != null && copy.TryFromScreen(eye, pointer.Position, out var point) ? copy.Point(new(point, 0f)) : Vector3.Zero;
    }

    void Remove()
    {
        _tmpCopyItem.OrNull()?.Destroy();
        _tmpCopyItem = null;
    }
}
