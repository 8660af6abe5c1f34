namespace Engine;

/// <summary>Hears of a touch that began on it and moves.</summary>
public interface IDraggable : IDirected
{
    /// <summary>A touch began that may become a drag.</summary>
    void OnTouch(Pointer pointer) { }

    void OnBeginDrag(Pointer pointer) { }
    void OnDrag(Pointer pointer) { }
    void OnEndDrag(Pointer pointer) { }
}
