using System.Net;

namespace Toolbox;

/// <summary>A connection for those who have no component to hold it. It calls back from its own thread.</summary>
public sealed class ClientSocket
{
    ProtocolChannel? _channel;
    Action<bool>? _connectCallback;

    public Action<uint, Stream>? RecvCallback { get; set; }
    public Action<NetworkReason>? ErrCallback { get; set; }
    public Action? DisconnectCallback { get; set; }

    /// <summary>Collects small messages for some milliseconds, to send them in one packet. Of KCP only.</summary>
    public bool WriteDelay { get; set; }

    /// <summary>Acknowledges each packet by itself at once. Of KCP only.</summary>
    public bool AckNoDelay { get; set; }

    public string Address { get; private set; } = "";
    public EndPoint? RemoteAddress => _channel?.RemoteAddress;
    public EndPoint? LocalAddress => _channel?.LocalAddress;
    public ProtocolChannel.EnumState Stage => _channel?.State ?? ProtocolChannel.EnumState.kNone;
    public bool IsConnected => _channel is { IsConnected: true };

    /// <summary>Does nothing while there is a connection, or one on its way.</summary>
    /// <param name="ip">A plain address; names are not looked up.</param>
    /// <param name="callback">Told whether it is connected. Without one, the one of the last time is.</param>
    public void Connect(string ip, int port, Action<bool>? callback, NetworkProtocol netProtocol)
    {
        if (Stage != ProtocolChannel.EnumState.kNone)
            return;
        Address = IPAddress.Parse(ip).ToString();
        _connectCallback = callback ?? _connectCallback;
        _channel = netProtocol == NetworkProtocol.KCP ? new KcpChannel { WriteDelay = WriteDelay, AckNoDelay = AckNoDelay } : new TcpChannel();
        _channel.RecvCallback = (id, data) => RecvCallback?.Invoke(id, data);
        _channel.ErrCallback = reason => ErrCallback?.Invoke(reason);
        _channel.DisconnectCallback = () => DisconnectCallback?.Invoke();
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
            _channel!.SendMessage(ProtocolChannel.PackMessage(msgID, data));
    }

    public void Close() => _channel?.Close();
}
