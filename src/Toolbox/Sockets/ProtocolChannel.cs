using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Toolbox;

/// <summary>
/// A connection to a game server that carries messages, each a number and some bytes. It connects and reads on a thread
/// of its own, from which it also calls back. Once closed it can connect again.
/// </summary>
public abstract class ProtocolChannel
{
    public enum EnumState { kNone, kGettingHostEntry, kBeginConnect, kReady }

    /// <summary>The most bytes that a message can carry.</summary>
    public const int LongestMessage = ushort.MaxValue - IdSize;

    const int IdSize = 2;
    const int HeadSize = 4;

    readonly Lock _guard = new();
    volatile Connection? _connection;

    /// <summary>Gets the number of a message and its bytes.</summary>
    public Action<uint, Stream>? RecvCallback { get; set; }

    public Action<NetworkReason>? ErrCallback { get; set; }

    /// <summary>Called when a connection has ended, whoever ended it.</summary>
    public Action? DisconnectCallback { get; set; }

    public EnumState State => _connection?.State ?? EnumState.kNone;
    public bool IsConnected => _connection is { State: EnumState.kReady, Socket.Connected: true };
    public EndPoint? RemoteAddress => _connection?.Socket?.RemoteEndPoint;
    public EndPoint? LocalAddress => _connection?.Socket?.LocalEndPoint;

    protected abstract ProtocolType Protocol { get; }
    protected abstract SocketType Way { get; }

    /// <summary>Null for a protocol that nobody knows.</summary>
    public static ProtocolChannel? Create(NetworkProtocol protocol) => protocol switch
    {
        NetworkProtocol.KCP => new KcpChannel(),
        NetworkProtocol.TCP => new TcpChannel(),
        _ => null,
    };

    /// <summary>A message as it travels: the size of what follows, the low half of its number, its bytes.</summary>
    public static byte[] PackMessage(uint msgId, ReadOnlySpan<byte> msgData)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(msgData.Length, LongestMessage);
        var frame = new byte[HeadSize + msgData.Length];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)(IdSize + msgData.Length));
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(IdSize), (ushort)msgId);
        msgData.CopyTo(frame.AsSpan(HeadSize));
        return frame;
    }

    /// <summary>Does nothing while there is a connection, or one on its way.</summary>
    /// <param name="callback">Told once whether it has connected.</param>
    public void Connect(string ip, int port, Action<bool>? callback)
    {
        var connection = new Connection();
        if (Interlocked.CompareExchange(ref _connection, connection, null) != null)
            return;
        // Datagrams wait for nobody: their callers may send as soon as this returns.
        bool? isOpen = Way == SocketType.Dgram ? TryOpen(connection, ip, port) : null;
        new Thread(() => Run(connection, isOpen ?? TryOpen(connection, ip, port), callback)) { IsBackground = true, Name = ToString() }.Start();
    }

    /// <summary>Sends a packed message. Any thread may.</summary>
    public void SendMessage(ReadOnlySpan<byte> frame)
    {
        try
        {
            if (_connection is not { State: EnumState.kReady, Line: { } line })
                throw new SocketException((int)SocketError.NotConnected);
            line.Send(frame);
        }
        catch (Exception exception) when (IsFailure(exception))
        {
            Error(NetworkReason.SendError);
        }
    }

    public void Close() => Close(_connection);

    public override string ToString() => $"{Protocol}协议通道";

    private protected abstract ILine MakeLine(Socket socket);

    static bool IsFailure(Exception exception) =>
        exception is SocketException or ObjectDisposedException or ArgumentException or InvalidDataException;

    // A listener's failure must not end the program, as it would on a bare thread.
    static void Tell(Action action) => App.Current.Journal.Guard(action);

    void Error(NetworkReason reason) => Tell(() => ErrCallback?.Invoke(reason));

    void Run(Connection connection, bool isOpen, Action<bool>? callback)
    {
        Tell(() => callback?.Invoke(isOpen));
        if (isOpen)
            ReadMessages(connection);
        else if (_connection == connection)
            Error(NetworkReason.ConnectError);
        Close(connection);
    }

    /// <summary>Tries the addresses of the host one after another.</summary>
    bool TryOpen(Connection connection, string host, int port)
    {
        try
        {
            foreach (var address in Dns.GetHostAddresses(host))
                if (TryConnect(connection, address, port))
                    return true;
        }
        catch (Exception exception) when (IsFailure(exception))
        {
            Journal.Warn($"{this} can't connect to {host}: {exception.Message}");
        }
        return false;
    }

    bool TryConnect(Connection connection, IPAddress address, int port)
    {
        try
        {
            var socket = new Socket(address.AddressFamily, Way, Protocol);
            if (!Enter(connection, EnumState.kBeginConnect, socket))
                return false;
            socket.Connect(address, port);
            connection.Line = MakeLine(socket);
            return Enter(connection, EnumState.kReady, socket);
        }
        catch (SocketException)
        {
            return false;
        }
    }

    /// <summary>False when it was closed meanwhile; the socket is closed then, too.</summary>
    bool Enter(Connection connection, EnumState state, Socket socket)
    {
        lock (_guard)
        {
            if (connection.Socket != socket)
                connection.Socket?.Dispose();
            (connection.Socket, connection.State) = (socket, state);
            if (_connection == connection)
                return true;
            socket.Dispose();
            return false;
        }
    }

    void ReadMessages(Connection connection)
    {
        try
        {
            while (TryReadMessage(connection.Line!))
            {
            }
        }
        catch (Exception exception) when (IsFailure(exception))
        {
            // What fails because it was closed is no failure.
            if (_connection == connection)
                Error(NetworkReason.RecvError);
        }
    }

    bool TryReadMessage(ILine line)
    {
        Span<byte> head = stackalloc byte[HeadSize];
        if (!TryRead(line, head))
            return false;
        var size = BinaryPrimitives.ReadUInt16LittleEndian(head);
        var id = BinaryPrimitives.ReadUInt16LittleEndian(head[IdSize..]);
        // Some servers say 0 for a message without bytes.
        if (size is > 0 and < IdSize)
            throw new InvalidDataException($"A message of the size {size} can't be.");
        var data = new byte[Math.Max(0, size - IdSize)];
        if (!TryRead(line, data))
            return false;
        Tell(() => RecvCallback?.Invoke(id, new MemoryStream(data, writable: false)));
        return true;
    }

    static bool TryRead(ILine line, Span<byte> target)
    {
        while (target.Length > 0)
        {
            var count = line.Receive(target);
            if (count == 0)
                return false;
            target = target[count..];
        }
        return true;
    }

    void Close(Connection? connection)
    {
        lock (_guard)
        {
            if (connection == null || _connection != connection)
                return;
            _connection = null;
            Hang(connection.Socket);
        }
        if (connection.State == EnumState.kReady)
            Tell(() => DisconnectCallback?.Invoke());
    }

    static void Hang(Socket? socket)
    {
        try
        {
            socket?.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        {
            // The other side was quicker, or it has never been connected.
        }
        socket?.Dispose();
    }

    /// <summary>One of several after each other, so that a thread of an old one doesn't touch the next.</summary>
    sealed class Connection
    {
        public volatile EnumState State = EnumState.kGettingHostEntry;
        public Socket? Socket;
        public ILine? Line;
    }
}
