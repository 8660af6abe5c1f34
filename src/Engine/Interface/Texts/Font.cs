namespace Engine;

/// <summary>The letters of one weight, as a TrueType or OpenType file in memory.</summary>
public sealed class Font : Asset
{
    [Authored] internal byte[] _data = [];

    Task<FontFace>? _face;

    /// <summary>For texts that name none.</summary>
    public static Font? Default
    {
        get => FontSet.Current.Default;
        set => FontSet.Current.Default = value;
    }

    internal FontFace Face => (_face ?? Open()).GetAwaiter().GetResult();

    public static Font FromBytes(string name, byte[] data) => new() { Name = name, _data = data };

    /// <summary>Begins to read it ahead of its first letter; the first of all fonts takes long.</summary>
    internal Task<FontFace> Open() => _face = Task.Run(() => FontSet.Current.Open(_data));
}
