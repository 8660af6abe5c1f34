/*
 * Carries messages over a TCP stream by handing them straight to the socket. A read may bring
 * fewer bytes than asked for, so TryRead of ProtocolChannel repeats it, until 0 tells that the
 * other side has finished.
 */
using System.Net.Sockets;

namespace Toolbox;

public sealed class TcpChannel : ProtocolChannel
{
    protected override ProtocolType Protocol => ProtocolType.Tcp;
    protected override SocketType Way => SocketType.Stream;

    private protected override ILine MakeLine(Socket socket) => new Line(socket);

    sealed class Line(Socket socket) : ILine
    {
        readonly Lock _sending = new();

        public int Receive(Span<byte> target) => socket.Receive(target);

        // One message after another, though several threads send.
        public void Send(ReadOnlySpan<byte> data)
        {
            lock (_sending)
                socket.Send(data);
        }
    }
}
