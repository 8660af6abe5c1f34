using Newtonsoft.Json;

namespace Runtime;

/// <summary>
/// Asks for the current version and then for its content. Whatever fails on the way, the game is entered with the
/// content it has; only a program that is too old ends at the page of the new one.
/// </summary>
public sealed class VersionUpdateProxy() : GameProxy(NAME)
{
    public new const string NAME = "VersionUpdateProxy";

    const string ContentOfThisFeature = "/feature_r0/android/";

    /// <summary>The back end's last sound reply.</summary>
    public VersionUpdateModel? VersionData { get; private set; }

    public void ConnectToServer() => CheckVersion().Forget();

    public void ConnectToServerByVersion() => UpdateContent().Forget();

    async Task CheckVersion()
    {
        AnalysisMgr.RecordProgress(nameof(VersionUpdateProxy));
        var start = App.Current.Clock.RealNow;
        var (text, error) = await HttpDataTask.Send(new(UpdateInfo.VERSION_UPDATE_URL + RequestCore.REQUEST_GAMEKEY));
        var outcome = error == null ? Judge(text) : VersionOutcome.Unreachable;
        Log.Dev($"Version check: {outcome}", error?.Description);

        if (outcome == VersionOutcome.Current)
            SendNotification(CmdConstant.CHECK_UPDATE_FINISH);
        else if (outcome != VersionOutcome.Outdated || !OpenPackagePage())
            SendNotification(CmdConstant.ENTER_GAME);
        AnalysisMgr.RecordProgress(nameof(VersionUpdateProxy), (App.Current.Clock.RealNow - start) * 1000, (int)outcome);
    }

    VersionOutcome Judge(string? reply)
    {
        if (ReadReply(reply) is not { Code: 200, Data: { } current } sound)
            return VersionOutcome.NoAnswer;
        VersionData = sound;
        // Without a manifest nobody knows how old this program is; that mustn't lock the player out.
        return ResManifest.Installed?.AppVersionCode.CompareTo(current.Version) switch
        {
            < 0 => VersionOutcome.Outdated,
            0 => VersionOutcome.Current,
            _ => VersionOutcome.Newer,
        };
    }

    static VersionUpdateModel? ReadReply(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<VersionUpdateModel>(text ?? "");
        }
        catch (JsonException exception)
        {
            Log.Warn($"The back end's reply can't be read: {exception.Message}");
            return null;
        }
    }

    bool OpenPackagePage() =>
        VersionData?.Data?.PackageUrl is { } page && page.StartsWith("https://", StringComparison.OrdinalIgnoreCase) && Device.Current.OpenAddress(page);

    async Task UpdateContent()
    {
        try
        {
            await UpdateCenter.Instance.Update(VersionData?.Data?.ContentUrl + ContentOfThisFeature + ResManifest.FileName);
        }
        finally
        {
            SendNotification(CmdConstant.ENTER_GAME);
        }
    }
}
