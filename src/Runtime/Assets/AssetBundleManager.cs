namespace Runtime;

/// <summary>
/// Loads things by the names of bundle and thing, in the player's language where the build has them in it. What is bound to
/// a scene object is given up when that is destroyed; everything else stays loaded.
/// </summary>
public static class AssetBundleManager
{
    const string NULL_SPRITE_BUNDLE = "res_uicommon", NULL_SPRITE = "btn_com_1009";

    static Names Known => App.Current.State<Names>();

    /// <summary>Goes over to the newest content on the device. Whoever holds something older keeps it.</summary>
    public static void Initialize()
    {
        App.Current.Content.Renew(PathHelper.RenewedFolders);
        Known.BuildInfo = null;
        Assets.Initialize();
    }

    /// <summary>Null, with a line in the log, when there is none.</summary>
    /// <param name="owner">Keeps it loaded for as long as it lives.</param>
    public static T? LoadResource<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        if (!TryFind(bundle, name, out var path))
            return null;
        var asset = Assets.Load<T>(path, out var hold);
        if (hold != null && owner != null)
            ReleaseAssetOnDestroy.Register(owner, hold.Release);
        return asset;
    }

    /// <summary>A copy of a template, which stays loaded for as long as the copy lives.</summary>
    public static SceneObject? Create(string bundle, string name, Transform? parent = null)
    {
        if (!TryFind(bundle, name, out var path) || Assets.Load<Template>(path, out var hold) is not { } template)
            return null;
        var copy = template.Copy(parent);
        ReleaseAssetOnDestroy.Register(copy, hold!.Release);
        return copy;
    }

    /// <summary>Loads beside the frames.</summary>
    public static async Task<T?> LoadResourceAsync<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        if (!TryFind(bundle, name, out var path))
            return null;
        var load = Assets.LoadAsync<T>(path);
        var asset = await load;
        if (asset != null && owner != null)
            ReleaseAssetOnDestroy.Register(owner, load.Release);
        return asset.OrNull();
    }

    /// <summary>Everything of a kind that lies in one bundle with this thing.</summary>
    public static IReadOnlyList<T> LoadAllResource<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        if (!TryFind(bundle, name, out var path))
            return [];
        var all = Assets.LoadAll<T>(path, out var hold);
        if (hold != null && owner != null)
            ReleaseAssetOnDestroy.Register(owner, hold.Release);
        return all;
    }

    /// <summary>Whether there is such a thing; for those who can do without it.</summary>
    public static bool Has(string bundle, string name) => GetResPath(bundle, name).Length > 0;

    /// <summary>Loads one after the other ahead of their use, and tells of each; what can't be loaded is passed over.</summary>
    public static async Task LoadResourcesQAsync(IEnumerable<(string Bundle, string Name)> needed, Action<string, string>? progress = null)
    {
        foreach (var (bundle, name) in needed)
            if (await LoadResourceAsync<Asset>(bundle, name) != null)
                progress?.Invoke(bundle, name);
    }

    /// <summary>A picture for this object; where it is missing, one that says so.</summary>
    public static Sprite? LoadSprite(SceneObject owner, string bundle, string name) =>
        LoadResource<Sprite>(bundle, name, owner) ?? LoadResource<Sprite>(NULL_SPRITE_BUNDLE, NULL_SPRITE, owner);

    /// <summary>Where the build has it in the player's language, or else in the default one; empty when it has none.</summary>
    public static string GetResPath(string bundle, string name) => (Known.BuildInfo ??= ReadBuildInfo()).Find(bundle, name, PathHelper.Language);

    static BuildInfo ReadBuildInfo()
    {
        // A damaged download gives way to what came with the program.
        var info = PathHelper.FullPathsForFileName(BuildInfo.FileName).Select(BuildInfo.Read).FirstOrDefault(static info => info != null);
        if (info == null)
            Log.Error($"could not load {BuildInfo.FileName}");
        return info ?? new();
    }

    static bool TryFind(string bundle, string name, out string path)
    {
        path = GetResPath(bundle, name);
        if (path.Length == 0)
            Log.ErrorFormat("could not load res {0} from {1}", name, bundle);
        return path.Length > 0;
    }

    sealed class Names
    {
        public BuildInfo? BuildInfo { get; set; }
    }
}
