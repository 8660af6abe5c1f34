/*
 * Merges the size wishes of the enabled ILayoutSize components on one rectangle: the highest
 * priority wins, and among equals the largest value.
 */
namespace Engine;

/// <summary>What all components of one rectangle together say about its size.</summary>
public static class Wishes
{
    public static float Minimum(RectTransform rect, LayoutAxis axis) => Find(rect, axis, static (size, axis) => size.Minimum(axis));

    /// <summary>
    /// The two values may come from different components, so the preferred size is raised to the
    /// minimum.
    /// </summary>
    public static float Preferred(RectTransform rect, LayoutAxis axis) =>
        Math.Max(Minimum(rect, axis), Find(rect, axis, static (size, axis) => size.Preferred(axis)));

    public static float Flexible(RectTransform rect, LayoutAxis axis) => Find(rect, axis, static (size, axis) => size.Flexible(axis));

    static float Find(RectTransform rect, LayoutAxis axis, Func<ILayoutSize, LayoutAxis, float> wish)
    {
        var (best, priority) = (0f, int.MinValue);
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSize size || !components[i].Enabled || size.Priority < priority)
                continue;
            var value = wish(size, axis);
            // A negative value counts as no answer and leaves the priority alone: 50 at priority 0
            // survives -1 at priority 1.
            if (value < 0)
                continue;
            best = size.Priority > priority ? value : Math.Max(best, value);
            priority = size.Priority;
        }
        return best;
    }
}
