namespace Game;

/// <summary>Turns the board under the player's finger.</summary>
public sealed class DragRotator : Component
{
    public bool IsRotatable { get; set; }
    public bool IsAutoEnabled { get; set; }
    public Vector2 UnitsPerPixel { get; private set; }

    public void ResetLocation() { }
    public void KillAllTweens() { }
}
