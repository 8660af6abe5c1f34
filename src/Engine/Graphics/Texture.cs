namespace Engine;

/// <summary>
/// A picture: packed as a PNG, raw pixels made at run time, or what cameras draw into it.
/// Its coordinates run from 0, 0 in the top left corner to 1, 1.
/// </summary>
public sealed class Texture : Asset
{
    [Authored] internal int _width;
    [Authored] internal int _height;
    [Authored] internal byte[] _png = [];
    [Authored] internal bool _repeats;
    [Authored] internal bool _isTarget;

    public int Width => _width;
    public int Height => _height;

    /// <summary>The packed picture; empty while <see cref="Pixels"/> holds it.</summary>
    public byte[] Png => _png;

    /// <summary>Whether coordinates outside 0..1 repeat the picture instead of stretching its edge.</summary>
    public bool Repeats => _repeats;

    /// <summary>Rows from the top, four bytes (R, G, B, A, straight alpha) a pixel; null for a packed picture.</summary>
    public byte[]? Pixels { get; private set; }

    /// <summary>Grows with every change of the pixels, so that the screen knows when to upload them again.</summary>
    public int Revision { get; private set; }

    /// <summary>The part of the pixels, in whole pixels from the top, that changed since the window last took it.</summary>
    internal Rect Changes { get; set; }

    /// <summary>Whether cameras draw it.</summary>
    public bool IsTarget => _isTarget;

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    public static Texture FromPng(string name, int width, int height, byte[] png, bool repeats = false) =>
        new() { Name = name, _width = width, _height = height, _png = png, _repeats = repeats };

    public static Texture FromPixels(string name, int width, int height, byte[] pixels)
    {
        var texture = new Texture { Name = name };
        texture.SetPixels(width, height, pixels);
        return texture;
    }

    /// <summary>A texture for <see cref="Camera.Target"/>.</summary>
    public static Texture Target(string name, int width, int height) =>
        new() { Name = name, _width = width, _height = height, _isTarget = true };

    public void SetPixels(int width, int height, byte[] pixels)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width}×{height} pixels take {width * height * 4} bytes, not {pixels.Length}.");
        (_width, _height, Pixels) = (width, height, pixels);
        Changes = new(0, 0, width, height);
        Revision++;
    }

    /// <summary>Tells that a part of the pixels was written anew.</summary>
    internal void MarkChanged(Rect part)
    {
        Changes = Changes.Width == 0 ? part : Rect.FromMinMax(Vector2.Min(Changes.Min, part.Min), Vector2.Max(Changes.Max, part.Max));
        Revision++;
    }
}
