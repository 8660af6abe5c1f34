namespace Runtime;

/// <summary>Hands out reusable items in turn and makes new ones when none is free.</summary>
public sealed class ObjectPool<T> where T : class
{
    readonly Func<T> _factory;
    readonly List<T> _items = [];
    readonly HashSet<T> _used = [];
    int _last;

    public ObjectPool(Func<T> factory, int initialSize = 0)
    {
        _factory = factory;
        Warm(initialSize);
    }

    public int Count => _items.Count;
    public int CountUsedItems => _used.Count;

    /// <summary>Makes this many items more.</summary>
    public void Warm(int capacity)
    {
        while (capacity-- > 0)
            _items.Add(_factory());
    }

    public T GetItem()
    {
        if (NextFree() is not { } item)
            _items.Add(item = _factory());
        _used.Add(item);
        return item;
    }

    /// <summary>Takes an item back; false, with a warning, when it isn't out.</summary>
    public bool ReleaseItem(T item)
    {
        if (_used.Remove(item))
            return true;
        Log.Warn($"This object pool does not contain the item provided: {item}");
        return false;
    }

    /// <summary>Forgets the items that somebody destroyed.</summary>
    public void Sweep()
    {
        _used.RemoveWhere(IsGone);
        _items.RemoveAll(IsGone);
    }

    /// <summary>Forgets every item and returns them.</summary>
    public T[] Clear()
    {
        T[] items = [.. _items];
        _items.Clear();
        _used.Clear();
        return items;
    }

    // Each time it goes on behind the last one, so that all are used alike.
    T? NextFree()
    {
        for (var left = _items.Count; left > 0; left--)
        {
            _last = (_last + 1) % _items.Count;
            if (_used.Contains(_items[_last]))
                continue;
            if (!IsGone(_items[_last]))
                return _items[_last];
            _items.RemoveAt(_last--);
        }
        return null;
    }

    static bool IsGone(T item) => item is EngineObject { IsDestroyed: true };
}
