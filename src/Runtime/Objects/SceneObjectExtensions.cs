namespace Runtime;

public static class SceneObjectExtensions
{
    /// <summary>Does nothing when the object is gone.</summary>
    public static void CustomSetActive(this SceneObject? item, bool value) => item.OrNull()?.SetActive(value);

    /// <summary>
    /// Moves a node below another: to the parent's own place, with its local place kept (<paramref name="copy"/>),
    /// or, with neither, where it stands in the world.
    /// </summary>
    public static void CustomSetParent(this Transform node, Transform? parent, bool reset = true, bool copy = false)
    {
        node.SetParent(parent, keepWorld: !reset && !copy);
        if (reset)
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public static T AddMissingComponent<T>(this SceneObject item) where T : Component, new() => item.GetOrAdd<T>();

    /// <summary>All plain objects of a kind that live on this object and on those below it.</summary>
    public static T[] GetHotFixComponentInChildren<T>(this SceneObject item) where T : MonoLikeEntity =>
        [.. item.GetAllInChildren<BehaviourBinder>().Select(static binder => binder.GetHotFixComponent<T>()).OfType<T>()];

    // Views are components; a template brings them along, and code may add more.
    public static T AddHotFixViewComponent<T>(this SceneObject item) where T : GameView, new() => item.Add<T>();
    public static T? GetHotFixViewComponent<T>(this SceneObject item) where T : GameView => item.Get<T>();

    public static void RemoveHotFixViewComponent(this SceneObject item, GameView view)
    {
        if (view.Object == item)
            view.Destroy();
    }

    public static void SetLayer(this SceneObject item, int layer, bool recursive = true)
    {
        if (recursive)
            item.SetLayers(layer);
        else
            item.Layer = layer;
    }
}
