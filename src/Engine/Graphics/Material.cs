namespace Engine;

/// <summary>
/// How a surface looks: a shader by name and the values it is given. Values that a material doesn't set are the shader's own;
/// names the shader doesn't know are kept and do nothing.
/// </summary>
public sealed class Material : Asset
{
    [Authored] internal string _shader = "plastic";
    [Authored] internal Color _color = Color.White;
    [Authored] internal Texture? _texture;
    [Authored] internal Vector4 _tiling = new(1, 1, 0, 0);
    [Authored] internal int _order = 2000;
    [Authored] internal bool _isSeeThrough;
    [Authored] internal bool _isTwoSided;
    [Authored] internal Dictionary<string, Vector4> _values = [];
    [Authored] internal Dictionary<string, Texture> _textures = [];

    public Material()
    {
    }

    public Material(string shader, Color color) => (Name, _shader, _color) = (shader, shader, color);

    public string Shader { get => _shader; set => Change(ref _shader, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }
    public Texture? Texture { get => _texture; set => Change(ref _texture, value); }

    /// <summary>How often the texture repeats along its two axes, and by how much it is moved.</summary>
    public Vector4 Tiling { get => _tiling; set => Change(ref _tiling, value); }

    /// <summary>Lower orders are drawn first; among see-through things the renderer's sorting order counts before it.</summary>
    public int Order { get => _order; set => Change(ref _order, value); }

    /// <summary>Whether it is mixed with what lies behind, instead of hiding it.</summary>
    public bool IsSeeThrough { get => _isSeeThrough; set => Change(ref _isSeeThrough, value); }

    public bool IsTwoSided { get => _isTwoSided; set => Change(ref _isTwoSided, value); }

    /// <summary>Grows with every change, so that the screen knows when to read it again.</summary>
    public int Revision { get; private set; }

    internal IReadOnlyDictionary<string, Vector4> Values => _values;
    internal IReadOnlyDictionary<string, Texture> Textures => _textures;

    /// <summary>The one renderer this copy was made for; null for a shared material.</summary>
    internal SurfaceRenderer? Owner { get; init; }

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    public bool Has(string name) => _values.ContainsKey(name) || _textures.ContainsKey(name);

    public float GetNumber(string name) => _values.GetValueOrDefault(name).X;
    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);

    public Color GetColor(string name)
    {
        var value = _values.GetValueOrDefault(name);
        return new(value.X, value.Y, value.Z, value.W);
    }

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string name, Vector4 value)
    {
        if (_values.TryGetValue(name, out var old) && old == value)
            return;
        _values[name] = value;
        Revision++;
    }

    public void Set(string name, Texture? value)
    {
        if (value == null)
            _textures.Remove(name);
        else
            _textures[name] = value;
        Revision++;
    }

    public Material Copy() => CopyFor(null);

    internal Material CopyFor(SurfaceRenderer? owner) => new()
    {
        Name = Name,
        Owner = owner,
        _shader = _shader,
        _color = _color,
        _texture = _texture,
        _tiling = _tiling,
        _order = _order,
        _isSeeThrough = _isSeeThrough,
        _isTwoSided = _isTwoSided,
        _values = new(_values),
        _textures = new(_textures),
    };

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Revision++;
    }
}
