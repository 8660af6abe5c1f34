using Runtime;

namespace Toolbox;

/// <summary>
/// Copies of one template, or of several that are drawn by weight, which are used again and again. Nobody brings one back:
/// a copy that is switched off is free.
/// </summary>
public class Pool(PoolSettings settings)
{
    public enum PoolType { Single, Multi }

    /// <param name="Weight">In percent.</param>
    /// <param name="IsWeightLocked">Keeps the weight when the others are shared out anew.</param>
    public readonly record struct MultiPoolPrefab(SceneObject? Prefab, int Weight, bool IsWeightLocked = false);

    // A list for each template.
    readonly List<SceneObject>[] _objects = [.. TemplatesOf(settings).Select(static _ => new List<SceneObject>())];

    public string Name => Settings.Name;
    public PoolSettings Settings { get; private set; } = settings;
    public bool Inited { get; private set; }

    public IReadOnlyList<SceneObject> PooledObjects => _objects is [var first, ..] ? first : [];
    public IReadOnlyList<IReadOnlyList<SceneObject>> MultiPooledObjects => _objects;

    /// <summary>Makes the first copies; asking for one does it, too.</summary>
    public void Initialize()
    {
        if (Inited)
            return;
        // Without its template a single pool is none.
        Inited = Settings.Type == PoolType.Multi || IsAllPrefabsAssigned();
        for (var i = 0; i < _objects.Length; i++)
            for (var n = TemplateAt(i) == null ? 0 : Settings.Size; n > 0; n--)
                Add(i);
    }

    /// <summary>A free copy; null when all are in use and there are to be no more.</summary>
    /// <param name="index">Which template of a multi pool; -1 draws one.</param>
    public SceneObject? GetPooledObject(PooledObjectSettings settings, int index = -1) =>
        Take(settings, index, Settings.AutoSizeIncrement);

    public SceneObject? GetPooledObject(bool activateObject = true, int index = -1) =>
        GetPooledObject(new PooledObjectSettings(activateObject), index);

    public SceneObject? GetPooledObject(Vector3 position, bool activateObject = true, int index = -1) =>
        GetPooledObject(new PooledObjectSettings(activateObject).SetPosition(position), index);

    /// <summary>Takes also copies that are only hidden with what stands above them.</summary>
    public SceneObject? GetHierarchyPooledObject(bool activateObject = true, int index = -1) =>
        GetPooledObject(new PooledObjectSettings(activateObject, UseActiveOnHierarchy: true), index);

    /// <param name="resetParrent">Brings them home as well.</param>
    public void ReturnToPoolEverything(bool resetParrent = false)
    {
        DeleteAllNullRefsInSpawnedObjects();
        foreach (var objects in _objects)
            foreach (var item in objects)
            {
                if (resetParrent)
                    Return(item);
                else
                    item.SetActive(false);
            }
    }

    /// <summary>Destroys every copy.</summary>
    public void Clear()
    {
        foreach (var objects in _objects)
        {
            objects.ForEach(static item => item.Destroy());
            objects.Clear();
        }
        Inited = false;
    }

    public void RecalculateWeights() => Settings = Settings.RecalculateWeights();

    public bool IsAllPrefabsAssigned() => Array.TrueForAll(TemplatesOf(Settings), static template => template.Exists());

    /// <summary>Forgets the copies that somebody destroyed.</summary>
    public void DeleteAllNullRefsInSpawnedObjects()
    {
        foreach (var objects in _objects)
            if (objects.RemoveAll(static item => item.IsDestroyed) > 0)
                Log.Warn($"Found null ref in pool: {Name}");
    }

    /// <summary>Brings one copy home.</summary>
    internal void Return(SceneObject item)
    {
        item.SetActive(false);
        item.Transform.SetParent(Home, keepWorld: false);
    }

    protected SceneObject? Take(PooledObjectSettings settings, int index, bool mayGrow)
    {
        Initialize();
        if (!Inited)
            return null;
        if (Settings.Type == PoolType.Single)
            index = 0;
        else if (index < 0)
            index = Draw();
        if (index >= _objects.Length)
            return null;
        var item = FindFree(index, settings.UseActiveOnHierarchy) ?? (mayGrow ? Add(index) : null);
        if (item != null)
            settings.Apply(item);
        return item;
    }

    /// <summary>A copy was made.</summary>
    protected virtual void OnAdded(SceneObject item) { }

    Transform? Home => Settings.ObjectsContainer.OrNull() ?? KvrPoolManager.ObjectsContainerTransform;

    int Draw()
    {
        var number = App.Current.Random.Next(1, 101);
        var sum = 0;
        for (var i = 0; i < Settings.MultiPoolPrefabsList.Length; i++)
            if ((sum += Settings.MultiPoolPrefabsList[i].Weight) >= number)
                return i;
        Log.Error($"[Pool Manager] Random value({number}) is out of weights sum range at pool: \"{Name}\"");
        return 0;
    }

    SceneObject? FindFree(int index, bool inHierarchy)
    {
        var objects = _objects[index];
        for (var i = 0; i < objects.Count; i++)
        {
            if (objects[i].IsDestroyed)
            {
                Log.Warn($"Destroyed pool object located: {objects[i].Name}");
                if (Make(index) is not { } other)
                    return null;
                objects[i] = other;
            }
            if (!(inHierarchy ? objects[i].IsActive : objects[i].IsActiveSelf))
                return objects[i];
        }
        return null;
    }

    SceneObject? Add(int index)
    {
        if (Make(index) is not { } item)
            return null;
        _objects[index].Add(item);
        return item;
    }

    SceneObject? Make(int index)
    {
        if (TemplateAt(index) is not { } template)
            return null;
        var item = KvrPoolManager.SpawnObject(template, Home);
        item.Name = $"{template.Name} e{KvrPoolManager.SpawnedObjectsAmount}";
        item.SetActive(false);
        OnAdded(item);
        return item;
    }

    SceneObject? TemplateAt(int index)
    {
        if (TemplatesOf(Settings)[index].OrNull() is { } template)
            return template;
        Log.Error($"[KvrPoolManager] There's no attached prefab at pool: \"{Name}\"");
        return null;
    }

    static SceneObject?[] TemplatesOf(PoolSettings settings) => settings.Type == PoolType.Single
        ? [settings.SinglePoolPrefab]
        : [.. settings.MultiPoolPrefabsList.Select(static item => item.Prefab)];
}
