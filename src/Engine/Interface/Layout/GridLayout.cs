/*
 * Measures and places children in equal cells, counted by a fixed number of columns or rows or by
 * what fits. The layout pass calls Measure and Arrange for the horizontal axis, then both for the
 * vertical one. The horizontal Measure collects the children, and the vertical one can rely on the
 * width settled in between. All placing waits for the vertical Arrange.
 */
namespace Engine;

/// <summary>How a grid finds its number of columns and rows.</summary>
public enum GridConstraint { Flexible, Columns, Rows }

/// <summary>The corner of the first cell.</summary>
public enum GridCorner { UpperLeft, UpperRight, LowerLeft, LowerRight }

/// <summary>Lays its children in cells of one size.</summary>
public class GridLayout : LayoutGroup
{
    [Authored] internal Vector2 _cellSize = new(100);
    [Authored] internal Vector2 _spacing;
    [Authored] internal GridCorner _startCorner;
    [Authored] internal LayoutAxis _startAxis;
    [Authored] internal GridConstraint _constraint;
    [Authored] internal int _constraintCount = 2;

    public Vector2 CellSize { get => _cellSize; set => Change(ref _cellSize, value); }
    public Vector2 Spacing { get => _spacing; set => Change(ref _spacing, value); }
    public GridCorner StartCorner { get => _startCorner; set => Change(ref _startCorner, value); }

    /// <summary>Whether the cells fill row by row or column by column.</summary>
    public LayoutAxis StartAxis { get => _startAxis; set => Change(ref _startAxis, value); }

    public GridConstraint Constraint { get => _constraint; set => Change(ref _constraint, value); }
    public int ConstraintCount { get => _constraintCount; set => Change(ref _constraintCount, Math.Max(1, value)); }

    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        var count = Items.Count;
        // The setter keeps the count at 1 or more, but an authored value doesn't pass through it.
        var fixedCount = Math.Max(1, _constraintCount);
        var isFixedAxis = _constraint == (axis == LayoutAxis.Horizontal ? GridConstraint.Columns : GridConstraint.Rows);
        int least, preferred;
        if (_constraint == GridConstraint.Flexible)
        {
            // A flexible grid prefers to be about square: 10 children ask for 4 columns. Its rows
            // then follow from the columns that fit the arranged width, so 4 fitting columns give
            // 3 rows.
            preferred = axis == LayoutAxis.Horizontal ? (int)MathF.Ceiling(MathF.Sqrt(count)) : Lines(count, FittingCells(LayoutAxis.Horizontal));
            least = axis == LayoutAxis.Horizontal ? 1 : preferred;
        }
        else
        {
            // With 3 fixed columns and 10 children, the width asks for 3 cells and the height for
            // 4.
            least = preferred = isFixedAxis ? fixedCount : Lines(count, fixedCount);
        }
        SetWishes(axis, BlockSize(axis, least) + Padding.Along(axis), BlockSize(axis, preferred) + Padding.Along(axis));
    }

    public override void Arrange(LayoutAxis axis)
    {
        // The cell counts can depend on both sizes, and the height isn't settled yet.
        if (axis == LayoutAxis.Horizontal)
            return;
        var (columns, rows) = CellCounts();
        var perLine = _startAxis == LayoutAxis.Horizontal ? columns : rows;
        var lines = Math.Min(_startAxis == LayoutAxis.Horizontal ? rows : columns, Lines(Items.Count, perLine));
        // Shrinks the line to the children there are, so that alignment moves the block really
        // used: 2 children where 3 fit make a block 2 wide. It also bounds the unlimited count
        // from FittingCells.
        perLine = Math.Clamp(perLine, 1, Math.Max(1, Items.Count));
        (columns, rows) = _startAxis == LayoutAxis.Horizontal ? (perLine, lines) : (lines, perLine);
        var start = new Vector2(StartOffset(LayoutAxis.Horizontal, BlockSize(LayoutAxis.Horizontal, columns)), StartOffset(LayoutAxis.Vertical, BlockSize(LayoutAxis.Vertical, rows)));
        for (var i = 0; i < Items.Count; i++)
        {
            var (column, row) = _startAxis == LayoutAxis.Horizontal ? (i % perLine, i / perLine) : (i / perLine, i % perLine);
            // Mirrors within the block: of 3 columns, column 0 becomes 2. The order of the
            // children stays the same.
            if (_startCorner is GridCorner.UpperRight or GridCorner.LowerRight)
                column = columns - 1 - column;
            if (_startCorner is GridCorner.LowerLeft or GridCorner.LowerRight)
                row = rows - 1 - row;
            PlaceCell(Items[i], start + (_cellSize + _spacing) * new Vector2(column, row));
        }
    }

    /// <summary>Puts a child of the size of a cell this far from the upper left corner; y counts downwards.</summary>
    protected void PlaceCell(RectTransform child, Vector2 position)
    {
        Place(child, LayoutAxis.Horizontal, position.X, _cellSize.X);
        Place(child, LayoutAxis.Vertical, position.Y, _cellSize.Y);
    }

    /// <summary>
    /// The last cell has no spacing after it: 3 cells of 100 with spacing 10 take 320.
    /// </summary>
    protected float BlockSize(LayoutAxis axis, int cells) => cells <= 0 ? 0 : cells * (_cellSize.On(axis) + _spacing.On(axis)) - _spacing.On(axis);

    (int Columns, int Rows) CellCounts()
    {
        var fixedCount = Math.Max(1, _constraintCount);
        return _constraint switch
        {
            GridConstraint.Columns => (fixedCount, Lines(Items.Count, fixedCount)),
            GridConstraint.Rows => (Lines(Items.Count, fixedCount), fixedCount),
            _ => (FittingCells(LayoutAxis.Horizontal), FittingCells(LayoutAxis.Vertical)),
        };
    }

    int FittingCells(LayoutAxis axis)
    {
        var step = _cellSize.On(axis) + _spacing.On(axis);
        // Without a positive step, room sets no limit and the division below would make no sense.
        if (step <= 0)
            return int.MaxValue;
        // One spacing is added because n cells have n - 1 gaps: 320 + 10 over 110 gives 3, where
        // 320 alone would give 2. The 0.001 keeps rounding from losing a cell, and one cell is the
        // least even in too small a room.
        return Math.Max(1, (int)MathF.Floor((Rect.Size.On(axis) - Padding.Along(axis) + _spacing.On(axis) + 0.001f) / step));
    }

    /// <summary>
    /// Rounds up by the remainder, since adding perLine - 1 first would overflow when perLine is
    /// int.MaxValue.
    /// </summary>
    static int Lines(int count, int perLine) => count / perLine + (count % perLine > 0 ? 1 : 0);
}
