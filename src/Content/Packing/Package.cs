using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Storage;
using Newtonsoft.Json;
using Runtime;

namespace Content;

/// <summary>All bundles that are being made, and the files they become.</summary>
internal sealed class Package
{
    /// <summary>Raised with each release of the program; the back end sends players of older ones to the new one.</summary>
    const int ContentVersion = 2;

    readonly List<BundleDraft> _drafts = [];
    readonly Dictionary<string, byte[]> _files = [];

    /// <summary>The draft of this name, made at its first mention.</summary>
    /// <param name="onServer">Left out of the program's folder, to be downloaded when it is needed.</param>
    public BundleDraft Bundle(string name, bool onServer = false)
    {
        var draft = _drafts.Find(known => known.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (draft == null)
            _drafts.Add(draft = new(name, onServer));
        return draft;
    }

    /// <summary>Lays a plain file beside the bundles, for readers who need one on the disk.</summary>
    public void AddFile(string path, byte[] data) => _files.Add(path, data);

    /// <summary>Writes what changed, and the catalogue last.</summary>
    /// <param name="ready">Bundles packed before, to which the new ones refer.</param>
    public Catalogue Write(string folder, string serverFolder, params IEnumerable<BundleInfo> ready)
    {
        var writer = new BundleWriter(_drafts);
        var written = _drafts.Select(draft => (Draft: draft, Result: writer.Write(draft))).ToArray();
        var needs = written.ToDictionary(item => item.Draft.Name, item => item.Result.Needs, StringComparer.OrdinalIgnoreCase);
        foreach (var info in ready)
            needs.Add(info.Name, [.. info.Dependencies]);

        var catalogue = new Catalogue { _bundles = [.. ready] };
        foreach (var (draft, file, info) in written.AsParallel().AsOrdered().Select(item => Finish(item.Draft, item.Result.Entries, AllNeeds(item.Draft.Name, needs))))
        {
            if (!draft.IsOnServer && _drafts.Find(other => other.IsOnServer && info.Dependencies.Contains(other.Name)) is { } missing)
                throw new InvalidOperationException($"'{draft.Name}' comes with the program, but needs '{missing.Name}', which has to be downloaded.");
            var (home, other) = draft.IsOnServer ? (serverFolder, folder) : (folder, serverFolder);
            Place(Path.Combine(home, info.File), () => file);
            // It may have lain there before.
            if (home != other && File.Exists(Path.Combine(other, info.File)))
                File.Delete(Path.Combine(other, info.File));
            catalogue._bundles.Add(info);
            catalogue._addresses.AddRange(draft.Addresses);
        }
        if (!catalogue.IsSound)
            throw new InvalidOperationException($"Two assets have the same address: {TwiceUsed(catalogue)}");
        var catalogueFile = BundleFile.Write([("catalogue", KnownTypes.NameOf(typeof(Catalogue)), AssetStore.Write(catalogue, _ => default))]);
        var files = new Dictionary<string, byte[]>(_files)
        {
            [BuildInfo.FileName] = PathLists.BuildInfo(catalogue),
            [Manifest.BundleName] = PathLists.Manifest(catalogue),
        };
        foreach (var (path, file) in files)
            ReplaceIfChanged(Path.Combine(folder, path), file);
        if (_files.Count > 0)
            ReplaceIfChanged(Path.Combine(folder, ResManifest.FileName), DescribeFiles(catalogue, files, catalogueFile));
        foreach (var place in new[] { serverFolder, folder })
        {
            Directory.CreateDirectory(place);
            Replace(Path.Combine(place, Downloads.CatalogueFile), catalogueFile);
        }
        return catalogue;
    }

    /// <summary>What an update of the content is compared with: all that comes with the program, by the paths that updates have.</summary>
    byte[] DescribeFiles(Catalogue catalogue, Dictionary<string, byte[]> plainFiles, byte[] catalogueFile)
    {
        var files = plainFiles.Append(new(PathHelper.AssetBundlePath + Downloads.CatalogueFile, catalogueFile))
            .Select(static file => (Path: file.Key, Hash: HashOf(file.Value), Size: (long)file.Value.Length))
            .Concat(catalogue.Bundles.Where(IsInProgram).Select(static bundle => (Path: PathHelper.AssetBundlePath + bundle.File, bundle.Hash, bundle.Size)))
            .ToDictionary(static file => file.Path, static file => new { hash = file.Hash, size = file.Size.ToString(CultureInfo.InvariantCulture) });
        return Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new { version = ContentVersion, files }, Formatting.Indented));
    }

    bool IsInProgram(BundleInfo bundle) => _drafts.Find(draft => draft.Name == bundle.Name) is not { IsOnServer: true };

    static string HashOf(byte[] file) => Convert.ToHexString(SHA256.HashData(file));

    static (BundleDraft Draft, byte[] File, BundleInfo Info) Finish(BundleDraft draft, List<(string, string, byte[])> entries, string[] dependencies)
    {
        var file = BundleFile.Write(entries, BundleFile.StudioMark);
        var hash = HashOf(file);
        var plainName = string.Concat(draft.Name.Select(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '.' ? letter : '_'));
        return (draft, file, new()
        {
            Name = draft.Name,
            File = $"{plainName}-{hash[..12]}{BundleFile.Marked}",
            Size = file.Length,
            Hash = hash,
            Dependencies = dependencies,
            Assets = [.. draft.Assets.Keys],
        });
    }

    static string[] AllNeeds(string bundle, Dictionary<string, HashSet<string>> needs)
    {
        var all = new List<string> { bundle };
        for (var i = 0; i < all.Count; i++)
            all.AddRange(needs[all[i]].Where(name => !all.Contains(name, StringComparer.OrdinalIgnoreCase)).ToArray());
        return [.. all.Skip(1)];
    }

    /// <summary>Lays a file into its place in one move. One that carries the hash of its content in its name never changes.</summary>
    public static void Place(string path, Func<byte[]> data)
    {
        if (File.Exists(path))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Replace(path, data());
    }

    static void ReplaceIfChanged(string path, byte[] data)
    {
        if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(data))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Replace(path, data);
    }

    public static void Replace(string path, byte[] data)
    {
        var part = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(part, data);
        File.Move(part, path, overwrite: true);
    }

    static string TwiceUsed(Catalogue catalogue) =>
        string.Join(", ", catalogue.Addresses.GroupBy(entry => entry.Address).Where(group => group.Count() > 1).Select(group => group.Key));
}
