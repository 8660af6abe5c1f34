using System.IO.Compression;

namespace Runtime;

/// <summary>
/// Unpacks an archive into a folder, which no name in it leads out of: all of it at once, or entry by entry once it's open.
/// </summary>
public sealed class Unzip(string archive, string folder) : IDisposable
{
    readonly List<string> _ignored = [];
    ZipArchive? _files;
    int _current = -1;

    /// <summary>Gets the number of entries that are done, and of all, whenever another hundredth is.</summary>
    public Action<int, int>? OnProgress { get; init; }

    /// <summary>Why the last step that failed did so.</summary>
    public Error? Error { get; private set; }

    /// <summary>Of the open archive.</summary>
    public int EntryCount => _files?.Entries.Count ?? 0;

    /// <summary>Passes over what begins like this: "meta.json" means the one in the root, not those in folders.</summary>
    public void AddIgnoreEntry(string fileName) => _ignored.Add(fileName.Replace('\\', '/'));

    /// <summary>Unpacks beside the frames. What was written before an error stays.</summary>
    public Task<Error?> Start()
    {
        var mainThread = App.Current.MainThread;
        return mainThread.Work(() => Try(() => Run((done, all) => mainThread.Post(() => OnProgress?.Invoke(done, all)))) ? null : Error);
    }

    /// <summary>Unpacks on this thread; a damaged archive throws.</summary>
    public void Run() => Run(OnProgress);

    /// <summary>Opens the archive for single entries; false when it can't be read.</summary>
    public bool Open() => Try(() => _files = ZipFile.OpenRead(archive));

    /// <summary>The same with an archive that is no file.</summary>
    public bool OpenWithStream(Stream stream) => Try(() => _files = new(stream));

    /// <summary>Unpacks one entry; false when there is none of this name, or it can't be written.</summary>
    public bool UnzipEntry(string entryName) =>
        Try(() => Extract(_files?.GetEntry(entryName) ?? throw new InvalidDataException($"There is no {entryName} in the archive.")));

    /// <summary>Goes back to before the first entry.</summary>
    public void BeginUnzip() => _current = -1;

    /// <summary>Goes on to the next entry; false after the last one.</summary>
    public bool HasNextEntry() => ++_current < EntryCount;

    public bool UnzipNextEntry() => Try(() => Extract(_files!.Entries[_current]));

    public void Dispose() => _files?.Dispose();

    void Run(Action<int, int>? progress)
    {
        using var files = ZipFile.OpenRead(archive);
        var (all, told) = (files.Entries.Count, 0);
        for (var i = 0; i < all; i++)
        {
            Extract(files.Entries[i]);
            var percent = (int)Math.Ceiling((i + 1) * 100.0 / all);
            if (percent == told)
                continue;
            told = percent;
            progress?.Invoke(i + 1, all);
        }
    }

    void Extract(ZipArchiveEntry entry)
    {
        if (_ignored.Exists(start => entry.FullName.StartsWith(start, StringComparison.Ordinal)))
            return;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var target = Path.GetFullPath(entry.FullName, root);
        if (!target.StartsWith(root, StringComparison.Ordinal))
            throw new InvalidDataException($"{entry.FullName} leads out of the folder.");
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        if (!Path.EndsInDirectorySeparator(entry.FullName))
            entry.ExtractToFile(target, overwrite: true);
    }

    bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Error = new() { Domain = ErrorDomain.Unzip, Description = exception.Message };
            return false;
        }
    }
}
