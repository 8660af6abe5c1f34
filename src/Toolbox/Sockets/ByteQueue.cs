namespace Toolbox;

/// <summary>Bytes that are read in the order in which they were written.</summary>
sealed class ByteQueue
{
    byte[] _data = new byte[4096];
    int _start;

    public int Count { get; private set; }

    public void Write(ReadOnlySpan<byte> source)
    {
        if (_start + Count + source.Length > _data.Length)
            MakeRoom(source.Length);
        source.CopyTo(_data.AsSpan(_start + Count));
        Count += source.Length;
    }

    /// <summary>As many as there are, up to the length of the target.</summary>
    public int Read(Span<byte> target)
    {
        var count = Math.Min(Count, target.Length);
        _data.AsSpan(_start, count).CopyTo(target);
        Count -= count;
        _start = Count == 0 ? 0 : _start + count;
        return count;
    }

    void MakeRoom(int length)
    {
        var data = Count + length > _data.Length ? new byte[Math.Max(_data.Length * 2, Count + length)] : _data;
        _data.AsSpan(_start, Count).CopyTo(data);
        (_data, _start) = (data, 0);
    }
}
