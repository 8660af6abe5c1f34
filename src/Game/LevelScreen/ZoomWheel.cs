namespace Game;

/// <summary>Takes the wheel where something lies over the board, which would zoom by itself.</summary>
public sealed class ZoomWheel : Component, IWheelable
{
    public event Action<float>? Turned;

    public void OnWheel(float steps) => Turned?.Invoke(steps);
}
