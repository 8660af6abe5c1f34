using System.IO.Compression;

namespace Runtime;

/// <summary>Reads the files that a program brings along inside its package, an archive with everything below "assets/".</summary>
public sealed class ApkReader(string package) : IDisposable
{
    readonly ZipArchive _files = ZipFile.OpenRead(package);

    /// <summary>Null, with a line in the log, when there is none.</summary>
    public byte[]? ReadAll(string name)
    {
        var key = "assets/" + name;
        if (_files.GetEntry(key) is not { } entry)
        {
            Log.Warn($"Can not find entry {key}");
            return null;
        }
        using var content = new MemoryStream();
        using (var packed = entry.Open())
            packed.CopyTo(content);
        return content.ToArray();
    }

    public bool CopyFile(string name, string target) => ReadAll(name) is { } content && FileHelper.WriteFile(content, target);

    public void Dispose() => _files.Dispose();
}
