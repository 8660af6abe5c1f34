/*
 * Starts fetching a bundle as soon as it is constructed and reports the outcome through Task,
 * which gives false instead of throwing for the failures that Run catches. Run repeats Bring up to
 * the limit of attempts; Bring streams chunks into a .part file, and Place compares its hash
 * before moving it. Received can be polled meanwhile.
 */
using System.Security.Cryptography;

namespace Engine;

/// <summary>
/// Brings one file from the server. It is written beside its place, checked, and only then moved there,
/// so that nobody ever finds half of it.
/// </summary>
sealed class Transfer
{
    const int Attempts = 3;
    const int ChunkLength = 256 * 1024;

    readonly BundleInfo _bundle;
    readonly ContentServer _server;
    readonly string _target;

    public Transfer(BundleInfo bundle, ContentServer server, string target)
    {
        (_bundle, _server, _target) = (bundle, server, target);
        // Must come last: Run goes on synchronously to its first await and already reads the
        // fields.
        Task = Run();
    }

    public Task<bool> Task { get; }
    public long Size => _bundle.Size;
    public long Received { get; private set; }
    public Exception? Failure { get; private set; }

    async Task<bool> Run()
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                await Bring();
                return true;
            }
            catch (Exception exception) when (exception is IOException or HttpRequestException or OperationCanceledException or UnauthorizedAccessException)
            {
                // The next attempt truncates the part and starts at byte 0, so keeping the count
                // would push Received past Size.
                Received = 0;
                if (attempt < Attempts)
                {
                    // Waits 0.5 s after the first failure and 1 s after the second; the third ends
                    // it.
                    await Frames.RealSeconds(attempt * 0.5f);
                    continue;
                }
                Failure = exception;
                Journal.Error($"Bundle '{_bundle.Name}' can't be downloaded: {exception.Message}.");
                return false;
            }
        }
    }

    async Task Bring()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_target)!);
        var workers = App.Current.MainThread;
        var part = $"{_target}.part";
        // Taken per attempt, so three failures to come use up all attempts of one transfer.
        var breaksOff = _server.FailuresToCome > 0;
        if (breaksOff)
            _server.FailuresToCome--;
        using var source = await workers.Work(() => _server.Open(_bundle.File));
        // Without a buffer nothing is left to be written when it's closed.
        using (var file = new FileStream(part, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            var chunk = new byte[ChunkLength];
            while (await workers.Work(() => Copy(source, file, chunk)) is > 0 and var count)
            {
                Received += count;
                if ((breaksOff && Received * 2 >= Size) || !_server.IsReachable)
                    throw new IOException("the connection broke off");
                // A chunk of 262144 bytes at 131072 bytes per second waits 2 s.
                if (_server.BytesPerSecond > 0)
                    await Frames.RealSeconds(count / _server.BytesPerSecond);
            }
        }
        // Only after the block above has closed the part, which was opened with FileShare.None.
        await workers.Work(() => Place(part));
    }

    static async Task<int> Copy(Stream source, Stream target, byte[] chunk)
    {
        var count = await ContentServer.Read(source, chunk);
        await target.WriteAsync(chunk.AsMemory(0, count));
        return count;
    }

    bool Place(string part)
    {
        // The comparison is case-sensitive, so the catalogue's hash must be upper-case hex.
        using (var file = File.OpenRead(part))
            if (Convert.ToHexString(SHA256.HashData(file)) != _bundle.Hash)
                throw new IOException("it arrived damaged");
        WholeFile.Place(part, _target);
        return true;
    }
}
