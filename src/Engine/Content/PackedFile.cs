using System.Text;

namespace Engine;

/// <summary>A file that is packed as it is: a table of settings, a licence, data of another program.</summary>
public sealed class PackedFile : Asset
{
    [Authored] internal byte[] _bytes = [];

    string? _text;

    public byte[] Bytes => _bytes;

    /// <summary>What the bytes say as UTF-8.</summary>
    public string Text => _text ??= Encoding.UTF8.GetString(_bytes);

    public static PackedFile Of(string text) => new() { _bytes = Encoding.UTF8.GetBytes(text) };
}
