namespace Engine;

/// <summary>The list of all content: bundles with their files, and addresses with their labels.</summary>
public sealed class Catalogue : Asset
{
    [Authored] internal List<BundleInfo> _bundles = [];
    [Authored] internal List<AssetAddress> _addresses = [];

    Dictionary<string, BundleInfo>? _bundlesByName;
    Dictionary<string, AssetAddress>? _byAddress;
    ILookup<string, AssetAddress>? _byLabel;

    public IReadOnlyList<BundleInfo> Bundles => _bundles;
    public IReadOnlyList<AssetAddress> Addresses => _addresses;

    public BundleInfo? FindBundle(string name)
    {
        _bundlesByName ??= _bundles.ToDictionary(bundle => bundle.Name, StringComparer.OrdinalIgnoreCase);
        return _bundlesByName.GetValueOrDefault(name);
    }

    public AssetAddress? Find(string address)
    {
        _byAddress ??= _addresses.ToDictionary(entry => entry.Address);
        return _byAddress.GetValueOrDefault(address);
    }

    public IEnumerable<AssetAddress> WithLabel(string label)
    {
        _byLabel ??= _addresses
            .SelectMany(entry => entry.Labels.Select(own => (Label: own, Entry: entry)))
            .ToLookup(pair => pair.Label, pair => pair.Entry);
        return _byLabel[label];
    }

    /// <summary>The bundles behind an address, a label or a bundle's name, with all that they need; none for an unknown one.</summary>
    public IReadOnlyList<BundleInfo> BundlesFor(string key)
    {
        IEnumerable<string> names = Find(key) is { } entry ? [entry.Bundle]
            : FindBundle(key) != null ? [key]
            : WithLabel(key).Select(labelled => labelled.Bundle);
        return [.. names.Select(FindBundle).OfType<BundleInfo>().SelectMany(WithDependencies).Distinct()];
    }

    /// <summary>A catalogue comes from outside: its files must lie in the folder of content, its names be distinct.</summary>
    internal bool IsSound =>
        _bundles.All(bundle => bundle.File == Path.GetFileName(bundle.File) && bundle is { Dependencies: not null, Assets: not null })
        && _bundles.DistinctBy(bundle => bundle.Name, StringComparer.OrdinalIgnoreCase).Count() == _bundles.Count
        && _addresses.DistinctBy(entry => entry.Address).Count() == _addresses.Count;

    internal IEnumerable<BundleInfo> WithDependencies(BundleInfo bundle) =>
        bundle.Dependencies.Select(FindBundle).OfType<BundleInfo>().Prepend(bundle);
}
