namespace Runtime;

/// <summary>Keeps copies of templates that come and go often, so that they are made once and used again.</summary>
public sealed class PoolManager : SingletonSceneBehaviorAutoCreateNoDestroy<PoolManager>
{
    readonly Dictionary<SceneObject, ObjectPool<SceneObject>> _pools = [];
    readonly Dictionary<SceneObject, Loan> _loans = [];
    readonly SceneSet _scenes = App.Current.Scenes;
    Transform _resting = null!;
    int _lastLoan;

    protected override void Init()
    {
        var resting = Object.AddChild("resting");
        resting.SetActive(false);
        _resting = resting.Transform;
        _scenes.Unloaded += OnUnloaded;
    }

    /// <summary>Makes copies ahead of their use, unless the template has a pool already.</summary>
    public void WarmPool(SceneObject template, int size)
    {
        if (!_pools.ContainsKey(template))
            _pools[template] = NewPool(template, size);
    }

    /// <summary>A copy of the template, active, at this place of the world; below this object until it is moved.</summary>
    public SceneObject SpawnObject(SceneObject template, Vector3 position = default, Quaternion? rotation = null)
    {
        WarmPool(template, 1);
        var pool = _pools[template];
        var clone = pool.GetItem();
        _loans[clone] = new(pool, ++_lastLoan);
        clone.Transform.SetParent(Transform, keepWorld: false);
        (clone.Transform.Position, clone.Transform.Rotation) = (position, rotation ?? Quaternion.Identity);
        clone.SetActive(true);
        Tell(clone, static listener => listener.OnSpawned());
        return clone;
    }

    /// <summary>Takes a copy back, after some seconds if wanted; false when it isn't one that is out.</summary>
    public bool ReleaseObject(SceneObject clone, float delay = 0f)
    {
        if (!_loans.TryGetValue(clone, out var loan))
            return false;
        if (delay > 0f)
            ReleaseLater(clone, loan, delay);
        else
            Release(clone, loan);
        return true;
    }

    /// <summary>Destroys every copy, those that are out too.</summary>
    public void ClearPool()
    {
        foreach (var pool in _pools.Values)
            foreach (var clone in pool.Clear())
                clone.Destroy();
        _pools.Clear();
        _loans.Clear();
    }

    protected override void OnDestroyed() => _scenes.Unloaded -= OnUnloaded;

    // Copies that nobody brought back went with the scene.
    void OnUnloaded(Scene scene)
    {
        foreach (var clone in _loans.Keys)
            if (clone.IsDestroyed)
                _loans.Remove(clone);
        foreach (var pool in _pools.Values)
            pool.Sweep();
    }

    ObjectPool<SceneObject> NewPool(SceneObject template, int size) => new(() => template.Copy(_resting), size);

    // By then the copy may be back already, and out again for somebody else.
    void ReleaseLater(SceneObject clone, Loan loan, float delay) => ZynTimer.In(delay, () =>
    {
        if (_loans.GetValueOrDefault(clone) == loan)
            Release(clone, loan);
    });

    void Release(SceneObject clone, Loan loan)
    {
        _loans.Remove(clone);
        if (clone.Exists())
        {
            Tell(clone, static listener => listener.OnDespawned());
            clone.SetActive(false);
            clone.Transform.SetParent(_resting, keepWorld: false);
        }
        loan.Pool.ReleaseItem(clone);
    }

    static void Tell(SceneObject clone, Action<IPooled> message)
    {
        foreach (var listener in clone.GetAllInChildren<IPooled>(includeInactive: true))
            message(listener);
    }

    readonly record struct Loan(ObjectPool<SceneObject> Pool, int Number);
}
