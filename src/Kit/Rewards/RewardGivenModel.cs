namespace Kit;

/// <summary>A reward that was just given, for those who show it.</summary>
public sealed record RewardGivenModel(IRewardAction Reward, int Amount, string RewardType);
