/*
 * Holds the room kept free at four edges and sums it up per axis, where vertical layouts begin at
 * the top.
 */
namespace Engine;

/// <summary>Room kept free along the edges.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public static Padding All(float width) => new(width, width, width, width);

    internal float Before(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? Left : Top;
    internal float Along(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? Left + Right : Top + Bottom;
}
