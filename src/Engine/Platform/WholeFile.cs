namespace Engine;

/// <summary>
/// Puts a file into its place in one step: whatever happens, also when the power fails, the old one or the new one is
/// there, never a half. What the disk refuses is thrown.
/// </summary>
public static class WholeFile
{
    const string Unfinished = ".new";

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path + Unfinished, bytes);
        Place(path + Unfinished, path);
    }

    /// <summary>Gives a file that is complete the place of another one on the same disk.</summary>
    public static void Place(string file, string path)
    {
        // The new name may reach the disk before the content does.
        Flush(file);
        File.Move(file, path, overwrite: true);
    }

    /// <summary>Returns when the disk has all that was written.</summary>
    public static void Flush(string file)
    {
        // Windows flushes only files that are open for writing; elsewhere some may only be read.
        using var handle = File.OpenHandle(file, FileMode.Open, OperatingSystem.IsWindows() ? FileAccess.ReadWrite : FileAccess.Read);
        RandomAccess.FlushToDisk(handle);
    }
}
