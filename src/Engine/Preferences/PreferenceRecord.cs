using System.Buffers.Binary;
using System.Text;
using Engine.Storage;

namespace Engine;

/// <summary>
/// One step of the preferences as bytes: its length, a check of the length, a check of the content, and the content,
/// which is a run of keys with their new values. The first check tells a record that was cut off from a damaged one.
/// </summary>
sealed class PreferenceRecord
{
    const int HeaderSize = 12;
    const int LengthKey = 0x50524546;

    readonly MemoryStream _bytes = new();
    readonly BinaryWriter _writer;

    public PreferenceRecord() => _writer = new(_bytes);

    public void Begin()
    {
        _bytes.SetLength(HeaderSize);
        _bytes.Position = HeaderSize;
    }

    public void Add(string key, PreferenceValue value)
    {
        _writer.Write(key);
        _writer.Write((byte)value.Kind);
        if (value.Kind == PreferenceKind.Text)
            _writer.Write(value.Text);
        else if (value.Kind != PreferenceKind.None)
            _writer.Write(value.Bits);
    }

    public ReadOnlySpan<byte> End()
    {
        var record = _bytes.GetBuffer().AsSpan(0, (int)_bytes.Length);
        var content = record[HeaderSize..];
        BinaryPrimitives.WriteInt32LittleEndian(record, content.Length);
        BinaryPrimitives.WriteInt32LittleEndian(record[4..], content.Length ^ LengthKey);
        BinaryPrimitives.WriteUInt32LittleEndian(record[8..], Check(content));
        return record;
    }

    /// <summary>Applies every intact record, also those behind damaged ones, and tells where the last of them ends.</summary>
    /// <param name="damage">Where the first damage is; null without one.</param>
    public static int ReadAll(byte[] stored, Dictionary<string, PreferenceValue> values, out int? damage)
    {
        damage = null;
        var (position, end) = (0, 0);
        while (stored.Length - position >= HeaderSize)
        {
            var length = LengthAt(stored, position);
            var isWhole = length <= stored.Length - position - HeaderSize;
            // Cut off while it was written: the program never heard that it was stored.
            if (!isWhole && damage == null)
                break;
            if (length >= 0 && isWhole && IsIntact(stored, position, length))
            {
                Apply(stored, position + HeaderSize, length, values);
                end = position += HeaderSize + length;
                continue;
            }
            damage ??= position;
            position++;
        }
        return end;
    }

    // Below 0 where no record begins.
    static int LengthAt(byte[] stored, int position)
    {
        var header = stored.AsSpan(position, HeaderSize);
        var length = BinaryPrimitives.ReadInt32LittleEndian(header);
        return BinaryPrimitives.ReadInt32LittleEndian(header[4..]) == (length ^ LengthKey) ? length : -1;
    }

    static bool IsIntact(byte[] stored, int position, int length) =>
        BinaryPrimitives.ReadUInt32LittleEndian(stored.AsSpan(position + 8)) == Check(stored.AsSpan(position + HeaderSize, length));

    static void Apply(byte[] stored, int start, int length, Dictionary<string, PreferenceValue> values)
    {
        using var reader = new BinaryReader(new MemoryStream(stored, start, length), Encoding.UTF8);
        while (reader.BaseStream.Position < length)
        {
            var key = reader.ReadString();
            var kind = (PreferenceKind)reader.ReadByte();
            if (kind == PreferenceKind.None)
                values.Remove(key);
            else
                values[key] = kind == PreferenceKind.Text ? PreferenceValue.Of(reader.ReadString()) : new(kind, reader.ReadInt32());
        }
    }

    // Inverted, as it stands in the files of players.
    static uint Check(ReadOnlySpan<byte> content) => ~Checksum.Of(content);
}
