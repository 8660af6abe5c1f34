namespace Engine;

/// <summary>The axes that a motion changes; the others stay free for other motions.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = X | Y | Z }
