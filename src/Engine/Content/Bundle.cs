using Engine.Storage;

namespace Engine;

/// <summary>
/// An open bundle. Its assets are made when first asked for, and destroyed together when nobody holds it any more.
/// Each <see cref="Release"/> gives up one hold on it and on all that it needs.
/// </summary>
public sealed class Bundle
{
    readonly ContentSystem _content;
    readonly Dictionary<string, Asset> _loaded = new(StringComparer.OrdinalIgnoreCase);
    BundleFile? _file;

    internal Bundle(ContentSystem content, BundleInfo info) => (_content, Info) = (content, info);

    public BundleInfo Info { get; }
    public string Name => Info.Name;
    public bool IsOpen => _file != null;

    /// <summary>The file that it was opened from.</summary>
    internal string Path { get; private set; } = "";

    /// <summary>Off once something in it proved to be damaged: what was loaded from it may lack a part.</summary>
    public bool IsWhole { get; private set; } = true;

    internal int Holders { get; set; }

    /// <summary>Itself, and every other one that its assets refer to.</summary>
    internal Bundle[] Needs { get; set; } = [];

    /// <summary>
    /// One asset, which refers to no other, from a file that no catalogue lists. Null, with one log line, when it can't be read.
    /// </summary>
    public static T? ReadAlone<T>(string path, string name) where T : Asset
    {
        try
        {
            using var file = new BundleFile(path);
            if (file.Entries.TryGetValue(name, out var entry) && AssetStore.Read("", name, file.Read(entry), static (_, _) => null) is T asset)
                return asset;
            Journal.Error($"{path} holds no {typeof(T).Name} '{name}'.");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Error($"{path} can't be read: {exception.Message}");
        }
        return null;
    }

    public void Release() => _content.Release(Needs);

    /// <summary>Null, with one log line, when there is none of this name and kind.</summary>
    public T? Load<T>(string name) where T : Asset
    {
        lock (_content.Gate)
        {
            var asset = Load(name);
            if (asset is not (null or T))
                Journal.Error($"{Name}/{name} is a {asset.GetType().Name}, not a {typeof(T).Name}.");
            return asset as T;
        }
    }

    /// <summary>Every asset of a kind, in the order in which they were packed.</summary>
    /// <param name="isWanted">Told the name; the others aren't loaded.</param>
    public List<T> LoadAll<T>(Func<string, bool>? isWanted = null) where T : Asset
    {
        lock (_content.Gate)
            return [.. Info.Assets.Where(name => IsKind<T>(name) && isWanted?.Invoke(name) != false).Select(Load).OfType<T>()];
    }

    internal bool TryOpen()
    {
        if (_file != null)
            return true;
        if (_content.Locate(Info) is not { } path)
        {
            Journal.Error($"Bundle '{Name}' is not on this device.");
            return false;
        }
        try
        {
            _file = new(path);
            Path = path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Reject(exception.Message);
        }
        return _file != null;
    }

    internal Asset? Load(string name)
    {
        if (_loaded.TryGetValue(name, out var loaded) && loaded.Exists())
            return Target(loaded);
        if (_file == null || !_file.Entries.TryGetValue(name, out var entry))
        {
            Journal.Error($"There is no '{name}' in bundle '{Name}'.");
            return null;
        }
        try
        {
            var asset = AssetStore.Read(Name, entry.Name, _file.Read(entry), Follow, made => _loaded[name] = made);
            IsWhole &= asset is { IsWhole: true };
            if (asset == null)
                _loaded.Remove(name);
            else
                _content.Announce(asset);
            return Target(asset);
        }
        catch (IOException exception)
        {
            Reject($"{name}: {exception.Message}");
            return null;
        }
    }

    Asset? Follow(string bundle, string name)
    {
        foreach (var needed in Needs)
            if (needed.Name.Equals(bundle, StringComparison.OrdinalIgnoreCase))
                return needed.Load(name);
        return null;
    }

    static Asset? Target(Asset? asset) => asset is AssetLink link ? link._target : asset;

    internal bool Has(string name) => _loaded.TryGetValue(name, out var loaded) && loaded.Exists();

    internal void Close()
    {
        foreach (var asset in _loaded.Values)
            asset.DestroyNow();
        _loaded.Clear();
        _file?.Dispose();
        (_file, IsWhole) = (null, true);
    }

    void Reject(string reason)
    {
        IsWhole = false;
        Journal.Error($"Bundle '{Name}' is damaged: {reason}.");
        _content.Discard(Info);
    }

    bool IsKind<T>(string name) =>
        _file != null && _file.Entries.TryGetValue(name, out var entry) && typeof(T).IsAssignableFrom(KnownTypes.Find(entry.Type));
}
