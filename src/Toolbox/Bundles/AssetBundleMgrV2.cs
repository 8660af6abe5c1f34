using Runtime;

namespace Toolbox;

/// <summary>
/// Loads things by their paths and types, as a catalogue of their own says: <see cref="AssetbundleConfigLoder"/>. It counts
/// how often each bundle is wanted, and keeps it until somebody insists that it goes.
/// </summary>
public sealed partial class AssetBundleMgrV2 : Singleton<AssetBundleMgrV2>
{
    const string ALL_SHADER_VARAINT_RUNTIME_PATH = "Shader/AllShaders";

    readonly Dictionary<string, AssetBundleWapper> _bundles = new(StringComparer.OrdinalIgnoreCase);
    AssetbundleConfigLoder? _config;

    AssetBundleMgrV2() { }

    static ContentSystem Content => App.Current.Content;

    AssetbundleConfigLoder Config => _config ??= new();

    /// <summary>Lets everything go, and reads the catalogue anew when it's next needed.</summary>
    public new void Init()
    {
        UnloadAllAsset();
        _config = null;
    }

    /// <summary>Null, with an error in the log, when there is none.</summary>
    public T? Load<T>(string path) where T : Asset
    {
        if (Config.GetAssetBundleData(typeof(T), path) is not { } item)
            return null;
        foreach (var bundle in Config.GetBundles(item))
            LoadAssetBundle(bundle);
        return _bundles.GetValueOrDefault(item.AssetBundlePath)?.Load<T>(item, Config.IsInAtlas(item));
    }

    /// <summary>All parts of a kind that the thing at this path has: the pictures of a set, say.</summary>
    public IReadOnlyList<T> LoadAll<T>(string path) where T : Asset =>
        Config.GetAssetBundleData(typeof(T), path) is { } item && LoadAssetBundle(item.AssetBundlePath) != null
            ? _bundles[item.AssetBundlePath].LoadAll<T>(item, Config.IsInAtlas(item)) : [];

    /// <summary>Opens a bundle, or counts one more use of it; null when it's missing.</summary>
    public Bundle? LoadAssetBundle(string name)
    {
        if (_bundles.TryGetValue(name, out var known))
            known.UseCounter++;
        else if (Content.Open(name) is { } opened)
            known = AddAssetBundle(name, opened);
        return known?.AssetBundle;
    }

    /// <summary>How often a bundle is wanted.</summary>
    public int GetUseCounter(string bundle) => _bundles.GetValueOrDefault(bundle)?.UseCounter ?? 0;

    /// <summary>Takes back one use of each bundle that a thing needs. They stay open, unless they are forced to go.</summary>
    public void UnloadAsset(string path, bool isForceUnload = false)
    {
        if (Config.GetAssetBundleData(typeof(Asset), path) is not { } item)
            return;
        foreach (var bundle in Config.GetBundles(item))
            if (isForceUnload)
                Unload(bundle);
            else if (_bundles.TryGetValue(bundle, out var known) && known.UseCounter > 0)
                known.UseCounter--;
    }

    public void UnloadAllAsset()
    {
        foreach (var bundle in _bundles.Keys.ToArray())
            Unload(bundle);
    }

    /// <summary>The paths below a folder, or only those whose last part begins with a text.</summary>
    public IReadOnlyList<string> GetAssets(string folder, string beginning = "") =>
    [
        .. Config.AssetbundleItemList.Select(item => item.LoadPath ?? "").Where(path =>
            path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)
            && path[(path.LastIndexOf('/') + 1)..].StartsWith(beginning, StringComparison.OrdinalIgnoreCase)),
    ];

    /// <summary>Has the shaders made that a game names by a set of materials, before anything is seen in them.</summary>
    public void WarmUpShaders()
    {
        if (Config.GetAssetBundleData(typeof(Material), ALL_SHADER_VARAINT_RUNTIME_PATH) is { } item && LoadAssetBundle(item.AssetBundlePath) is { } bundle)
            foreach (var material in bundle.LoadAll<Material>())
                App.Current.State<Picture>().Screen?.MakeShader(material.Shader);
    }

    AssetBundleWapper AddAssetBundle(string name, Bundle opened)
    {
        // Beside the frames it can take so long that somebody else has opened it meanwhile.
        if (!_bundles.TryAdd(name, new(opened)))
            opened.Release();
        var bundle = _bundles[name];
        bundle.UseCounter++;
        return bundle;
    }

    void Unload(string bundle)
    {
        if (_bundles.Remove(bundle, out var known))
            known.AssetBundle.Release();
    }
}
