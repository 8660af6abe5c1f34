namespace Game;

/// <summary>Whether the piggy bank takes coins now. Until the player has met it, it does nothing.</summary>
public enum EBankState { kNone = 0, kOpened = 1, kClosed = 2 }
