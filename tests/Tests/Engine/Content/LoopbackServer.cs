using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>Serves the files of a folder over the web, on this machine only.</summary>
sealed class LoopbackServer : IDisposable
{
    readonly HttpListener _listener = new();
    readonly string _folder;

    public LoopbackServer(string folder)
    {
        _folder = folder;
        Address = $"http://127.0.0.1:{FreePort()}/";
        _listener.Prefixes.Add(Address);
        _listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    public void Dispose() => _listener.Close();

    async Task Serve()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();
            var file = Path.Combine(_folder, Path.GetFileName(context.Request.Url!.LocalPath));
            using var response = context.Response;
            if (File.Exists(file))
                await response.OutputStream.WriteAsync(await File.ReadAllBytesAsync(file));
            else
                response.StatusCode = (int)HttpStatusCode.NotFound;
        }
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
