using System.Text;

namespace Runtime;

/// <summary>
/// Reads the studio's packed tables: numbers in little-endian order, texts as their length in bytes and UTF-8.
/// It never reads beyond its end, whatever a damaged file says.
/// </summary>
public sealed class DataReader
{
    const string Tag = "KEM";
    const int CombineFileVersion = 2;

    readonly BinaryReader _reader;
    readonly long _end;

    public DataReader(Stream stream) : this(stream, stream.Length)
    {
    }

    /// <param name="bound">The place in the stream where its part of it ends.</param>
    public DataReader(Stream stream, long bound) => (_reader, _end) = (new(stream, Encoding.UTF8), bound);

    /// <summary>Reads on where the other one is, up to a bound of its own; both move on together.</summary>
    public DataReader(DataReader other, long bound) => (_reader, _end) = (other._reader, bound);

    long Left => _end - _reader.BaseStream.Position;

    /// <summary>Whether a table that can be read begins here; any other file may be asked.</summary>
    public bool ReadHeader() =>
        ReadTag() == Tag.Length && Left >= Tag.Length && Encoding.UTF8.GetString(ReadBytes(Tag.Length)) == Tag && ReadTag() == CombineFileVersion;

    /// <summary>The number before the next part; -1 at the end.</summary>
    public int ReadTag() => Left < sizeof(int) ? -1 : ReadInt32();

    public int ReadInt32() => Need(sizeof(int)).ReadInt32();
    public uint ReadUInt32() => Need(sizeof(uint)).ReadUInt32();
    public long ReadInt64() => Need(sizeof(long)).ReadInt64();
    public ulong ReadUInt64() => Need(sizeof(ulong)).ReadUInt64();
    public float ReadFloat() => Need(sizeof(float)).ReadSingle();
    public bool ReadBool() => Need(sizeof(bool)).ReadBoolean();
    public string ReadString() => Encoding.UTF8.GetString(ReadBytes(ReadInt32()));
    public T ReadEnum<T>() where T : struct, Enum => (T)Enum.ToObject(typeof(T), ReadInt32());

    /// <summary>As many items as the table has said before: <c>ReadArray(count, reader => reader.ReadInt32())</c>.</summary>
    public T[] ReadArray<T>(int count, Func<DataReader, T> read)
    {
        // The smallest item is a byte.
        Need(count);
        var items = new T[count];
        for (var i = 0; i < count; i++)
            items[i] = read(this);
        return items;
    }

    /// <summary>An array of arrays, each of which tells its own length.</summary>
    public T[][] ReadArray2<T>(int count, Func<DataReader, T> read) => ReadArray(count, reader => reader.ReadArray(reader.ReadInt32(), read));

    /// <summary>A record, which can't be read beyond its own length. What follows begins where the reading has stopped.</summary>
    public T ReadStruct<T>(Func<DataReader, T> read)
    {
        var size = ReadInt32();
        Need(size);
        return read(new(this, _reader.BaseStream.Position + size));
    }

    byte[] ReadBytes(int count) => Need(count).ReadBytes(count);

    BinaryReader Need(int size) => size >= 0 && size <= Left
        ? _reader
        : throw new InvalidDataException($"Out of struct bound pos:{_reader.BaseStream.Position}/{_end} need size:{size}");
}
