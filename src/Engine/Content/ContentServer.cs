namespace Engine;

/// <summary>
/// Where content is fetched from: a folder, or an address on the web. It can be made slow or unreliable,
/// so that waiting and failing can be seen without a bad network.
/// </summary>
public sealed class ContentServer(string place)
{
    const int PieceLength = 64 * 1024;

    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(15);

    // One for the process: each keeps its own connections open.
    static readonly HttpClient s_http = new() { Timeout = s_patience };

    readonly string _web = Uri.TryCreate(place, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? place.TrimEnd('/') : "";

    /// <summary>Without one there is nothing to fetch.</summary>
    public bool Exists => place.Length > 0;

    /// <summary>Whether there is a way to it now. One that is a folder needs no network.</summary>
    public bool CanBeAsked => Exists && IsReachable && (_web.Length > 0 ? Network.Current.IsReachable : Directory.Exists(place));

    public bool IsReachable { get; set; } = true;

    /// <summary>As fast as it goes when 0.</summary>
    public float BytesPerSecond { get; set; }

    /// <summary>So many of the next files break off half-way.</summary>
    public int FailuresToCome { get; set; }

    internal async Task<Stream> Open(string file)
    {
        if (!IsReachable || !Exists)
            throw new IOException("the server can't be reached");
        return _web.Length > 0 ? await s_http.GetStreamAsync($"{_web}/{Uri.EscapeDataString(file)}") : File.OpenRead(Path.Combine(place, file));
    }

    internal async Task<byte[]> ReadAll(string file)
    {
        await using var source = await Open(file);
        using var all = new MemoryStream();
        var piece = new byte[PieceLength];
        while (await Read(source, piece) is > 0 and var count)
            all.Write(piece, 0, count);
        return all.ToArray();
    }

    /// <summary>The next piece. A server that falls silent in the midst of a file has broken off.</summary>
    internal static async Task<int> Read(Stream stream, byte[] buffer)
    {
        using var patience = new CancellationTokenSource(s_patience);
        return await stream.ReadAsync(buffer, patience.Token);
    }
}
