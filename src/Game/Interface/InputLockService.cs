namespace Game;

/// <summary>
/// Keeps the interface from taking touches while something must not be interrupted. Each lock has a name; adding it
/// again doesn't make it two.
/// </summary>
public sealed class InputLockService
{
    // The lock's time limit, if it has one.
    readonly Dictionary<string, CancellationTokenSource?> _locks = [];

    public bool IsLocked => _locks.Count > 0;

    /// <param name="timeoutSeconds">After so many real seconds the lock goes by itself; below 1 it stays until it is removed.</param>
    public void AddLock(string id, int timeoutSeconds)
    {
        _locks.GetValueOrDefault(id)?.Cancel();
        var timeout = timeoutSeconds > 0 ? new CancellationTokenSource() : null;
        _locks[id] = timeout;
        Refresh();
        if (timeout != null)
            RemoveAfter(id, timeoutSeconds, timeout.Token).Forget();
    }

    /// <summary>False when there was no such lock.</summary>
    public bool RemoveLock(string id)
    {
        if (!_locks.Remove(id, out var timeout))
            return false;
        timeout?.Cancel();
        Refresh();
        return true;
    }

    async Task RemoveAfter(string id, int seconds, CancellationToken token)
    {
        await Frames.RealSeconds(seconds, token);
        RemoveLock(id);
    }

    void Refresh() => TouchDispatcher.Current.Enabled = !IsLocked;
}
