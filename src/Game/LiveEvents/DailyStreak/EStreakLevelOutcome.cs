namespace Game;

/// <summary>What the popup of the daily streak plays after a level.</summary>
public enum EStreakLevelOutcome { None = 0, Win = 1, Fail = 2 }
