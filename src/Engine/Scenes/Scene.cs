namespace Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene(string name)
{
    const int MostRounds = 8;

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
        IsLoaded = false;
        // The last hooks of some bring others, which go too; two that bring each other would do so for ever.
        for (var round = 0; round < MostRounds && _roots.Count > 0; round++)
            ClearOnce(_roots.ToArray());
        _roots.Clear();
    }

    void ClearOnce(SceneObject[] roots)
    {
        for (var i = roots.Length - 1; i >= 0; i--)
            if (_roots.Contains(roots[i]))
                roots[i].DestroyNow();
    }
}
