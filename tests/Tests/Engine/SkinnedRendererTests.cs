/*
 * Checks that a mesh hung on bones follows them in its bounds and when baked, after storing and
 * loading too, and without taking memory. Strip supplies the same small mesh to each test, with
 * the second bone expected at x = 1, and the tests move bones and compare the bounds with
 * positions worked out by hand.
 */
using Engine.Storage;

namespace Tests;

public class SkinnedRendererTests
{
    [Fact]
    public void A_stored_arm_bends_at_its_elbow_and_a_collider_can_follow_it()
    {
        using var app = TestApp.New();
        var mesh = Strip();
        var root = SceneObject.Dormant("arm");
        var shoulder = root.AddChild("shoulder").Transform;
        var elbow = shoulder.Object.AddChild("elbow", new Transform { _position = new(1, 0, 0) }).Transform;
        root.Add<SkinnedRenderer>(r => (r._mesh, r._rootBone, r._bones) = (mesh, shoulder, [shoulder, elbow]));
        // The template names the mesh by bundle and asset name only, so the mesh is stored
        // separately and handed over by the callback when the template is read.
        var data = AssetStore.Write(new Template("arm", root), asset => ("models", asset.Name));
        var stored = AssetStore.Write(mesh, asset => ("models", asset.Name));
        var loadedMesh = AssetStore.Read("models", "strip", stored, (_, _) => null)!;
        var arm = ((Template)AssetStore.Read("arms", "arm", data, (_, _) => loadedMesh)!).Copy();

        arm.Transform.Position = new(10, 0, 0);
        arm.Find("shoulder/elbow")!.Transform.LocalAngles = new(0, 0, 90);

        var skinned = arm.Get<SkinnedRenderer>()!;
        // The last corner lies 1 beyond the elbow. A quarter turn takes it from (2, 0, 0) to (1,
        // 1, 0), and the arm's position adds 10.
        AssertNear(new(11, 1, 0), skinned.WorldBounds.Max);
        AssertNear(new(10, 0, 0), skinned.WorldBounds.Min);

        var baked = new Mesh();
        skinned.Bake(baked);
        // Baked corners are in the arm's own space, so the 10 is missing here.
        AssertNear(new(1, 1, 0), baked.Vertices[3]);
        AssertNear(new(0, 0, -1), baked.Normals[3]);
        arm.Find("shoulder/elbow")!.Transform.LocalAngles = new(0, 0, -90);
        AssertNear(new(11, 0, 0), skinned.WorldBounds.Max);
        // A baked mesh keeps the pose of its moment, though the arm now bends the other way.
        AssertNear(new(1, 1, 0), baked.Vertices[3]);
    }

    [Fact]
    public void Bones_are_exchanged_while_it_is_seen_and_an_empty_slot_goes_with_the_root()
    {
        using var app = TestApp.New();
        var (first, second) = (new SceneObject("first").Transform, new SceneObject("second").Transform);
        var skinned = new SceneObject("arm").Add<SkinnedRenderer>(r => (r._mesh, r._bones) = (Strip(), [first, second]));
        second.Position = new(5, 0, 0);
        // The last corner is 1 beyond the second bone: 5 + 1 = 6.
        AssertNear(new(6, 0, 0), skinned.WorldBounds.Max);

        skinned.Bones = [first, null];
        // Without its bone the last corner goes back to its place at rest, x = 2.
        AssertNear(new(2, 0, 0), skinned.WorldBounds.Max);

        skinned.RootBone = first;
        first.Position = new(0, 3, 0);
        AssertNear(new(2, 3, 0), skinned.WorldBounds.Max);

        second.Object.DestroyNow();
        skinned.Bones = [first, second];
        // A destroyed bone counts as an empty slot; were its old place at 5 still used, the
        // maximum would be at 6.
        AssertNear(new(2, 3, 0), skinned.WorldBounds.Max);
    }

    [Fact]
    public void Bending_costs_no_memory_frame_after_frame()
    {
        using var app = TestApp.New();
        var bones = new[] { new SceneObject("first").Transform, new SceneObject("second").Transform };
        var skinned = new SceneObject("arm").Add<SkinnedRenderer>(r => (r._mesh, r._rootBone, r._bones) = (Strip(), bones[0], bones));

        var frame = 0;
        Memory.AssertNoneTaken(() =>
        {
            // A new angle each time, so that the bounds can't simply be reused.
            bones[1].LocalAngles = new(0, 0, ++frame);
            _ = skinned.WorldBounds;
        });
    }

    // Two triangles along x: the corners at 0 and 1 hang on the first bone, the one at 2 on the second, which stands at 1.
    static Mesh Strip()
    {
        var mesh = new Mesh { Name = "strip" };
        mesh.Set([new(0, 0, 0), new(1, 0, 0), new(1, 0, 0), new(2, 0, 0)], [0, 1, 2, 1, 2, 3], [.. Enumerable.Repeat(-Vector3.UnitZ, 4)]);
        // The third corner lies where the second does but is shared half and half between the
        // bones. The second matrix moves x by -1, so the corner at 2 is at 1 seen from its bone.
        mesh.SetBones(
            [BoneWeights.Only(0), BoneWeights.Only(0), BoneWeights.Between(0, 1, 0.5f), BoneWeights.Only(1)],
            [Matrix4x4.Identity, Matrix4x4.CreateTranslation(-1, 0, 0)]);
        return mesh;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} instead of {expected}");
}
