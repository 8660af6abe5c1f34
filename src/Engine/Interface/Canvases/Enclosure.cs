/*
 * Finds the canvas, group and mask that govern a place by starting from its parent's answer and
 * letting the place's own components override it.
 */
namespace Engine;

/// <summary>The nearest parts of the interface at or above a place that act on all in them.</summary>
sealed record Enclosure(Canvas? Canvas, CanvasGroup? Group, Mask? Mask)
{
    static readonly Enclosure s_open = new(null, null, null);

    public static Enclosure Of(Transform place)
    {
        var outer = place.Parent?.Enclosure ?? s_open;
        var (canvas, group, mask) = (outer.Canvas, outer.Group, outer.Mask);
        var components = place.Object.Components;
        // Disabled components count too, which is why Mask tests Enabled itself; of two of one
        // kind the later wins.
        for (var i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case Canvas found:
                    canvas = found;
                    break;
                case CanvasGroup found:
                    group = found;
                    break;
                case Mask found:
                    mask = found;
                    break;
            }
        // A place that adds nothing shares its parent's object instead of allocating an equal one.
        return canvas == outer.Canvas && group == outer.Group && mask == outer.Mask ? outer : new(canvas, group, mask);
    }
}
