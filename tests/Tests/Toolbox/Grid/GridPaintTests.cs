using Toolbox;

namespace Tests;

public class GridPaintTests
{
    static readonly Color s_red = new(1, 0, 0);
    static readonly Color s_blue = new(0, 0, 1);

    [Fact]
    public void A_stamp_waits_and_then_grows_to_its_height_but_never_at_the_border()
    {
        using var app = TestApp.New();
        var grid = Grids.New();
        var (middle, ground) = (grid.At(5, 5), grid.At(5, 5).color);
        grid.Paint(new(0.5f, 7, 0), Grids.Pen(pen => pen._paintDelay = 0.5f), s_red, false, false, 0);
        app.Run(0.4f);
        Assert.Equal((0f, ground, 0f), (middle.height, middle.color, grid.GridSurface.CalculatePaintProgressInArea(0)));

        app.Run(0.6f);
        var half = middle.height;
        app.Run(0.6f);
        // The mean of a vertex in the middle and of six that lie one column, or a little more than a row, away from it.
        var influence = (3f + 2f * 2f + 4f * (3f - MathF.Sqrt(1.25f))) / 7f / 3f;
        Assert.Equal(influence, middle.height, 1e-4f);
        Assert.Equal(influence / 2f, half, 0.03f);
        Assert.Equal((s_red, true), (middle.color, middle.cFlag));

        grid.Paint(-5, -5, Grids.Pen(), s_red, false, false, 0);
        grid.PaintEnd();
        Assert.Equal((0f, 0f, 0f), (grid.At(0, 0).height, grid.At(0, 1).height, grid.At(1, 0).height));
        Assert.True(grid.At(1, 1).height > 0.3f);
    }

    [Fact]
    public void Later_paint_mixes_by_the_height_that_it_adds()
    {
        using var app = TestApp.New();
        var grid = Grids.New();
        var flat = Curve.Constant(1f);
        grid.Paint(0, 0, Grids.Pen(pen => (pen._endCurve, pen._height) = (flat, 0.3f)), s_red, false, false, 0);
        app.Run(1.1f);
        grid.Paint(0, 0, Grids.Pen(pen => (pen._endCurve, pen._height, pen._flowSpeed) = (flat, 0.1f, 300f)), s_blue, false, false, 0);
        app.Run(0.1f);
        var vertex = grid.At(5, 5);
        Assert.Equal(0.3f, vertex.height);
        Assert.Equal((0.75f, 0.25f), (MathF.Round(vertex.color.R, 4), MathF.Round(vertex.color.B, 4)));
    }

    [Fact]
    public void A_layer_keeps_its_own_bounds_height_and_colour()
    {
        using var app = TestApp.New();
        var grid = Grids.New((index => index % 11 < 6, 0.2f));
        var layer = grid.GridSurface._gridLayers[0];
        (layer.useSelfColor, layer.selfColor) = (true, s_blue);
        grid.Paint(0, 0, Grids.Pen(), s_red, false, false, 1);
        app.Run(1.1f);
        Assert.Equal((0.2f, s_blue), (grid.At(5, 4).height, grid.At(5, 4).color));
        Assert.Equal(0f, grid.At(5, 7).height);
    }

    // From the left to the right of the grid, in few or in many frames.
    [Theory]
    [InlineData(2, false)]
    [InlineData(50, false)]
    [InlineData(2, true)]
    [InlineData(50, true)]
    public void A_stroke_looks_the_same_however_long_the_frames_are(int frames, bool connects)
    {
        using var app = TestApp.New();
        var grid = Grids.New();
        var pen = Grids.Pen(p => (p._radius, p._paintSpace, p._isConnect) = (1.5f, 5f, connects));
        var painter = new SceneObject("painter", new Transform { _position = new(-4, 0, 0) }).Add<GridPainter>(p => (p._paintable, p._pen) = (grid, pen));
        painter.PaintUpdate();
        painter.PaintBegin();
        for (var i = 1; i <= frames; i++)
        {
            painter.Transform.Position = new(-4f + 7f * i / frames, 0, 0);
            painter.PaintUpdate();
        }
        painter.PaintEnd();
        painter.PaintUpdate();
        grid.PaintEnd();

        var heights = Enumerable.Range(0, 11).Select(c => grid.At(5, c).height > 0f ? 'x' : '.');
        Assert.Equal(connects ? ".xxxxxxxxx." : ".xx.xxxx...", string.Concat(heights));
    }

    [Fact]
    public void A_fill_raises_a_whole_layer_and_says_when()
    {
        using var app = TestApp.New();
        var grid = Grids.New((index => index is 60 or 61, 0.5f), (index => index == 70, 0.25f));
        var calls = "";
        grid.PaintFill(0, 0.1f, () => calls += "none");
        grid.PaintFill(3, 0.1f, s_red, () => calls += "beyond");
        grid.PaintFill(1, 1f, s_red, () => calls += "coloured");
        grid.PaintFill(2, 2f, () => calls += " plain");
        app.Run(0.5f);
        var vertices = grid.GridSurface.GridVertices;
        Assert.InRange(vertices[60].height, 0.1f, 0.45f);
        app.Run(1.6f);
        Assert.Equal(("coloured plain", 0.5f, s_red, 0.25f), (calls, vertices[60].height, vertices[60].color, vertices[70].height));
        Assert.Equal(0f, vertices[62].height);
    }

    [Fact]
    public void New_colours_count_as_no_paint_and_a_reverted_surface_can_be_painted_on()
    {
        using var app = TestApp.New();
        var grid = Grids.New();
        grid.Clear(Color.Clear);
        grid.GridSurface.RecordSurface("empty");
        grid.Paint(0, 0, Grids.Pen(), s_red, false, false, 0);
        app.Run(1.1f);
        grid.PaintColor(s_blue, 0.5f);
        Assert.Equal((s_blue, Color.Clear, 0f), (grid.At(5, 5).color, grid.At(0, 0).color, grid.At(0, 0).height));

        grid.GridSurface.RevertFirst();
        grid.Reset();
        grid.Paint(0, 0, Grids.Pen(pen => pen._height = 0.1f), s_red, false, false, 0);
        app.Run(1.1f);
        Assert.InRange(grid.At(5, 5).height, 0.05f, 0.1f);
        Assert.Equal(s_red, grid.At(5, 5).color);

        grid.Clear(s_blue);
        app.Step();
        Assert.Equal((s_blue, 0f), (grid.At(5, 5).color, grid.GridSurface.CalculatePaintProgressInArea(0)));
    }
}
