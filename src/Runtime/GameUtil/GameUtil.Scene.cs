namespace Runtime;

public static partial class GameUtil
{
    /// <summary>Shows a packed thing in the middle of a layer of the interface; null when there is none.</summary>
    public static SceneObject? ShowInUIRoot(string assetName, string bundleName, UILayer layer)
    {
        if (UIRoot2d.Instance is not { } root || AssetBundleManager.Create(assetName, bundleName, root.GetLayer(layer)) is not { } shown)
            return null;
        (shown.Transform.LocalPosition, shown.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        return shown;
    }

    /// <summary>A child by path, or else the first below, or the parent itself, of this name; inactive ones too.</summary>
    public static Transform? FindChild(Transform parent, string name)
    {
        return parent.Object.Find(name)?.Transform ?? Below(parent);

        Transform? Below(Transform node)
        {
            if (node.Object.Name == name)
                return node;
            foreach (var child in node.Children)
                if (Below(child) is { } found)
                    return found;
            return null;
        }
    }
}
