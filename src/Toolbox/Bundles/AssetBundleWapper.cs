namespace Toolbox;

/// <summary>A bundle that <see cref="AssetBundleMgrV2"/> has opened.</summary>
sealed class AssetBundleWapper(Bundle bundle)
{
    public Bundle AssetBundle => bundle;

    /// <summary>How often it was wanted, less how often it was given up.</summary>
    public int UseCounter { get; set; }

    /// <summary>What lies at the path of this item: by the path's last part, unless it's alone here.</summary>
    public T? Load<T>(AssetBundleItem item, bool isInAtlas) where T : Asset =>
        isInAtlas ? bundle.Load<SpriteSet>(NameOf(item, isInAtlas))?.Find(LastPart(item)) as T : bundle.Load<T>(NameOf(item, isInAtlas));

    /// <summary>The pictures of the set that lies there, or in which the item lies; anything else is its own only part.</summary>
    public IReadOnlyList<T> LoadAll<T>(AssetBundleItem item, bool isInAtlas) where T : Asset => bundle.Load<Asset>(NameOf(item, isInAtlas)) switch
    {
        T whole => [whole],
        SpriteSet set => [.. set.Sprites.Values.OfType<T>()],
        _ => [],
    };

    string NameOf(AssetBundleItem item, bool isInAtlas) => bundle.Info.Assets switch
    {
        [var only] => only,
        [.., var last] when isInAtlas => last,
        _ => LastPart(item),
    };

    static string LastPart(AssetBundleItem item) => item.LoadPath![(item.LoadPath!.LastIndexOf('/') + 1)..];
}
