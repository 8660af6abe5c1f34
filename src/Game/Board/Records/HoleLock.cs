namespace Game;

/// <summary>What a board asks of the player for one more waiting hole: a video, or a main level to be reached.</summary>
public sealed class HoleLock
{
    public Hole.EUnlockType type;

    /// <summary>The main level from which the hole is open, if it waits for one.</summary>
    public int level;
}
