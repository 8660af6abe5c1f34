namespace Game;

/// <summary>A plate waits behind others, can be unscrewed, or falls.</summary>
public enum EPianState { kNone, kLock, kNormal, kDrop }
