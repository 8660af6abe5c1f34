namespace Toolbox;

/// <summary>A pool for code that knows its template: it always has one more.</summary>
public sealed class RuntimeGenericPool<T>(T prefab, int maxCount, Transform? parent) where T : Component
{
    readonly PoolGeneric<T> _pool = Filled(new()
    {
        Name = prefab.Name,
        SinglePoolPrefab = prefab.Object,
        Size = maxCount,
        AutoSizeIncrement = true,
        ObjectsContainer = parent,
    });

    public T GetComponent() => _pool.GetPooledComponent()!;

    static PoolGeneric<T> Filled(PoolSettings settings)
    {
        var pool = new PoolGeneric<T>(settings);
        pool.Initialize();
        return pool;
    }
}
