namespace Window.Drawing;

/// <summary>The place of a thing in the drawing order; things that are equal in all keep the order in which they came.</summary>
readonly record struct DrawKey(long Order, float Distance, int Number) : IComparable<DrawKey>
{
    public static DrawKey Solid(int order, float distance, int number) => new(order, distance, number);

    public static DrawKey SeeThrough(int sortingOrder, int order, float distance, int number) =>
        new((long)sortingOrder << 32 | (uint)(order - int.MinValue), -distance, number);

    public int CompareTo(DrawKey other)
    {
        if (Order != other.Order)
            return Order < other.Order ? -1 : 1;
        if (Distance != other.Distance)
            return Distance < other.Distance ? -1 : 1;
        return Number - other.Number;
    }
}
