namespace Runtime;

/// <summary>Passes the frames of its object on to callbacks, and to plain objects that want to live like components.</summary>
public sealed class BehaviourBinder : Component
{
    MonoLikeEntity[] _entities = [];

    // Those that know that the object is switched off. Who comes meanwhile begins all the same.
    MonoLikeEntity[] _resting = [];

    public Action? startCallback { get; set; }
    public Action? updateCallback { get; set; }
    public Action? fixedUpdateCallback { get; set; }
    public Action? lateUpdateCallback { get; set; }

    /// <summary>Attaches the entity and starts it at once.</summary>
    public T AddHotFixComponent<T>(T entity) where T : MonoLikeEntity
    {
        _entities = [.. _entities, entity];
        entity.transform = Transform;
        entity.OnEnable();
        entity.Start();
        return entity;
    }

    public T? GetHotFixComponent<T>() where T : MonoLikeEntity => _entities.OfType<T>().FirstOrDefault();

    /// <summary>Ends the entity. One that goes down with its object isn't told.</summary>
    public void RemoveHotFixComponent(MonoLikeEntity entity)
    {
        if (!_entities.Contains(entity))
            return;
        _entities = [.. _entities.Where(other => other != entity)];
        entity.OnDestroy();
    }

    protected override void OnEnabled()
    {
        foreach (var entity in _resting)
            if (_entities.Contains(entity))
                entity.OnEnable();
    }

    protected override void OnDisabled()
    {
        _resting = _entities;
        foreach (var entity in _resting)
            entity.OnDisable();
    }

    protected override void OnFirstFrame() => startCallback?.Invoke();

    protected override void OnFrame() => Pass(updateCallback, static entity => entity.Update());

    protected override void OnFixedStep() => Pass(fixedUpdateCallback, static entity => entity.FixedUpdate());

    protected override void OnLateFrame() => Pass(lateUpdateCallback, static entity => entity.LateUpdate());

    // Entities may join and leave meanwhile; those that left aren't called any more.
    void Pass(Action? callback, Action<MonoLikeEntity> step)
    {
        callback?.Invoke();
        foreach (var entity in _entities)
            if (entity.needUpdate && _entities.Contains(entity))
                step(entity);
    }
}
