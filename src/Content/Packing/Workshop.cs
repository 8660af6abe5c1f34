using System.Collections.Concurrent;
using Engine.Storage;

namespace Content;

/// <summary>What slow work brought forth, kept from build to build for those who ask for the same again: see <see cref="Recipe"/>.</summary>
internal sealed class Workshop : IDisposable
{
    const string FileName = "made.bundle";

    readonly ConcurrentDictionary<string, (string Name, string Type, byte[] Data)> _used = new();
    readonly ConcurrentDictionary<string, byte[]> _code = new();
    BundleFile? _before;
    string _sources = "";
    string _file = "";
    bool _hasNew;

    /// <summary>Only then is anything kept.</summary>
    public bool IsOpen => _file.Length > 0;

    /// <param name="sources">The folder of the code that makes things.</param>
    public void Open(string sources, string folder)
    {
        (_sources, _file) = (sources, Path.Combine(folder, FileName));
        try
        {
            _before = File.Exists(_file) ? new(_file) : null;
        }
        catch (IOException exception)
        {
            Journal.Warn($"Everything is made anew, since {_file} can't be read: {exception.Message}.");
        }
    }

    /// <summary>Changes with the code in a file or folder.</summary>
    public byte[] FingerprintOf(string code) => _code.GetOrAdd(code, static (path, sources) => SourceCode.Fingerprint(sources, path), _sources);

    public T? Find<T>(string key) where T : Asset
    {
        if (!_used.TryGetValue(key, out var kept))
        {
            if (_before == null || !_before.Entries.TryGetValue(key, out var entry))
                return null;
            _used[key] = kept = (entry.Name, entry.Type, _before.Read(entry));
        }
        return AssetStore.Read("", key, kept.Data, static (_, _) => null) as T;
    }

    public void Keep(string key, Asset made)
    {
        _used[key] = (key, KnownTypes.NameOf(made.GetType()), AssetStore.Write(made, static _ => default));
        _hasNew = true;
    }

    /// <summary>Lets go of what nobody asked for this time.</summary>
    public void Tidy()
    {
        if (_hasNew || _used.Count != _before?.Entries.Count)
            Package.Replace(_file, BundleFile.Write(_used.Values.OrderBy(kept => kept.Name, StringComparer.Ordinal)));
    }

    public void Dispose() => _before?.Dispose();
}
