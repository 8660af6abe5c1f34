namespace Engine;

/// <summary>Hears of the mouse wheel turned over it.</summary>
public interface IWheelable
{
    void OnWheel(float steps);
}
