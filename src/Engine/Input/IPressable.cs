namespace Engine;

/// <summary>Hears when a touch begins on it and when that touch ends, wherever.</summary>
public interface IPressable
{
    void OnPress(Pointer pointer) { }
    void OnRelease(Pointer pointer) { }
}
