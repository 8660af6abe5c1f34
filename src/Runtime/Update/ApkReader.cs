using System.IO.Compression;

namespace Runtime;

/// <summary>Reads the files that a program brings along inside its package, an archive with everything below "assets/".</summary>
public sealed class ApkReader(string package) : IDisposable
{
    const string Root = "assets/";

    readonly ZipArchive _files = ZipFile.OpenRead(package);

    /// <summary>The content of a file, unpacked while it is read. Null, with a line in the log, when there is none.</summary>
    public Stream? GetInputStream(string name)
    {
        if (_files.GetEntry(Root + name) is { } entry)
            return entry.Open();
        Log.Warn($"Can not find entry {Root}{name}");
        return null;
    }

    /// <inheritdoc cref="GetInputStream"/>
    public byte[]? ReadAll(string name)
    {
        using var packed = GetInputStream(name);
        if (packed == null)
            return null;
        using var content = new MemoryStream();
        packed.CopyTo(content);
        return content.ToArray();
    }

    /// <summary>False when there is no such file, or it can't be written.</summary>
    /// <param name="target">In the player's data folder, unless it's a full path.</param>
    public bool CopyFile(string name, string target) =>
        !name.EndsWith('/') && ReadAll(name) is { } content && FileHelper.WriteFile(content, Path.Combine(App.Current.Options.DataFolder, target));

    /// <summary>Copies everything below a folder of the package to the same places below the target; false when it has no such folder.</summary>
    public bool CopyDirectory(string subPath, string target)
    {
        var folder = subPath.TrimEnd('/') + "/";
        string[] names = [.. _files.Entries.Select(entry => entry.FullName).Where(name => name.StartsWith(Root + folder, StringComparison.Ordinal)).Select(name => name[Root.Length..])];
        return folder != "/" && names.Length > 0
            && names.Where(name => !name.EndsWith('/')).All(name => PathHelper.StaysInside(name) && CopyFile(name, Path.Combine(target, name)));
    }

    public void Dispose() => _files.Dispose();
}
