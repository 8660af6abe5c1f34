namespace Game;

/// <summary>Why something can't be bought.</summary>
public enum ECantDecorateReason { None, MissingCurrency, Locked, MissingConfig, AlreadyBuilt }
