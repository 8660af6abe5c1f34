/*
 * Compares the server's manifest with the installed one and carries the difference through three
 * stages: FetchManifest, Download with a hash check for each file, and Install, which lays the
 * files out through NewContent. A missing manifest or the first error ends the run. The stages
 * hand files on through PathHelper.DownloadPath, so the manifest and the downloads must stay there
 * until NewContent has taken them. Progress goes out as events, whose "done/total" texts and
 * shares UpdateProgress turns into a bar.
 */
using System.Globalization;

namespace Runtime;

/// <summary>
/// Brings the content up to the server's manifest. The old content stays as it is until everything new lies beside it,
/// so a dead server or a damaged file costs nothing but the update. Whoever shows the progress listens to the
/// application's bus.
/// </summary>
public sealed class UpdateCenter
{
    const int Attempts = 3;
    const float AnswerSeconds = 10f;

    /// <summary>The name under which the studio's records know the downloads.</summary>
    const string Record = "UpdateBaseMediator";

    public static UpdateCenter Instance => App.Current.State<UpdateCenter>();

    /// <summary>True when new content is in its place.</summary>
    public async Task<bool> Update(string manifestUrl)
    {
        if (await FetchManifest(manifestUrl) is not { } manifest)
            return false;
        // Without an installed manifest the empty one stands in, so every file counts as new. Only
        // paths and hashes are compared: a manifest with just another version number gives no
        // changes.
        var changes = ResManifest.CloudDiffWithLocal(manifest, ResManifest.Installed ?? new());
        CrossCtxEvtManager.PubEvt(CmdConstant.META_DOWNLOAD_FINISH, new UpdateDataEntity(SizeText(changes.Sum(change => change.File?.Size ?? 0)), null));
        if (changes.Count == 0)
            return false;
        var files = changes.Where(change => !change.IsRemoved).ToArray();
        // Removed files need no download; NewContent.Install finds them again by comparing the
        // manifests. If there are only removals, both steps run with an empty list. The base keeps
        // its last slash: "x/y/meta.json" gives "x/y/".
        var error = await Download(files, manifestUrl[..(manifestUrl.LastIndexOf('/') + 1)]) ?? await Install(files);
        if (error != null)
            CrossCtxEvtManager.PubEvt(CmdConstant.META_DOWNLOAD_FINISH, new UpdateDataEntity("", error));
        return error == null;
    }

    /// <summary>Bytes as megabytes, kilobytes or bytes, whichever isn't nothing.</summary>
    internal static string SizeText(long bytes)
    {
        // The limits are inclusive: 1,048,575 bytes are still "1023.00K", one more makes "1.00M".
        var (value, unit) = bytes >= 1 << 20 ? (bytes >> 20, "M") : bytes >= 1 << 10 ? (bytes >> 10, "K") : (bytes, "B");
        return value.ToString("0.00", CultureInfo.InvariantCulture) + unit;
    }

    static async Task<ResManifest?> FetchManifest(string url)
    {
        // NewContent.Complete copies the manifest from this same path.
        var path = PathHelper.DownloadPath + ResManifest.FileName;
        var error = await new HttpDownloadTask(new(url) { Timeout = AnswerSeconds }, path).Start();
        if (error != null)
            Log.Warn($"{url} can't be downloaded: {error.Description}");
        // Published on success too; an empty text means that the manifest arrived.
        CrossCtxEvtManager.PubEvt(CmdConstant.CHECK_UPDATE_FINISH, error == null ? "" : "拉取meta.json失败");
        if (error != null)
            return null;
        var manifest = ResManifest.Read(path);
        if (manifest == null)
            CrossCtxEvtManager.PubEvt(CmdConstant.META_DOWNLOAD_FINISH, new UpdateDataEntity("", new() { Domain = ErrorDomain.Update, Description = "The manifest is damaged." }));
        return manifest;
    }

    static async Task<Error?> Download(ResChange[] files, string baseUrl)
    {
        AnalysisMgr.RecordProgress(Record);
        var start = App.Current.Clock.RealNow;
        for (var i = 0; i < files.Length; i++)
        {
            // Counts the files done before this one, to which UpdateProgress adds the
            // KEEP_DOWNLOAD part of the current file.
            CrossCtxEvtManager.PubEvt(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, $"{i}/{files.Length}");
            if (await Download(files[i], baseUrl) is { } error)
                return error;
        }
        CrossCtxEvtManager.PubEvt(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, $"{files.Length}/{files.Length}");
        AnalysisMgr.RecordProgress(Record, (App.Current.Clock.RealNow - start) * 1000);
        return null;
    }

    static async Task<Error?> Download(ResChange change, string baseUrl)
    {
        var path = PathHelper.DownloadPath + change.Path;
        // Escapes each segment by itself so that the slashes survive: "a b/c#1.zip" becomes
        // "a%20b/c%231.zip".
        var url = baseUrl + string.Join('/', change.Path.Split('/').Select(Uri.EscapeDataString));
        var hash = change.File!.Hash;
        // Nothing tells whether it was left by an earlier update.
        if (!FileHash.IsDigest(hash) && File.Exists(path))
            File.Delete(path);
        // Only files with a real digest get this far, so a match proves the content, and an update
        // that broke off keeps what it had already brought.
        if (File.Exists(path) && await Check(path, hash) == null)
        {
            CrossCtxEvtManager.PubEvt(CmdConstant.KEEP_DOWNLOAD, 1f);
            return null;
        }
        // Left only by a return. With three attempts the waits are 1 and 1.5 seconds, and none
        // follows the last.
        for (var attempt = 1; ; attempt++)
        {
            var task = new HttpDownloadTask(new(url) { Timeout = AnswerSeconds }, path)
            {
                OnProgress = (received, total) => CrossCtxEvtManager.PubEvt(CmdConstant.KEEP_DOWNLOAD, MathF.Round(received / (float)total, 2)),
            };
            // The hash is checked only after a download without error; a mismatch uses up an
            // attempt like a failed transfer.
            var error = await task.Start() ?? await Check(path, hash);
            if (error == null)
                return null;
            Log.Warn($"{url} can't be downloaded: {error.Description}");
            if (attempt == Attempts)
                return error;
            await Frames.RealSeconds((attempt + 1) * 0.5f);
        }
    }

    /// <summary>
    /// Null also when the manifest's hash is no digest, as FindOther then has nothing to compare.
    /// </summary>
    static Task<Error?> Check(string path, string hash) => App.Current.MainThread.Work(() => FileHash.FindOther(path, hash) is { } actual
        ? new Error { Domain = ErrorDomain.Update, Description = $"{Path.GetFileName(path)} has the hash {actual}, not {hash}." }
        : null);

    static async Task<Error?> Install(ResChange[] files)
    {
        CrossCtxEvtManager.PubNoArgEvt(CmdConstant.START_UNZIP);
        try
        {
            // Clears what an earlier run left half laid out, so that Complete can't take stale
            // files along.
            NewContent.Begin();
            for (var i = 0; i < files.Length; i++)
            {
                CrossCtxEvtManager.PubEvt(CmdConstant.KEEP_UNZIP, $"{i}/{files.Length}");
                var file = files[i];
                await BesideFrames(() => NewContent.Add(file));
                CrossCtxEvtManager.PubEvt(CmdConstant.KEEP_UNZIP, $"{i + 1}/{files.Length}");
                // The float keeps the division from being whole: the first of four files gives
                // 0.25, which UpdateProgress shows as 85%.
                CrossCtxEvtManager.PubEvt(CmdConstant.UNZIP_SINGLE_PROGRESS, (i + 1f) / files.Length);
            }
            // The turning point: it renames the folder to the one that NewContent.Install looks
            // for, and without that folder Install does nothing.
            await BesideFrames(NewContent.Complete);
            MonoIniter.Instance.RenewContent(NewContent.Install);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The new content can't be installed: {exception.Message}");
            // Deletes only the unfinished folder. Content that Complete has already renamed stays
            // for a later Install.
            App.Current.Journal.Guard(NewContent.GiveUp);
            return new() { Domain = ErrorDomain.Update, Description = exception.Message };
        }
        CrossCtxEvtManager.PubNoArgEvt(CmdConstant.UNZIP_FINISH);
        return null;
    }

    /// <summary>
    /// Work takes a function with a result, so the action gets one that nobody reads.
    /// </summary>
    static Task BesideFrames(Action work) => App.Current.MainThread.Work(() =>
    {
        work();
        return true;
    });
}
