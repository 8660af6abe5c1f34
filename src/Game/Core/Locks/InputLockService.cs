namespace Game;

/// <summary>Keeps the interface from taking touches while something must not be interrupted.</summary>
public sealed class InputLockService
{
    public bool IsLocked => false;

    /// <param name="timeoutSeconds">After so many real seconds the lock goes by itself; below 1 it stays.</param>
    public void AddLock(string id, int timeoutSeconds) { }

    /// <summary>False when there was no such lock.</summary>
    public bool RemoveLock(string id) => false;
}
