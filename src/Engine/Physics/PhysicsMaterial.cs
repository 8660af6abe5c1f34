namespace Engine;

/// <summary>How a surface rubs and bounces. Of two that touch, the rougher and the bouncier one count.</summary>
public sealed class PhysicsMaterial : Asset
{
    [Authored] internal float _friction = 0.6f;
    [Authored] internal float _bounce;

    public float Friction { get => _friction; set => _friction = value; }

    /// <summary>From 0, which doesn't bounce, to 1, which gives all of it back.</summary>
    public float Bounce { get => _bounce; set => _bounce = value; }
}
