namespace Game;

/// <summary>What a popup shows of the daily streak: how things stood when it was opened.</summary>
/// <param name="PlayersRemaining">Who has got as far as the player, with the player.</param>
/// <param name="TotalRewards">What the winners share.</param>
public sealed record StreakSnapshot(
    int PlayerMilestone, int MilestonesTotal, int PlayersRemaining, int TotalPlayers, IReadOnlyList<StreakReward> TotalRewards, long EventStartUnix);
