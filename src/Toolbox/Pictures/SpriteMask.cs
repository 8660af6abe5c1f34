namespace Toolbox;

/// <summary>Which pixels of a sprite are there to be touched: those at least as opaque as the cutoff. Counted from its lower left corner.</summary>
sealed class SpriteMask
{
    readonly bool[] _pixels;

    /// <param name="alphaCutoff">At 0 every pixel counts that isn't quite clear.</param>
    public SpriteMask(Sprite sprite, Texture texture, float alphaCutoff)
    {
        (Width, Height) = ((int)sprite.Size.X, (int)sprite.Size.Y);
        _pixels = new bool[Width * Height];
        var (left, bottom) = ((int)sprite.Area.X, texture.Height - (int)sprite.Area.Y - Height);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                var alpha = texture.GetPixel(left + x, bottom + y).A;
                _pixels[y * Width + x] = alpha > 0f && alpha >= alphaCutoff;
            }
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>False beyond the edges.</summary>
    public bool this[int x, int y] => x >= 0 && x < Width && y >= 0 && y < Height && _pixels[y * Width + x];
}
