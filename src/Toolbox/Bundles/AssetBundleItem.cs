namespace Toolbox;

/// <summary>A thing in the catalogue of <see cref="AssetBundleMgrV2"/>.</summary>
/// <param name="Id">Its place in the catalogue, by which others refer to it.</param>
/// <param name="LoadPath">By which it is asked for.</param>
/// <param name="AssetType">Its place among the types that the catalogue knows.</param>
/// <param name="DependAssetIds">Things whose bundles it needs.</param>
public sealed record AssetBundleItem(int Id, string? LoadPath, string AssetBundlePath, int AssetType, int[]? DependAssetIds);
