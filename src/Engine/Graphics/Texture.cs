using SkiaSharp;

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
    [Authored] internal bool _isShownInItsSize;

    byte[]? _unpacked;

    public int Width => _width;
    public int Height => _height;

    /// <summary>The packed picture; empty while <see cref="Pixels"/> holds it.</summary>
    public byte[] Png => _png;

    /// <summary>Whether coordinates outside 0..1 repeat the picture instead of stretching its edge.</summary>
    public bool Repeats => _repeats;

    /// <summary>Rows from the top, four bytes (R, G, B, A, straight alpha) a pixel; null for a packed picture.</summary>
    public byte[]? Pixels { get; private set; }

    /// <summary>Whether its pixels can be asked for. What cameras draw is captured first: <see cref="Picture.Capture(Texture, Rect?)"/>.</summary>
    public bool IsReadable => !_isTarget && (Pixels ?? _png).Length > 0;

    /// <summary>Grows with every change of the pixels, so that the screen knows when to upload them again.</summary>
    public int Revision { get; private set; }

    /// <summary>The part of the pixels, in whole pixels from the top, that changed since the window last took it.</summary>
    internal Rect Changes { get; set; }

    /// <summary>Whether nobody shows it smaller than it is; the card then needs no smaller copies of it.</summary>
    internal bool IsShownInItsSize => _isShownInItsSize;

    /// <summary>Whether cameras draw it.</summary>
    public bool IsTarget => _isTarget;

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    public static Texture FromPng(string name, int width, int height, byte[] png, bool repeats = false) =>
        new() { Name = name, _width = width, _height = height, _png = png, _repeats = repeats };

    public static Texture FromPixels(string name, int width, int height, byte[] pixels, bool isShownInItsSize = false)
    {
        var texture = new Texture { Name = name, _isShownInItsSize = isShownInItsSize };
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

    /// <summary>
    /// One pixel, counted from the lower left corner. Beyond the edges the picture repeats or its edge goes on,
    /// as on the screen.
    /// </summary>
    public Color GetPixel(int x, int y)
    {
        var pixels = Pixels ?? (_unpacked ??= Paint(_width, _height));
        (x, y) = _repeats
            ? ((x % _width + _width) % _width, (y % _height + _height) % _height)
            : (Math.Clamp(x, 0, _width - 1), Math.Clamp(y, 0, _height - 1));
        var pixel = pixels.AsSpan(((_height - 1 - y) * _width + x) * 4, 4);
        return new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }

    /// <summary>The same picture in another size, at least one pixel large, with its <see cref="Pixels"/> at hand.</summary>
    public Texture Resized(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        var resized = FromPixels(Name, width, height, Paint(width, height));
        resized._repeats = _repeats;
        return resized;
    }

    /// <summary>Tells that a part of the pixels was written anew.</summary>
    internal void MarkChanged(Rect part)
    {
        Changes = Changes.Width == 0 ? part : Rect.FromMinMax(Vector2.Min(Changes.Min, part.Min), Vector2.Max(Changes.Max, part.Max));
        Revision++;
    }

    byte[] Paint(int width, int height)
    {
        if (!IsReadable)
            throw new InvalidOperationException($"The pixels of texture '{Name}' can't be read.");
        var form = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = Pixels == null ? SKImage.FromEncodedData(_png) : SKImage.FromPixelCopy(form.WithSize(_width, _height), Pixels);
        if (image == null)
        {
            Journal.Error($"The picture of texture '{Name}' can't be read.");
            return new byte[width * height * 4];
        }
        using var sheet = SKSurface.Create(form.WithAlphaType(SKAlphaType.Premul));
        sheet.Canvas.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var result = new SKBitmap(form);
        sheet.ReadPixels(form, result.GetPixels(), result.RowBytes, 0, 0);
        return result.Bytes;
    }
}
