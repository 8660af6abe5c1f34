namespace Toolbox;

/// <summary>An effect being played. It goes back to its pool when its last particle is gone.</summary>
public sealed class ParticleCase
{
    readonly Pool _pool;
    readonly SceneObject _object;
    double _disableTime = double.PositiveInfinity;

    internal ParticleCase(Pool pool, SceneObject effect)
    {
        (_pool, _object) = (pool, effect);
        ParticleSystem = effect.Get<Particles>();
        ParticleBehaviour = effect.Get<ParticleBehaviour>();
        ParticleSystem?.Play();
    }

    public Particles? ParticleSystem { get; }

    /// <summary>Null for an effect of nothing but particles.</summary>
    public ParticleBehaviour? ParticleBehaviour { get; }

    /// <summary>Nothing of it can be seen any more.</summary>
    internal bool IsOver => ParticleSystem is not { IsDestroyed: false, IsAlive: true };

    public ParticleCase SetPosition(Vector3 position)
    {
        _object.Transform.Position = position;
        return this;
    }

    public ParticleCase SetScale(Vector3 scale)
    {
        _object.Transform.LocalScale = scale;
        return this;
    }

    public ParticleCase SetRotation(Quaternion rotation)
    {
        _object.Transform.Rotation = rotation;
        return this;
    }

    /// <summary>Lets nothing new come after so many seconds; what lives by then plays out.</summary>
    public ParticleCase SetDuration(float duration)
    {
        _disableTime = App.Current.Clock.Now + duration;
        return this;
    }

    /// <summary>Goes along with a target.</summary>
    public ParticleCase SetTarget(Transform followTarget, Vector3 localPosition)
    {
        _object.Transform.SetParent(followTarget, keepWorld: false);
        _object.Transform.LocalPosition = localPosition;
        return this;
    }

    /// <summary>Lets nothing new come.</summary>
    public ParticleCase ForceDisable() => SetDuration(0f);

    public bool IsForceDisabledRequired() => App.Current.Clock.Now >= _disableTime;

    /// <summary>Ends it at once, and brings it home.</summary>
    internal void OnDisable()
    {
        if (!_object.IsDestroyed)
            _pool.Return(_object);
    }
}
