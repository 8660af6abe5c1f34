using System.Net.Sockets;

namespace Toolbox;

public sealed class TcpChannel : ProtocolChannel
{
    private protected override Socket MakeSocket(AddressFamily family) => new(family, SocketType.Stream, ProtocolType.Tcp);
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
