namespace Game;

/// <summary>The places of the game that one can go to.</summary>
public enum EFuncType { kNone, kChallenge, kLogin, kShop, kEnd, kTheme }
