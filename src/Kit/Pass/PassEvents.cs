namespace Kit;

/// <summary>What is told of a season pass.</summary>
public abstract record PassEvent;

/// <summary>The window that opens a season has been shown.</summary>
public sealed record PassSeasonStartedEvent(PassFeatureModel PassModel) : PassEvent;

/// <summary>Its button is made, and shown in the same frame.</summary>
public sealed record PassWidgetCreatedEvent : PassEvent;

public sealed record PassKeysCollectedEvent(int KeysAmount, int TotalKeysCollected) : PassEvent;

public sealed record PassMilestoneCompletedEvent(int MilestoneIndex, int TotalMilestonesCompleted, PassFeatureModel PassModel) : PassEvent;

public sealed record PassMilestoneClaimedEvent(PassFeatureModel PassModel, PassMilestoneModel MilestoneData, EPassTier Tier) : PassEvent;

public sealed record PassBonusMilestoneClaimedEvent(PassFeatureModel PassModel) : PassEvent;

public sealed record PassTierPurchasedEvent(PassFeatureModel PassModel, PassTierModel PassTier) : PassEvent;

/// <summary>The player has tiers, with all that belongs to them, which an earlier run sold them and still owed. No window says so any more.</summary>
public sealed record OwedTiersGivenEvent(IReadOnlyList<RewardModel> Rewards) : PassEvent;

/// <summary>The player saw something that leads to the season pass.</summary>
public sealed record PassPromotionViewedEvent(string TriggeredBy, string Source, string UiName) : PassEvent;
