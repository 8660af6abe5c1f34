namespace Toolbox;

/// <summary>The picture of a model that stands elsewhere: a drag across it spins the model.</summary>
public sealed class ZynRawImgRefObj : Component, IDraggable, IClickable
{
    [Authored] internal SceneObject? _bindObj;

    /// <summary>The model.</summary>
    public SceneObject? bindObj { get => _bindObj.OrNull(); set => _bindObj = value; }

    // They get the model, if there is one.
    public Action<SceneObject?>? clickCallback { get; set; }
    public Action<SceneObject?>? dragBeginCallback { get; set; }
    public Action<SceneObject?>? dragCallback { get; set; }
    public Action<SceneObject?>? dragEndCallback { get; set; }

    void IDraggable.OnBeginDrag(Pointer pointer) => dragBeginCallback?.Invoke(bindObj);

    void IDraggable.OnDrag(Pointer pointer)
    {
        // One degree a pixel.
        if (bindObj?.Transform is { } model)
            model.Rotation = Angles.Around(Vector3.UnitY, -pointer.Delta.X) * model.Rotation;
        dragCallback?.Invoke(bindObj);
    }

    void IDraggable.OnEndDrag(Pointer pointer) => dragEndCallback?.Invoke(bindObj);

    void IClickable.OnClick(Pointer pointer)
    {
        if (!pointer.IsDragging)
            clickCallback?.Invoke(bindObj);
    }
}
