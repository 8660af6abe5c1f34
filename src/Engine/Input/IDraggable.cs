namespace Engine;

/// <summary>Hears of a touch that began on it and moves.</summary>
public interface IDraggable
{
    void OnBeginDrag(Pointer pointer) { }
    void OnDrag(Pointer pointer) { }
    void OnEndDrag(Pointer pointer) { }
}
