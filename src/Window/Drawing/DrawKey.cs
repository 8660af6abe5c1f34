namespace Window.Drawing;

/// <summary>The place of a thing in the drawing order; things that are equal in all keep the order in which they came.</summary>
readonly record struct DrawKey(long Order, float Distance, int Number, long Inner = 0, float InnerDistance = 0) : IComparable<DrawKey>
{
    /// <summary>The place of batches among materials.</summary>
    public const int BatchOrder = 3000;

    public static DrawKey Solid(int order, float distance, int number) => new(order, distance, number);

    public static DrawKey SeeThrough(int sortingOrder, int order, float distance, int number) =>
        new(Join(sortingOrder, order), -distance, number);

    /// <summary>What canvases hold lies with them, whatever its own distance: solid things, then the canvas, then what lies over it.</summary>
    /// <param name="distance">That of the outermost canvas.</param>
    /// <param name="level">How many canvases it lies over.</param>
    public static DrawKey InCanvas(int sortingOrder, float distance, int level, bool isSolid, int order, float ownDistance, int number) =>
        new(Join(sortingOrder, BatchOrder), -distance, number, Join(level * 2 + (isSolid ? 0 : 1), order), isSolid ? ownDistance : -ownDistance);

    public int CompareTo(DrawKey other)
    {
        if (Order != other.Order)
            return Order < other.Order ? -1 : 1;
        if (Distance != other.Distance)
            return Distance < other.Distance ? -1 : 1;
        if (Inner != other.Inner)
            return Inner < other.Inner ? -1 : 1;
        if (InnerDistance != other.InnerDistance)
            return InnerDistance < other.InnerDistance ? -1 : 1;
        return Number - other.Number;
    }

    static long Join(int first, int second) => (long)first << 32 | (uint)(second - int.MinValue);
}
