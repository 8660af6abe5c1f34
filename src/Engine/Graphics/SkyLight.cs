namespace Engine;

/// <summary>The soft light from all around: from above, and thrown back by the ground. Each scene may bring its own.</summary>
public sealed class SkyLight : Component
{
    /// <summary>What scenes without a sky of their own have.</summary>
    public static readonly Color UsualSky = new(0.92f, 0.96f, 1f), UsualGround = new(0.62f, 0.56f, 0.6f);

    [Authored] internal Color _sky = UsualSky;
    [Authored] internal Color _ground = UsualGround;
    [Authored] internal float _strength = 1f;

    public Color Sky { get => _sky; set => _sky = value; }
    public Color Ground { get => _ground; set => _ground = value; }
    public float Strength { get => _strength; set => _strength = value; }

    protected override void OnEnabled() => App.Current.State<Picture>().Add(this);
    protected override void OnDisabled() => App.Current.State<Picture>().Remove(this);
}
