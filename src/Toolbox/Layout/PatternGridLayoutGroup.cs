namespace Toolbox;

/// <summary>
/// A grid whose lines may differ in length, as a pattern for the number of children says. Each line is aligned by
/// itself; without a fitting pattern that holds for the last one.
/// </summary>
public sealed class PatternGridLayoutGroup : GridLayout
{
    [Authored] internal List<LayoutPattern> _layoutPatterns = [];

    LayoutPattern? _pattern;

    /// <summary>The way from line to line.</summary>
    LayoutAxis Across => StartAxis == LayoutAxis.Horizontal ? LayoutAxis.Vertical : LayoutAxis.Horizontal;

    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        _pattern = _layoutPatterns.Find(pattern => pattern.Fits(Items.Count));
        if (_pattern == null)
            return;
        var size = BlockSize(axis, axis == StartAxis ? _pattern.LineCellCounts.Max() : _pattern.LineCellCounts.Count) + RoomAround(axis);
        SetWishes(axis, size, size);
    }

    public override void Arrange(LayoutAxis axis)
    {
        base.Arrange(axis);
        if (axis == LayoutAxis.Horizontal || Items.Count == 0)
            return;
        if (_pattern != null)
            ArrangeLines(_pattern.LineCellCounts);
        else
            AlignLastLine();
    }

    void ArrangeLines(List<int> lines)
    {
        var (start, next) = (StartOffset(Across, BlockSize(Across, lines.Count)), 0);
        for (var i = 0; i < lines.Count; i++)
            for (var k = 0; k < lines[i]; k++)
            {
                var along = StartOffset(StartAxis, BlockSize(StartAxis, lines[i])) + Step(StartAxis) * (IsReversed(StartAxis) ? lines[i] - 1 - k : k);
                var down = start + Step(Across) * (IsReversed(Across) ? lines.Count - 1 - i : i);
                PlaceCell(Items[next++], StartAxis == LayoutAxis.Horizontal ? new(along, down) : new(down, along));
            }
    }

    // The grid has laid all lines like full ones; the cells of a shorter last one move together.
    void AlignLastLine()
    {
        var perLine = Items.TakeWhile(item => Place(item, Across) == Place(Items[0], Across)).Count();
        var rest = Items.Count % perLine;
        if (rest == 0)
            return;
        var shift = StartOffset(StartAxis, BlockSize(StartAxis, rest)) - StartOffset(StartAxis, BlockSize(StartAxis, perLine));
        if (IsReversed(StartAxis))
            shift -= Step(StartAxis) * (perLine - rest);
        var way = StartAxis == LayoutAxis.Horizontal ? new Vector2(shift, 0f) : new Vector2(0f, -shift);
        for (var i = Items.Count - rest; i < Items.Count; i++)
            Items[i].AnchoredPosition += way;
    }

    static float Place(RectTransform item, LayoutAxis axis) => axis == LayoutAxis.Horizontal ? item.AnchoredPosition.X : item.AnchoredPosition.Y;

    float Step(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? CellSize.X + Spacing.X : CellSize.Y + Spacing.Y;

    float RoomAround(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    bool IsReversed(LayoutAxis axis) => axis == LayoutAxis.Horizontal
        ? StartCorner is GridCorner.UpperRight or GridCorner.LowerRight
        : StartCorner is GridCorner.LowerLeft or GridCorner.LowerRight;

    /// <summary>How many cells each line has when there are so many children.</summary>
    public sealed class LayoutPattern
    {
        public int ChildCount;
        public List<int> LineCellCounts = [];

        internal bool Fits(int count) =>
            ChildCount == count && LineCellCounts.Count > 0 && LineCellCounts.TrueForAll(static cells => cells > 0) && LineCellCounts.Sum() == count;
    }
}
