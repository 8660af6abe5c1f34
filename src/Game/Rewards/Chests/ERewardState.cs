/*
 * Stages of a chest's reward; MilestoneChestView opens its chest only at Claimed.
 */
namespace Game;

public enum ERewardState { NotClaimable, Claimable, Claimed }
