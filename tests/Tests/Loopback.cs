using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>Addresses on this machine.</summary>
static class Loopback
{
    /// <summary>Listens at an address of its own, which ends with a slash.</summary>
    public static HttpListener Listen(out string address)
    {
        while (true)
        {
            var listener = new HttpListener();
            listener.Prefixes.Add(address = $"http://127.0.0.1:{FreePort()}/");
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
                // Somebody else has taken the port meanwhile.
            }
        }
    }

    /// <summary>A port that nobody listens on.</summary>
    public static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
