namespace Runtime;

/// <summary>The connections of this application. What is under way when it ends is dropped.</summary>
sealed class HttpConnections : IDisposable
{
    /// <summary>How long a connection may say nothing in the middle of its answer.</summary>
    static readonly TimeSpan s_longestSilence = TimeSpan.FromSeconds(15);

    readonly HttpClient _client = new() { Timeout = Timeout.InfiniteTimeSpan };
    readonly CancellationTokenSource _end = new();

    /// <summary>Returns as soon as the answer begins.</summary>
    public async Task<HttpResponseMessage> Send(HttpRequestMessage message, float seconds)
    {
        using var patience = Patience(TimeSpan.FromSeconds(seconds));
        return await _client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, patience.Token);
    }

    public async Task<int> Read(Stream answer, Memory<byte> buffer)
    {
        using var patience = Patience(s_longestSilence);
        return await answer.ReadAsync(buffer, patience.Token);
    }

    public void Dispose()
    {
        _end.Cancel();
        _client.Dispose();
    }

    CancellationTokenSource Patience(TimeSpan time)
    {
        var patience = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        patience.CancelAfter(time);
        return patience;
    }
}
