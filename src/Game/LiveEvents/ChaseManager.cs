namespace Game;

/// <summary>The event in which screws carry things to collect. No such event runs yet.</summary>
public sealed class ChaseManager
{
    public bool IsActiveTimeOut() => GetActiveEventConfig() == null;

    /// <summary>The event that runs; null without one.</summary>
    public ChaseEventConfig? GetActiveEventConfig() => null;

    /// <summary>The items picked up in the running level.</summary>
    public int GetCollectBooster() => 0;
}
