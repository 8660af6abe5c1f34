namespace Content;

/// <summary>
/// A bundle in the making. Only what the game asks for by name is added; what that refers to comes along by itself.
/// </summary>
internal sealed class BundleDraft(string name, bool isOnServer)
{
    readonly List<AssetAddress> _addresses = [];

    public string Name => name;

    /// <summary>Left out of the program's folder, to be downloaded when it is needed.</summary>
    public bool IsOnServer => isOnServer;

    public IReadOnlyList<AssetAddress> Addresses => _addresses;

    internal Dictionary<string, Asset> Assets { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="address">A text by which the game finds it without naming the bundle.</param>
    /// <param name="labels">Groups of addresses that are downloaded together.</param>
    public T Add<T>(string assetName, T asset, string address = "", params string[] labels) where T : Asset
    {
        if (assetName.Contains('/', StringComparison.Ordinal))
            throw new ArgumentException($"'{assetName}' of bundle '{name}' can't be told from its path.");
        if (!Assets.TryAdd(assetName, asset))
            throw new ArgumentException($"Bundle '{name}' has two assets named '{assetName}'.");
        if (address.Length > 0)
            _addresses.Add(new(address, name, assetName, labels));
        return asset;
    }

    public Template AddTemplate(string assetName, SceneObject root, string address = "", params string[] labels) =>
        Add(assetName, root.Template ?? new Template(assetName, root), address, labels);

    public Template AddScene(string scene, params ReadOnlySpan<SceneObject> roots)
    {
        var root = SceneObject.Dormant(scene);
        foreach (var item in roots)
            item.Transform.SetParent(root.Transform, keepWorld: false);
        return AddTemplate(scene, root, ContentSystem.SceneAddress(scene));
    }
}
