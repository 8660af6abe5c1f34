using Engine.Storage;

namespace Engine;

/// <summary>A stored tree of objects from which copies are made. A scene is one too: its root's children become the scene's roots.</summary>
public sealed class Template : Asset
{
    TreeIndex? _index;

    public Template(string name, SceneObject root)
    {
        if (root.Scene != null)
            throw new ArgumentException($"{root} stands in a scene; a template is made of dormant objects.");
        Name = name;
        Root = root;
        root.Template = this;
    }

    public SceneObject Root { get; }

    internal TreeIndex Index
    {
        get => _index ??= TreeIndex.Of(Root);
        init => _index = value;
    }

    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => Root.Copy(parent, keepWorld);
}
