namespace Runtime;

public static partial class GameUtil
{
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
