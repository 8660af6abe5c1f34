using Game;

namespace Content.Boards;

/// <summary>What opens a board's further waiting hole.</summary>
internal static class Locks
{
    public static HoleLock Video => new() { type = Hole.EUnlockType.kRV };

    public static HoleLock UntilLevel(int level) => new() { type = Hole.EUnlockType.kLevel, level = level };
}
