namespace Kit;

/// <summary>Lets itself be dragged away from what it covers.</summary>
public sealed class DebugMove : Component, IDraggable
{
    public void OnDrag(Pointer pointer)
    {
        var rect = (RectTransform)Transform;
        if (rect.Parent is RectTransform parent && pointer.Camera is { } camera
            && parent.TryFromScreen(camera, pointer.Position - pointer.Delta, out var before)
            && parent.TryFromScreen(camera, pointer.Position, out var now))
            rect.AnchoredPosition += now - before;
    }
}
