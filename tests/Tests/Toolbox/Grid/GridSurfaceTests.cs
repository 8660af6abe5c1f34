using Toolbox;

namespace Tests;

public class GridSurfaceTests
{
    [Theory]
    [InlineData(false, 2f)]
    [InlineData(true, -2f)]
    public void Heights_raise_or_sink_the_vertices(bool isDown, float y)
    {
        using var app = TestApp.New();
        var surface = Grids.New().GridSurface;
        surface._isDownHeight = isDown;
        surface.ModifyHeightColor(60, 2f, Color.White, blur: false);
        surface.ModifyVertex(61, new(1, 2, 3), reset: false);
        surface.ModifyVertex(62, new(1, 2, 3), reset: true);
        app.Step();
        var mesh = surface.GridMesh.Mesh;
        Assert.Equal((new(0.5f, y, 0), new(1, y, 3), new(1, 2, 3), Color.White),
            (mesh.Vertices[60], mesh.Vertices[61], mesh.Vertices[62], mesh.Colors[60]));
        Assert.Throws<ArgumentOutOfRangeException>(() => surface.ModifyHeight(121, 1f));
    }

    // The colours of those around a vertex, seen from its row and column.
    [Theory]
    [InlineData(4, -1, 0)]
    [InlineData(5, 0, 1)]
    public void A_fresh_colour_blends_with_the_six_around_it(int row, int first, int last)
    {
        using var app = TestApp.New();
        var grid = Grids.New();
        var surface = grid.GridSurface;
        foreach (var vertex in surface.GridVertices)
            vertex.color = Color.White;
        foreach (var (r, c) in new[] { (row, 4), (row, 6), (row - 1, 5 + first), (row - 1, 5 + last), (row + 1, 5 + first), (row + 1, 5 + last) })
            grid.At(r, c).color = new(0, 0, 0, 0.5f);
        surface.ModifyHeightColor(surface.GridMesh.GetGridIndex(row, 5), 1f, Color.White, blur: true);
        surface.ModifyHeightColor(surface.GridMesh.GetGridIndex(2, 2), 0f, new(1, 0, 0), blur: true);
        app.Step();
        Assert.Equal(new(0.25f, 0.25f, 0.25f, 0.625f), grid.At(row, 5).color);
        Assert.Equal((new Color(1, 0, 0), true), (grid.At(2, 2).color, grid.At(2, 2).cBlur));
    }

    [Fact]
    public void Each_layer_knows_how_much_of_it_is_painted()
    {
        using var app = TestApp.New();
        var surface = Grids.New((index => index < 100, 1f), (index => index >= 110, 1f)).GridSurface;
        for (var i = 0; i < 95; i++)
            surface.ModifyHeight(i, 0.1f);
        Assert.Equal(0.9975f, surface.CalculatePaintProgressInArea(1), 5);
        Assert.Equal(0f, surface.CalculatePaintProgressInArea(2));
        Assert.Equal(95f / 121f * 1.05f, surface.CalculatePaintProgressInArea(0), 5);
        Assert.Equal(0f, surface.CalculatePaintProgressInArea(3));
        surface.ModifyHeight(95, 0.1f);
        Assert.Equal(1f, surface.CalculatePaintProgressInArea(1));
    }

    [Fact]
    public void It_goes_back_to_what_was_recorded()
    {
        using var app = TestApp.New();
        var surface = Grids.New().GridSurface;
        surface.RevertLast();
        Record("a", "b", "c", "d");
        surface.RevertRecord("other");
        surface.RevertRecord("");
        Assert.Equal((4, 4f), (surface.RecordCount, Height()));
        surface.RevertLast();
        Assert.Equal((3, 4f), (surface.RecordCount, Height()));
        surface.RevertRecord("b");
        Assert.Equal((1, 2f), (surface.RecordCount, Height()));
        Record("e", "f");
        surface.RevertFirst();
        Assert.Equal((0, 1f), (surface.RecordCount, Height()));
        Assert.Throws<ArgumentException>(() => surface.RevertRecord(new GridRecord("small", new RecordVertex[4])));

        void Record(params string[] names)
        {
            foreach (var name in names)
            {
                surface.ModifyHeight(0, name[0] - 'a' + 1);
                surface.RecordSurface(name);
            }
        }

        float Height() => surface.GridVertices[0].height;
    }
}
