/*
 * Breaks the children into rows by their preferred sizes and the width at hand, then places them
 * row by row. The height depends on where rows break, so Measure works it out only for the
 * vertical axis and wishes for 0 horizontally. Measure and Arrange share _rows, which
 * CalculateRows rebuilds for each use.
 */
namespace Kit;

/// <summary>Lays its children in lines like words: each has its own size, and what doesn't fit any more begins a new line.</summary>
public sealed class GridLayoutGroupWithVariableCellSize : LayoutGroup
{
    [Authored] internal float _spacingX = 10f;
    [Authored] internal float _spacingY = 10f;

    readonly List<Row> _rows = [];

    float ContentHeight => _rows.Sum(static row => row.Height) + _spacingY * Math.Max(0, _rows.Count - 1);

    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        var size = 0f;
        if (axis == LayoutAxis.Vertical)
        {
            CalculateRows();
            size = Padding.Top + Padding.Bottom + ContentHeight;
        }
        SetWishes(axis, size, size);
    }

    public override void Arrange(LayoutAxis axis)
    {
        CalculateRows();
        var y = StartOffset(LayoutAxis.Vertical, ContentHeight);
        foreach (var row in _rows)
        {
            var x = StartOffset(LayoutAxis.Horizontal, row.Width);
            for (var i = row.First; i < row.End; i++)
            {
                var size = SizeOf(Items[i]);
                // Each pass places along one axis only; vertically, a lower child gets its share
                // of the row's spare height by the alignment.
                if (axis == LayoutAxis.Horizontal)
                    Place(Items[i], axis, x, size.X);
                else
                    Place(Items[i], axis, y + (row.Height - size.Y) * ChildAlignment.Share(axis), size.Y);
                x += size.X + _spacingX;
            }
            y += row.Height + _spacingY;
        }
    }

    // A child that is wider than all the room has a line of its own.
    void CalculateRows()
    {
        _rows.Clear();
        var room = Rect.Width - Padding.Left - Padding.Right;
        var row = default(Row);
        for (var i = 0; i < Items.Count; i++)
        {
            var size = SizeOf(Items[i]);
            // With room for 100 and a spacing of 10, widths 40 and 40 make 90; a third of 30 would
            // make 130 and begins a new row. The first child of a row is never moved on, which
            // keeps empty rows out.
            if (i > row.First && row.Width + _spacingX + size.X > room)
            {
                _rows.Add(row);
                row = new(i, i, 0f, 0f);
            }
            row = new(row.First, i + 1, row.Width + size.X + (i > row.First ? _spacingX : 0f), Math.Max(row.Height, size.Y));
        }
        // The loop adds a row only when the next begins, so the last is still open here.
        if (Items.Count > 0)
            _rows.Add(row);
    }

    static Vector2 SizeOf(RectTransform item) => new(Wishes.Preferred(item, LayoutAxis.Horizontal), Wishes.Preferred(item, LayoutAxis.Vertical));

    /// <summary>
    /// Covers the items from First up to, but not including, End; Width counts the spacing between
    /// them, not the padding.
    /// </summary>
    readonly record struct Row(int First, int End, float Width, float Height);
}
