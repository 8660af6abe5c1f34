namespace Runtime;

/// <summary>Passes the frames of its object on to callbacks, and to plain objects that want to live like components.</summary>
public sealed class BehaviourBinder : Component
{
    readonly List<MonoLikeEntity> _entities = [];

    public Action? startCallback { get; set; }
    public Action? updateCallback { get; set; }
    public Action? fixedUpdateCallback { get; set; }
    public Action? lateUpdateCallback { get; set; }

    /// <summary>Attaches the entity and starts it at once.</summary>
    public T AddHotFixComponent<T>(T entity) where T : MonoLikeEntity
    {
        _entities.Add(entity);
        entity.transform = Transform;
        entity.OnEnable();
        entity.Start();
        return entity;
    }

    public T? GetHotFixComponent<T>() where T : MonoLikeEntity => _entities.OfType<T>().FirstOrDefault();

    /// <summary>Ends the entity. One that goes down with its object isn't told.</summary>
    public void RemoveHotFixComponent(MonoLikeEntity entity)
    {
        if (_entities.Remove(entity))
            entity.OnDestroy();
    }

    protected override void OnFirstFrame() => startCallback?.Invoke();

    protected override void OnFrame() => Pass(updateCallback, static entity => entity.Update());

    protected override void OnFixedStep() => Pass(fixedUpdateCallback, static entity => entity.FixedUpdate());

    protected override void OnLateFrame() => Pass(lateUpdateCallback, static entity => entity.LateUpdate());

    // Entities may join and leave meanwhile.
    void Pass(Action? callback, Action<MonoLikeEntity> step)
    {
        callback?.Invoke();
        for (var i = 0; i < _entities.Count; i++)
            if (_entities[i].needUpdate)
                step(_entities[i]);
    }
}
