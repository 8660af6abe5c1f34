namespace Game;

/// <summary>What the play scene opens with.</summary>
public enum EAreaEnterType { Home = 0, Level = 1 }
