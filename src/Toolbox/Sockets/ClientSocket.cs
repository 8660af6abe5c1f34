using System.Net;

namespace Toolbox;

/// <summary>A connection for those who have no component to hold it. It calls back from its own thread.</summary>
public sealed class ClientSocket
{
    readonly TcpChannel _tcp = new();
    readonly KcpChannel _kcp = new();
    ProtocolChannel _channel;
    Action<bool>? _connectCallback;

    public ClientSocket()
    {
        _channel = _tcp;
        Listen(_tcp);
        Listen(_kcp);
    }

    public Action<uint, Stream>? RecvCallback { get; set; }
    public Action<NetworkReason>? ErrCallback { get; set; }
    public Action? DisconnectCallback { get; set; }

    /// <summary>Collects small messages for some milliseconds, to send them in one packet. Of KCP only.</summary>
    public bool WriteDelay { get => _kcp.WriteDelay; set => _kcp.WriteDelay = value; }

    /// <summary>Acknowledges each packet by itself at once. Of KCP only.</summary>
    public bool AckNoDelay { get => _kcp.AckNoDelay; set => _kcp.AckNoDelay = value; }

    public string Address { get; private set; } = "";
    public EndPoint? RemoteAddress => _channel.RemoteAddress;
    public EndPoint? LocalAddress => _channel.LocalAddress;
    public ProtocolChannel.EnumState Stage => _channel.State;
    public bool IsConnected => _channel.IsConnected;
    public bool IsKcpConnected => _kcp.IsConnected;

    /// <summary>Does nothing while there is a connection, or one on its way.</summary>
    /// <param name="ip">A plain address; names are not looked up.</param>
    /// <param name="callback">Told whether it is connected. Without one, the one of the last time is.</param>
    public void Connect(string ip, int port, Action<bool>? callback, NetworkProtocol netProtocol)
    {
        if (Stage != ProtocolChannel.EnumState.kNone)
            return;
        Address = IPAddress.Parse(ip).ToString();
        _connectCallback = callback ?? _connectCallback;
        _channel = netProtocol == NetworkProtocol.KCP ? _kcp : _tcp;
        _channel.Connect(Address, port, _connectCallback);
    }

    /// <summary>Does nothing without a connection. Any thread may.</summary>
    public void SendPacket(ushort msgID, byte[]? data)
    {
        if (!IsConnected || data == null)
            return;
        if (data.Length > ProtocolChannel.LongestMessage)
            ErrCallback?.Invoke(NetworkReason.SendError);
        else
            _channel.SendMessage(ProtocolChannel.PackMessage(msgID, data));
    }

    public void Close() => _channel.Close();
    public void Stop() => Close();

    void Listen(ProtocolChannel channel)
    {
        channel.RecvCallback = (id, data) => RecvCallback?.Invoke(id, data);
        channel.ErrCallback = reason => ErrCallback?.Invoke(reason);
        channel.DisconnectCallback = () => DisconnectCallback?.Invoke();
    }
}
