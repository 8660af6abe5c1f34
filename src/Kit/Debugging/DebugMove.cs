namespace Kit;

/// <summary>Lets itself be dragged away from what it covers.</summary>
public sealed class DebugMove : Component, IDraggable
{
    public void OnDrag(Pointer pointer)
    {
        var rect = (RectTransform)Transform;
        if (rect.Parent is RectTransform parent && pointer.TryFollow(parent, out var before, out var now))
            rect.AnchoredPosition += now - before;
    }
}
