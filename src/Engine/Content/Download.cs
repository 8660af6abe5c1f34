namespace Engine;

/// <summary>Files on their way to the device. It ends in true when all of them are there.</summary>
public sealed class Download : IPending
{
    readonly Transfer[] _transfers;
    readonly Exception? _unknown;

    /// <param name="unknown">Tells of a key that nothing goes by: the others are fetched, and the whole has failed.</param>
    internal Download(IEnumerable<Transfer> transfers, Exception? unknown)
    {
        (_transfers, _unknown) = ([.. transfers], unknown);
        Task = Finish();
    }

    public Task<bool> Task { get; }
    public bool IsDone => Task.IsCompleted;
    public long Size => _transfers.Sum(transfer => transfer.Size);
    public long Received => _transfers.Sum(transfer => transfer.Received);

    /// <summary>From 0 to 1.</summary>
    public float Progress => Size == 0 ? 1f : Received / (float)Size;

    /// <summary>Why it failed.</summary>
    public Exception? Failure => _unknown ?? _transfers.FirstOrDefault(transfer => transfer.Failure != null)?.Failure;

    async Task<bool> Finish()
    {
        var all = await System.Threading.Tasks.Task.WhenAll(_transfers.Select(transfer => transfer.Task));
        return _unknown == null && all.All(isThere => isThere);
    }
}
