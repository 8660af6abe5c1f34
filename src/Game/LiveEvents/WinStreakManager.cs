namespace Game;

/// <summary>Counts the levels won in a row and rewards them.</summary>
public sealed class WinStreakManager
{
    /// <summary>In this level, a finger that rests on a plate looks through it.</summary>
    public bool StartXRay { get; set; }
}
