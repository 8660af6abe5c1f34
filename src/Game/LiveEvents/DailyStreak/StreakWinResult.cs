namespace Game;

/// <param name="Rewards">What each winner gets.</param>
/// <param name="Winners">With the player.</param>
public sealed record StreakWinResult(IReadOnlyList<StreakReward> Rewards, int Winners);
