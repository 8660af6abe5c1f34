namespace Engine.Storage;

/// <summary>
/// The objects of a stored tree by number, depth first, with their components as they were stored:
/// one that could not be read leaves a gap, so that the numbers of the others hold.
/// </summary>
sealed class TreeIndex
{
    readonly List<(SceneObject Object, Component?[] Components)> _entries = [];

    public static TreeIndex Of(SceneObject root)
    {
        var index = new TreeIndex();
        index.AddTree(root);
        return index;
    }

    public void Add(SceneObject item, Component?[] components) => _entries.Add((item, components));

    public EngineObject? this[int item, int component]
    {
        get
        {
            if (item < 0 || item >= _entries.Count)
                return null;
            var (found, components) = _entries[item];
            if (component < 0)
                return found;
            return component < components.Length ? components[component] : null;
        }
    }

    public Dictionary<EngineObject, (int Object, int Component)> Places()
    {
        var places = new Dictionary<EngineObject, (int, int)>();
        for (var i = 0; i < _entries.Count; i++)
        {
            places.Add(_entries[i].Object, (i, -1));
            for (var j = 0; j < _entries[i].Components.Length; j++)
                if (_entries[i].Components[j] is { } component)
                    places.Add(component, (i, j));
        }
        return places;
    }

    void AddTree(SceneObject item)
    {
        Add(item, [.. item.Components]);
        foreach (var child in item.Transform.Children)
            AddTree(child.Object);
    }
}
