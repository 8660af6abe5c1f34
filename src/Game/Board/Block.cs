namespace Game;

/// <summary>An obstacle that holds the plates whose screws pass through it.</summary>
public sealed class Block : Component;
