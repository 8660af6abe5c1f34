namespace Runtime;

/// <summary>Changes files so that a failure leaves the old or the new one, never a half.</summary>
public static class FileHelper
{
    const string Unfinished = ".unfinished";

    /// <summary>Writes the whole file; false when that fails.</summary>
    public static bool WriteFile(ReadOnlyMemory<byte> bytes, string path) => Try("written", path, () => WholeFile.Write(path, bytes.Span));

    /// <summary>Copies a file over another; false when that fails.</summary>
    public static bool CopyFile(string source, string target) => Try("copied", source, () =>
    {
        MakeFolderOf(target);
        File.Copy(source, target + Unfinished, overwrite: true);
        WholeFile.Place(target + Unfinished, target);
    });

    /// <summary>Moves a file over another; false, with both where they were, when that fails.</summary>
    public static bool MoveFileSync(string source, string target) => Try("moved", source, () =>
    {
        MakeFolderOf(target);
        // Between disks a move is a copy; it must be whole before it takes the old file's place.
        File.Move(source, target + Unfinished, overwrite: true);
        try
        {
            WholeFile.Place(target + Unfinished, target);
        }
        catch
        {
            File.Move(target + Unfinished, source);
            throw;
        }
    });

    /// <summary>Moves a file on a worker.</summary>
    public static Task<bool> MoveFile(string source, string target) => Task.Run(() => MoveFileSync(source, target));

    /// <summary>Whether somebody holds the file, or it can't be opened for another reason.</summary>
    public static bool IsFileInUse(string fileName)
    {
        try
        {
            using var file = File.Open(fileName, FileMode.Open, FileAccess.Read, FileShare.None);
            return false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true;
        }
    }

    /// <summary>Empties a folder of the runtime's own data; false for any other folder and for a missing one.</summary>
    public static bool ClearDirectory(string path)
    {
        var data = Path.GetFullPath(PathHelper.DataPath);
        var full = Path.GetFullPath(path, data);
        if (!(full + "/").StartsWith(data, StringComparison.Ordinal) || !Directory.Exists(full))
            return false;
        foreach (var folder in Directory.GetDirectories(full))
            Directory.Delete(folder, recursive: true);
        foreach (var file in Directory.GetFiles(full))
            File.Delete(file);
        return true;
    }

    static bool Try(string deed, string path, Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} can't be {deed}: {exception.Message}");
            return false;
        }
    }

    static void MakeFolderOf(string path) => Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
}
