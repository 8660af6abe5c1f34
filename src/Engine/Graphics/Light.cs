namespace Engine;

/// <summary>The light that gives things their bright side, their highlights and their shadows. Its rays run along its forward axis.</summary>
public sealed class Light : Component
{
    [Authored] internal Color _color = Color.White;
    [Authored] internal float _strength = 1f;
    [Authored] internal float _shadow = 0.45f;
    [Authored] internal bool _turnsWithCamera;

    public Color Color { get => _color; set => _color = value; }
    public float Strength { get => _strength; set => _strength = value; }

    /// <summary>How dark its shadows are: 0 throws none.</summary>
    public float Shadow { get => _shadow; set => _shadow = value; }

    /// <summary>Whether its direction counts from the eye, so that things keep their light when they change from one camera to another.</summary>
    public bool TurnsWithCamera { get => _turnsWithCamera; set => _turnsWithCamera = value; }

    protected override void OnEnabled() => App.Current.State<Picture>().Add(this);
    protected override void OnDisabled() => App.Current.State<Picture>().Remove(this);
}
