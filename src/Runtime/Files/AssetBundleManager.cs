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
        var place = InLanguage(bundle, name);
        var asset = Content.Load<T>(place, name);
        if (asset != null && owner != null)
            AutoReleaseOnDestroy(owner, place);
        return asset;
    }

    /// <summary>A copy of a template, which stays loaded for as long as the copy lives.</summary>
    public static SceneObject? Create(string bundle, string name, Transform? parent = null)
    {
        var copy = LoadResource<Template>(bundle, name)?.Copy(parent);
        if (copy != null)
            AutoReleaseOnDestroy(copy, InLanguage(bundle, name));
        return copy;
    }

    /// <summary>Loads beside the frames.</summary>
    public static async Task<T?> LoadResourceAsync<T>(string bundle, string name, SceneObject? owner = null) where T : Asset
    {
        var place = InLanguage(bundle, name);
        var asset = await Content.LoadInBackground<T>(place, name);
        if (asset != null && owner != null)
            AutoReleaseOnDestroy(owner, place);
        return asset.OrNull();
    }

    /// <summary>Everything of a kind that the bundle has.</summary>
    public static IReadOnlyList<T> LoadAllResource<T>(string bundle, SceneObject? owner = null) where T : Asset
    {
        if (Content.Open(bundle) is not { } opened)
            return [];
        if (owner != null)
            AutoReleaseOnDestroy(owner, bundle);
        return opened.LoadAll<T>();
    }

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

    // Gives up one hold on the bundle when the object is destroyed; it may have gone while the bundle was loading.
    static void AutoReleaseOnDestroy(SceneObject owner, string bundle)
    {
        if (owner.Exists())
            owner.Add<Hold>(hold => hold.Bundle = bundle);
        else
            Content.Release(bundle);
    }

    static string InLanguage(string bundle, string name)
    {
        var variant = $"{bundle}.{PathHelper.GetLangFolder(PathHelper.Language).TrimEnd('/')}";
        return Content.Catalogue.FindBundle(variant)?.Assets.Contains(name, StringComparer.OrdinalIgnoreCase) == true ? variant : bundle;
    }

    sealed class Hold : Component
    {
        public string Bundle { get; set; } = "";

        // The hook wouldn't come on an object that was never active.
        public override void DestroyNow()
        {
            if (IsDestroyed)
                return;
            base.DestroyNow();
            Content.Release(Bundle);
        }
    }
}
