using System.Buffers.Binary;

namespace Toolbox;

/// <summary>
/// One end of a KCP conversation: a stream of bytes over packets that may get lost, doubled or mixed up. It is set for speed:
/// what seems lost is sent again early, and a full line doesn't slow it down.
/// <para>It knows neither sockets nor clocks: packets come in by <see cref="Input"/> and go out by <paramref name="output"/>, times are
/// given in milliseconds. Whoever shares it between threads locks it.</para>
/// </summary>
sealed class Kcp(uint conversation, Action<ReadOnlyMemory<byte>> output)
{
    enum Command : byte { Push = 81, Acknowledge = 82, AskForRoom = 83, TellRoom = 84 }

    const int PacketSize = 1400;
    const int HeadSize = 24;
    const int MostData = PacketSize - HeadSize;

    /// <summary>The segments that one side may send before the other has acknowledged any.</summary>
    const int Window = 32;

    const int MostSends = 20;

    // It is lost when this many sent after it have arrived; after some tries only time tells.
    const int SkipsOfLost = 2;
    const int MostEarlySends = 5;

    const int LeastTimeout = 30;
    const int MostTimeout = 60_000;
    const uint FirstAsk = 7_000;
    const uint LongestAsk = 120_000;

    readonly ByteQueue _outgoing = new();
    readonly ByteQueue _incoming = new();
    readonly List<Segment> _flying = [];
    readonly Dictionary<uint, byte[]> _early = [];
    readonly List<(uint Number, uint Time)> _arrived = [];
    readonly byte[] _packet = new byte[PacketSize];
    int _packed;

    uint _nextNumber;
    uint _expected;
    int _remoteRoom = Window;
    bool _isAsked;
    uint _askPause;
    uint _askAt;

    int _roundTrip;
    int _variation;
    int _timeout = 200;
    uint _flushedAt;
    bool _hasFlushed;

    /// <summary>How often it wants to be updated.</summary>
    public static TimeSpan Interval { get; } = TimeSpan.FromMilliseconds(10);

    /// <summary>The other side hasn't answered for so long that it must be gone.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Nothing more can leave until the other side has acknowledged something.</summary>
    public bool IsFull => Unsettled >= Math.Min(Window, _remoteRoom);

    // Counted from the oldest on: what has arrived after a gap takes up room there until the gap is filled.
    int Unsettled => _flying is [var oldest, ..] ? Since(oldest.Number, _nextNumber) : 0;

    int Room => Math.Max(0, Window - (_incoming.Count + MostData - 1) / MostData);

    public void Write(ReadOnlySpan<byte> data) => _outgoing.Write(data);

    public int Read(Span<byte> target)
    {
        var hadRoom = Room > 0;
        var count = _incoming.Read(target);
        TakeExpected();
        // The other side waits for this news.
        _isAsked |= !hadRoom && Room > 0;
        return count;
    }

    public void Update(uint now)
    {
        if (!_hasFlushed || Since(_flushedAt, now) >= Interval.TotalMilliseconds)
            Flush(now);
    }

    /// <summary>Takes a packet of the other side; false when it is none of this conversation.</summary>
    public bool Input(ReadOnlySpan<byte> packet, uint now)
    {
        if (packet.Length < HeadSize)
            return false;
        uint? latest = null;
        while (packet.Length >= HeadSize)
        {
            var head = Head.Read(packet);
            packet = packet[HeadSize..];
            if (head.Conversation != conversation || !Enum.IsDefined(head.Command) || head.Length > packet.Length)
                return false;
            _remoteRoom = head.Room;
            Land(head.Expected);
            switch (head.Command)
            {
                case Command.Push:
                    Take(head, packet[..(int)head.Length]);
                    break;
                case Command.Acknowledge:
                    Measure(Since(head.Time, now));
                    _flying.RemoveAll(segment => segment.Number == head.Number);
                    if (latest == null || Since(latest.Value, head.Number) > 0)
                        latest = head.Number;
                    break;
                case Command.AskForRoom:
                    _isAsked = true;
                    break;
            }
            packet = packet[(int)head.Length..];
        }
        if (latest is { } number)
            CountSkips(number);
        return true;
    }

    /// <summary>Sends everything that is due.</summary>
    public void Flush(uint now)
    {
        (_flushedAt, _hasFlushed) = (now, true);
        foreach (var (number, time) in _arrived)
            Pack(Command.Acknowledge, number, time, default);
        _arrived.Clear();
        if (_isAsked)
            Pack(Command.TellRoom, 0, 0, default);
        _isAsked = false;
        AskForRoom(now);
        CutSegments();
        foreach (var segment in _flying)
            if (IsDue(segment, now))
                Pack(Command.Push, segment.Number, now, segment.Data);
        SendPacket();
    }

    // Numbers and times start over after the last.
    static int Since(uint earlier, uint later) => (int)(later - earlier);

    /// <summary>Everything before this number has arrived there.</summary>
    void Land(uint expected) => _flying.RemoveAll(segment => Since(segment.Number, expected) > 0);

    void Take(in Head head, ReadOnlySpan<byte> data)
    {
        var ahead = Since(_expected, head.Number);
        if (ahead >= Window)
            return;
        // Also what came twice: the first answer may have been lost.
        _arrived.Add((head.Number, head.Time));
        if (ahead >= 0 && !_early.ContainsKey(head.Number))
            _early.Add(head.Number, data.ToArray());
        TakeExpected();
    }

    void TakeExpected()
    {
        while (Room > 0 && _early.Remove(_expected, out var data))
        {
            _incoming.Write(data);
            _expected++;
        }
    }

    void Measure(int roundTrip)
    {
        if (roundTrip < 0)
            return;
        if (_roundTrip == 0)
        {
            (_roundTrip, _variation) = (roundTrip, roundTrip / 2);
        }
        else
        {
            _variation = (_variation * 3 + Math.Abs(roundTrip - _roundTrip)) / 4;
            _roundTrip = Math.Max(1, (_roundTrip * 7 + roundTrip) / 8);
        }
        _timeout = Math.Clamp(_roundTrip + Math.Max((int)Interval.TotalMilliseconds, _variation * 4), LeastTimeout, MostTimeout);
    }

    void CountSkips(uint latest)
    {
        foreach (var segment in _flying)
            if (Since(segment.Number, latest) > 0)
                segment.Skips++;
    }

    /// <summary>Asks now and then while the other side has none, in case its news got lost.</summary>
    void AskForRoom(uint now)
    {
        if (_remoteRoom > 0)
        {
            _askPause = 0;
            return;
        }
        if (_askPause > 0 && Since(_askAt, now) < 0)
            return;
        if (_askPause > 0)
            Pack(Command.AskForRoom, 0, 0, default);
        _askPause = _askPause == 0 ? FirstAsk : Math.Min(_askPause + _askPause / 2, LongestAsk);
        _askAt = now + _askPause;
    }

    void CutSegments()
    {
        while (_outgoing.Count > 0 && !IsFull)
        {
            var data = new byte[Math.Min(_outgoing.Count, MostData)];
            _outgoing.Read(data);
            _flying.Add(new(_nextNumber++, data));
        }
    }

    bool IsDue(Segment segment, uint now)
    {
        if (segment.Sends == 0)
            segment.Timeout = _timeout;
        else if (Since(segment.DueAt, now) >= 0)
            segment.Timeout += segment.Timeout / 2;
        else if (segment.Skips < SkipsOfLost || segment.Sends > MostEarlySends)
            return false;
        segment.Skips = 0;
        segment.DueAt = now + (uint)segment.Timeout;
        IsDead |= ++segment.Sends >= MostSends;
        return true;
    }

    void Pack(Command command, uint number, uint time, ReadOnlySpan<byte> data)
    {
        if (_packed + HeadSize + data.Length > PacketSize)
            SendPacket();
        new Head(conversation, command, (ushort)Room, time, number, _expected, (uint)data.Length).Write(_packet.AsSpan(_packed));
        data.CopyTo(_packet.AsSpan(_packed + HeadSize));
        _packed += HeadSize + data.Length;
    }

    void SendPacket()
    {
        var size = _packed;
        _packed = 0;
        if (size > 0)
            output(_packet.AsMemory(0, size));
    }

    sealed class Segment(uint number, byte[] data)
    {
        public uint Number => number;
        public byte[] Data => data;
        public int Sends;
        public int Timeout;
        public uint DueAt;

        /// <summary>How many packets told of later ones only.</summary>
        public int Skips;
    }

    /// <param name="Room">How many more segments the sender can take.</param>
    /// <param name="Expected">The number that the sender waits for.</param>
    readonly record struct Head(uint Conversation, Command Command, ushort Room, uint Time, uint Number, uint Expected, uint Length)
    {
        // The byte after the command counts the pieces of a message. A stream has none.
        public static Head Read(ReadOnlySpan<byte> source) => new(
            BinaryPrimitives.ReadUInt32LittleEndian(source), (Command)source[4], BinaryPrimitives.ReadUInt16LittleEndian(source[6..]),
            BinaryPrimitives.ReadUInt32LittleEndian(source[8..]), BinaryPrimitives.ReadUInt32LittleEndian(source[12..]),
            BinaryPrimitives.ReadUInt32LittleEndian(source[16..]), BinaryPrimitives.ReadUInt32LittleEndian(source[20..]));

        public void Write(Span<byte> target)
        {
            BinaryPrimitives.WriteUInt32LittleEndian(target, Conversation);
            (target[4], target[5]) = ((byte)Command, 0);
            BinaryPrimitives.WriteUInt16LittleEndian(target[6..], Room);
            BinaryPrimitives.WriteUInt32LittleEndian(target[8..], Time);
            BinaryPrimitives.WriteUInt32LittleEndian(target[12..], Number);
            BinaryPrimitives.WriteUInt32LittleEndian(target[16..], Expected);
            BinaryPrimitives.WriteUInt32LittleEndian(target[20..], Length);
        }
    }
}
