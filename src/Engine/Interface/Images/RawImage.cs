namespace Engine;

/// <summary>Shows a texture, or a part of it: a camera's picture, a photo, a loaded advert.</summary>
public sealed class RawImage : Graphic
{
    [Authored] internal Texture? _texture;
    [Authored] internal Rect _part = new(0, 0, 1, 1);

    public Texture? Texture { get => _texture; set => Change(ref _texture, value); }

    /// <summary>The part that is shown, in shares from the upper left corner.</summary>
    public Rect Part { get => _part; set => Change(ref _part, value); }

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        mesh.Use(_texture.OrNull());
        mesh.AddRect(Rect.Rect, _part, Color.White);
    }
}
