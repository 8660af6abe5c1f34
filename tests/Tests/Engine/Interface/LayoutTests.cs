/*
 * Checks the sizes and places that rows, columns, grids and size fitters give to their items. The
 * tests build a tree on a Sheet, let one app step arrange it, and compare widths, heights or local
 * positions. Positions are those of an item's middle, measured from the middle of its parent, with
 * Y pointing up. Two small arrangers at the end help to test the layout pass itself: one fails and
 * one counts its calls.
 */
namespace Tests;

public class LayoutTests
{
    [Fact]
    public void A_row_follows_its_contents_in_the_same_frame()
    {
        using var sheet = new Sheet();
        var row = sheet.Add("row", 0, 0, 400, 100);
        row.Add<RowLayout>(r => (r._spacing, r._padding, r._childAlignment) = (10, Padding.All(20), Alignment.Center));
        var items = Enumerable.Range(0, 3).Select(i => sheet.Add($"{i}", 0, 0, 50, 50, row)).ToArray();
        sheet.App.Step();
        // Three items of 50 and two gaps of 10 take 170. Centred, they begin at -85, so the
        // middles lie at -60, 0 and 60; the equal padding does not shift them.
        Assert.Equal([-60, 0, 60], items.Select(X));

        items[0].SetActive(false);
        ((RectTransform)items[2].Transform).Width = 110;
        sheet.App.Step();
        // The hidden item gives up both its room and its gap. 50 + 10 + 110 is again 170, so the
        // middles are -85 + 25 = -60 and -85 + 60 + 55 = 30.
        Assert.Equal([-60, 30], items[1..].Select(X));
    }

    [Fact]
    public void A_text_switched_off_gives_up_its_room()
    {
        using var sheet = new Sheet();
        var label = sheet.Add("label", 0, 0, 10, 50);
        label.Add<SizeFitter>(f => f._width = SizeFit.Preferred);
        var text = label.Add<Text>(t => t._value = "some words");
        sheet.App.Step();
        Assert.True(text.Rect.Width > 50);
        text.Enabled = false;
        sheet.App.Step();
        // With the text off nothing on the label asks for a width, so the fitter sets 0 and does
        // not return to the 10 it began with.
        Assert.Equal(0, text.Rect.Width);
    }

    [Fact]
    public void A_row_makes_room_for_an_item_that_sizes_itself()
    {
        using var sheet = new Sheet();
        var row = sheet.Add("row", 0, 0, 400, 100);
        row.Add<RowLayout>(r => r._childAlignment = Alignment.Left);
        var label = sheet.Add("label", 0, 0, 10, 50, row);
        label.Add<LayoutElement>(e => e._preferred = new(120, 50));
        label.Add<SizeFitter>(f => f._width = SizeFit.Preferred);
        var next = sheet.Add("next", 0, 0, 50, 50, row);
        sheet.App.Step();
        // The row begins at -200. The label has already grown to 120, so its middle is at -140;
        // the next item begins at -80 and has its middle at -55. With the label's old width of 10
        // both would lie further left.
        Assert.Equal([-140, -55], new[] { label, next }.Select(X));
    }

    [Fact]
    public void Two_that_disagree_about_a_size_come_to_rest()
    {
        using var sheet = new Sheet();
        var row = sheet.Add("row", 0, 0, 100, 100);
        row.Add<RowLayout>(r => r._sizesWidth = true);
        foreach (var name in new[] { "one", "two" })
        {
            var item = sheet.Add(name, 0, 0, 50, 50, row);
            // Both items prefer 100 in a row of 100, so the row wants to shrink them while their
            // fitters want them back at 100.
            item.Add<LayoutElement>(e => (e._minimum, e._preferred) = (Vector2.Zero, new(100, 50)));
            item.Add<SizeFitter>(f => f._width = SizeFit.Preferred);
        }
        var counter = row.AddChild("counter", new RectTransform()).Add<Counter>();
        sheet.App.Step();
        var count = counter.Arranged;
        sheet.App.Step();
        // How often the row's counter was arranged in the first step is left open; it only must
        // not rise in a step where nothing changed.
        Assert.Equal(count, counter.Arranged);
    }

    [Fact]
    public void Rebuilding_reaches_lists_behind_plain_rectangles()
    {
        using var sheet = new Sheet();
        var window = sheet.Add("window", 0, 0, 400, 400);
        // The rectangle between window and list has no layout of its own, so the rebuild must look
        // below it to find the row.
        var list = sheet.Add("list", 0, 0, 300, 300, sheet.Add("plain", 0, 0, 300, 300, window));
        list.Add<RowLayout>(r => r._childAlignment = Alignment.Center);
        var item = sheet.Add("item", 90, 0, 50, 50, list);
        ((RectTransform)window.Transform).RebuildLayout();
        // No step is made, so the item can only have come from 90 to the middle through
        // RebuildLayout itself.
        Assert.Equal(0, X(item));
    }

    [Fact]
    public void Flexible_items_share_the_room_that_is_left()
    {
        using var sheet = new Sheet();
        var row = sheet.Add("row", 0, 0, 400, 100);
        row.Add<RowLayout>(r => (r._sizesWidth, r._sizesHeight) = (true, true));
        var items = Enumerable.Range(0, 3).Select(i => sheet.Add($"{i}", 0, 0, 50, 50, row)).ToArray();
        items[0].Add<LayoutElement>(e => e._preferred = new(100, 40));
        items[1].Add<LayoutElement>(e => e._flexible = new(1, 1));
        items[2].Add<LayoutElement>(e => (e._preferred, e._flexible) = (new(30, -1), new(2, 0)));
        sheet.App.Step();

        // The preferred widths take 100 + 0 + 30 = 130 of 400. The other 270 are split 1 to 2,
        // which gives 0 + 90 = 90 and 30 + 180 = 210.
        Assert.Equal([100, 90, 210], items.Select(item => ((RectTransform)item.Transform).Width));
        // The first keeps its preferred 40 and the second stretches to the row's 100. The third
        // has -1 for its preferred height, which counts as not set, and no flexible share, so it
        // gets 0.
        Assert.Equal([40, 100, 0], items.Select(item => ((RectTransform)item.Transform).Height));
    }

    [Fact]
    public void Items_that_would_like_more_room_than_there_is_shrink_within_their_row()
    {
        using var sheet = new Sheet();
        var row = sheet.Add("row", 0, 0, 100, 100);
        row.Add<RowLayout>(r => (r._sizesWidth, r._childAlignment) = (true, Alignment.Center));
        var items = Enumerable.Range(0, 2).Select(i => sheet.Add($"{i}", 0, 0, 50, 50, row)).ToArray();
        foreach (var item in items)
            item.Add<LayoutElement>(e => (e._minimum, e._preferred) = (Vector2.Zero, new(100, 50)));
        sheet.App.Step();
        // Each item shrinks from 100 to 50, which puts the middles at -25 and 25. Placing them by
        // their preferred widths would push them out of the row.
        Assert.Equal([-25, 25], items.Select(X));
    }

    [Fact]
    public void A_column_grows_with_a_text_that_wraps()
    {
        using var sheet = new Sheet();
        var column = sheet.Add("column", 0, 0, 300, 10);
        column.Add<ColumnLayout>(c => (c._sizesWidth, c._sizesHeight, c._spreadsWidth) = (true, true, true));
        // The column starts only 10 high, so its height has to come from the text, whose own
        // height depends on the width the column gives it.
        column.Add<SizeFitter>(f => f._height = SizeFit.Preferred);
        var text = column.AddChild("text", new RectTransform()).Add<Text>();
        text.Value = "short";
        sheet.App.Step();
        var before = ((RectTransform)column.Transform).Height;

        text.Value = "a text that needs three lines in a column";
        sheet.App.Step();
        // Three lines must make the column three times as high as one line did, within 2 units,
        // while the width stays at 300.
        Assert.Equal(before * 3, ((RectTransform)column.Transform).Height, 2f);
        Assert.Equal(300, text.Rect.Width);
    }

    /// <summary>
    /// The strings list column,row for the five items in turn, counted from the upper left. Two
    /// columns need three rows, and two rows need three columns. The flexible grid fits four cells
    /// of 100 into 450, so the fifth item starts a new row. From the lower right the first item
    /// gets 1,2, the last cell of the two by three block.
    /// </summary>
    [Theory]
    [InlineData(GridConstraint.Columns, LayoutAxis.Horizontal, GridCorner.UpperLeft, "0,0 1,0 0,1 1,1 0,2")]
    [InlineData(GridConstraint.Rows, LayoutAxis.Horizontal, GridCorner.UpperLeft, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(GridConstraint.Rows, LayoutAxis.Vertical, GridCorner.UpperLeft, "0,0 0,1 1,0 1,1 2,0")]
    [InlineData(GridConstraint.Columns, LayoutAxis.Horizontal, GridCorner.LowerRight, "1,2 0,2 1,1 0,1 1,0")]
    [InlineData(GridConstraint.Flexible, LayoutAxis.Horizontal, GridCorner.UpperLeft, "0,0 1,0 2,0 3,0 0,1")]
    public void A_grid_fills_its_cells_in_order(GridConstraint constraint, LayoutAxis axis, GridCorner corner, string cells)
    {
        using var sheet = new Sheet();
        var grid = sheet.Add("grid", 0, 0, 450, 450);
        grid.Add<GridLayout>(g => (g._constraint, g._startAxis, g._startCorner) = (constraint, axis, corner));
        var items = Enumerable.Range(0, 5).Select(i => sheet.Add($"{i}", 0, 0, 10, 10, grid)).ToArray();
        sheet.App.Step();

        // The first cell's middle is at -225 + 50 = -175 across and 175 up, so an item at (-75,
        // 175) reads as 1,0.
        var places = items.Select(item => item.Transform.LocalPosition).Select(p => $"{(p.X + 175) / 100},{(175 - p.Y) / 100}");
        Assert.Equal(cells, string.Join(' ', places));
    }

    [Fact]
    public void What_fails_in_one_place_leaves_the_others_arranged()
    {
        using var sheet = new Sheet();
        // The broken arranger is added before the label, so an exception that ended the whole pass
        // would leave the label at its width of 10.
        sheet.Add("broken", 0, 0, 100, 100).Add<Broken>();
        var label = sheet.Add("label", 0, 0, 10, 50);
        label.Add<LayoutElement>(e => e._preferred = new(120, 50));
        label.Add<SizeFitter>(f => f._width = SizeFit.Preferred);
        sheet.App.Step();

        Assert.Equal(120, ((RectTransform)label.Transform).Width);
        Assert.Equal("no items", Assert.Single(sheet.Log).Exception?.Message);
    }

    sealed class Broken : Arranger
    {
        public override void Arrange(LayoutAxis axis) => throw new InvalidOperationException("no items");
    }

    /// <summary>
    /// Counts its calls for both axes together and places nothing, so it cannot itself disturb the
    /// layout.
    /// </summary>
    sealed class Counter : Arranger
    {
        public int Arranged { get; private set; }

        public override void Arrange(LayoutAxis axis) => Arranged++;
    }

    /// <summary>
    /// Rounding to hundredths allows the exact comparisons with whole numbers above.
    /// </summary>
    static float X(SceneObject item) => MathF.Round(item.Transform.LocalPosition.X, 2);
}
