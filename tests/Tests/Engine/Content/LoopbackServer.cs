/*
 * Answers web requests with the bytes of a folder's files: the constructor opens the listener and
 * starts an unawaited loop that handles one request at a time until Dispose closes the listener.
 */
using System.Net;

namespace Tests;

/// <summary>Serves the files of a folder over the web, on this machine only.</summary>
sealed class LoopbackServer : IDisposable
{
    readonly HttpListener _listener;
    readonly string _folder;

    public LoopbackServer(string folder)
    {
        _folder = folder;
        _listener = Loopback.Listen(out var address);
        Address = address;
        _ = Serve();
    }

    public string Address { get; }

    public void Dispose() => _listener.Close();

    async Task Serve()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();
            // Only the last part of the path counts, so a request for /a/b.zyn reads b.zyn
            // straight from the folder.
            var file = Path.Combine(_folder, Path.GetFileName(context.Request.Url!.LocalPath));
            using var response = context.Response;
            if (File.Exists(file))
                await response.OutputStream.WriteAsync(await File.ReadAllBytesAsync(file));
            else
                response.StatusCode = (int)HttpStatusCode.NotFound;
        }
    }
}
