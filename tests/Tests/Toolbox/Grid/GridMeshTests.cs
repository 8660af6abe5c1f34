using Toolbox;

namespace Tests;

public class GridMeshTests
{
    [Fact]
    public void Every_second_row_is_shifted_and_all_triangles_face_up()
    {
        using var app = TestApp.New();
        var grid = new SceneObject("grid").Add<GridMesh>(g => (g._width, g._height, g._row, g._col) = (4, 2, 2, 4));
        var mesh = grid.Mesh;
        Assert.Same(mesh, grid.MeshFilter.Mesh);
        Assert.Equal([new(-2, 0, -1), new(2, 0, -1), new(-1.5f, 0, 0), new(2.5f, 0, 0)],
            new[] { (0, 0), (0, 4), (1, 0), (1, 4) }.Select(at => mesh.Vertices[grid.GetGridIndex(at.Item1, at.Item2)]));
        Assert.Equal((new Vector2(0, 1), new Vector2(1.125f, 0.5f)), (mesh.Uvs[0], mesh.Uvs[grid.GetGridIndex(1, 4)]));

        Assert.Equal(2 * 4 * 2 * 3, mesh.Triangles.Length);
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Triangles[i]], mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]]);
            Assert.Equal(new(0, 1, 0), Vector3.Cross(b - a, c - a));
        }
    }

    [Fact]
    public void Places_and_vertices_find_each_other()
    {
        using var app = TestApp.New();
        var grid = new SceneObject("grid", new Transform { _position = new(5, 0, 0) }).Add<GridMesh>(g => (g._width, g._height, g._row, g._col) = (4, 4, 4, 4));
        for (var r = 0; r <= 4; r++)
            for (var c = 0; c <= 4; c++)
            {
                var vertex = grid.Mesh.Vertices[grid.GetGridIndex(r, c)];
                grid.ConvertWorldToGrid(grid.Transform.Point(vertex + new Vector3(0.2f, 3, -0.2f)), out var row, out var column);
                Assert.Equal((r, c), (row, column));
            }
        grid.ConvertLocalToGrid(0.5f, 0, out _, out var between);
        Assert.Equal(2, between);

        grid.CalculateRectangleByLocal(-2, 0, 0.5f, out var rStart, out var cStart, out var rEnd, out var cEnd);
        Assert.Equal((0, 0, 4, 2), (rStart, cStart, rEnd, cEnd));
    }

    [Fact]
    public void A_copy_of_a_grid_is_painted_by_itself()
    {
        using var app = TestApp.New();
        var first = Grids.New();
        first.GridSurface.ModifyHeight(0, 1f);
        app.Step();
        var second = first.Object.Copy().Get<GridSurface>()!;
        second.ModifyHeight(0, 3f);
        app.Step();
        Assert.Equal(1f, first.Object.Get<MeshRenderer>()!.Mesh!.Vertices[0].Y);
    }
}
