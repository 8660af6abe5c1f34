namespace Kit;

/// <summary>What becomes of the window when the player has done something in it.</summary>
public enum RateUSActionType { None, Hide, ShowPostRateAndClose }
