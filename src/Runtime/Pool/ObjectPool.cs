namespace Runtime;

/// <summary>Hands out reusable items in turn and makes new ones when none is free.</summary>
public sealed class ObjectPool<T> where T : class
{
    readonly Func<T> _factory;
    readonly Queue<T> _free = new();
    readonly HashSet<T> _used = [];

    public ObjectPool(Func<T> factory, int initialSize = 0)
    {
        _factory = factory;
        Warm(initialSize);
    }

    public int Count => _free.Count + _used.Count;
    public int CountUsedItems => _used.Count;

    /// <summary>Makes this many items more.</summary>
    public void Warm(int capacity)
    {
        while (capacity-- > 0)
            _free.Enqueue(_factory());
    }

    public T GetItem()
    {
        T? item;
        do
        {
            if (!_free.TryDequeue(out item))
                item = _factory();
        }
        while (IsGone(item));
        _used.Add(item);
        return item;
    }

    /// <summary>Takes an item back; false, with a warning, when it isn't out.</summary>
    public bool ReleaseItem(T item)
    {
        if (!_used.Remove(item))
        {
            Log.Warn($"This object pool does not contain the item provided: {item}");
            return false;
        }
        _free.Enqueue(item);
        return true;
    }

    /// <summary>Forgets the items that somebody destroyed.</summary>
    public void Sweep()
    {
        _used.RemoveWhere(IsGone);
        for (var left = _free.Count; left > 0; left--)
            if (_free.Dequeue() is var item && !IsGone(item))
                _free.Enqueue(item);
    }

    /// <summary>Forgets every item and returns them.</summary>
    public T[] Clear()
    {
        T[] items = [.. _free, .. _used];
        _free.Clear();
        _used.Clear();
        return items;
    }

    static bool IsGone(T item) => item is EngineObject { IsDestroyed: true };
}
