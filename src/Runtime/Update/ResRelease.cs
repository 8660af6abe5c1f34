namespace Runtime;

/// <summary>
/// Lays the content that a program brings packed into the data folder, once for each version, so that updates can go on
/// from there. A program whose content lies open beside it needs none of this.
/// </summary>
public static class ResRelease
{
    const string Package = "Init.zip";

    static string Written => PathHelper.DataPath + ResManifest.FileName;

    /// <summary>Ends when the content lies there. "finishRelease" is published when there was nothing to do.</summary>
    /// <param name="progress">Gets the number of files laid out, and of all.</param>
    public static async Task StartRelease(Action<int, int>? progress = null)
    {
        if (File.Exists(PathHelper.AppContentPath + Package)
            && ResManifest.Read(PathHelper.AppContentPath + ResManifest.FileName) is { } packed
            && ResManifest.Read(Written)?.AppVersionCode != packed.AppVersionCode)
            await App.Current.MainThread.Work(() => Release([.. packed.Files.Keys], progress));
        else
            MainCtxEvtManager.PubEvt(CmdConstant.FINISH_RELEASE);
    }

    // The manifest goes first and comes last: whoever was cut off in between begins anew.
    static bool Release(string[] files, Action<int, int>? progress)
    {
        Directory.CreateDirectory(PathHelper.DataPath);
        File.Delete(Written);
        using var package = new ApkReader(PathHelper.AppContentPath + Package);
        for (var i = 0; i < files.Length; i++)
        {
            // One that the package lacks is left out; one that can't be written is tried again at the next start.
            if (package.ReadAll(files[i]) is { } content && !FileHelper.WriteFile(content, PathHelper.DataPath + files[i]))
                return false;
            var done = i + 1;
            App.Current.MainThread.Post(() => progress?.Invoke(done, files.Length));
        }
        return package.CopyFile(ResManifest.FileName, Written);
    }
}
