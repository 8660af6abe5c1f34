using System.Security.Cryptography;

namespace Engine;

/// <summary>
/// The content that lies on the server: how much of it is missing, fetching and forgetting it, and a newer catalogue
/// when there is one. Keys are addresses, labels or names of bundles.
/// </summary>
public sealed class Downloads
{
    internal const string CatalogueFile = "catalogue.bundle";

    readonly App _app;
    readonly ContentSystem _content;
    readonly Dictionary<string, Transfer> _transfers = [];
    byte[]? _newCatalogue;

    internal Downloads(App app, ContentSystem content) => (_app, _content) = (app, content);

    string Folder => Path.Combine(_app.Options.DataFolder, "content");
    string PackedCatalogue => _content.Places(CatalogueFile).FirstOrDefault(File.Exists, "");

    /// <summary>Bytes still to fetch; null when nothing goes by this key.</summary>
    public long? SizeOf(string key)
    {
        var bundles = _content.Catalogue.BundlesFor(key);
        return bundles.Count == 0 ? null : bundles.Where(IsMissing).Sum(bundle => bundle.Size);
    }

    /// <summary>Fetches everything behind the keys that is not on the device.</summary>
    public Download Fetch(params ReadOnlySpan<string> keys)
    {
        var bundles = new HashSet<BundleInfo>();
        KeyNotFoundException? unknown = null;
        foreach (var key in keys)
        {
            var found = _content.Catalogue.BundlesFor(key);
            bundles.UnionWith(found);
            if (found.Count > 0)
                continue;
            unknown = new($"There is no content that goes by '{key}'.");
            Journal.Error(unknown.Message);
        }
        return new(bundles.Where(IsMissing).Select(Bring), unknown);
    }

    /// <summary>Removes what was fetched for a key; what came with the program stays. False when nothing goes by it.</summary>
    public bool Clear(string key)
    {
        var bundles = _content.Catalogue.BundlesFor(key);
        foreach (var bundle in bundles)
            Remove(bundle);
        return bundles.Count > 0;
    }

    /// <summary>Asks the server for a newer catalogue. It is used once <see cref="Update"/> is called.</summary>
    public async Task<bool> CheckForUpdate()
    {
        if (!_content.Server.Exists || PackedCatalogue.Length == 0)
            return false;
        try
        {
            var current = File.Exists(FetchedCatalogue()) ? FetchedCatalogue() : PackedCatalogue;
            var offered = await _app.MainThread.Work(() => _content.Server.ReadAll(CatalogueFile));
            _newCatalogue = offered.AsSpan().SequenceEqual(File.ReadAllBytes(current)) ? null : offered;
        }
        catch (Exception exception) when (exception is IOException or HttpRequestException or OperationCanceledException)
        {
            Journal.Error($"The server's catalogue can't be read: {exception.Message}.");
        }
        return _newCatalogue != null;
    }

    /// <summary>Goes over to the newer catalogue. Whoever holds something older keeps it.</summary>
    public bool Update()
    {
        if (_newCatalogue is not { } data)
            return false;
        _newCatalogue = null;
        Directory.CreateDirectory(Folder);
        var (target, part) = (FetchedCatalogue(), FetchedCatalogue() + ".part");
        File.WriteAllBytes(part, data);
        if (TryRead(part) is not { } catalogue)
            return false;
        WholeFile.Place(part, target);
        _content.Catalogue = catalogue;
        RemoveOutdated();
        return true;
    }

    /// <summary>Removes the fetched files of which the catalogue knows nothing any more.</summary>
    public void RemoveOutdated()
    {
        if (!Directory.Exists(Folder))
            return;
        var current = _content.Catalogue.Bundles.Select(bundle => bundle.File).Append(Path.GetFileName(FetchedCatalogue())).ToHashSet();
        foreach (var path in Directory.GetFiles(Folder))
            if (BundleFile.IsNameOfOne(path) && !current.Contains(Path.GetFileName(path)))
                File.Delete(path);
    }

    internal Catalogue ReadCatalogue() =>
        _content.Places(CatalogueFile).Prepend(FetchedCatalogue()).Where(File.Exists).Select(TryRead).FirstOrDefault(read => read != null) ?? new();

    /// <summary>The fetched file. One that lost its end, say when the power went, counts as missing.</summary>
    internal string? Locate(BundleInfo bundle)
    {
        var file = new FileInfo(PathOf(bundle));
        return file.Exists && file.Length == bundle.Size ? file.FullName : null;
    }

    internal void Remove(BundleInfo bundle)
    {
        if (File.Exists(PathOf(bundle)))
            File.Delete(PathOf(bundle));
    }

    string PathOf(BundleInfo bundle) => Path.Combine(Folder, bundle.File);

    bool IsMissing(BundleInfo bundle) => _content.Locate(bundle) == null;

    // One transfer serves all who wait for the same file.
    Transfer Bring(BundleInfo bundle)
    {
        if (!_transfers.TryGetValue(bundle.File, out var transfer) || transfer.Task.IsCompleted)
            _transfers[bundle.File] = transfer = new(bundle, _content.Server, PathOf(bundle));
        return transfer;
    }

    // Named after the catalogue that it replaces: when the program itself is renewed, its own counts again.
    string FetchedCatalogue()
    {
        if (!Directory.Exists(Folder) || !File.Exists(PackedCatalogue))
            return "";
        var packed = Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(PackedCatalogue)), 0, 8);
        return Path.Combine(Folder, $"{packed}-{CatalogueFile}");
    }

    internal static Catalogue? TryRead(string path)
    {
        var catalogue = Bundle.ReadAlone<Catalogue>(path, "catalogue");
        if (catalogue is not { IsSound: false })
            return catalogue;
        Journal.Error($"{path} holds no sound catalogue.");
        return null;
    }
}
