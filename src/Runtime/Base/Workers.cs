namespace Runtime;

/// <summary>Runs work beside the main thread, a few pieces at a time; the others wait in line.</summary>
public sealed class Workers
{
    public const int Most = 4;

    readonly SemaphoreSlim _free = new(Most);

    /// <summary>Runs the work on another thread and goes on where it was called from.</summary>
    public static async Task<T> Run<T>(Func<Task<T>> work, CancellationToken token = default)
    {
        var free = App.Current.State<Workers>()._free;
        await free.WaitAsync(token);
        try
        {
            return await Task.Run(work, token);
        }
        finally
        {
            free.Release();
        }
    }
}
