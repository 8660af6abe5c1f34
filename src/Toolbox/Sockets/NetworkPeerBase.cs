using System.Collections.Concurrent;
using Runtime;

namespace Toolbox;

/// <summary>
/// Holds one connection to a server while it is enabled. What the connection tells from its own threads reaches
/// <see cref="ProcessStream"/> with the fixed steps, in the order in which it came.
/// </summary>
public abstract class NetworkPeerBase : Component
{
    // News about the connection share the numbers with messages, but carry no data.
    const uint Disconnected = 1;
    const uint ConnectError = 2;
    const uint SendError = 3;
    const uint RecvError = 4;

    [Authored] internal uint _emulateDelayMS;

    readonly ConcurrentQueue<MsgData> _msgQueue = new();
    readonly Queue<(MsgData Message, DateTimeOffset Arrival)> _delayQueue = new();
    ProtocolChannel? _channel;

    public NetworkProtocol Protocol { get; private set; } = NetworkProtocol.TCP;
    public string Address { get; private set; } = "";
    public int Port { get; private set; }

    /// <summary>Holds messages back for so many milliseconds, as a slow network does.</summary>
    public uint EmulateDelayMS { get => _emulateDelayMS; set => _emulateDelayMS = value; }

    public bool Valid => _channel is { IsConnected: true };

    // One that the other side has closed is as good as none.
    bool HasChannel => _channel is { State: not ProtocolChannel.EnumState.kNone };

    /// <param name="callback">Told once whether it is connected, from another thread.</param>
    public void Connect(string address, int port, Action<bool>? callback, NetworkProtocol protocol = NetworkProtocol.TCP)
    {
        if (HasChannel)
        {
            Log.Dev("警告：已连接网络");
            callback?.Invoke(true);
            return;
        }
        _channel = ProtocolChannel.Create(protocol);
        if (_channel == null)
        {
            Log.Error($"创建通信管道失败：未找到对应协议的管道对象 {protocol}");
            callback?.Invoke(false);
            return;
        }
        _channel.RecvCallback += PostStream;
        _channel.ErrCallback += PostError;
        _channel.DisconnectCallback += () => PostStream(Disconnected, null);
        (Protocol, Address, Port) = (protocol, address, port);
        _channel.Connect(address, port, callback);
    }

    /// <summary>The low half of the number goes along, and must not be 0.</summary>
    public void SendMessageToServer(uint msgId, byte[]? msgData)
    {
        if ((ushort)msgId == 0 || msgData == null)
            Log.Error("发送消息出错：消息id为0或者消息数据为空！");
        else if (msgData.Length > ProtocolChannel.LongestMessage)
            Log.Error("发送消息出错：消息数据过长！");
        else if (!HasChannel)
            Log.Error("发送消息出错：消息通道为空！");
        else
            _channel!.SendMessage(ProtocolChannel.PackMessage(msgId, msgData));
    }

    public void Stop()
    {
        _channel?.Close();
        _channel = null;
    }

    /// <summary>Any thread may.</summary>
    public void PostStream(uint msgID, Stream? stream) => _msgQueue.Enqueue(new(msgID, stream));

    protected override void OnFixedStep()
    {
        var now = App.Current.Clock.UtcNow;
        while (_delayQueue.TryPeek(out var held) && (long)(now - held.Arrival).TotalMilliseconds > EmulateDelayMS)
            Process(_delayQueue.Dequeue().Message);
        // Only what was there by now: listeners may cause more news.
        for (var left = _msgQueue.Count; left > 0 && _msgQueue.TryDequeue(out var message); left--)
            if (EmulateDelayMS > 0 || _delayQueue.Count > 0)
                _delayQueue.Enqueue((message, now));
            else
                Process(message);
    }

    protected override void OnDisabled() => Stop();

    protected abstract void ProcessStream(uint msgid, Stream? stream);

    void PostError(NetworkReason reason)
    {
        uint? news = reason switch
        {
            NetworkReason.RecvError => RecvError,
            NetworkReason.SendError => SendError,
            NetworkReason.ConnectError => ConnectError,
            _ => null,
        };
        if (news is { } id)
            PostStream(id, null);
    }

    void Process(MsgData message) => ProcessStream(message.MsgID, message.Data);
}
