using System.Net;
using System.Security.Cryptography;

namespace Tests;

/// <summary>A web server on this machine that can be slow, refuse, and break off in the middle of a file.</summary>
sealed class TestServer : IDisposable
{
    readonly HttpListener _listener;
    readonly Dictionary<string, byte[]> _files = [];

    public TestServer()
    {
        _listener = Loopback.Listen(out var address);
        Address = address.TrimEnd('/');
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>The path of each request, and from which byte on it was wanted.</summary>
    public List<(string Path, long From)> Requests { get; } = [];

    /// <summary>Breaks off after half of every file that is longer than this.</summary>
    public int BreaksOffAbove { get; set; } = int.MaxValue;

    public byte[] this[string path]
    {
        set
        {
            lock (_files)
                _files[path] = value;
        }
    }

    public void Dispose() => _listener.Close();

    async Task Serve()
    {
        while (_listener.IsListening)
            _ = Answer(await _listener.GetContextAsync());
    }

    async Task Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        var path = request.Url!.LocalPath;
        if (int.TryParse(request.QueryString["wait"], out var milliseconds))
            await Task.Delay(milliseconds);
        byte[]? file;
        lock (_files)
            file = _files.GetValueOrDefault(path);
        var from = RangeStart(request, file);
        lock (Requests)
            Requests.Add((path, from));
        if (file == null)
        {
            response.StatusCode = (int)HttpStatusCode.NotFound;
            response.Close();
            return;
        }

        response.Headers["ETag"] = TagOf(file);
        response.ContentLength64 = file.Length - from;
        if (from > 0)
        {
            response.StatusCode = (int)HttpStatusCode.PartialContent;
            response.Headers["Content-Range"] = $"bytes {from}-{file.Length - 1}/{file.Length}";
        }
        var breaksOff = file.Length > BreaksOffAbove || request.QueryString["cut"] != null;
        var end = breaksOff ? (file.Length + (int)from) / 2 : file.Length;
        await response.OutputStream.WriteAsync(file.AsMemory((int)from..end));
        if (breaksOff)
        {
            // What was sent must be on its way before the connection is torn down.
            await response.OutputStream.FlushAsync();
            await Task.Delay(100);
            response.Abort();
        }
        else
        {
            response.Close();
        }
    }

    static long RangeStart(HttpListenerRequest request, byte[]? file) =>
        file != null && request.Headers["Range"] is { } range && request.Headers["If-Range"] == TagOf(file)
            ? long.Parse(range["bytes=".Length..].TrimEnd('-'))
            : 0;

    static string TagOf(byte[] file) => $"\"{Convert.ToHexString(SHA256.HashData(file), 0, 8)}\"";
}
