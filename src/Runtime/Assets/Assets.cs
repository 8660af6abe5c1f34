namespace Runtime;

/// <summary>
/// Loads what lies at a path of the build. Each load holds the bundle once more; when all holds are given up, it's closed at
/// the end of the frame.
/// </summary>
public static class Assets
{
    static ContentSystem Content => App.Current.Content;
    static Lists Known => App.Current.State<Lists>();

    /// <summary>Reads the manifest anew at the next load.</summary>
    public static void Initialize() => Known.Manifest = null;

    public static T? Load<T>(string path, out Bundle? hold) where T : Asset =>
        Content.Load<T>(GetBundleName(path), Manifest.GetAssetName(path), out hold);

    /// <summary>Loads beside the frames.</summary>
    public static AssetLoad<T> LoadAsync<T>(string path) where T : Asset =>
        Content.LoadInBackground<T>(GetBundleName(path), Manifest.GetAssetName(path));

    /// <summary>Everything of a kind in the bundle that has this path.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string path, out Bundle? hold) where T : Asset
    {
        hold = Content.Open(GetBundleName(path));
        return hold?.LoadAll<T>() ?? [];
    }

    /// <summary>Which bundles are taken where several stand in for each other, in the order of preference.</summary>
    public static void SetActiveVariants(params string[] variants) => Known.ActiveVariants = variants;

    /// <summary>The bundle that a path is loaded from.</summary>
    public static string GetBundleName(string path) => RemapVariantName((Known.Manifest ??= ReadManifest()).GetBundleName(path));

    /// <summary>Keeps the bundle of a path open, with all that it needs, though everybody gives it up.</summary>
    public static void Add2IgnoreList(string path)
    {
        if (!IsIgnoreRes(path) && Content.Open(GetBundleName(path)) is { } bundle)
            Known.Ignored.Add(path, bundle);
    }

    public static void RemoveFromIgnoreList(string path)
    {
        if (Known.Ignored.Remove(path, out var bundle))
            bundle.Release();
    }

    public static void RemoveAllIgnore()
    {
        foreach (var path in Known.Ignored.Keys.ToArray())
            RemoveFromIgnoreList(path);
    }

    public static bool IsIgnoreRes(string path) => Known.Ignored.ContainsKey(path);

    static string RemapVariantName(string bundle)
    {
        var active = Known.ActiveVariants;
        if (Content.Catalogue.VariantsOf(bundle.Split('.')[0]).MinBy(variant => (uint)Array.IndexOf(active, variant.Variant)) is not { } chosen)
            return bundle;
        if (!active.Contains(chosen.Variant))
            Log.Warn("Ambigious asset bundle variant chosen because there was no matching active variant: " + chosen.Name);
        return chosen.Name;
    }

    static Manifest ReadManifest()
    {
        // A damaged download gives way to what came with the program.
        var text = PathHelper.FullPathsForFileName(Manifest.BundleName)
            .Select(static file => Bundle.ReadAlone<PackedFile>(file, Manifest.FileName)?.Text).FirstOrDefault(static text => text != null);
        if (text == null)
            Log.Error("assets manifest not exist.");
        return Manifest.Load(new StringReader(text ?? ""));
    }

    sealed class Lists
    {
        public Manifest? Manifest { get; set; }
        public string[] ActiveVariants { get; set; } = [];
        public Dictionary<string, Bundle> Ignored { get; } = [];
    }
}
