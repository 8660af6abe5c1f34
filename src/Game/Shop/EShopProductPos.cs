namespace Game;

/// <summary>The product that the shop shows first.</summary>
public enum EShopProductPos { kNone, kRevivePack, kSkipIt, kUnlockBoxes }
