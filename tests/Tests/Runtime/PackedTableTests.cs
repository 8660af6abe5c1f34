/*
 * Feeds hand-written binary data and amount strings to the parsers and compares what comes out.
 * The binary tests build a MemoryStream with a BinaryWriter, rewind it and hand it to a
 * DataReader, which goes on from wherever the stream stands. ThingInfo is tested on text alone,
 * with no stream or app.
 */
using System.Text;
using Runtime;

namespace Tests;

public class PackedTableTests
{
    [Fact]
    public void A_table_of_texts_is_read_and_a_cut_off_one_is_refused()
    {
        using var app = TestApp.New(out var log);
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        Write("KEM");
        writer.Write(2);
        writer.Write(2);
        // The texts go in column by column: first both keys, then both texts of each language. A
        // row is put together by position, which is why "key spielen" leads to "de spielen".
        foreach (var column in I18nDefine.Languages.Prepend("key"))
            foreach (var row in new[] { "play", "spielen" })
                Write($"{column} {row}");
        file.Position = 0;

        var reader = new DataReader(file);
        Assert.True(reader.ReadHeader());
        var texts = I18nConfig.Deserialize(reader);

        Assert.Equal("de spielen", texts.GetI18nByID("key spielen")!["de"]);
        // A tag of -1 means that nothing is left, so the table was read exactly to its end.
        Assert.Equal(-1, reader.ReadTag());
        Assert.Null(texts.GetI18nByID("quit"));
        Assert.Contains("GetI18nByID failed, ID: quit", Assert.Single(log).Text);

        // The last entry takes at least 12 bytes, 4 for its length and 8 for " spielen", so the
        // missing 10 always leave it incomplete.
        var half = new DataReader(new MemoryStream(file.ToArray()[..^10]));
        half.ReadHeader();
        Assert.Throws<InvalidDataException>(() => I18nConfig.Deserialize(half));
        Assert.False(new DataReader(new MemoryStream("SQLite format 3"u8.ToArray())).ReadHeader());

        void Write(string text)
        {
            writer.Write(Encoding.UTF8.GetByteCount(text));
            writer.Write(Encoding.UTF8.GetBytes(text));
        }
    }

    [Fact]
    public void A_record_ends_where_its_reader_stops_and_never_beyond_its_length()
    {
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        // The 8 is the record's length in bytes and covers the numbers 1 and 2; the 3 lies behind
        // the record.
        foreach (var number in new[] { 8, 1, 2, 3 })
            writer.Write(number);
        file.Position = 0;

        var reader = new DataReader(file);
        Assert.Equal(1, reader.ReadStruct(static record => record.ReadInt32()));
        // The callback took 4 of the 8 bytes, and reading goes on right there with the 2 instead
        // of skipping to the record's end.
        Assert.Equal(2, reader.ReadInt32());
        // Three bytes are too few for a tag of four, so the limit yields -1 although the stream
        // itself holds another byte.
        Assert.Equal(-1, new DataReader(reader, file.Position + 3).ReadTag());

        file.Position = 0;
        Assert.Throws<InvalidDataException>(() => reader.ReadStruct(static record => record.ReadArray(3, static reader => reader.ReadInt32())));
    }

    /// <summary>
    /// Merging adds equal things at the place of the first, so 2 and 5 become 7, and drops "0_5:1"
    /// and the entry without numbers. Multiplying changes a single number: the second in
    /// "3_1001:20,5,6", the first in "1_2". The last row exceeds 64 bits even before it is tripled.
    /// </summary>
    [Theory]
    [InlineData("3_1001:20,5,6#0_5:1#3_1001#4_2:7", "3_1001:20,5,6#4_2:7", "3_1001:20,15,6#4_2:21")]
    [InlineData("3_1:2#4_1:1#3_1:5,9", "3_1:7#4_1:1", "3_1:21#4_1:3")]
    [InlineData("1_2:9999999999999999999,0", "1_2:9999999999999999999,0", "1_2:29999999999999999997,0")]
    public void Amounts_are_read_merged_and_multiplied(string text, string merged, string threeTimes)
    {
        var things = ThingInfo.Merge(ThingInfo.ToThings(text));
        Assert.Equal(merged, ThingInfo.ToString(things));
        Assert.Equal(threeTimes, ThingInfo.ToString(things.Select(thing => thing.Times(3))));
    }
}
