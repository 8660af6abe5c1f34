namespace Kit;

/// <summary>Content that may have to come from the server first. A failure is logged and gives nothing.</summary>
public static class AddressablesService
{
    /// <summary>Takes newer content, if the server has some.</summary>
    public static async Task CheckAndUpdateCatalogAsync()
    {
        var isNewer = await App.Current.Content.Downloads.CheckForUpdate() && App.Current.Content.Downloads.Update();
        VireoLogger.Log(isNewer ? "Updating catalogs..." : "No updates found.");
    }

    public static async Task<T?> LoadAssetAsync<T>(string? key, string? fallbackKey = null) where T : Asset =>
        (await LoadAssetWithFallbackAsync<T>(key, fallbackKey)).Asset;

    /// <summary>Tells whether the fallback had to be asked, too.</summary>
    public static async Task<(T? Asset, bool UsedFallback)> LoadAssetWithFallbackAsync<T>(string? key, string? fallbackKey) where T : Asset
    {
        if (await Load<T>(key) is { } asset)
            return (asset, false);
        if (string.IsNullOrEmpty(fallbackKey) || fallbackKey == key)
            return (null, false);
        asset = await Load<T>(fallbackKey);
        if (asset == null)
            VireoLogger.LogError($"Failed to load asset! Even fallback address failed... Main address: '{key}' Fallback address: '{fallbackKey}'");
        return (asset, true);
    }

    /// <summary>Fetches a theme ahead of its first use.</summary>
    public static async Task<bool> DownloadDependenciesAsync(EFeature feature, string label)
    {
        var downloads = App.Current.Content.Downloads;
        if (downloads.SizeOf(label) == 0)
        {
            VireoLogger.Log($"Skip asset download {label} since already exits");
            VireoAnalytics.SendThemeLoaded(feature.ToString(), label, success: true, cached: true);
            return true;
        }
        var download = downloads.Fetch(label);
        var isFetched = await download.Task;
        VireoAnalytics.SendThemeLoaded(feature.ToString(), label, isFetched, reason: download.Failure?.GetType().Name ?? "download_operation_failed");
        return isFetched;
    }

    static async Task<T?> Load<T>(string? key) where T : Asset =>
        string.IsNullOrEmpty(key) ? null : (await App.Current.Content.LoadInBackground<T>(key)).OrNull();
}
