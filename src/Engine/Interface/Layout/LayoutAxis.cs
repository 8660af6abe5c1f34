/*
 * Lets one layout routine serve width and height by reading or replacing a vector's part by axis.
 */
namespace Engine;

public enum LayoutAxis { Horizontal, Vertical }

static class AxisParts
{
    public static float On(this Vector2 vector, LayoutAxis axis) => axis == LayoutAxis.Horizontal ? vector.X : vector.Y;

    public static Vector2 With(this Vector2 vector, LayoutAxis axis, float value) =>
        axis == LayoutAxis.Horizontal ? vector with { X = value } : vector with { Y = value };
}
