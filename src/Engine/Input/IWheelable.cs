namespace Engine;

/// <summary>Hears of the mouse wheel turned over it.</summary>
public interface IWheelable : IDirected
{
    void OnWheel(float steps);
}
