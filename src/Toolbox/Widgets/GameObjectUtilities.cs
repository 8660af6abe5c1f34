namespace Toolbox;

public static class GameObjectUtilities
{
    /// <summary>Has cameras see the object and all below it by this layer.</summary>
    public static void SetGameLayerRecursive(this SceneObject item, int layer) => item.SetLayers(layer);

    public static void ClearChildren(this Transform target) => target.DestroyChildren();
}
