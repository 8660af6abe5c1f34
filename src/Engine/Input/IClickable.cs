namespace Engine;

/// <summary>Hears when it is pressed and let go without leaving it.</summary>
public interface IClickable
{
    void OnClick(Pointer pointer);
}
