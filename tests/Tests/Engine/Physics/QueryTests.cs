/*
 * Checks rays and sphere casts against colliders whose distances are easy to work out. Tests place
 * boxes or the meshes of Forms, then ask Physics directly, mostly without a step in between, so
 * queries must see the present place, scale and state of a collider. The last test measures memory
 * instead: Search runs the three kinds of query over many plates and must allocate nothing.
 */
namespace Tests;

public class QueryTests
{
    static readonly Ray s_ahead = new(new(0, 0, -10), Vector3.UnitZ);

    [Fact]
    public void A_ray_finds_the_nearest_collider_of_its_layers_where_it_stands_now()
    {
        using var app = TestApp.New();
        var near = Forms.Box("near", new(50, 0, 0), Vector3.One);
        var far = Forms.Box("far", new(0, 0, 5), Vector3.One);
        near.Layer = 4;
        // Moved from X 50 into the ray after its collider was made, with no step before the query.
        // Its front is at Z -0.5, which is 9.5 from the ray's start at -10.
        near.Transform.Position = Vector3.Zero;

        Assert.True(Physics.Raycast(s_ahead, out var hit, 100f));
        Assert.Equal("near", hit.Collider.Name);
        Assert.Equal(9.5f, hit.Distance, 3);
        Assert.Equal(-1f, hit.Normal.Z, 3);

        // The mask takes in each layer but 4, so the ray passes "near" and finds "far".
        Assert.True(Physics.Raycast(s_ahead, out hit, 100f, ~(1 << 4)));
        Assert.Equal("far", hit.Collider.Name);
        // Half a unit too short for the front of "near".
        Assert.False(Physics.Raycast(s_ahead, out _, 9f));

        var all = new List<PhysicsHit>();
        Assert.Equal(2, Physics.RaycastAll(s_ahead, all));
        Assert.Equal(["near", "far"], all.Select(h => h.Collider.Name));

        // One is switched off through its collider, the other through its object; a query must
        // skip both.
        near.Get<Collider>()!.Enabled = false;
        far.SetActive(false);
        Assert.False(Physics.Raycast(s_ahead, out _));
    }

    [Fact]
    public void A_ray_on_a_mesh_tells_the_place_on_its_texture_and_passes_its_back()
    {
        using var app = TestApp.New();
        var square = new SceneObject("square");
        square.Add<MeshCollider>(collider => collider._mesh = Forms.Square());
        square.Transform.LocalScale = new(4, 2, 1);

        Assert.True(Physics.Raycast(new(new(1, 0.5f, -3), Vector3.UnitZ), out var hit));
        // The square is scaled to 4 by 2, so the hit at (1, 0.5) is (0.25, 0.25) in the mesh, and
        // half a side more gives (0.75, 0.75) on the texture.
        Assert.Equal(0f, Vector2.Distance(new(0.75f, 0.75f), hit.Uv), 4);
        Assert.Equal(-1f, hit.Normal.Z, 3);
        Assert.False(Physics.Raycast(new(new(1, 0.5f, 3), -Vector3.UnitZ), out _));

        // Half a turn brings the front to the other side, and the ray that just passed the back
        // now hits.
        square.Transform.LocalAngles = new(0, 180, 0);
        Assert.True(Physics.Raycast(new(new(1, 0.5f, 3), -Vector3.UnitZ), out _));
    }

    [Fact]
    public void Rays_pass_through_the_hole_of_a_plate()
    {
        using var app = TestApp.New();
        new SceneObject("ring").Add<MeshCollider>(collider => collider._mesh = Forms.Ring(1.2f, 0.8f, 0.2f));

        Assert.False(Physics.Raycast(s_ahead, out _));
        // X = 1 lies between the radii 0.8 and 1.2. The plate is 0.2 thick, so its front is at Z
        // -0.1, which is 9.9 away.
        Assert.True(Physics.Raycast(s_ahead with { Origin = new(1, 0, -10) }, out var hit));
        Assert.Equal(9.9f, hit.Distance, 3);
    }

    /// <summary>
    /// The ball has radius 0.1 and starts on the face of "own", which must not count. At X 0 it
    /// fits through the cover's hole of 0.8; at 0.75 its centre would pass, but its edge reaches
    /// 0.85 and meets the rim. With a gap of 0.12 the cover's face is at -0.07, so the ball,
    /// reaching to -0.15, already overlaps it at the start and must still report it.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.3f, false)]
    [InlineData(0.75f, 0.3f, true)]
    [InlineData(1f, 0.3f, true)]
    [InlineData(1f, 0.12f, true)]
    public void A_ball_meets_what_lies_ahead_but_not_what_it_starts_on(float x, float gap, bool blocked)
    {
        using var app = TestApp.New();
        var own = new SceneObject("own");
        own.Transform.Position = new(x, 0, 0);
        own.Add<MeshCollider>(collider => collider._mesh = Forms.Ring(1.2f, 0.02f, 0.1f));
        var cover = new SceneObject("cover");
        cover.Transform.Position = new(0, 0, -gap);
        cover.Add<MeshCollider>(collider => collider._mesh = Forms.Ring(1.2f, 0.8f, 0.1f));

        var ray = new Ray(new(x, 0, -0.05f), -Vector3.UnitZ);
        Assert.Equal(blocked, Physics.SphereCast(ray, 0.1f, out var hit, 0.5f));
        if (!blocked)
            return;
        Assert.Equal("cover", hit.Collider.Name);
        // The ball travels towards -Z, so the normal must point back at it, on the rim as well.
        Assert.True(hit.Normal.Z > 0.5f);
    }

    [Fact]
    public void Searching_allocates_nothing()
    {
        using var app = TestApp.New();
        var mesh = Forms.Ring(1.2f, 0.8f, 0.2f);
        for (var i = 0; i < 150; i++)
        {
            var plate = new SceneObject("plate");
            // Fills 15 columns and 10 rows, spread over three depths.
            plate.Transform.Position = new(i % 15, i / 15 % 10, i % 3);
            plate.Add<MeshCollider>(collider => collider._mesh = mesh);
            plate.Add<Rigidbody>(body => body._isKinematic = true);
        }
        // Lets the simulation take in the plates first, so that this work is not measured; the
        // list has room for 200 hits for the same reason.
        app.Step();
        var hits = new List<PhysicsHit>(200);

        Memory.AssertNoneTaken(() => Search(hits));
        Assert.NotEmpty(hits);
    }

    static void Search(List<PhysicsHit> hits)
    {
        // Goes through the hole of the plate at column 1, row 5, but meets the rings of its four
        // neighbours one unit away, so the search has something to find.
        var ray = new Ray(new(1, 5, -10), Vector3.UnitZ);
        Physics.Raycast(ray, out _);
        Physics.SphereCast(ray, 0.1f, out _);
        Physics.RaycastAll(ray, hits);
    }
}
