/*
 * Checks that a skinned mesh can be moved from one skeleton to another by the names of its bones.
 * RecordSkinnedBones has to run first, while the renderer still holds the old bones; RebindBones
 * then looks the recorded names up below the new root. The second test calls them without a
 * renderer, a root or a record and reads the errors from the log.
 */
using Toolbox;

namespace Tests;

public class BoneBinderTests
{
    [Fact]
    public void A_mesh_moves_to_the_bones_of_the_same_names()
    {
        using var app = TestApp.New();
        // The new figure has two bones called "arm", one inside the other, and no "hand". The
        // outer arm has to win, and the missing hand becomes null.
        var (old, figure) = (Skeleton("hips", "arm", "hand"), Skeleton("hips", "arm", "arm"));
        var coat = new SceneObject("coat");
        var renderer = coat.Add<SkinnedRenderer>(r => (r._rootBone, r._bones) = (old, [Bone(old, "arm"), null, Bone(old, "arm/hand")]));
        var binder = coat.Add<SkinnedBoneBinder>();
        binder.RecordSkinnedBones();
        // The second round starts from a renderer that is already bound to the figure, and has to
        // give the same result.
        for (var i = 0; i < 2; i++)
        {
            binder.RebindBones(figure);
            Assert.Same(figure, renderer.RootBone);
            Assert.Equal([Bone(figure, "arm"), null, null], renderer.Bones);
        }

        // Without a root bone the new root takes its place.
        renderer.RootBone = null;
        binder.RecordSkinnedBones();
        binder.RebindBones(Bone(figure, "arm"));
        Assert.Same(Bone(figure, "arm"), renderer.RootBone);
    }

    [Fact]
    public void What_is_missing_is_reported_and_changes_nothing()
    {
        using var app = TestApp.New(out var log);
        var binder = new SceneObject("coat").Add<SkinnedBoneBinder>();
        // Recording fails for want of a SkinnedRenderer and so leaves no record, which is what the
        // last call below complains about.
        binder.RecordSkinnedBones();
        binder.RebindBones();
        binder.RebindBones(binder.Transform);
        Assert.Collection(log.Where(entry => entry.Level == JournalLevel.Error),
            entry => Assert.Contains("未找到蒙皮网格渲染组件!!!", entry.Text),
            entry => Assert.Contains("未设置绑定骨骼根节点!!!", entry.Text),
            entry => Assert.Contains("未记录蒙皮绑定的骨骼信息件!!!", entry.Text));
    }

    static Transform Skeleton(string root, string child, string grandchild)
    {
        var bones = new SceneObject(root);
        bones.AddChild(child).AddChild(grandchild);
        return bones.Transform;
    }

    static Transform Bone(Transform root, string path) => root.Object.Find(path)!.Transform;
}
