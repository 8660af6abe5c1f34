/*
 * Carries the messages of a channel over UDP, with one Kcp between the bytes and the datagrams.
 * The reading thread of ProtocolChannel loops in Receive, which moves the Kcp on in time, hands
 * out bytes that are ready, and otherwise feeds it the next datagram. Send can come from other
 * threads meanwhile, so both sides take the lock on the Kcp before they use it.
 */
using System.Net.Sockets;

namespace Toolbox;

public sealed class KcpChannel : ProtocolChannel
{
    /// <summary>Collects small messages for some milliseconds, to send them in one packet.</summary>
    public bool WriteDelay { get; set; }

    /// <summary>Acknowledges each packet by itself at once.</summary>
    public bool AckNoDelay { get; set; }

    protected override ProtocolType Protocol => ProtocolType.Udp;
    protected override SocketType Way => SocketType.Dgram;

    private protected override ILine MakeLine(Socket socket) => new Line(this, socket);

    sealed class Line : ILine
    {
        readonly KcpChannel _channel;
        readonly Socket _socket;
        readonly Kcp _kcp;
        readonly TimeProvider _time = App.Current.Options.TimeProvider;
        readonly long _start;
        readonly byte[] _packet = new byte[ushort.MaxValue];

        public Line(KcpChannel channel, Socket socket)
        {
            (_channel, _socket, _start) = (channel, socket, _time.GetTimestamp());
            // Tells this conversation from others of the same address; the game's own chance isn't for other threads.
            _kcp = new((uint)new Random().Next(1, int.MaxValue), packet => socket.Send(packet.Span));
        }

        uint Now => (uint)_time.GetElapsedTime(_start).TotalMilliseconds;

        public void Send(ReadOnlySpan<byte> data)
        {
            lock (_kcp)
            {
                _kcp.Write(data);
                if (!_channel.WriteDelay || _kcp.IsFull)
                    _kcp.Flush(Now);
            }
        }

        public int Receive(Span<byte> target)
        {
            while (true)
            {
                // Let go before the wait below, so that a quiet line doesn't hold up the senders.
                lock (_kcp)
                {
                    _kcp.Update(Now);
                    if (_kcp.IsDead)
                        throw new SocketException((int)SocketError.TimedOut);
                    if (_kcp.Read(target) is > 0 and var count)
                        return count;
                }
                // Waits at most Kcp.Interval microseconds, so that Update gets its turn even when
                // nothing arrives. A packet that Input refuses gives 0, which ends the reading and
                // closes the connection.
                if (_socket.Poll(Kcp.Interval, SelectMode.SelectRead) && !TryTakePacket())
                    return 0;
            }
        }

        bool TryTakePacket()
        {
            // Only the reading thread fills this buffer, so the lock can wait until the packet is
            // there.
            var size = _socket.Receive(_packet);
            lock (_kcp)
            {
                if (!_kcp.Input(_packet.AsSpan(0, size), Now))
                    return false;
                if (_channel.AckNoDelay)
                    _kcp.Flush(Now);
                return true;
            }
        }
    }
}
