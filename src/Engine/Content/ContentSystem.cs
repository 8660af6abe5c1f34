namespace Engine;

/// <summary>
/// Pictures, sounds, templates and scenes, by bundle and name or by address. Whoever holds a bundle keeps it as it was
/// opened, with all that it needs, also when newer content has taken its place. What is missing gives null and one line
/// in the log.
/// </summary>
public sealed class ContentSystem : IDisposable
{
    readonly App _app;
    readonly Picture _picture;
    readonly Dictionary<string, Bundle> _bundles = new(StringComparer.OrdinalIgnoreCase);

    // No longer what the catalogue says, and open for those who hold them.
    readonly List<Bundle> _outdated = [];
    volatile Catalogue? _catalogue;
    string[] _renewals = [];
    volatile bool _hasUnheld;

    internal ContentSystem(App app)
    {
        (_app, _picture) = (app, app.State<Picture>());
        Server = new(app.Options.ContentServer);
        Downloads = new(app, this);
        app.Scenes.Source = LoadScene;
        app.Loop.Add(Phase.End, CloseUnheld);
    }

    public Catalogue Catalogue
    {
        get
        {
            // Asked for on each frame's way, which isn't to wait for what a worker loads.
            if (_catalogue is { } known)
                return known;
            lock (Gate)
                return _catalogue ??= Downloads.ReadCatalogue();
        }
        internal set
        {
            lock (Gate)
            {
                _catalogue = value;
                SetOutdatedAside();
            }
        }
    }

    /// <summary>Brings the content that did not come with the program.</summary>
    public Downloads Downloads { get; }

    public ContentServer Server { get; set; }

    /// <summary>Assets are made on workers too, one at a time.</summary>
    internal object Gate { get; } = new();

    public static string SceneAddress(string scene) => $"scenes/{scene}";

    public T? Load<T>(string address) where T : Asset =>
        Find(address) is { } entry ? Load<T>(entry.Bundle, entry.Name) : null;

    /// <summary>Loads it for good.</summary>
    public T? Load<T>(string bundle, string name) where T : Asset => Load<T>(bundle, name, out _);

    /// <param name="hold">The bundle that is held for it, to be released when the asset isn't needed any more.</param>
    public T? Load<T>(string bundle, string name, out Bundle? hold) where T : Asset
    {
        lock (Gate)
        {
            hold = Open(bundle);
            var asset = hold?.Load<T>(name);
            if (asset != null)
                return asset;
            hold?.Release();
            hold = null;
            return null;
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

    /// <summary>Opens a bundle, or holds the open one once more, until it is released as often; null when it is missing or damaged.</summary>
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
            opened.Release();
            return null;
        }
    }

    public void Dispose()
    {
        lock (Gate)
            Close(static _ => true);
    }

    /// <summary>
    /// Takes what lies in these folders, a catalogue or bundles, before what came with the program; the first one counts.
    /// Whoever holds something older keeps it.
    /// </summary>
    public void Renew(params string[] folders)
    {
        lock (Gate)
        {
            _renewals = [.. folders.Where(Directory.Exists)];
            Catalogue = Downloads.ReadCatalogue();
        }
    }

    /// <summary>Gives up one hold on each; what nobody holds at the end of the frame is closed, and its assets are destroyed.</summary>
    internal void Release(Bundle[] bundles)
    {
        lock (Gate)
            foreach (var bundle in bundles)
                if (bundle.Holders > 0 && --bundle.Holders == 0)
                    _hasUnheld = true;
    }

    /// <summary>An asset was loaded, mostly beside the frames. What would hold up the one in which it is first seen is done now.</summary>
    internal void Announce(Asset asset)
    {
        if (asset is Texture texture)
            _picture.Screen?.Expect(texture);
        else if (asset is Font font)
            font.Open();
    }

    /// <summary>Whether it can be had at once. While a worker loads something, nothing can.</summary>
    internal bool IsLoaded(string bundle, string name)
    {
        // Time that is stepped by hand never depends on how fast a worker is.
        if (!Monitor.TryEnter(Gate, _app.Options.TimeProvider is ManualTime ? Timeout.Infinite : 0))
            return false;
        try
        {
            return _bundles.TryGetValue(bundle, out var open) && open.Has(name);
        }
        finally
        {
            Monitor.Exit(Gate);
        }
    }

    /// <summary>The file of a bundle; null while it is not on the device.</summary>
    internal string? Locate(BundleInfo bundle) => Places(bundle.File).FirstOrDefault(File.Exists) ?? Downloads.Locate(bundle);

    /// <summary>Where a file may lie that nobody has to fetch from the server.</summary>
    internal IEnumerable<string> Places(string file) => _renewals.Append(_app.Options.ContentFolder).Select(folder => Path.Combine(folder, file));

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

    Bundle Hold(BundleInfo info)
    {
        var bundle = _bundles.GetValueOrDefault(info.Name) ?? Add(info);
        foreach (var needed in bundle.Needs)
        {
            needed.Holders++;
            needed.TryOpen();
        }
        return bundle;
    }

    // All of them first, since they may need each other.
    Bundle Add(BundleInfo info)
    {
        var added = Catalogue.WithDependencies(info).Where(needed => !_bundles.ContainsKey(needed.Name)).Select(needed => new Bundle(this, needed)).ToArray();
        foreach (var bundle in added)
            _bundles.Add(bundle.Name, bundle);
        foreach (var bundle in added)
            bundle.Needs = [.. Catalogue.WithDependencies(bundle.Info).Select(needed => _bundles.GetValueOrDefault(needed.Name)).OfType<Bundle>()];
        return _bundles[info.Name];
    }

    void SetOutdatedAside()
    {
        var replaced = _bundles.Values.Where(bundle => !IsCurrent(bundle)).ToHashSet();
        var outdated = _bundles.Values.Where(bundle => bundle.Needs.Any(replaced.Contains)).ToArray();
        foreach (var bundle in outdated)
            _bundles.Remove(bundle.Name);
        _outdated.AddRange(outdated);
    }

    bool IsCurrent(Bundle bundle) =>
        Catalogue.FindBundle(bundle.Name)?.Hash == bundle.Info.Hash && (!bundle.IsOpen || Locate(bundle.Info) == bundle.Path);

    // Once a frame, so that what is given up and asked for again in the same one stays open.
    void CloseUnheld()
    {
        // A worker that loads at this moment isn't worth waiting for.
        if (!_hasUnheld || !Monitor.TryEnter(Gate))
            return;
        try
        {
            _hasUnheld = false;
            Close(static bundle => bundle.Holders == 0);
        }
        finally
        {
            Monitor.Exit(Gate);
        }
    }

    void Close(Func<Bundle, bool> condition)
    {
        foreach (var bundle in _bundles.Values.Concat(_outdated).Where(condition).ToArray())
        {
            if (!_outdated.Remove(bundle))
                _bundles.Remove(bundle.Name);
            bundle.Close();
        }
    }
}
