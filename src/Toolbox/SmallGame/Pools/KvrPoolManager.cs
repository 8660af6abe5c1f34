using Runtime;

namespace Toolbox;

/// <summary>The pools of a scene, by their names. The scene brings some along; code adds others.</summary>
public sealed class KvrPoolManager : SingletonSceneBehavior<KvrPoolManager>
{
    [Authored] internal PoolSettings[] _pools = [];

    Dictionary<string, Pool>? _byName;

    /// <summary>Where copies live that have no other place.</summary>
    public static Transform? ObjectsContainerTransform => Instance?.Transform;

    /// <summary>How many copies were ever made.</summary>
    public static int SpawnedObjectsAmount => App.Current.State<Spawned>().Amount;

    // Neighbours may ask before it has been created.
    static KvrPoolManager? Present
    {
        get
        {
            var manager = Instance ?? App.Current.Scenes.FindAll<KvrPoolManager>().FirstOrDefault();
            if (manager == null)
                Log.Error("[KvrPoolManager]: Please, add KvrPoolManager behaviour at scene.");
            return manager;
        }
    }

    Dictionary<string, Pool> Pools => _byName ?? MakePools();

    public static bool PoolExists(string name) => Present?.Pools.ContainsKey(name) == true;

    public static Pool? GetPoolByName(string name) => Find(name, "pool");

    /// <summary>Null also for a pool of another kind.</summary>
    public static PoolGeneric<T>? GetPoolByName<T>(string name) where T : Component => Find(name, "generic pool") as PoolGeneric<T>;

    public static Pool? AddPool(PoolSettings settings) => AddPool(new Pool(settings));

    public static PoolGeneric<T>? AddPool<T>(PoolSettings settings) where T : Component => AddPool(new PoolGeneric<T>(settings)) as PoolGeneric<T>;

    /// <summary>The pool that has the name from now on: an earlier one keeps it.</summary>
    public static Pool? AddPool(Pool pool)
    {
        if (Present is not { } manager)
            return null;
        if (manager.Pools.TryGetValue(pool.Name, out var other))
        {
            Log.Error($"[Pool manager] Adding a new pool failed. Name \"{pool.Name}\" already exists.");
            return other;
        }
        manager.Pools.Add(pool.Name, pool);
        pool.Initialize();
        return pool;
    }

    public static void DestroyPool(Pool pool)
    {
        pool.Clear();
        if (Present is { } manager && manager.Pools.GetValueOrDefault(pool.Name) == pool)
            manager.Pools.Remove(pool.Name);
    }

    /// <summary>Brings every copy of every pool home.</summary>
    public static void Unload() => ForEach(static pool => pool.ReturnToPoolEverything(resetParrent: true));

    /// <summary>Forgets the copies that somebody destroyed.</summary>
    public static void RemoveAllNullObjects() => ForEach(static pool => pool.DeleteAllNullRefsInSpawnedObjects());

    public static SceneObject SpawnObject(SceneObject prefab, Transform? parent)
    {
        App.Current.State<Spawned>().Amount++;
        return prefab.Copy(parent);
    }

    /// <summary>Whether the scene's pool has all its templates; true also where there is no such pool.</summary>
    public bool IsAllPrefabsAssignedAtPool(int index) => !_pools.IsInRange(index) || new Pool(_pools[index]).IsAllPrefabsAssigned();

    public void RecalculateWeightsAtPool(int index) => _pools[index] = _pools[index].RecalculateWeights();

    protected override void Init() => _ = Pools;

    static Pool? Find(string name, string kind)
    {
        if (Present is not { } manager)
            return null;
        if (!manager.Pools.TryGetValue(name, out var pool))
            Log.Error($"[KvrPoolManager] Not found {kind} with name: '{name}'");
        return pool;
    }

    static void ForEach(Action<Pool> action)
    {
        foreach (var pool in Present?.Pools.Values.ToArray() ?? [])
            action(pool);
    }

    Dictionary<string, Pool> MakePools()
    {
        _byName = [];
        foreach (var settings in _pools)
            AddPool(settings);
        return _byName;
    }

    sealed class Spawned
    {
        public int Amount { get; set; }
    }
}
