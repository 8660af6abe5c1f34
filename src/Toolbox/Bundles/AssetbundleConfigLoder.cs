using Newtonsoft.Json;
using Runtime;

namespace Toolbox;

/// <summary>The catalogue of <see cref="AssetBundleMgrV2"/>: what there is, of which type, and in which bundle. Paths may be asked for in capitals.</summary>
public sealed class AssetbundleConfigLoder
{
    public const string ASSET_CONFIG_PATH = "ArtConfig.Info";
    public const string ASSET_TYPES_PATH = "AssetTypeConfig.Info";

    readonly AssetBundleItem[] _items;
    readonly string[] _types;
    readonly Dictionary<(string Type, string Path), AssetBundleItem> _byType = [];
    readonly Dictionary<string, AssetBundleItem> _byPath = new(StringComparer.OrdinalIgnoreCase);

    public AssetbundleConfigLoder()
    {
        _types = Read<AssetTypes>(ASSET_TYPES_PATH, static types => types?.AssetTypeList != null) is [var first, ..] ? first.AssetTypeList : [];
        _items = Read<AssetBundleItem>(ASSET_CONFIG_PATH, static item => item?.AssetBundlePath != null);
        foreach (var item in _items)
        {
            if (string.IsNullOrEmpty(item.LoadPath))
                continue;
            _byPath.TryAdd(item.LoadPath, item);
            _byType[(TypeOf(item), item.LoadPath.ToUpperInvariant())] = item;
        }
    }

    public IReadOnlyList<AssetBundleItem> AssetbundleItemList => _items;

    /// <summary>The thing of this type at a path, or else any that is there.</summary>
    public AssetBundleItem? GetAssetBundleData(Type type, string path)
    {
        var item = _byType.GetValueOrDefault((type.FullName!, path.ToUpperInvariant())) ?? _byPath.GetValueOrDefault(path);
        if (item == null)
            Log.Error("【config】不存在资源:" + path);
        return item;
    }

    /// <summary>The bundles that have to be open for it; its own is the last.</summary>
    public IEnumerable<string> GetBundles(AssetBundleItem item) =>
        (item.DependAssetIds ?? []).Where(id => id >= 0 && id < _items.Length).Select(id => _items[id].AssetBundlePath).Append(item.AssetBundlePath);

    /// <summary>Whether it is one of several pictures that lie together in a set.</summary>
    public bool IsInAtlas(AssetBundleItem item) => TypeOf(item) == typeof(SpriteSet).FullName;

    string TypeOf(AssetBundleItem item) => item.AssetType >= 0 && item.AssetType < _types.Length ? _types[item.AssetType] : "";

    static T[] Read<T>(string name, Func<T?, bool> isSound)
    {
        if (PathHelper.FullPathForFileName(name) is not { } file)
        {
            Log.Error("配置文件不存在:" + name);
            return [];
        }
        try
        {
            if (JsonConvert.DeserializeObject<T[]>(File.ReadAllText(file)) is { } records && Array.TrueForAll(records, record => isSound(record)))
                return records;
            Log.Error($"{file} is no sound catalogue.");
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} can't be read: {exception.Message}");
        }
        return [];
    }

    sealed record AssetTypes(string[] AssetTypeList);
}
