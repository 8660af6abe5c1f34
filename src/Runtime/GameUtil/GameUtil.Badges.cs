namespace Runtime;

public static partial class GameUtil
{
    /// <summary>The corner of a part of the interface where a badge sits.</summary>
    public enum RedDotPos { TopRight, TopLeft, BottomRight, BottomLeft, Center }

    /// <summary>Puts a copy of the badge on the target, unless one sits in that corner already.</summary>
    public static void AddRedDot(SceneObject template, RectTransform target, RedDotPos corner, Vector2 offset = default)
    {
        if (target.ChildNamed(corner.ToString()) != null)
            return;
        var dot = (RectTransform)template.Copy(target).Transform;
        dot.Name = corner.ToString();
        dot.LocalScale = Vector3.One;
        var place = (target.Size - dot.Size) / 2 * SideOf(corner) + offset;
        dot.LocalPosition = new(place, 0f);
    }

    /// <summary>Frees the corner at once for the next badge.</summary>
    public static void RemoveRedDot(RectTransform target, RedDotPos corner) =>
        target.ChildNamed(corner.ToString())?.Object.DestroyNow();

    /// <summary>Puts a packed badge on the object at a path of the scene, like "lobby/gifts", unless one of this name hangs there.</summary>
    public static void Add3dUiRedDot(string source, string parentPoint, string name)
    {
        if (ObjectAt(parentPoint) is { } parent && parent.Transform.ChildNamed(name) == null)
            Add2dUiRedDot(source, parent, name);
    }

    public static void Add2dUiRedDot(string source, SceneObject? parentPoint, string name)
    {
        if (parentPoint.Exists() && AssetBundleManager.Create(source, name, parentPoint.Transform) is { } dot)
            dot.Name = name;
    }

    /// <summary>Takes the badge of this name away; whatever else hangs there stays.</summary>
    public static void RemoveRedDot(string parentPoint, string name) =>
        ObjectAt(parentPoint)?.Transform.ChildNamed(name)?.Object.DestroyNow();

    static SceneObject? ObjectAt(string path)
    {
        var (root, below) = path.Split('/', 2) is [var first, var rest] ? (first, rest) : (path, "");
        var found = App.Current.Scenes.FindObject(root)?.Find(below);
        if (found == null)
            Log.Error("找不到节点: " + path);
        return found;
    }

    static Vector2 SideOf(RedDotPos corner) => corner switch
    {
        RedDotPos.TopRight => new(1, 1),
        RedDotPos.TopLeft => new(-1, 1),
        RedDotPos.BottomRight => new(1, -1),
        RedDotPos.BottomLeft => new(-1, -1),
        _ => Vector2.Zero,
    };
}
