namespace Game;

/// <summary>The event in which screws carry things to collect. No such event runs yet.</summary>
public sealed class ChaseManager
{
    public bool IsActiveTimeOut() => GetActiveEventConfig() == null;

    /// <summary>The event that runs; null without one.</summary>
    public ChaseEventConfig? GetActiveEventConfig() => null;

    /// <summary>The group of players for whom the event was planned; empty when none runs.</summary>
    public string GetCoreSegment() => "";

    /// <summary>How many things to collect lie in this level.</summary>
    public int GetActiveLevelCollectableCount(ELevelMode mode, int level) => 0;

    /// <summary>The items picked up in the running level.</summary>
    public int GetCollectBooster() => 0;
}
