namespace Game;

/// <summary>Which of the two level lists a level comes from.</summary>
public enum EGameMode { Challenges, Area }
