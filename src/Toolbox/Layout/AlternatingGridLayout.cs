namespace Toolbox;

/// <summary>Lays its children like a snake: one row to the right, the next to the left.</summary>
public sealed class AlternatingGridLayout : LayoutGroup
{
    [Authored] internal int _columns = 3;
    [Authored] internal Vector2 _cellSize = new(100f);
    [Authored] internal Vector2 _spacing;

    Vector2 Step => _cellSize + _spacing;

    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        var block = Items.Count > 0 ? BlockSize() : Vector2.Zero;
        var size = axis == LayoutAxis.Horizontal ? block.X + Padding.Left + Padding.Right : block.Y + Padding.Top + Padding.Bottom;
        SetWishes(axis, size, size);
    }

    public override void Arrange(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Horizontal)
            return;
        var block = BlockSize();
        var start = new Vector2(StartOffset(LayoutAxis.Horizontal, block.X), StartOffset(LayoutAxis.Vertical, block.Y));
        for (var i = 0; i < Items.Count; i++)
        {
            var (row, column) = Math.DivRem(i, _columns);
            var place = start + Step * new Vector2(row % 2 == 0 ? column : _columns - 1 - column, row);
            Place(Items[i], LayoutAxis.Horizontal, place.X, _cellSize.X);
            Place(Items[i], LayoutAxis.Vertical, place.Y, _cellSize.Y);
        }
    }

    Vector2 BlockSize() => Step * new Vector2(_columns, (Items.Count + _columns - 1) / _columns) - _spacing;
}
