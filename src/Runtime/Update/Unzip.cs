using System.IO.Compression;

namespace Runtime;

/// <summary>Unpacks an archive into a folder, which no name in it leads out of.</summary>
public sealed class Unzip(string archive, string folder)
{
    readonly List<string> _ignored = [];

    /// <summary>Gets the number of entries that are done, and of all, whenever another hundredth is.</summary>
    public Action<int, int>? OnProgress { get; init; }

    /// <summary>Passes over what begins like this: "meta.json" means the one in the root, not those in folders.</summary>
    public void AddIgnoreEntry(string fileName) => _ignored.Add(fileName.Replace('\\', '/'));

    /// <summary>Unpacks beside the frames. What was written before an error stays.</summary>
    public Task<Error?> Start()
    {
        var mainThread = App.Current.MainThread;
        return mainThread.Work(() =>
        {
            try
            {
                Run((done, all) => mainThread.Post(() => OnProgress?.Invoke(done, all)));
                return null;
            }
            catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                return new Error { Domain = ErrorDomain.Unzip, Description = exception.Message };
            }
        });
    }

    /// <summary>Unpacks on this thread; a damaged archive throws.</summary>
    public void Run() => Run(OnProgress);

    void Run(Action<int, int>? progress)
    {
        using var files = ZipFile.OpenRead(archive);
        var (all, told) = (files.Entries.Count, 0);
        for (var i = 0; i < all; i++)
        {
            if (!_ignored.Exists(start => files.Entries[i].FullName.StartsWith(start, StringComparison.Ordinal)))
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
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var target = Path.GetFullPath(entry.FullName, root);
        if (!target.StartsWith(root, StringComparison.Ordinal))
            throw new InvalidDataException($"{entry.FullName} leads out of the folder.");
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        if (!Path.EndsInDirectorySeparator(entry.FullName))
            entry.ExtractToFile(target, overwrite: true);
    }
}
