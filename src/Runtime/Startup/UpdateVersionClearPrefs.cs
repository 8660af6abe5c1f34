namespace Runtime;

/// <summary>
/// After a new version was installed, throws away what the old one had downloaded. What the player has saved stays.
/// </summary>
public sealed class UpdateVersionClearPrefs : Component
{
    const string KEY_VERSION = "PLAYER_PREFS_VERSION";

    protected override void OnCreated()
    {
        var (previous, current) = (Preferences.Current.GetText(KEY_VERSION, "none"), App.Current.Options.Version);
        Log.Dev($"Check Version: {previous} -> {current}");
        if (previous == current && !BringsNewerContent())
            return;
        FileHelper.ClearDirectory(PathHelper.DataPath);
        App.Current.Content.Downloads.RemoveOutdated();
        PathHelper.PurgeCachedEntries();
        Preferences.Current.SetText(KEY_VERSION, current);
    }

    // Under the same number too; the downloads would hide it.
    static bool BringsNewerContent() =>
        ResManifest.Read(PathHelper.DataPath + ResManifest.FileName) is { } downloaded
        && ResManifest.Read(PathHelper.AppContentPath + ResManifest.FileName) is { } packed
        && packed.AppVersionCode > downloaded.AppVersionCode;
}
