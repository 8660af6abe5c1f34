namespace Kit;

/// <summary>A gift that waits for the player.</summary>
/// <param name="Key">Its name among the player's data.</param>
/// <param name="Timestamp">When it was given, in milliseconds.</param>
/// <param name="Later">What this version of the game doesn't know. It comes when the game does.</param>
public sealed record CustomerSupportTask(string Key, long Timestamp, IReadOnlyList<RewardModel> Rewards, IReadOnlyList<RewardModel> Later);
