namespace Kit;

/// <summary>
/// Content that may have to come from the server first. A failure is logged and gives nothing. All who ask for an address
/// get the same asset, until somebody unloads it.
/// </summary>
public static class AddressablesService
{
    static Dictionary<string, AssetLoad<Asset>> Loads => App.Current.State<Tracked>().Loads;

    /// <summary>Takes newer content, if the server has some.</summary>
    public static async Task CheckAndUpdateCatalogAsync()
    {
        try
        {
            var isNewer = await App.Current.Content.Downloads.CheckForUpdate() && App.Current.Content.Downloads.Update();
            VireoLogger.Log(isNewer ? "Updating catalogs..." : "No updates found.");
        }
        catch (Exception exception)
        {
            // A full disk, say. What is here still serves.
            VireoLogger.LogException(exception, "Exception occurred while checking and updating catalogs");
        }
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

    /// <summary>Fetches what goes by several labels. False also when nothing does.</summary>
    public static async Task<bool> DownloadDependenciesAsync(IReadOnlyCollection<string> labels, MergeMode mergeMode = MergeMode.Union)
    {
        var (content, names) = (App.Current.Content, string.Join(", ", labels));
        var found = labels.Select(content.Catalogue.HoldersOf).ToArray();
        var chosen = mergeMode switch
        {
            MergeMode.UseFirst => found.FirstOrDefault(static bundles => bundles.Any(), []),
            MergeMode.Intersection => found.Skip(1).Aggregate(found.FirstOrDefault([]), Enumerable.Intersect),
            _ => found.SelectMany(static bundles => bundles),
        };
        var isFetched = chosen.Any() && await content.Downloads.Fetch([.. chosen.Select(bundle => bundle.Name)]).Task;
        if (isFetched)
            VireoLogger.Log($"Downloaded dependencies for labels: {names}");
        else
            VireoLogger.LogError($"Failed to download dependencies for labels '{names}'");
        return isFetched;
    }

    /// <summary>For all who have it.</summary>
    public static void UnloadAsset(string key)
    {
        if (Loads.Remove(key, out var load))
            load.Release();
        else
            VireoLogger.LogWarning($"Attempted to unload asset '{key}' that is not tracked.");
    }

    /// <summary>Removes from the device what was downloaded for a theme; the next use fetches it again.</summary>
    public static bool ClearDependencyCache(string label)
    {
        var isCleared = App.Current.Content.Downloads.Clear(label);
        if (isCleared)
            VireoLogger.Log($"Cleared cache for label: {label}");
        else
            VireoLogger.LogError($"Failed to clear cache for label '{label}'");
        return isCleared;
    }

    static async Task<T?> Load<T>(string? key) where T : Asset
    {
        if (string.IsNullOrEmpty(key))
        {
            VireoLogger.LogError("Attempted to load asset with empty or null key", TeamType.RemoteConfigTeam);
            return null;
        }
        if (!Loads.TryGetValue(key, out var load) || (load.IsDone && load.Asset == null))
            Loads[key] = load = App.Current.Content.LoadInBackground<Asset>(key);
        var asset = (await load).OrNull();
        if (asset is not (null or T))
            VireoLogger.LogError($"Asset '{key}' is loaded, but the cast to type '{typeof(T).FullName}' failed.", TeamType.VireoDeveloper);
        return asset as T;
    }

    sealed class Tracked
    {
        public Dictionary<string, AssetLoad<Asset>> Loads { get; } = [];
    }
}
