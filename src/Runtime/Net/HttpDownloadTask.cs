/*
 * Start hands BringFromAny to the main thread's Work, and that tries the request's addresses in
 * turn through Bring. Bring opens the partial file beside the target, lets Ask request the rest or
 * the whole, appends the answer piece by piece and finally has the file put in place. The hosts
 * share one partial file, so a later host can go on from what an earlier one delivered.
 */
using System.Net;

namespace Runtime;

/// <summary>
/// Brings a file from a server. One that was interrupted, even by the end of the program, goes on where it stopped;
/// one that changed on the server meanwhile starts afresh. The target is replaced when the whole file is there.
/// </summary>
public sealed class HttpDownloadTask(HttpRequest request, string savePath)
{
    const int PieceLength = 64 * 1024;

    int _percent = -1;

    /// <summary>Gets the received and the total length, at most once for each percent.</summary>
    public Action<long, long>? OnProgress { get; init; }

    /// <summary>The error, or null when the file is in its place. It never throws.</summary>
    public Task<Error?> Start() =>
        savePath.Length == 0 ? Task.FromResult<Error?>(Failure("File path is empty")) : App.Current.MainThread.Work(BringFromAny);

    async Task<Error?> BringFromAny()
    {
        try
        {
            // Stays null only if there is no address to try.
            Error? error = null;
            foreach (var address in request.Addresses())
            {
                error = await Bring(address);
                // Success ends the loop as well, since null is no host error; so does a refusal
                // such as 404.
                if (!HttpUtil.IsHostError(error))
                    break;
            }
            return error;
        }
        catch (Exception exception) when (HttpUtil.IsNetworkFailure(exception) || exception is UnauthorizedAccessException)
        {
            // Bring handles its own network failures; what arrives here comes from building an
            // address or opening the partial file.
            return HttpUtil.ErrorOf(exception);
        }
    }

    async Task<Error?> Bring(Uri address)
    {
        // Opened without sharing, so it must be closed before the next address opens it again;
        // leaving Bring does that.
        using var file = new PartialFile(savePath + ".download");
        var connections = App.Current.State<HttpConnections>();
        try
        {
            using var response = await Ask(connections, address, file);
            if (!response.IsSuccessStatusCode)
                return HttpUtil.ErrorOf(response.StatusCode);
            if (!Continues(response, file))
            {
                // Checked before Restart, so an answer without a length leaves the earlier pieces
                // untouched.
                if (response.Content.Headers.ContentLength is not { } length)
                    return Failure("Content-Length is null");
                file.Restart(length, VersionOf(response));
            }
            await using var answer = await response.Content.ReadAsStreamAsync();
            var piece = new byte[PieceLength];
            while (await connections.Read(answer, piece) is > 0 and var count)
            {
                file.Append(piece.AsSpan(0, count));
                Report(file);
            }
            // An answer that ends early, say at 700 of 1000 bytes, keeps its pieces for the next
            // start.
            if (file.Received != file.Total)
                return Failure("Server disconnect");
            file.Finish(savePath);
            return null;
        }
        catch (Exception exception) when (HttpUtil.IsNetworkFailure(exception))
        {
            return HttpUtil.ErrorOf(exception);
        }
    }

    // Without a version nobody can tell whether the rest still fits what is here.
    async Task<HttpResponseMessage> Ask(HttpConnections connections, Uri address, PartialFile file)
    {
        if (file.Received == 0 || file.Version.Length == 0)
            return await Send(connections, address);
        // If-Range makes the server send the rest only if the version still matches; otherwise it
        // answers 200 with the whole file.
        var response = await Send(connections, address, message =>
        {
            message.Headers.Range = new(file.Received, null);
            message.Headers.TryAddWithoutValidation("If-Range", file.Version);
        });
        // A file that was complete but never put in place asks for bytes from its very end and
        // gets 416; asking again without a range starts afresh.
        var isUseless = response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable
            || (response.StatusCode == HttpStatusCode.PartialContent && !Continues(response, file));
        if (!isUseless)
            return response;
        response.Dispose();
        return await Send(connections, address);
    }

    async Task<HttpResponseMessage> Send(HttpConnections connections, Uri address, Action<HttpRequestMessage>? prepare = null)
    {
        using var message = request.MessageTo(address);
        prepare?.Invoke(message);
        return await connections.Send(message, request.Timeout);
    }

    /// <summary>
    /// With 400 of 1000 bytes here, only "bytes 400-999/1000" or another range from 400 of 1000
    /// fits; appending anything else would corrupt the file.
    /// </summary>
    static bool Continues(HttpResponseMessage response, PartialFile file) =>
        response.StatusCode == HttpStatusCode.PartialContent && response.Content.Headers.ContentRange is { } range && range.From == file.Received && range.Length == file.Total;

    /// <summary>
    /// A weak tag doesn't promise identical bytes, so the modification date stands in for it.
    /// </summary>
    static string VersionOf(HttpResponseMessage response) => response.Headers.ETag switch
    {
        { IsWeak: false } tag => tag.Tag,
        _ => response.Content.Headers.LastModified?.ToString("R") ?? "",
    };

    static Error Failure(string text) => new() { Domain = ErrorDomain.Http, Code = -1, Description = text };

    void Report(PartialFile file)
    {
        // Copied now, because the file may have grown by the time the callback runs.
        var (received, total) = (file.Received, file.Total);
        // Multiplied first, as whole-number division would otherwise give 0 until the end; 1 of 3
        // gives 33.
        var percent = (int)(received * 100 / total);
        if (OnProgress == null || percent == _percent)
            return;
        _percent = percent;
        App.Current.MainThread.Post(() => OnProgress(received, total));
    }
}
