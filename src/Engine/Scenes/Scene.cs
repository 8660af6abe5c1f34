namespace Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene(string name)
{
    readonly List<SceneObject> _roots = [];

    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Roots => _roots;
    public bool IsLoaded { get; internal set; } = true;

    internal void Add(SceneObject root) => _roots.Add(root);
    internal void Remove(SceneObject root) => _roots.Remove(root);
    internal int IndexOf(SceneObject root) => _roots.IndexOf(root);

    internal void Move(SceneObject root, int index)
    {
        _roots.Remove(root);
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }

    internal void Clear()
    {
        while (_roots.Count > 0)
            _roots[^1].DestroyNow();
        IsLoaded = false;
    }
}
