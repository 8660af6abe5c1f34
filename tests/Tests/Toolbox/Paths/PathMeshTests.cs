/*
 * Checks the mesh that a wrapper draws along a path by sweeping a rectangle or a tube's profile
 * over it. Bar puts renderer, path and wrapper on one object, and Build has the mesh made at once
 * and returns it. The way is ten units long and is drawn up to 9.9 in 99 pieces. Each band of
 * vertices along an edge holds 198 of them, a start and an end for each piece, and many indices
 * below rest on this order.
 */
using Toolbox;

namespace Tests;

public class PathMeshTests
{
    [Fact]
    public void A_bar_is_a_closed_box_along_its_way()
    {
        using var app = TestApp.New();
        var mesh = Build(w => w._rectSize = new(1, 2));
        // Four sides with two bands each make 8 * 198 = 1584 vertices, and 4 * 99 * 2 = 792
        // triangles. The caps add four vertices and two triangles at either end.
        Assert.Equal((1584 + 8, 792 + 4), (mesh.Vertices.Length, mesh.Triangles.Length / 3));
        AssertNear(new(-1, -2, 0), mesh.Bounds.Min);
        AssertNear(new(1, 2, 9.9f), mesh.Bounds.Max);
        Assert.Equal(2 * 4 * 9.9f, Volume(mesh), 0.01f);
        // Every face lies on one side of the box and looks outwards.
        for (var i = 0; i < 1584; i++)
            Assert.Equal(1f, MathF.Max(MathF.Abs(mesh.Normals[i].X), MathF.Abs(mesh.Normals[i].Y)), 1e-3f);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(6, 6)]
    public void A_tube_has_three_sides_at_least(int sides, int built)
    {
        using var app = TestApp.New();
        var mesh = Build(w => (w._isRectangle, w._sides, w._cap, w._smooth) = (false, sides, false, true));
        // Two bands for each side even when smooth, and no caps. Two sides are raised to three.
        Assert.Equal(built * 2 * 198, mesh.Vertices.Length);
        for (var i = 0; i < mesh.Vertices.Length; i++)
            AssertNear(mesh.Normals[i], mesh.Vertices[i] with { Z = 0 });
    }

    [Fact]
    public void Its_settings_turn_widen_lift_and_invert_the_profile()
    {
        using var app = TestApp.New();
        AssertNear(new(2, 1, 9.9f), Build(w => w._rotate = 90).Bounds.Max);
        // Without the centred pivot the profile stands on the way, so its height of 4 runs from 0
        // to 4 rather than from -2 to 2.
        AssertNear(new(1, 4, 9.9f), Build(w => w._centerPivot = false).Bounds.Max);
        // Only the upper edges rise, by half a unit and straight up.
        var lifted = Build(w => (w._onlyDisplaceTopVertex, w._radiusAdCurve, w._curveMultiply) = (true, Curve.Constant(1), 0.5f));
        AssertNear(new(1, 2.5f, 9.9f), lifted.Bounds.Max);
        AssertNear(new(-1, -2, 0), lifted.Bounds.Min);
        // A quarter turn less the last hundredth.
        var twisted = Build(w => w._twist = 90 / 0.99f);
        // Vertex 197 ends the first band, at 0.99 of the way. A twist of 90 / 0.99 is there
        // exactly a quarter turn, which swaps the half sizes 1 and 2.
        AssertNear(new(2, 1, 9.9f), twisted.Vertices[197]);
        Assert.Equal(-Volume(Build(w => w._cap = false)), Volume(Build(w => (w._cap, w._flip) = (false, true))), 0.01f);
    }

    [Fact]
    public void Corrected_corners_stay_near_a_hairpin_bend()
    {
        using var app = TestApp.New();
        Assert.True(Reach(false) > 12f);
        Assert.InRange(Reach(true), 10f, 10.6f);

        // Ten units ahead, and back beside the way there.
        static float Reach(bool isCorrected) => Build(w => w._cornerCorrection = isCorrected, path =>
        {
            path._waypoints.Add(new() { Position = new(4, 0, 0) });
            // Without handles the pieces are straight and meet in a sharp point at Z = 10.
            // Uncorrected, the profile shoots more than two units past it.
            foreach (var waypoint in path._waypoints)
                waypoint.InTangent = waypoint.OutTangent = Vector3.Zero;
        }).Bounds.Max.Z;
    }

    [Theory]
    [InlineData(PathUvs.ByIndex, 1f)]
    [InlineData(PathUvs.ByLength, 9.9f)]
    [InlineData(PathUvs.Aligned, 0.1f)]
    public void The_texture_runs_alike_along_all_edges_of_a_straight_bar(PathUvs method, float end)
    {
        using var app = TestApp.New();
        var uvs = Build(w => w._uvMethod = method).Uvs;
        // Integer division gives the bands 0, 1, 1, 2, 2, 3, 3, 4 quarters, so the two bands at a
        // corner share their U. Index 197 is the last vertex of a band. The expected V is 1, the
        // length of 9.9, or 0.1, the length of one piece.
        for (var band = 0; band < 8; band++)
            Assert.Equal(new Vector2((band + 1) / 2 / 4f, end), uvs[band * 198 + 197], new Near());
    }

    [Fact]
    public void In_a_bend_aligned_textures_go_on_from_one_side_to_the_next()
    {
        using var app = TestApp.New();
        var mesh = Build(w => w._uvMethod = PathUvs.Aligned, w => w._waypoints[1].Position = new(10, 0, 10));
        // Steps over pairs, as i is the start of a piece and i + 1 its end.
        for (var i = 0; i < 198; i += 2)
        {
            // On the upper side, whose edges are the bands 2 and 3, equal heights of the texture lie square to the way.
            var (right, left) = (2 * 198 + i, 3 * 198 + i);
            var along = (mesh.Vertices[left + 1] - mesh.Vertices[left]).Unit();
            Assert.Equal(Vector3.Dot(mesh.Vertices[left] - mesh.Vertices[right], along), mesh.Uvs[left].Y - mesh.Uvs[right].Y, 1e-3f);
        }
    }

    [Fact]
    public void It_follows_a_way_that_changes_and_survives_one_that_leads_nowhere()
    {
        using var app = TestApp.New();
        var asphalt = new Material("matte", Color.White);
        var bar = Bar(w => w._mat = asphalt, _ => { });
        app.Run(0.1f);
        Assert.Same(asphalt, bar.Get<MeshRenderer>()!.Material);
        var mesh = bar.Get<MeshRenderer>()!.Mesh!;
        var path = bar.Get<ZynPathMagic>()!;
        path.Waypoints[1].Position = new(0, 0, 20);
        app.Run(0.1f);
        // The mesh fetched before the change is updated in place, and 0.99 of 20 units is 19.8.
        Assert.Equal(19.8f, mesh.Bounds.Max.Z, 0.1f);
        var revision = mesh.Revision;
        app.Run(0.1f);
        // An unchanged way must not cause the mesh to be built again.
        Assert.Equal(revision, mesh.Revision);

        // A single point gives no direction to follow, and a division by a length of zero would
        // put values into the vertices that are not finite.
        path.Waypoints.RemoveAt(1);
        app.Run(0.1f);
        Assert.NotEqual(revision, mesh.Revision);
        foreach (var vertex in mesh.Vertices)
            Assert.True(float.IsFinite(vertex.LengthSquared()));
    }

    // Ten units straight ahead, of which the last hundredth isn't drawn.
    static Mesh Build(Action<ZynPathWrapper> setup, Action<ZynPathMagic>? bend = null)
    {
        var bar = Bar(setup, bend ?? (_ => { }));
        bar.ManualUpdate();
        return bar.Get<MeshRenderer>()!.Mesh!;
    }

    static ZynPathWrapper Bar(Action<ZynPathWrapper> setup, Action<ZynPathMagic> bend)
    {
        var bar = new SceneObject("bar");
        bar.Add<MeshRenderer>();
        bar.Add<ZynPathMagic>(path =>
        {
            var third = new Vector3(0, 0, 10 / 3f);
            path._waypoints.AddRange([new() { OutTangent = third }, new() { Position = new(0, 0, 10), InTangent = -third }]);
            // Comes after the two standard points, since bends move them or add to them.
            bend(path);
        });
        return bar.Add(setup);
    }

    /// <summary>
    /// Adds up the signed volumes of the tetrahedra between the origin and each triangle. The sum
    /// is positive when the faces look outwards and changes its sign when they are flipped.
    /// </summary>
    static float Volume(Mesh mesh)
    {
        var sum = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
            sum += Vector3.Dot(mesh.Vertices[mesh.Triangles[i]], Vector3.Cross(mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]])) / 6f;
        return sum;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.Equal(0f, Vector3.Distance(expected, actual), 2e-3f);

    sealed class Near : IEqualityComparer<Vector2>
    {
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 1e-3f;
        /// <summary>
        /// Places that are nearly equal must have the same hash, and one constant is the simple way
        /// to guarantee it.
        /// </summary>
        public int GetHashCode(Vector2 value) => 0;
    }
}
