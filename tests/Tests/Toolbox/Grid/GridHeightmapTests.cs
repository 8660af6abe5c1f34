using Toolbox;

namespace Tests;

public class GridHeightmapTests
{
    [Fact]
    public void A_grid_takes_the_relief_of_the_land_below()
    {
        using var app = TestApp.New();
        var (map, creator) = Creator(layer: 3, smooth: 0);
        Land(new(1, 0, 1), height: 1f, layer: 3);
        Land(new(-1, 0, -1), height: 2f, layer: 4);
        app.Step();
        creator.SampleHeightmap();
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 0, 1], map.samples.Select(sample => MathF.Round(sample, 3)));
        Assert.Equal((1f, 0f), (MathF.Round(map.GetSample(7, 0.9f), 3), map.GetSample(-3, 7)));

        var grid = new SceneObject("grid").Add<GridMesh>(g => (g._row, g._col, g._heightmapObj) = (2, 2, map));
        Assert.Equal(1f, grid.Mesh.Vertices[^1].Y, 3);
    }

    [Fact]
    public void Smoothing_spreads_peaks_by_the_pattern_of_each_row_and_never_around_the_border()
    {
        using var app = TestApp.New();
        var (map, creator) = Creator(0, 0);
        (map.row, map.col, map.samples) = (4, 4, new float[25]);
        map.samples[6] = 14f;
        map.samples[12] = 7f;
        map.samples[14] = 70f;
        creator.SampleSmooth(1);
        Assert.Equal([
            0, 0, 0, 0, 0,
            0, 3, 2, 11, 0,
            0, 3, 1, 13, 70,
            0, 1, 0, 11, 0,
            0, 0, 0, 0, 0], map.samples);
    }

    [Fact]
    public void Without_a_place_for_it_nothing_is_measured()
    {
        using var app = TestApp.New(out var log);
        new SceneObject("creator").Add<GridHeightmapCreator>().SampleHeightmap();
        Assert.Equal("数据对象不能为空！！！", Assert.Single(log).Text);
    }

    static (GridHeightmapObject, GridHeightmapCreator) Creator(int layer, int smooth)
    {
        var map = new GridHeightmapObject();
        return (map, new SceneObject("creator").Add<GridHeightmapCreator>(c =>
            (c._heightmapObj, c._sampleMask, c._sampleWidth, c._sampleHeight, c._sampleRow, c._sampleCol, c._smoothCount) = (map, 1 << layer, 2, 2, 2, 2, smooth)));
    }

    static void Land(Vector3 place, float height, int layer)
    {
        var land = new SceneObject("land", new Transform { _position = place }) { Layer = layer };
        land.Add<BoxCollider>(box => box._size = new(0.5f, height * 2, 0.5f));
    }
}
