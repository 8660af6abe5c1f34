using Newtonsoft.Json;

namespace Runtime;

/// <summary>Data sets that lie beside the database as JSON: each an object whose members are the records.</summary>
public sealed class DataSource
{
    readonly Dictionary<string, object> _sources = [];

    public static DataSource Instance => App.Current.State<DataSource>();

    /// <summary>The records in their order, read once; none when there is no such file.</summary>
    public IReadOnlyList<T> GetData<T>(string name)
    {
        if (!_sources.TryGetValue(name, out var records))
            _sources[name] = records = Read<T>(PathHelper.FullPathForFileName("Settings/" + name));
        return (IReadOnlyList<T>)records;
    }

    /// <summary>Lets everything be read again.</summary>
    public void Close() => _sources.Clear();

    static T[] Read<T>(string? path) =>
        path != null && JsonConvert.DeserializeObject<Dictionary<string, T>>(File.ReadAllText(path)) is { } records ? [.. records.Values] : [];
}
