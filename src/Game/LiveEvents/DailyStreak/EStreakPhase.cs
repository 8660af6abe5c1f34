namespace Game;

/// <summary>Stored by its number.</summary>
public enum EStreakPhase
{
    /// <summary>No run; the next one may begin.</summary>
    Inactive = 0,

    /// <summary>A run that the player hasn't joined.</summary>
    Available = 1,

    /// <summary>The player takes part, and has won every level since.</summary>
    OptedIn = 2,

    /// <summary>The player got to the end; the reward may still wait.</summary>
    Won = 3,

    /// <summary>The player lost a level, or ran out of time.</summary>
    Lost = 4,

    /// <summary>Over, without the player.</summary>
    Cooldown = 5,
}
