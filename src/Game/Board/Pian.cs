namespace Game;

/// <summary>A plate of the board, held by its screws.</summary>
public sealed class Pian : Component;
