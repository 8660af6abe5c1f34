using Runtime;

namespace Game;

/// <summary>Whether content is on the device, and bringing it there. Failures end in the log.</summary>
public static class AddressablesUtility
{
    static Downloads Downloads => App.Current.Content.Downloads;

    /// <summary>Whether everything behind an address is on the device; false too when nothing goes by it.</summary>
    public static bool HasAssetDownloaded(string address) => Downloads.SizeOf(address) == 0;

    /// <summary>Ends when the content is there, has failed, or hasn't come in this time; then it may still come later.</summary>
    public static async Task DownloadAddressWithTimeoutAsync(string address, float timeoutSeconds)
    {
        var download = Downloads.Fetch(address);
        await Task.WhenAny(download.Task, Frames.Seconds(timeoutSeconds));
        if (!download.IsDone)
            Log.Error($"[LevelContentResolver] Download timeout after {timeoutSeconds}s: {address}");
        else if (download.Failure == null)
            Log.Info($"[LevelContentResolver] Download completed: {address}");
        else
            Log.Error($"[LevelContentResolver] Download failed: {address}");
    }
}
