using Engine.Storage;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Many assets in one file: an index, then their data. Only the index is read when it is opened,
/// and every piece is checked against its sum before anything is made of it. In files that end in <see cref="Marked"/> the
/// bundle follows the studio's mark, which nobody reads.
/// </summary>
sealed class BundleFile : IDisposable
{
    public const string Marked = ".zyn";
    const string Plain = ".bundle";

    const ulong Mark = 0x31454C444E5542; // "BUNDLE1"
    const int HeadLength = 16;

    readonly SafeFileHandle _file;
    readonly long _dataStart;

    /// <exception cref="IOException">It is missing or damaged.</exception>
    public BundleFile(string path)
    {
        // Newer content may take its place while it's read.
        _file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        try
        {
            var start = path.EndsWith(Marked, StringComparison.Ordinal) ? StudioMark.Length : 0;
            var head = ReadBlock(start, HeadLength);
            var (mark, length, sum) = (BitConverter.ToUInt64(head), BitConverter.ToInt32(head, 8), BitConverter.ToUInt32(head, 12));
            if (mark != Mark)
                throw new IOException("it is no bundle");
            _dataStart = start + HeadLength + length;
            Entries = ReadIndex(ReadChecked(start + HeadLength, length, sum));
        }
        catch
        {
            _file.Dispose();
            throw;
        }
    }

    public static ReadOnlySpan<byte> StudioMark => "zynpack"u8;

    public static bool IsNameOfOne(string path) => Path.GetExtension(path) is Marked or Plain;

    public Dictionary<string, Entry> Entries { get; }

    public byte[] Read(Entry entry) => ReadChecked(_dataStart + entry.Offset, entry.Length, entry.Sum);

    public void Dispose() => _file.Dispose();

    /// <param name="mark">What stands in the file before the bundle.</param>
    public static byte[] Write(IEnumerable<(string Name, string Type, byte[] Data)> assets, ReadOnlySpan<byte> mark = default)
    {
        using var index = new MemoryStream();
        using var writer = new BinaryWriter(index);
        var data = new List<byte[]>();
        var length = 0L;
        foreach (var (name, type, bytes) in assets)
        {
            writer.Write(name);
            writer.Write(type);
            writer.Write(length);
            writer.Write(bytes.Length);
            writer.Write(Checksum.Of(bytes));
            data.Add(bytes);
            length += bytes.Length;
        }
        var head = new byte[HeadLength];
        BitConverter.TryWriteBytes(head, Mark);
        BitConverter.TryWriteBytes(head.AsSpan(8), (int)index.Length);
        BitConverter.TryWriteBytes(head.AsSpan(12), Checksum.Of(index.ToArray()));
        return Join([mark.ToArray(), head, index.ToArray(), .. data]);
    }

    // At once, since some bundles are large.
    static byte[] Join(List<byte[]> parts)
    {
        var all = GC.AllocateUninitializedArray<byte>(parts.Sum(part => part.Length));
        var length = 0;
        foreach (var part in parts)
        {
            part.CopyTo(all, length);
            length += part.Length;
        }
        return all;
    }

    static Dictionary<string, Entry> ReadIndex(byte[] index)
    {
        var entries = new Dictionary<string, Entry>(StringComparer.OrdinalIgnoreCase);
        using var reader = new BinaryReader(new MemoryStream(index));
        try
        {
            while (reader.BaseStream.Position < index.Length)
            {
                var entry = new Entry(reader.ReadString(), reader.ReadString(), reader.ReadInt64(), reader.ReadInt32(), reader.ReadUInt32());
                entries.Add(entry.Name, entry);
            }
            return entries;
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException)
        {
            throw new IOException("its index makes no sense", exception);
        }
    }

    byte[] ReadChecked(long offset, int length, uint sum)
    {
        var bytes = ReadBlock(offset, length);
        return Checksum.Of(bytes) == sum ? bytes : throw new IOException("its data was changed");
    }

    byte[] ReadBlock(long offset, int length)
    {
        if (length < 0 || offset < 0 || offset > RandomAccess.GetLength(_file) - length)
            throw new IOException("it ends too early");
        var bytes = GC.AllocateUninitializedArray<byte>(length);
        for (var read = 0; read < length;)
        {
            var count = RandomAccess.Read(_file, bytes.AsSpan(read), offset + read);
            if (count == 0)
                throw new IOException("it ends too early");
            read += count;
        }
        return bytes;
    }

    /// <param name="Type">The kind of asset, as <see cref="KnownTypes"/> names it.</param>
    internal readonly record struct Entry(string Name, string Type, long Offset, int Length, uint Sum);
}
