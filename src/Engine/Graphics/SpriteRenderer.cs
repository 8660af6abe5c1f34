/*
 * Turns a sprite into textured quads in world space and keeps them until something changes. Batch
 * compares the transform's revision with the one last drawn and refills only when they differ; the
 * property setters force that by setting the remembered revision to -1. Drawing and bounds both
 * start from Place, the sprite's rectangle in the object's own space.
 */
namespace Engine;

/// <summary>Shows a sprite in the world, flat on its object and held at its pivot.</summary>
public sealed class SpriteRenderer : BatchRenderer
{
    [Authored] internal Sprite? _sprite;
    [Authored] internal Color _color = Color.White;
    [Authored] internal Vector2 _size;

    readonly VertexBatch _batch = new();
    int _drawnPlace = -1;

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }
    public float Opacity { get => _color.A; set => Color = _color with { A = value }; }

    /// <summary>
    /// How large it is drawn, before the object's own scale: as the sprite is, until it is set. The sprite's border keeps its width.
    /// </summary>
    public Vector2 Size
    {
        // Zero on both axes counts as not set; without a sprite the size then stays zero.
        get => _size == Vector2.Zero && _sprite.Exists() ? _sprite.WorldSize : _size;
        set => Change(ref _size, value);
    }

    public override Bounds WorldBounds
    {
        get
        {
            var place = Place;
            return new Bounds(new(place.Min, 0), new(place.Max, 0)).Transform(Transform.ToWorld);
        }
    }

    Rect Place
    {
        get
        {
            var size = Size;
            // Puts the pivot on the object's origin: size (2, 1) with pivot (0.5, 0.5) gives the
            // corner (-1, -0.5).
            var corner = -size * (_sprite.OrNull()?.Pivot ?? new(0.5f));
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    public override VertexBatch Batch(Camera camera)
    {
        var toWorld = Transform.ToWorld;
        if (_drawnPlace == Transform.Revision)
            return _batch;
        _drawnPlace = Transform.Revision;
        _batch.Clear();
        if (_sprite.Exists() && _color.A > 0f)
            Draw(_sprite, toWorld);
        return _batch;
    }

    void Draw(Sprite sprite, in Matrix4x4 toWorld)
    {
        var slices = new SpriteSlices(sprite, Place, 1f / sprite.PixelsPerUnit);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var (place, uv) = slices[row, column];
                // Without a border the outer rows and columns have no extent, so just the middle
                // piece is added.
                if (place.Width <= 0f || place.Height <= 0f)
                    continue;
                // Clockwise from the lower left. V grows downwards but y upwards, so the lower
                // corners take uv.Max.Y.
                _batch.AddQuad(
                    new(Vector3.Transform(new Vector3(place.Min, 0), toWorld), new(uv.X, uv.Max.Y), _color),
                    new(Vector3.Transform(new Vector3(place.X, place.Max.Y, 0), toWorld), uv.Min, _color),
                    new(Vector3.Transform(new Vector3(place.Max, 0), toWorld), new(uv.Max.X, uv.Y), _color),
                    new(Vector3.Transform(new Vector3(place.Max.X, place.Y, 0), toWorld), uv.Max, _color),
                    sprite.Texture);
            }
    }

    void Change<T>(ref T field, T value)
    {
        // An equal value keeps the finished quads.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _drawnPlace = -1;
    }
}
