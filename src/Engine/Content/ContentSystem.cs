namespace Engine;

/// <summary>
/// Pictures, sounds, templates and scenes, by bundle and name or by address. Each load holds its bundle, with all
/// that it needs, until the bundle is released as often. What is missing gives null and one line in the log.
/// </summary>
public sealed class ContentSystem : IDisposable
{
    readonly App _app;
    readonly Picture _picture;
    readonly Dictionary<string, Bundle> _bundles = new(StringComparer.OrdinalIgnoreCase);
    Catalogue? _catalogue;
    string _renewal = "";

    internal ContentSystem(App app)
    {
        (_app, _picture) = (app, app.State<Picture>());
        Server = new(app.Options.ContentServer);
        Downloads = new(app, this);
        app.Scenes.Source = LoadScene;
    }

    public Catalogue Catalogue
    {
        get
        {
            lock (Gate)
                return _catalogue ??= Downloads.ReadCatalogue();
        }
        internal set => _catalogue = value;
    }

    /// <summary>Brings the content that did not come with the program.</summary>
    public Downloads Downloads { get; }

    public ContentServer Server { get; set; }

    /// <summary>Assets are made on workers too, one at a time.</summary>
    internal object Gate { get; } = new();

    public static string SceneAddress(string scene) => $"scenes/{scene}";

    public T? Load<T>(string address) where T : Asset =>
        Find(address) is { } entry ? Load<T>(entry.Bundle, entry.Name) : null;

    public T? Load<T>(string bundle, string name) where T : Asset
    {
        lock (Gate)
        {
            if (Open(bundle) is not { } opened)
                return null;
            var asset = opened.Load<T>(name);
            if (asset == null)
                Release(bundle);
            return asset;
        }
    }

    /// <summary>Whether the catalogue knows an asset, wherever it lies; for those who can do without it.</summary>
    public bool Has(string address) => Catalogue.Find(address) != null;

    public bool Has(string bundle, string name) =>
        Catalogue.FindBundle(bundle)?.Assets.Contains(name, StringComparer.OrdinalIgnoreCase) == true;

    /// <summary>Loads beside the frames, and downloads first what is not on the device.</summary>
    public AssetLoad<T> LoadInBackground<T>(string address) where T : Asset =>
        Find(address) is { } entry ? LoadInBackground<T>(entry.Bundle, entry.Name) : Nowhere<T>(address);

    public AssetLoad<T> LoadInBackground<T>(string bundle, string name) where T : Asset => new(this, bundle, name);

    /// <summary>Opens a bundle, or holds the open one once more; null when it is missing or damaged.</summary>
    public Bundle? Open(string name)
    {
        lock (Gate)
        {
            if (Catalogue.FindBundle(name) is not { } info)
            {
                Journal.Error($"There is no bundle '{name}'.");
                return null;
            }
            var opened = Hold(info);
            if (opened.IsOpen)
                return opened;
            Release(name);
            return null;
        }
    }

    /// <summary>Gives up one hold on a bundle and on all that it needs. What nobody holds is closed, its assets are destroyed.</summary>
    public void Release(string bundle)
    {
        lock (Gate)
        {
            if (!_bundles.TryGetValue(bundle, out var open))
                return;
            foreach (var name in open.Info.Dependencies.Prepend(open.Name))
                if (_bundles.TryGetValue(name, out var held) && --held.Holders <= 0)
                    Close(held);
        }
    }

    public void Dispose()
    {
        lock (Gate)
            foreach (var bundle in _bundles.Values.ToArray())
                Close(bundle);
    }

    /// <summary>
    /// Takes what lies in this folder, a catalogue with its bundles, before what came with the program.
    /// Open bundles stay as they are until they are released.
    /// </summary>
    public void Renew(string folder)
    {
        lock (Gate)
            (_renewal, _catalogue) = (folder, null);
    }

    /// <summary>An asset was loaded; unpacking a large picture takes the screen some frames.</summary>
    internal void Announce(Asset asset)
    {
        if (asset is Texture texture)
            _picture.Screen?.Expect(texture);
    }

    internal bool IsLoaded(string bundle, string name)
    {
        lock (Gate)
            return _bundles.TryGetValue(bundle, out var open) && open.Has(name);
    }

    /// <summary>Finds what an asset refers to. Its bundle is open, since the catalogue names it among the dependencies.</summary>
    internal Asset? Follow(string bundle, string name) => _bundles.GetValueOrDefault(bundle)?.Load(name);

    /// <summary>The file of a bundle; null while it is not on the device.</summary>
    internal string? Locate(BundleInfo bundle) => Places(bundle.File).FirstOrDefault(File.Exists) ?? Downloads.Locate(bundle);

    /// <summary>Where a file may lie that nobody has to fetch from the server.</summary>
    internal IEnumerable<string> Places(string file) =>
        _renewal.Length == 0 ? [Path.Combine(_app.Options.ContentFolder, file)] : [Path.Combine(_renewal, file), Path.Combine(_app.Options.ContentFolder, file)];

    /// <summary>Forgets a damaged file, so that a downloaded one can be fetched again.</summary>
    internal void Discard(BundleInfo bundle) => Downloads.Remove(bundle);

    // The scenes tell when there is none. A scene's pictures may outlive it in what was kept, so it is never released.
    AssetLoad<Template> LoadScene(string name) => Catalogue.Find(SceneAddress(name)) is { } entry
        ? LoadInBackground<Template>(entry.Bundle, entry.Name)
        : Nowhere<Template>(SceneAddress(name));

    static AssetLoad<T> Nowhere<T>(string address) where T : Asset =>
        new(Task.FromResult<T?>(null), new KeyNotFoundException($"There is no content at '{address}'."));

    AssetAddress? Find(string address)
    {
        if (Catalogue.Find(address) is { } entry)
            return entry;
        Journal.Error($"There is no content at '{address}'.");
        return null;
    }

    // An open bundle keeps to what it was opened with, also after a change of the catalogue.
    Bundle Hold(BundleInfo info)
    {
        if (_bundles.TryGetValue(info.Name, out var open))
            info = open.Info;
        foreach (var name in info.Dependencies.Prepend(info.Name))
        {
            if (!_bundles.TryGetValue(name, out var bundle))
                _bundles.Add(name, bundle = new(this, name == info.Name ? info : Catalogue.FindBundle(name)!));
            bundle.Holders++;
            bundle.TryOpen();
        }
        return _bundles[info.Name];
    }

    void Close(Bundle bundle)
    {
        _bundles.Remove(bundle.Name);
        bundle.Close();
    }
}
