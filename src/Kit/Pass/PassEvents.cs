namespace Kit;

/// <summary>What is told of a season pass. The pass and its parts come as the pass's own models.</summary>
public abstract record PassEvent;

/// <summary>The window that opens a season has been shown.</summary>
public sealed record PassSeasonStartedEvent(object PassModel) : PassEvent;

public sealed record PassKeysCollectedEvent(int KeysAmount, int TotalKeysCollected) : PassEvent;

public sealed record PassMilestoneCompletedEvent(int MilestoneIndex, int TotalMilestonesCompleted, object PassModel) : PassEvent;

public sealed record PassMilestoneClaimedEvent(object PassModel, object MilestoneData, object Tier) : PassEvent;

public sealed record PassBonusMilestoneClaimedEvent(object PassModel) : PassEvent;

public sealed record PassTierPurchasedEvent(object PassModel, object PassTier) : PassEvent;

/// <summary>The player saw something that leads to the season pass.</summary>
public sealed record PassPromotionViewedEvent(string TriggeredBy, string Source, string UiName) : PassEvent;
