namespace Game;

/// <summary>The board of one level.</summary>
public sealed class LevelArea : Component;
