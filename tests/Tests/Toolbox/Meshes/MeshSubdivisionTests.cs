/*
 * Checks the refinement of a flat sheet whose edges are halved inside a box-shaped area. The work
 * is done on creation, at the start or by a call, depending on the moment that is set, and the
 * result replaces the renderer's mesh. Sheet builds a square with a side of 1, and the helpers at
 * the end measure the longest edge and the surface, so that gaps, overlaps and turned triangles
 * show up as wrong sums.
 */
using Toolbox;

namespace Tests;

public class MeshSubdivisionTests
{
    [Theory]
    [InlineData(1f, false)]
    [InlineData(2f, true)]
    public void Edges_within_the_area_are_halved_until_they_are_short(float area, bool isRefined)
    {
        using var app = TestApp.New();
        var item = Sheet(ESubdivisionMoment.Started, new(area));
        var collider = item.Add<MeshCollider>();
        var stored = item.Get<MeshRenderer>()!.Mesh;
        app.Step();
        var mesh = item.Get<MeshRenderer>()!.Mesh!;
        Assert.Same(mesh, collider.Mesh);
        // An area of 1 ends right at the sheet's corners and leaves the diagonal of √2 whole; one
        // of 2 takes the sheet in. The stored mesh keeps its four vertices either way, since the
        // refined one is a separate mesh.
        Assert.Equal((isRefined ? 0.25f : MathF.Sqrt(2f), 4), (LongestEdge(mesh), stored!.Vertices.Length));

        // Neighbours share their middles, and the surface is whole.
        Assert.Equal(mesh.Vertices.Length, mesh.Vertices.ToArray().Distinct().Count());
        Assert.Equal(1f, SurfaceOf(mesh), 1e-4f);
        for (var i = 0; i < mesh.Vertices.Length; i++)
            Assert.Equal(new(mesh.Vertices[i].X + 0.5f, mesh.Vertices[i].Z + 0.5f), mesh.Uvs[i]);
    }

    [Fact]
    public void It_can_be_refined_again_and_only_its_own_area_changes()
    {
        using var app = TestApp.New();
        var item = Sheet(ESubdivisionMoment.Created, new(2f));
        var subdivision = item.Get<MeshSubdivision>()!;
        // Refinement on creation has already happened here, which is why no step of the app is
        // needed.
        var before = subdivision.MFilter!.Mesh!;
        (subdivision._edgePercision, subdivision._areaCenter) = (0.1f, new(1, 0, 0));
        subdivision.Subdivision();
        var fine = subdivision.MFilter.Mesh!;
        Assert.Equal(1f, SurfaceOf(fine), 1e-4f);
        // The area, 2 wide about x = 1, begins at x = 0. Vertices on that border belong to neither
        // count, because the border's edges may be split as well.
        Assert.Equal(Count(before, left: true), Count(fine, left: true));
        Assert.True(Count(fine, left: false) > 3 * Count(before, left: false));

        static int Count(Mesh mesh, bool left) => mesh.Vertices.ToArray().Count(vertex => left ? vertex.X < 0f : vertex.X > 0f);
    }

    [Fact]
    public void What_cannot_be_refined_stays_as_it_is()
    {
        using var app = TestApp.New(out var log);
        var empty = new SceneObject("empty").Add<MeshSubdivision>();
        // Subdivision passes over a missing mesh in silence, whereas SubdivisionMesh reports it.
        empty.Subdivision();
        Assert.Empty(log);
        empty.SubdivisionMesh();
        Assert.Equal("未找到需要细分的网格！！！", Assert.Single(log).Text);

        var sheet = Sheet(ESubdivisionMoment.Manual, new(2f)).Get<MeshSubdivision>()!;
        // No edge gets as short as 0, so halving would have no end; the call has to refuse this
        // value.
        sheet._edgePercision = 0f;
        Assert.Throws<ArgumentOutOfRangeException>(sheet.Subdivision);
    }

    static SceneObject Sheet(ESubdivisionMoment moment, Vector3 area)
    {
        var mesh = new Mesh();
        mesh.Set([new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f)], [0, 1, 2, 0, 2, 3],
            uvs: [new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
        var item = new SceneObject("sheet");
        item.Add<MeshRenderer>(r => r._mesh = mesh);
        item.Add<MeshSubdivision>(s => (s._moment, s._areaSize) = (moment, area));
        return item;
    }

    static float LongestEdge(Mesh mesh) => Triangles(mesh).Max(t => Math.Max(Vector3.Distance(t.A, t.B), Math.Max(Vector3.Distance(t.B, t.C), Vector3.Distance(t.C, t.A))));

    /// <summary>
    /// Takes the Y part of the cross product with its sign, so a triangle that faces down is
    /// subtracted instead of added.
    /// </summary>
    static float SurfaceOf(Mesh mesh) => Triangles(mesh).Sum(t => Vector3.Cross(t.B - t.A, t.C - t.A).Y) / 2f;

    static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangles(Mesh mesh)
    {
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
            yield return (mesh.Vertices[mesh.Triangles[i]], mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]]);
    }
}
