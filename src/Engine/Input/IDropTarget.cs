namespace Engine;

/// <summary>Hears when something that was dragged is let go above it, or above anything in it.</summary>
public interface IDropTarget
{
    /// <summary>
    /// Comes before the end of the drag. <see cref="Pointer.Dragged"/> is what was dropped; it has to let touches
    /// through while it lies below the finger, or it covers the target.
    /// </summary>
    void OnDrop(Pointer pointer);
}
