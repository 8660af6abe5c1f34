namespace Game;

/// <summary>Turns the board under the player's finger.</summary>
public sealed class DragRotator : Component;
