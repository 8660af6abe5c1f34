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

    static Vector2 SideOf(RedDotPos corner) => corner switch
    {
        RedDotPos.TopRight => new(1, 1),
        RedDotPos.TopLeft => new(-1, 1),
        RedDotPos.BottomRight => new(1, -1),
        RedDotPos.BottomLeft => new(-1, -1),
        _ => Vector2.Zero,
    };
}
