using Runtime;

namespace Toolbox;

/// <summary>A pool whose users want one component of each copy.</summary>
public sealed class PoolGeneric<T>(PoolSettings settings) : Pool(settings) where T : Component
{
    public T? GetPooledComponent(PooledObjectSettings settings, int index = -1) => GetPooledObject(settings, index)?.Get<T>();
    public T? GetPooledComponent(bool activateObject = true, int index = -1) => GetPooledObject(activateObject, index)?.Get<T>();
    public T? GetPooledComponent(Vector3 position, bool activateObject = true, int index = -1) => GetPooledObject(position, activateObject, index)?.Get<T>();

    /// <summary>So many at once, switched on; those that are missing are made, whatever the settings say.</summary>
    public T[] GetPooledComponents(int amount) =>
        [.. Enumerable.Range(0, amount).Select(_ => Take(new(Activate: true), -1, mayGrow: true)?.Get<T>()).OfType<T>()];

    /// <summary>Visits all, those in use and the free ones.</summary>
    public void ForEach(Action<T> callback)
    {
        // The callback may ask for more.
        for (var i = 0; i < PooledObjects.Count; i++)
            if (!PooledObjects[i].IsDestroyed && PooledObjects[i].Get<T>() is { } component)
                callback(component);
    }

    protected override void OnAdded(SceneObject item)
    {
        if (item.Get<T>() == null)
            Log.Error($"There's no attached component of type: {typeof(T)} on prefab at pool called: {Name}");
    }
}
