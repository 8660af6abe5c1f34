namespace Kit;

/// <summary>A gift that waits for the player.</summary>
/// <param name="Key">Its name among the player's data.</param>
/// <param name="Timestamp">When it was given, in milliseconds.</param>
public sealed record CustomerSupportTask(string Key, long Timestamp, IReadOnlyList<RewardModel> Rewards);
