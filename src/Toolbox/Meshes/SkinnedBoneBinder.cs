using Runtime;

namespace Toolbox;

/// <summary>
/// Moves a skinned mesh onto another skeleton, by the names of the bones: clothes made for one figure onto another.
/// The bones are recorded while it still hangs on its own.
/// </summary>
public sealed class SkinnedBoneBinder : Component
{
    [Authored] internal Transform? _root;

    /// <summary>The renderer's root bone, then its bones in their order.</summary>
    [Authored] internal List<SkinnedBone> _bones = [];

    SkinnedRenderer? _skinnedRenderer;

    public SkinnedRenderer? SkinnedRenderer => _skinnedRenderer ??= Get<SkinnedRenderer>();

    public void RecordSkinnedBones()
    {
        if (SkinnedRenderer is not { } renderer)
        {
            Log.Error("未找到蒙皮网格渲染组件!!!");
            return;
        }
        _bones.Clear();
        _bones.Add(SkinnedBone.Of(renderer.RootBone));
        foreach (var bone in renderer.Bones)
            _bones.Add(SkinnedBone.Of(bone));
    }

    public void RebindBones()
    {
        if (_root.Exists())
            RebindBones(_root);
        else
            Log.Error("未设置绑定骨骼根节点!!!");
    }

    /// <summary>Hangs the mesh on the bones of these names at and below a root. A bone that isn't there leaves its slot empty.</summary>
    public void RebindBones(Transform root)
    {
        _root = root;
        if (_bones.Count == 0 || SkinnedRenderer is not { } renderer)
        {
            Log.Error("未记录蒙皮绑定的骨骼信息件!!!");
            return;
        }
        var map = new Dictionary<string, Transform>();
        SearchBones(root, map);
        foreach (var bone in _bones)
            bone.Bone = map.GetValueOrDefault(bone.Name);
        if (_bones[0].Name == "")
            _bones[0].Bone = root;
        renderer.RootBone = _bones[0].Bone;
        renderer.Bones = [.. _bones.Skip(1).Select(bone => bone.Bone)];
    }

    // Of several bones with one name the first counts.
    static void SearchBones(Transform bone, Dictionary<string, Transform> map)
    {
        map.TryAdd(bone.Name, bone);
        foreach (var child in bone.Children)
            SearchBones(child, map);
    }
}

/// <summary>A recorded bone: its name, empty for an empty slot, and what it was last bound to.</summary>
public sealed class SkinnedBone
{
    public string Name = "";
    public Transform? Bone;

    internal static SkinnedBone Of(Transform? bone) => bone.Exists() ? new() { Name = bone.Name, Bone = bone } : new();
}
