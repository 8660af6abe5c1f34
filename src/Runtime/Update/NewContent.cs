namespace Runtime;

/// <summary>
/// New content on its way into the data folder: laid out beside the old one, and moved only when all of it is there.
/// If the program ends in between, the next start goes on with the moving.
/// </summary>
static class NewContent
{
    static string Unfinished => PathHelper.DataPath + "Incoming/";
    static string Ready => PathHelper.DataPath + "Ready/";

    public static void Begin()
    {
        GiveUp();
        Directory.CreateDirectory(Unfinished);
    }

    /// <summary>Gives back the room of what couldn't be finished.</summary>
    public static void GiveUp()
    {
        if (Directory.Exists(Unfinished))
            Directory.Delete(Unfinished, recursive: true);
    }

    /// <summary>Lays out or unpacks a downloaded file; a damaged archive throws.</summary>
    public static void Add(ResChange change)
    {
        var source = PathHelper.DownloadPath + change.Path;
        var target = Unfinished + change.Path;
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        if (change.IsZip)
        {
            using var archive = new Unzip(source, Path.GetDirectoryName(target)!);
            archive.AddIgnoreEntry(ResManifest.FileName);
            archive.Run();
        }
        else
            File.Copy(source, target, overwrite: true);
    }

    /// <summary>From here on the new content counts, also when the power fails.</summary>
    public static void Complete()
    {
        File.Copy(PathHelper.DownloadPath + ResManifest.FileName, Unfinished + ResManifest.FileName, overwrite: true);
        foreach (var file in Directory.GetFiles(Unfinished, "*", SearchOption.AllDirectories))
            WholeFile.Flush(file);
        Directory.Move(Unfinished, Ready);
    }

    /// <summary>Moves complete new content into its place; does nothing when there is none.</summary>
    public static void Install()
    {
        if (!Directory.Exists(Ready))
            return;
        var manifest = ResManifest.Read(Ready + ResManifest.FileName);
        if (manifest != null)
        {
            RemoveOld(manifest);
            foreach (var file in Directory.GetFiles(Ready, "*", SearchOption.AllDirectories))
                if (Path.GetRelativePath(Ready, file) is var path && path != ResManifest.FileName)
                    Move(path);
            Move(ResManifest.FileName);
        }
        Directory.Delete(Ready, recursive: true);
        if (Directory.Exists(PathHelper.DownloadPath))
            Directory.Delete(PathHelper.DownloadPath, recursive: true);
    }

    static void RemoveOld(ResManifest manifest)
    {
        var old = ResManifest.Read(PathHelper.DataPath + ResManifest.FileName);
        foreach (var change in ResManifest.CloudDiffWithLocal(manifest, old ?? new()))
            // What came with the program was never here.
            if (change.IsRemoved && File.Exists(PathHelper.DataPath + change.Path))
                File.Delete(PathHelper.DataPath + change.Path);
    }

    static void Move(string path)
    {
        var target = PathHelper.DataPath + path;
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        File.Move(Ready + path, target, overwrite: true);
    }
}
