/*
 * Checks dents pressed into a row of five vertices: their shape, their repair, and the ways they
 * come about. Dents are made by a direct call, by target transforms in the fixed steps, or by a
 * touch that is cast from the camera onto the ground. The last test is about a collider that takes
 * over the shape of a skinned mesh at intervals. Snow and Row build the object and the mesh that
 * the tests share.
 */
using Toolbox;

namespace Tests;

public class DentTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_dent_is_deepest_in_its_middle_and_closes_again(bool isThreaded)
    {
        using var app = TestApp.New();
        // Five vertices in a row, half a unit apart in the world.
        var snow = Snow<MeshModifier>(m => (m._multithreadingSupported, m._repair, m._repairSpeed) = (isThreaded, true, 10f));
        snow.Transform.LocalScale = new(0.5f, 1, 1);
        // The depth follows a cosine that reaches zero at the radius: vertex 1 is 0.5 away in a
        // radius of 1 and sinks by cos(π/4), vertex 2 lies on the rim and stays. The sideways
        // parts of the direction, 3 and 3, must not move a vertex along X.
        snow.InteractiveLandscape_ModifyMesh(Vector3.Zero, 1f, new(3, -1, 3));
        snow.InteractiveLandscape_ModifyMesh(new(2, 0, 0), 0.5f, new(0, -1, 0));
        app.Run(0.02f, 0.0001f);
        var mesh = snow.Get<MeshRenderer>()!.Mesh!;
        // A repair speed of 10 over 0.02 seconds leaves exp(-10 * 0.02), about 0.82 of each depth.
        // The steps of 0.0001 keep the simulated decay close to this curve.
        var kept = MathF.Exp(-0.2f);
        float[] depths = [1f, MathF.Cos(MathF.PI / 4f), 0f, 0f, 1f];
        for (var i = 0; i < depths.Length; i++)
            Assert.Equal(new(i, 0), new Vector2(mesh.Vertices[i].X, MathF.Round(mesh.Vertices[i].Y + kept * depths[i], 2)));

        app.Run(3f);
        Assert.Equal(0f, mesh.Vertices[0].Y, 1e-4f);
        // Once the surface is flat the mesh must no longer be written, so its revision stands
        // still.
        var revision = mesh.Revision;
        app.Run(0.2f);
        Assert.Equal(revision, mesh.Revision);
    }

    [Fact]
    public void Each_target_presses_in_every_fixed_step()
    {
        using var app = TestApp.New();
        var snow = Snow<MeshModifier>(m => m._verticeDirection = new(0, -0.01f, 0));
        foreach (var x in new[] { 0, 3 })
        {
            snow.Targets.Add(new SceneObject("foot").Transform);
            snow.Targets[^1].Position = new(x, 0, 0);
        }
        app.Run(0.2f, 0.02f);
        var vertices = snow.Get<MeshRenderer>()!.Mesh!.Vertices;
        // Ten fixed steps of 0.01 make 0.1; the tolerance allows for one step more or less.
        Assert.Equal(-0.1f, vertices[0].Y, 0.011f);
        Assert.Equal((0f, 0f, vertices[0].Y), (vertices[1].Y, vertices[2].Y, vertices[3].Y));
    }

    [Fact]
    public void A_finger_presses_once_it_has_touched_the_ground()
    {
        using var app = TestApp.New();
        Layers.All[9] = "Plane";
        new SceneObject("camera").Add<Camera>(c => (c._isOrthographic, c._orthographicSize) = (true, 5)).Transform.Position = new(0, 20, 0);
        // The camera looks straight down and sees five units up and down from the middle, while
        // the ground reaches only two. A touch near the corner of the screen therefore misses it,
        // and the foot stays inactive.
        Camera.Main!.Transform.LocalAngles = new(90, 0, 0);
        var ground = new SceneObject("ground") { Layer = 9 };
        ground.Add<BoxCollider>(b => b._size = new(4, 0.1f, 4));
        var snow = Snow<MeshModifierNotRecover>(_ => { });
        var foot = new SceneObject("foot");
        foot.SetActive(false);
        snow.Targets.Add(foot.Transform);
        app.Run(0.1f);

        var middle = app.State<Picture>().ScreenSize / 2;
        Touch(new(5, 5));
        Assert.False(foot.IsActive);
        Assert.Equal(0f, snow.Get<MeshRenderer>()!.Mesh!.Vertices[1].Y);
        Touch(new Vector2(Camera.Main.WorldToScreen(new(1, 0, 0)).X, middle.Y));
        Assert.True(foot.IsActive);
        Assert.Equal(1f, foot.Transform.Position.X, 0.01f);
        Assert.True(snow.Get<MeshRenderer>()!.Mesh!.Vertices[1].Y < 0f);

        void Touch(Vector2 place)
        {
            Input.Current.Move(place);
            Input.Current.Press();
            Input.Current.Release();
            app.Run(0.1f);
        }
    }

    [Fact]
    public void A_collider_follows_a_bending_mesh_every_few_frames()
    {
        using var app = TestApp.New();
        var mesh = Row();
        mesh.SetBones([.. Enumerable.Repeat(BoneWeights.Only(0), 5)], [Matrix4x4.Identity]);
        var bone = new SceneObject("bone").Transform;
        var arm = new SceneObject("arm");
        var skinned = arm.Add<SkinnedRenderer>(r => (r._mesh, r._bones) = (mesh, [bone]));
        var collider = arm.Add<MeshCollider>();
        var follower = arm.Add<DynamicMeshCollider>(d => (d._smr, d._meshCollider, d._refreshRate) = (skinned, collider, 3));
        bone.Position = new(0, 7, 0);
        app.Step(0.02f);
        app.Step(0.02f);
        // With a refresh rate of 3 the first two frames leave the collider without a mesh, and the
        // third fills it.
        Assert.Null(collider.Mesh);
        app.Step(0.02f);
        Assert.Equal(7f, collider.WorldBounds.Min.Y);
        bone.Position = new(0, 9, 0);
        // A manual update takes effect at once, without waiting for the next third frame.
        follower.UpdateManually();
        Assert.Equal(9f, collider.WorldBounds.Min.Y);
    }

    static T Snow<T>(Action<T> setup) where T : MeshModifier, new()
    {
        var snow = new SceneObject("snow");
        snow.Add<MeshRenderer>(r => r._mesh = Row());
        return snow.Add(setup);
    }

    static Mesh Row()
    {
        var mesh = new Mesh();
        // The vertices lie on one line, so the triangles have no surface; the tests look at the
        // heights alone.
        mesh.Set([.. Enumerable.Range(0, 5).Select(i => new Vector3(i, 0, 0))], [0, 1, 2, 2, 3, 4]);
        return mesh;
    }
}
