namespace Toolbox;

/// <summary>A bundle that <see cref="AssetBundleMgrV2"/> has opened.</summary>
sealed class AssetBundleWapper(Bundle bundle)
{
    public Bundle AssetBundle => bundle;

    /// <summary>How often it was wanted, less how often it was given up.</summary>
    public int UseCounter { get; set; }

    /// <summary>What lies at the path of this item: by the path's last part, unless it's alone here.</summary>
    public T? Load<T>(AssetBundleItem item, bool isInAtlas) where T : Asset
    {
        var name = item.LoadPath![(item.LoadPath!.LastIndexOf('/') + 1)..];
        var all = bundle.Info.Assets;
        return isInAtlas ? bundle.Load<SpriteSet>(all[^1])?.Find(name) as T : bundle.Load<T>(all is [var only] ? only : name);
    }
}
