namespace Engine;

/// <summary>The list of all content: bundles with their files, and addresses with their labels.</summary>
public sealed class Catalogue : Asset
{
    [Authored] internal List<BundleInfo> _bundles = [];
    [Authored] internal List<AssetAddress> _addresses = [];

    Dictionary<string, BundleInfo>? _bundlesByName;
    ILookup<string, BundleInfo>? _variants;
    Dictionary<string, AssetAddress>? _byAddress;
    ILookup<string, AssetAddress>? _byLabel;

    public IReadOnlyList<BundleInfo> Bundles => _bundles;
    public IReadOnlyList<AssetAddress> Addresses => _addresses;

    public BundleInfo? FindBundle(string name)
    {
        _bundlesByName ??= _bundles.ToDictionary(bundle => bundle.Name, StringComparer.OrdinalIgnoreCase);
        return _bundlesByName.GetValueOrDefault(name);
    }

    /// <summary>The bundles that stand in for each other under this name.</summary>
    public IEnumerable<BundleInfo> VariantsOf(string family)
    {
        _variants ??= _bundles.Where(bundle => bundle.Variant.Length > 0).ToLookup(bundle => bundle.Family, StringComparer.OrdinalIgnoreCase);
        return _variants[family];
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
    public IReadOnlyList<BundleInfo> BundlesFor(string key) => [.. HoldersOf(key).SelectMany(WithDependencies).Distinct()];

    /// <summary>The same without what they need.</summary>
    public IEnumerable<BundleInfo> HoldersOf(string key)
    {
        IEnumerable<string> names = Find(key) is { } entry ? [entry.Bundle]
            : FindBundle(key) != null ? [key]
            : WithLabel(key).Select(labelled => labelled.Bundle);
        return names.Select(FindBundle).OfType<BundleInfo>().Distinct();
    }

    /// <summary>A catalogue comes from outside: nothing in it may be missing, doubled or point out of the folder of content.</summary>
    internal bool IsSound =>
        _bundles.All(bundle => bundle is { Name: not null, File.Length: > 0, Dependencies: not null, Assets: not null }
            && bundle.File == Path.GetFileName(bundle.File))
        && _bundles.DistinctBy(bundle => bundle.Name, StringComparer.OrdinalIgnoreCase).Count() == _bundles.Count
        && _bundles.SelectMany(bundle => bundle.Dependencies).All(name => FindBundle(name) != null)
        && _addresses.All(entry => entry is { Address: not null, Bundle: not null, Name: not null, Labels: not null })
        && _addresses.DistinctBy(entry => entry.Address).Count() == _addresses.Count;

    internal IEnumerable<BundleInfo> WithDependencies(BundleInfo bundle) =>
        bundle.Dependencies.Select(FindBundle).OfType<BundleInfo>().Prepend(bundle);
}
