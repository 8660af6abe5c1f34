namespace Kit;

/// <summary>What is being bought.</summary>
public sealed record PurchaseActionInfo(string UiName, IReadOnlyList<RewardModel> Rewards);
