namespace Kit;

/// <summary>The rows of rewards in a season. The last one is no row: it buys the others together.</summary>
public enum EPassTier { Free, Premium, PremiumPlus, BuyAll }
