namespace Runtime;

/// <summary>
/// Loads things by bundle and name, in the player's language where the bundle has a variant for it. What is bound to a
/// scene object is given up when that is destroyed; everything else stays loaded.
/// </summary>
public static class AssetBundleManager
{
    const string NULL_SPRITE_BUNDLE = "res_uicommon", NULL_SPRITE = "btn_com_1009";

    static ContentSystem Content => App.Current.Content;

    /// <summary>Null, with a line in the log, when there is none.</summary>
    /// <param name="owner">Keeps it loaded for as long as it lives.</param>
    public static T? LoadResource<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        var asset = Content.Load<T>(InLanguage(bundle, name), name, out var hold);
        if (hold != null && owner != null)
            AutoReleaseOnDestroy(owner, hold.Release);
        return asset;
    }

    /// <summary>A copy of a template, which stays loaded for as long as the copy lives.</summary>
    public static SceneObject? Create(string bundle, string name, Transform? parent = null)
    {
        var copy = Content.Load<Template>(InLanguage(bundle, name), name, out var hold)?.Copy(parent);
        if (copy != null)
            AutoReleaseOnDestroy(copy, hold!.Release);
        return copy;
    }

    /// <summary>Loads beside the frames.</summary>
    public static async Task<T?> LoadResourceAsync<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        var load = Content.LoadInBackground<T>(InLanguage(bundle, name), name);
        var asset = await load;
        if (asset != null && owner != null)
            AutoReleaseOnDestroy(owner, load.Release);
        return asset.OrNull();
    }

    /// <summary>Everything of a kind that the bundle has, each in the player's language where there is one.</summary>
    public static IReadOnlyList<T> LoadAllResource<T>(string bundle, SceneObject? owner = null) where T : Asset
    {
        var variant = VariantOf(bundle);
        var all = new List<T>();
        foreach (var place in Content.Catalogue.FindBundle(variant) == null ? [bundle] : new[] { variant, bundle })
        {
            if (Content.Open(place) is not { } opened)
                continue;
            if (owner != null)
                AutoReleaseOnDestroy(owner, opened.Release);
            all.AddRange(opened.LoadAll<T>(name => place == variant || !Content.Has(variant, name)));
        }
        return all;
    }

    /// <summary>Whether there is such a thing; for those who can do without it.</summary>
    public static bool Has(string bundle, string name) => Content.Has(InLanguage(bundle, name), name);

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

    // It may have gone while the bundle was loading.
    static void AutoReleaseOnDestroy(SceneObject owner, Action release)
    {
        if (owner.Exists())
            owner.Add<Hold>(hold => hold.Release = release);
        else
            release();
    }

    static string InLanguage(string bundle, string name) => Content.Has(VariantOf(bundle), name) ? VariantOf(bundle) : bundle;

    static string VariantOf(string bundle) => $"{bundle}.{PathHelper.GetLangFolder(PathHelper.Language).TrimEnd('/')}";

    sealed class Hold : Component
    {
        public Action? Release { get; set; }

        // The hook wouldn't come on an object that was never active.
        public override void DestroyNow()
        {
            if (IsDestroyed)
                return;
            base.DestroyNow();
            Release?.Invoke();
        }
    }
}
