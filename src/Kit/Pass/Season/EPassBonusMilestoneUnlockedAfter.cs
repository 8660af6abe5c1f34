namespace Kit;

/// <summary>Which tier the player needs for the bonus milestone.</summary>
public enum EPassBonusMilestoneUnlockedAfter { Free, Premium, PremiumPlus }
