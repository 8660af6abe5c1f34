namespace Game;

/// <summary>Where the player stands in the daily streak, as it's saved. Moments are Unix seconds.</summary>
public sealed record StreakStateData
{
    public EStreakPhase Phase { get; init; }
    public long StartUnix { get; init; }
    public long EndUnix { get; init; }

    /// <summary>When the next run may follow this one; 0 while it goes on.</summary>
    public long NextEventEarliestUnix { get; init; }

    /// <summary>The levels won since the player joined.</summary>
    public int PlayerMilestone { get; init; }

    public bool OptedIn { get; init; }

    /// <summary>The player doesn't know yet that they have lost.</summary>
    public bool IsLossNotificationPending { get; init; }

    public bool LostFromTimeout { get; init; }
    public bool RewardClaimed { get; init; }

    /// <summary>How many of the others are left at each milestone, the first one first.</summary>
    public IReadOnlyList<int> CompetitorsAtMilestone { get; init; } = [];

    /// <summary>The terms of this run.</summary>
    public StreakConfig? EventConfig { get; init; }
}
