namespace Runtime;

/// <summary>
/// Which bundle holds what lies at a path. It's a text: a line with a colon begins a bundle, those below it are its paths.
/// </summary>
public sealed class Manifest
{
    public const string BundleName = "manifest.zyn";
    public const string FileName = "Manifest.txt";

    readonly Dictionary<string, string> _bundles = [];
    readonly Dictionary<string, List<string>> _assets = [];

    public static Manifest Load(TextReader text)
    {
        var manifest = new Manifest();
        var bundle = "";
        while (text.ReadLine() is { } line)
        {
            if (line.Length == 0)
                continue;
            if (line.IndexOf(':', StringComparison.Ordinal) is >= 0 and var end)
                manifest.Begin(bundle = line[..end]);
            else
                manifest.Add(bundle, line.TrimStart('\t'));
        }
        return manifest;
    }

    /// <summary>How its bundle calls what lies at a path.</summary>
    public static string GetAssetName(string assetPath) => assetPath[(assetPath.LastIndexOf('/') + 1)..];

    /// <summary>Empty when no bundle has it.</summary>
    public string GetBundleName(string assetPath) => _bundles.GetValueOrDefault(assetPath, "");

    public IReadOnlyList<string> GetBundleAssets(string bundle) => _assets.GetValueOrDefault(bundle, []);

    void Begin(string bundle)
    {
        if (!_assets.TryAdd(bundle, []))
            Log.Error("发现重复的包名字，需要检查：" + bundle);
    }

    void Add(string bundle, string path)
    {
        _bundles[path] = bundle;
        if (_assets.TryGetValue(bundle, out var paths))
            paths.Add(path);
    }
}
