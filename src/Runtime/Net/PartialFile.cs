using System.Buffers.Binary;
using System.Text;

namespace Runtime;

/// <summary>
/// A file that is still coming. After every piece it ends with a note of how much there is, out of how much, and of
/// which version of the file; so the next start can go on where this one was ended.
/// </summary>
/// <remarks>The pieces, the version as text, then the mark, the total and the received length as 64-bit numbers.</remarks>
sealed class PartialFile : IDisposable
{
    const int NoteLength = 20;
    const int LongestVersion = 1024;

    readonly string _path;
    readonly FileStream _file;
    byte[] _version = [];

    public PartialFile(string path)
    {
        _path = path;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // Without a buffer nothing is left to be written when it's closed.
        _file = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0);
        if (!TryReadNote())
            Restart(0, "");
    }

    public long Total { get; private set; }
    public long Received { get; private set; }

    /// <summary>The server's mark of the file's version; empty when it gives none.</summary>
    public string Version => Encoding.UTF8.GetString(_version);

    static ReadOnlySpan<byte> Mark => "qelt"u8;

    public void Restart(long total, string version)
    {
        (Total, Received) = (total, 0);
        _version = Encoding.UTF8.GetBytes(version);
        if (_version.Length > LongestVersion)
            _version = [];
        _file.SetLength(0);
    }

    public void Append(ReadOnlySpan<byte> piece)
    {
        try
        {
            Write(piece);
        }
        catch (IOException)
        {
            // A full disk needs the room for what the player does.
            Restart(0, "");
            throw;
        }
    }

    /// <summary>Puts the whole file in the target's place.</summary>
    public void Finish(string target)
    {
        _file.SetLength(Total);
        _file.Dispose();
        WholeFile.Place(_path, target);
    }

    public void Dispose() => _file.Dispose();

    void Write(ReadOnlySpan<byte> piece)
    {
        _file.Position = Received;
        Received += piece.Length;
        Span<byte> note = stackalloc byte[NoteLength];
        Mark.CopyTo(note);
        BinaryPrimitives.WriteInt64LittleEndian(note[4..], Total);
        BinaryPrimitives.WriteInt64LittleEndian(note[12..], Received);
        _file.Write(piece);
        _file.Write(_version);
        _file.Write(note);
    }

    bool TryReadNote()
    {
        if (_file.Length < NoteLength)
            return false;
        Span<byte> note = stackalloc byte[NoteLength];
        _file.Position = _file.Length - NoteLength;
        _file.ReadExactly(note);
        (Total, Received) = (BinaryPrimitives.ReadInt64LittleEndian(note[4..]), BinaryPrimitives.ReadInt64LittleEndian(note[12..]));
        var versionLength = _file.Length - NoteLength - Received;
        if (!note.StartsWith(Mark) || Received < 0 || Received > Total || versionLength is < 0 or > LongestVersion)
            return false;
        _version = new byte[versionLength];
        _file.Position = Received;
        _file.ReadExactly(_version);
        return true;
    }
}
