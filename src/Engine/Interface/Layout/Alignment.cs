namespace Engine;

/// <summary>Where something smaller lies in something larger, row by row from the upper left.</summary>
public enum Alignment { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

public static class AlignmentShares
{
    /// <summary>The share of the free room that lies before it: left of it, or above it.</summary>
    public static float Share(this Alignment alignment, LayoutAxis axis) =>
        (axis == LayoutAxis.Horizontal ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;
}
