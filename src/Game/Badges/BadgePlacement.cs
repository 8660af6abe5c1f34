namespace Game;

/// <summary>The column in which a badge stands.</summary>
public enum BadgePlacement { Left = 0, Right = 1 }
