namespace Kit;

/// <summary>What testers get from the support.</summary>
public sealed record QvoCustomerSupportTestReward(string RewardType, string IconId, string TitleId, string Argument);
