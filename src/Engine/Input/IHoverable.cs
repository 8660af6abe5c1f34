namespace Engine;

/// <summary>Hears when a pointer comes over it, or anything in it, and leaves.</summary>
public interface IHoverable
{
    void OnEnter(Pointer pointer) { }
    void OnExit(Pointer pointer) { }
}
