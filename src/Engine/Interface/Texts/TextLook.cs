namespace Engine;

/// <summary>
/// Outline and shadow of letters, shared by any number of texts and swapped as one. Its lengths are shares of the size
/// of the letters.
/// </summary>
public sealed class TextLook : Asset
{
    [Authored] internal float _outline;
    [Authored] internal Color _outlineColor = Color.Black;
    [Authored] internal Vector2 _shadow;
    [Authored] internal Color _shadowColor = new(0, 0, 0, 0.5f);

    /// <summary>How far the outline reaches out; 0 for none.</summary>
    public float Outline { get => _outline; init => _outline = value; }
    public Color OutlineColor { get => _outlineColor; init => _outlineColor = value; }

    /// <summary>Where the shadow lies, seen from the letters; zero for none.</summary>
    public Vector2 Shadow { get => _shadow; init => _shadow = value; }
    public Color ShadowColor { get => _shadowColor; init => _shadowColor = value; }
}
