/*
 * Tests the network code against real sockets on the loopback address, from packing a message
 * through a bare TCP channel and a named peer up to a client over KCP datagrams. The test plays
 * the server by hand. Callbacks put short texts into _told, and Await takes them out one by one
 * and compares them, so the order of events is checked as well. A bare channel reports from other
 * threads without the app, whereas a peer needs the app to step, which AwaitFrames does while it
 * waits.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Runtime;
using Toolbox;

namespace Tests;

public sealed class ChannelTests : IDisposable
{
    readonly List<JournalEntry> _log;
    readonly App _app;
    /// <summary>
    /// Port 0 lets the system choose a free one, which Port can read only after Start.
    /// </summary>
    readonly TcpListener _server = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<string> _told = new();

    public ChannelTests()
    {
        _app = TestApp.New(out _log);
        _server.Start();
    }

    int Port => ((IPEndPoint)_server.LocalEndpoint).Port;

    public void Dispose()
    {
        _app.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// A frame starts with two bytes for the size and two for the number, low byte first. The size
    /// counts the number but not itself: three bytes of data give 5. Of the number only the lower
    /// 16 bits travel, so 0x50007 arrives as 7.
    /// </summary>
    [Theory]
    [InlineData(0x1234u, new byte[] { 1, 2, 3 }, new byte[] { 5, 0, 0x34, 0x12, 1, 2, 3 })]
    [InlineData(0x50007u, new byte[0], new byte[] { 2, 0, 7, 0 })]
    public void A_message_travels_with_its_size_and_number(uint id, byte[] data, byte[] frame) =>
        Assert.Equal(frame, ProtocolChannel.PackMessage(id, data));

    [Fact]
    public void A_channel_joins_torn_messages_and_can_connect_again_whoever_has_closed_it()
    {
        var channel = Listen(new TcpChannel());
        // In the first round the channel closes the connection, in the second the remote end does.
        // Both must report "gone" once and leave the channel ready to connect again.
        for (var round = 0; round < 2; round++)
        {
            channel.Connect("localhost", Port, isConnected => _told.Enqueue($"connected {isConnected}"));
            using (var remote = _server.AcceptSocket())
            {
                Await("connected True");
                channel.SendMessage(ProtocolChannel.PackMessage(9, [1]));
                var frame = new byte[5];
                Assert.Equal(5, remote.Receive(frame));
                Assert.Equal([3, 0, 9, 0, 1], frame);
                // One whole message, followed by the size of the next. The rest of that one comes
                // in two more pieces, and nothing may be reported before the last byte is there.
                remote.Send([2, 0, 7, 0, 4, 0]);
                Await("7:");
                remote.Send([8, 0, 5]);
                remote.Send([6]);
                Await("8:5,6");
                if (round == 0)
                    channel.Close();
            }
            Await("gone");
            Assert.Equal(ProtocolChannel.EnumState.kNone, channel.State);
        }
        // Closing again is silent. Sending without a connection gives an error, but no second
        // "gone".
        channel.Close();
        channel.SendMessage([2, 0, 7, 0]);
        Await("SendError");
        Assert.Empty(_told);
    }

    [Fact]
    public void A_size_that_cannot_be_ends_the_connection_as_an_error()
    {
        var channel = Listen(new TcpChannel());
        channel.Connect("127.0.0.1", Port, callback: null);
        using var remote = _server.AcceptSocket();
        // A size of 1 cannot even hold the two bytes of the number. The error is reported before
        // the disconnection.
        remote.Send([1, 0, 7, 0]);
        Await("RecvError");
        Await("gone");
    }

    [Fact]
    public void A_peer_publishes_what_the_server_says_with_the_fixed_steps_and_after_the_delay()
    {
        var peer = PeerMgr.Instance.Get("game");
        Assert.Same(peer, PeerMgr.Instance.Get("game"));
        // The peer publishes under the number of the message as text. Here 1 follows a lost
        // connection and 2 a failed one; 3 is listened to as well, so that it would spoil the
        // order if it came.
        foreach (var id in new[] { "1", "2", "3", "700" })
            CrossCtxEvtManager.AddEvtListener(id, data => _told.Enqueue($"{id}:{(data as Stream)?.Length}"));
        peer.Connect("127.0.0.1", Port, callback: null);
        using (var remote = _server.AcceptSocket())
        {
            remote.Send(ProtocolChannel.PackMessage(700, [1, 2, 3]));
            AwaitFrames("700:3");
            peer.EmulateDelayMS = 200;
            peer.PostStream(700, new MemoryStream());
            peer.PostStream(700, null);
            // Just short of the delay of 200 milliseconds nothing may have come. After 0.29
            // seconds both are there in order, and a missing stream is passed on as null rather
            // than dropped.
            _app.Run(0.19f);
            Assert.Empty(_told);
            _app.Run(0.1f);
            Assert.Equal(["700:0", "700:"], _told);
            _told.Clear();
            peer.EmulateDelayMS = 0;
        }
        AwaitFrames("1:");

        // Taken, so that nobody else listens there.
        using var silent = new Socket(SocketType.Stream, ProtocolType.Tcp);
        silent.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        peer.Connect("127.0.0.1", ((IPEndPoint)silent.LocalEndPoint!).Port, isConnected => _told.Enqueue($"connected {isConnected}"));
        // The callback of the attempt comes before the event about it.
        AwaitFrames("connected False");
        AwaitFrames("2:");
    }

    [Fact]
    public void A_peer_refuses_what_it_cannot_send()
    {
        var peer = PeerMgr.Instance.Get("game");
        // The lower 16 bits of this number are all zero, so it counts as 0 and is refused. The
        // next call lacks data, and the third is valid but has no channel yet, which gives a
        // different message.
        peer.SendMessageToServer(0x10000, []);
        peer.SendMessageToServer(7, null);
        peer.SendMessageToServer(7, []);
        // No channel exists for this protocol, so the callback is told false before Connect
        // returns.
        peer.Connect("127.0.0.1", Port, isConnected => _told.Enqueue($"connected {isConnected}"), (NetworkProtocol)9);
        Assert.Equal(["connected False"], _told);
        Assert.Equal(
            [
                "发送消息出错：消息id为0或者消息数据为空！", "发送消息出错：消息id为0或者消息数据为空！", "发送消息出错：消息通道为空！",
                "创建通信管道失败：未找到对应协议的管道对象 9",
            ],
            _log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text[(entry.Text.IndexOf(']') + 2)..]));
    }

    [Fact]
    public void A_client_socket_talks_over_datagrams()
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var client = new ClientSocket { RecvCallback = Hear, DisconnectCallback = () => _told.Enqueue("gone") };
        // This protocol takes only a numeric address, not a host name.
        Assert.Throws<FormatException>(() => client.Connect("localhost", 1, null, NetworkProtocol.KCP));
        var port = ((IPEndPoint)server.Client.LocalEndPoint!).Port;
        client.Connect("127.0.0.1", port, _ => _told.Enqueue("connected"), NetworkProtocol.KCP);
        client.SendPacket(7, [1, 2]);
        client.SendPacket(8, []);
        // Reported although the server has not answered anything yet; the two packets were already
        // sent before this was awaited.
        Await("connected");

        // It sends back whatever it gets.
        Kcp? echo = null;
        var buffer = new byte[100];
        Assert.True(SpinWait.SpinUntil(() =>
        {
            _app.Step();
            while (server.Available > 0)
            {
                IPEndPoint? sender = null;
                var packet = server.Receive(ref sender);
                // The first four bytes of a KCP packet are the number of the conversation. Both
                // ends must use the same one, so the echo is created from the first packet that
                // arrives.
                echo ??= new(BitConverter.ToUInt32(packet), answer => server.Send(answer.Span, sender));
                Assert.True(echo.Input(packet, 0));
                echo.Write(buffer.AsSpan(0, echo.Read(buffer)));
                // What was written goes out only with the flush.
                echo.Flush(0);
            }
            return _told.Count == 2;
        }, TimeSpan.FromSeconds(30)));
        Assert.Equal(["7:1,2", "8:"], _told);
        client.Close();
        // Closing reports the disconnection before it returns, so no waiting is needed.
        Assert.Equal(("gone", false), (_told.Last(), client.IsConnected));
    }

    ProtocolChannel Listen(ProtocolChannel channel)
    {
        channel.RecvCallback = Hear;
        channel.ErrCallback = reason => _told.Enqueue(reason.ToString());
        channel.DisconnectCallback = () => _told.Enqueue("gone");
        return channel;
    }

    /// <summary>
    /// Turns the data into text within the callback, so nothing holds on to the stream afterwards.
    /// </summary>
    void Hear(uint id, Stream data) => _told.Enqueue($"{id}:{string.Join(',', ((MemoryStream)data).ToArray())}");

    void Await(string news) => Await(news, () => { });
    void AwaitFrames(string news) => Await(news, () => _app.Step());

    /// <summary>
    /// Takes the next text and demands that it is the expected one; anything else fails at once
    /// instead of being skipped. The action runs before each look at the queue, and after 30
    /// seconds without news the test fails.
    /// </summary>
    void Await(string news, Action meanwhile)
    {
        string? told = null;
        Assert.True(SpinWait.SpinUntil(() =>
        {
            meanwhile();
            return _told.TryDequeue(out told);
        }, TimeSpan.FromSeconds(30)), $"nothing instead of {news}");
        Assert.Equal(news, told);
    }
}
