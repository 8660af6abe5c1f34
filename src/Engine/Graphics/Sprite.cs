namespace Engine;

/// <summary>A part of a texture that stands for one picture of the interface.</summary>
public sealed class Sprite : Asset
{
    [Authored] internal Texture? _texture;
    [Authored] internal Rect _area;
    [Authored] internal Vector4 _border;
    [Authored] internal Vector2 _pivot = new(0.5f, 0.5f);
    [Authored] internal float _pixelsPerUnit = 100f;

    public Texture? Texture => _texture;

    /// <summary>Its place in the texture, in pixels from the top left corner.</summary>
    public Rect Area => _area;

    public Vector2 Size => _area.Size;

    /// <summary>Its size in the world, where nobody gives it another.</summary>
    public Vector2 WorldSize => _area.Size / _pixelsPerUnit;

    /// <summary>Its place in the texture, in shares of it.</summary>
    public Rect Uv => _texture is { Width: > 0, Height: > 0 }
        ? new(_area.X / _texture.Width, _area.Y / _texture.Height, _area.Width / _texture.Width, _area.Height / _texture.Height)
        : new(0, 0, 1, 1);

    /// <summary>Widths of the edges that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Border => _border;

    /// <summary>The point that it's held by, as a share of its size from the lower left corner.</summary>
    public Vector2 Pivot => _pivot;

    public float PixelsPerUnit => _pixelsPerUnit;

    public static Sprite Of(Texture texture, Vector4 border = default) =>
        new() { Name = texture.Name, _texture = texture, _area = new(0, 0, texture.Width, texture.Height), _border = border };
}
