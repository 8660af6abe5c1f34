namespace Kit;

public static partial class VireoUtil
{
    /// <summary>False also for an empty list.</summary>
    public static bool IsValid(IReadOnlyCollection<Text?>? texts) => texts is { Count: > 0 } && texts.All(text => text.Exists());

    public static void StretchToFillParent(RectTransform rect)
    {
        rect.SetAnchors(Vector2.Zero, Vector2.One);
        rect.SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>Arranges a node and all that lay it out at once, so that nothing is seen to jump.</summary>
    public static void ForceRebuildLayoutAggressivelyUpward(Transform child)
    {
        if (child is not RectTransform place)
            return;
        for (Transform? node = place; node != null; node = node.Parent)
            if (node is RectTransform outer && outer.Object.Get<LayoutGroup>() != null)
                place = outer;
        place.RebuildLayout();
    }

    /// <summary>Arranges all below a node at once; the engine begins with the innermost by itself.</summary>
    public static void ForceRebuildLayoutAggressivelyDownward(Transform root) => (root as RectTransform)?.RebuildLayout();

    /// <summary>Where a point of the world is seen on a canvas, from the canvas's centre.</summary>
    public static Vector3 ConvertWorldPositionToUIPosition(RectTransform canvasRect, Vector3 worldPoint, Camera? camera = null)
    {
        var seen = (camera.OrNull() ?? Camera.Main)!.WorldToViewport(worldPoint);
        return new((seen.X - 0.5f) * canvasRect.Width, (seen.Y - 0.5f) * canvasRect.Height, 0f);
    }

    /// <summary>Where the middle of a mesh would lie in the world if its node weren't scaled.</summary>
    public static Vector3 GetCenterPoint(MeshRenderer mesh) =>
        mesh.Transform.Point(mesh.Mesh!.Bounds.Center / mesh.Transform.LocalScale);

    public static Vector3 GetMeshScale(MeshRenderer mesh) => mesh.Mesh!.Bounds.Size * mesh.Transform.LocalScale.X;

    public static bool LayerExist(string name) => Layers.Find(name) >= 0;

    /// <summary>Whether any part of the program that has run so far declares a type there.</summary>
    public static bool IsNamespaceExist(string name) =>
        AppDomain.CurrentDomain.GetAssemblies().Any(module => module.GetTypes().Any(type => type.Namespace == name));

    /// <summary>Shows nothing and never calls back: videos are the game's own.</summary>
    public static void TryToShowRV(string placementName, Action<bool> callback) { }
}
