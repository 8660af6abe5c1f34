/*
 * Runs Kcp ends over a wire held in memory, where packets can be checked byte by byte, lost,
 * doubled or shuffled. An end hands its packets to a callback, and the test carries them to the
 * Input of the other. Time is a plain number passed to Update, Flush and Input, so nothing waits
 * for a real clock.
 */
using Toolbox;

namespace Tests;

public class KcpTests
{
    [Fact]
    public void Its_packets_are_those_of_the_protocol()
    {
        var packets = new List<byte[]>();
        var kcp = new Kcp(0x01020304, packet => packets.Add(packet.ToArray()));
        kcp.Write([0xAA, 0xBB]);
        kcp.Flush(0x105);
        // Conversation, push, no pieces, room for 32, time, number, next expected, length, data.
        byte[] push = [4, 3, 2, 1, 81, 0, 32, 0, 5, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2, 0, 0, 0, 0xAA, 0xBB];
        Assert.Equal(push, Assert.Single(packets));
        packets.Clear();

        var other = new Kcp(0x01020304, packet => packets.Add(packet.ToArray()));
        Assert.True(other.Input(push, 0));
        other.Flush(0);
        // The answer is 82 in place of 81. It repeats the time 5, 1 of the push, expects number 1
        // next, and has room for 31, as the piece just received is still unread.
        Assert.Equal([4, 3, 2, 1, 82, 0, 31, 0, 5, 1, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0], Assert.Single(packets));
        // One more in the first byte makes it another conversation, which Input refuses, as it
        // does three bytes that are too short for a header.
        push[0]++;
        Assert.False(other.Input(push, 0));
        Assert.False(other.Input([1, 2, 3], 0));
    }

    [Fact]
    public void Everything_arrives_in_order_though_packets_get_lost_doubled_and_mixed_up()
    {
        var random = new Random(5);
        var data = new byte[300_000];
        random.NextBytes(data);
        var wire = new List<(bool ToReader, byte[] Packet)>();
        var writer = new Kcp(7, packet => Post(true, packet));
        var reader = new Kcp(7, packet => Post(false, packet));
        writer.Write(data);
        var (got, buffer) = (new List<byte>(), new byte[999]);
        // The clock starts 500 below its largest value and wraps past zero in the 51st round, so
        // times must be compared across the overflow.
        uint now = uint.MaxValue - 500;
        for (var i = 0; i < 20_000 && got.Count < data.Length; i++, now += 10)
        {
            writer.Update(now);
            reader.Update(now);
            for (var left = wire.Count; left > 0; left--)
            {
                var next = random.Next(wire.Count);
                var (toReader, packet) = wire[next];
                wire.RemoveAt(next);
                Assert.True((toReader ? reader : writer).Input(packet, now));
            }
            // Now and then nobody reads, until there is no more room.
            if (i % 200 < 150)
                while (reader.Read(buffer) is > 0 and var count)
                    got.AddRange(buffer.AsSpan(0, count));
        }
        Assert.Equal(data, got);
        Assert.False(writer.IsDead);

        void Post(bool toReader, ReadOnlyMemory<byte> packet)
        {
            // Of ten draws, two lose the packet, one doubles it and seven send it once.
            for (var copies = random.Next(10) switch { 0 or 1 => 0, 2 => 2, _ => 1 }; copies > 0; copies--)
                wire.Add((toReader, packet.ToArray()));
        }
    }

    [Fact]
    public void A_gap_holds_back_what_the_other_side_has_no_room_for()
    {
        var wire = new List<byte[]>();
        var writer = new Kcp(7, packet => wire.Add(packet.ToArray()));
        // What the reader answers goes straight into the writer, without the wire.
        var reader = new Kcp(7, packet => Assert.True(writer.Input(packet.Span, 0)));
        writer.Write(new byte[100_000]);
        writer.Flush(0);
        Assert.Equal(32, wire.Count);
        foreach (var packet in wire.Skip(1))
            Assert.True(reader.Input(packet, 0));
        reader.Flush(0);
        wire.Clear();
        // Number 0 was skipped above, so it is still unanswered. The number stands at byte 12,
        // after conversation, kind, pieces, room and time.
        writer.Flush(1_000);
        // Only the lost one, once more.
        Assert.Equal(0, BitConverter.ToInt32(Assert.Single(wire), 12));
    }

    [Fact]
    public void It_gives_up_when_nobody_answers()
    {
        var kcp = new Kcp(7, _ => { });
        kcp.Write([1]);
        for (uint now = 0; now < 4_000_000 && !kcp.IsDead; now += 10)
            kcp.Update(now);
        Assert.True(kcp.IsDead);
    }
}
