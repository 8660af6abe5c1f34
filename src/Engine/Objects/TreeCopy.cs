/*
 * Copies an object tree while it is dormant, and only then brings it into a scene. MakeDormant
 * first makes the nodes and components, noting each copy in the Twin of its source, then fills in
 * the fields through those Twins. Of puts the result below a parent or into the active scene,
 * while IntoScene brings in only the root's children, as roots themselves.
 */
using Engine.Storage;

namespace Engine;

/// <summary>Copies trees of objects. Fields are copied by the same shapes that store and load them.</summary>
static class TreeCopy
{
    public static SceneObject Of(SceneObject source, Transform? parent, bool keepWorld)
    {
        var copy = MakeDormant(source);
        // The copy has no parent yet, so this sets its world place directly, and SetParent then
        // keeps it.
        if (keepWorld)
            PlaceLike(source.Transform, copy.Transform, parent);
        if (parent != null)
            copy.Transform.SetParent(parent, keepWorld);
        else
            SceneObject.EnterTogether([copy], App.Current.Scenes.Active);
        return copy;
    }

    public static void IntoScene(SceneObject root, Scene scene)
    {
        var copy = MakeDormant(root);
        // Taken into an array first, because SetParent removes each child from the list being
        // walked.
        var roots = copy.Transform.Children.Select(child => child.Object).ToArray();
        foreach (var item in roots)
            item.Transform.SetParent(null, keepWorld: false);
        SceneObject.EnterTogether(roots, scene);
    }

    /// <summary>
    /// A rectangle's size is freed from the new parent's stretch: 300 wide, with anchors from 0 to
    /// 1 below a parent 200 wide, gives a SizeDelta of 100.
    /// </summary>
    static void PlaceLike(Transform source, Transform copy, Transform? parent)
    {
        // One that stretched with its parent would take on the size of another.
        if (copy is RectTransform rect && source.Parent is RectTransform)
            rect.SizeDelta = ((RectTransform)source).Size - ((parent as RectTransform)?.Size ?? Vector2.Zero) * (rect.AnchorMax - rect.AnchorMin);
        copy.PlaceInWorld(source.Position, source.Rotation, source.WorldScale);
    }

    static SceneObject MakeDormant(SceneObject source)
    {
        try
        {
            var copy = CopyNodes(source);
            CopyFields(source);
            return copy;
        }
        finally
        {
            // Twins are noted on the source itself, so they are cleared even when copying throws.
            ForgetTwins(source);
        }
    }

    static SceneObject CopyNodes(SceneObject source)
    {
        var transform = (Transform)ComponentShape.Of(source.Transform.GetType()).Make();
        var copy = SceneObject.Dormant(source.Name, transform);
        copy.Layer = source.Layer;
        copy.SetActiveSelfQuietly(source.IsActiveSelf);
        source.Twin = copy;
        source.Transform.Twin = transform;
        // Starts at 1 because the transform was already made above and handed to Dormant.
        for (var i = 1; i < source.Components.Count; i++)
        {
            var original = source.Components[i];
            var component = original.Shape.Make();
            copy.Adopt(component);
            original.Twin = component;
        }
        foreach (var child in source.Transform.Children)
            if (!child.Object.IsDestroyed)
                CopyNodes(child.Object).Transform.SetParent(transform, keepWorld: false);
        return copy;
    }

    static void CopyFields(SceneObject source)
    {
        foreach (var original in source.Components)
        {
            var copy = (Component)original.Twin!;
            RecordShape.Of(original.GetType()).CopyFields(original, copy);
            copy.SetEnabledQuietly(original.Enabled);
        }
        // Must skip the same children as CopyNodes, since those have no Twin to fill.
        foreach (var child in source.Transform.Children)
            if (!child.Object.IsDestroyed)
                CopyFields(child.Object);
    }

    static void ForgetTwins(SceneObject source)
    {
        source.Twin = null;
        foreach (var component in source.Components)
            component.Twin = null;
        foreach (var child in source.Transform.Children)
            ForgetTwins(child.Object);
    }
}
