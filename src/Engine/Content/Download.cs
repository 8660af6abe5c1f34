namespace Engine;

/// <summary>Files on their way to the device. It ends in true when all of them are there.</summary>
public sealed class Download : IPending
{
    readonly Transfer[] _transfers;

    internal Download(IEnumerable<Transfer> transfers)
    {
        _transfers = [.. transfers];
        Task = Finish();
    }

    public Task<bool> Task { get; }
    public bool IsDone => Task.IsCompleted;
    public long Size => _transfers.Sum(transfer => transfer.Size);
    public long Received => _transfers.Sum(transfer => transfer.Received);

    /// <summary>From 0 to 1.</summary>
    public float Progress => Size == 0 ? 1f : Received / (float)Size;

    /// <summary>Why it failed; empty otherwise.</summary>
    public string Error => _transfers.FirstOrDefault(transfer => transfer.Error.Length > 0)?.Error ?? "";

    async Task<bool> Finish()
    {
        var all = await System.Threading.Tasks.Task.WhenAll(_transfers.Select(transfer => transfer.Task));
        return all.All(isThere => isThere);
    }
}
