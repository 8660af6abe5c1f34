namespace Game;

/// <summary>One hole that can hold one screw: of a plate, of the waiting row or of a box.</summary>
public sealed class Hole : Component;
