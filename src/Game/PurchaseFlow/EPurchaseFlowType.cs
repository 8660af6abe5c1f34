namespace Game;

/// <summary>The ways to pay: the store's own, or another provider.</summary>
public enum EPurchaseFlowType { None, Native, ThirdParty }
