namespace Toolbox;

/// <summary>Rings that grow around where something happened, and change their colour on the way.</summary>
public sealed class RingEffectController
{
    [NonSerialized] Pool? _rings;

    public bool IsActive { get; init; }

    /// <summary>A flat ring of size 1, with a mesh.</summary>
    public SceneObject? RingEffectPrefab { get; init; }
    public Gradient DefaultGradient { get; init; } = new();

    public void Initialise()
    {
        if (!IsActive)
            return;
        _rings = new(new() { Name = RingEffectPrefab?.Name ?? "", SinglePoolPrefab = RingEffectPrefab, Size = 1, AutoSizeIncrement = true });
        _rings.Initialize();
    }

    public RingEffectCase? SpawnEffect(Vector3 position, float targetSize, float time, KvrEase.Type easing) =>
        SpawnEffect(position, DefaultGradient, targetSize, time, easing);

    /// <summary>Null while rings are switched off.</summary>
    public RingEffectCase? SpawnEffect(Vector3 position, Gradient gradient, float targetSize, float time, KvrEase.Type easing)
    {
        if (_rings?.GetPooledObject(new PooledObjectSettings(Activate: true) { Position = position, LocalScale = Vector3.Zero }) is not { } ring)
            return null;
        var effect = new RingEffectCase(ring, targetSize, gradient);
        effect.SetTime(time).SetEasing(easing).StartTween();
        return effect;
    }
}
