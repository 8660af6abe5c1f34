using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Where a drawn glyph lies: its part of the texture in shares, and in pixels its size and place seen from the pen.</summary>
readonly record struct GlyphPicture(Texture? Texture, Rect Uv, Vector2 Offset, Vector2 Size);

/// <summary>Textures with the letters in use, each drawn once for its size on the screen.</summary>
sealed class GlyphAtlas
{
    /// <summary>Letters lie at quarters of a pixel; finer steps nobody sees.</summary>
    public const int StepsPerPixel = 4;

    const int PageSize = 1024;
    const int MostPages = 6;
    const int LargestSize = 256;

    readonly Dictionary<Key, GlyphPicture> _pictures = [];
    readonly List<Page> _pages = [];

    /// <summary>Grows when all pictures became invalid, since there was no room for more.</summary>
    public int Generation { get; private set; }

    /// <param name="size">The font's size in pixels.</param>
    /// <param name="outline">How much fatter than the letter itself, in pixels at each side.</param>
    /// <param name="step">By how many steps the pen stands right of a whole pixel.</param>
    /// <param name="scale">How much larger than drawn it has to be shown.</param>
    public GlyphPicture Find(in Glyph glyph, float size, float outline, int step, out float scale)
    {
        scale = Math.Max(1f, size / LargestSize);
        var key = new Key(glyph.Face, glyph.Number, (short)MathF.Round(size / scale * 4), (short)MathF.Round(outline / scale * 4), (byte)step);
        if (!_pictures.TryGetValue(key, out var picture))
            _pictures[key] = picture = Draw(key);
        return picture;
    }

    GlyphPicture Draw(in Key key)
    {
        using var font = new SKFont(key.Face.Typeface, key.Size / 4f) { Hinting = SKFontHinting.None, Subpixel = true };
        using var path = key.Number switch
        {
            0 => MissingBox(key),
            < 0 => DrawnSigns.Draw(-key.Number, key.Size / 4f),
            _ => font.GetGlyphPath((ushort)key.Number),
        };
        if (path == null || path.IsEmpty)
            return default;
        var outline = key.Outline / 4f + key.Face.Fattening * key.Size / 4f;
        var bounds = path.TightBounds;
        bounds.Offset(key.Step / (float)StepsPerPixel, 0);
        bounds.Inflate(outline + 1, outline + 1);
        var area = SKRectI.Ceiling(bounds, outwards: true);
        if (area.Width > PageSize || area.Height > PageSize)
            return default;
        var (page, place) = Reserve(area.Width, area.Height);
        page.Draw(path, outline, SKRectI.Create(place, area.Size), key.Step / (float)StepsPerPixel - area.Left, -area.Top);
        return new(page.Texture,
            new((float)place.X / PageSize, (float)place.Y / PageSize, (float)area.Width / PageSize, (float)area.Height / PageSize),
            new(area.Left, -area.Bottom), new(area.Width, area.Height));
    }

    // What no font can write is seen to be missing.
    static SKPath MissingBox(in Key key)
    {
        var size = key.Size / 4f;
        using var line = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = size * 0.06f };
        using var builder = new SKPathBuilder();
        builder.AddRect(new(size * 0.08f, size * -0.7f, size * 0.52f, 0));
        using var box = builder.Detach();
        return line.GetFillPath(box)!;
    }

    (Page Page, SKPointI Place) Reserve(int width, int height)
    {
        foreach (var page in _pages)
            if (page.TryReserve(width, height, out var place))
                return (page, place);
        if (_pages.Count == MostPages)
            StartOver();
        var fresh = new Page();
        _pages.Add(fresh);
        fresh.TryReserve(width, height, out var first);
        return (fresh, first);
    }

    void StartOver()
    {
        _pages.Clear();
        _pictures.Clear();
        Generation++;
        CanvasSet.Current.MarkAll();
    }

    readonly record struct Key(FontFace Face, int Number, short Size, short Outline, byte Step);

    /// <summary>Filled in rows from the top; a row is as high as its first letter.</summary>
    sealed class Page
    {
        const uint White = 0x00FFFFFF;

        readonly byte[] _pixels = new byte[PageSize * PageSize * 4];
        readonly SKBitmap _shapes = new(new SKImageInfo(PageSize, PageSize, SKColorType.Alpha8));
        readonly SKPaint _pen = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        readonly SKCanvas _canvas;
        readonly List<(int Top, int Height, int Used)> _rows = [];
        int _bottom;

        public Page()
        {
            _canvas = new(_shapes);
            Texture = Texture.FromPixels("letters", PageSize, PageSize, _pixels, isShownInItsSize: true);
        }

        public Texture Texture { get; }

        public bool TryReserve(int width, int height, out SKPointI place)
        {
            place = default;
            for (var i = 0; i < _rows.Count; i++)
            {
                var row = _rows[i];
                if (height > row.Height || height < row.Height * 0.7f || row.Used + width > PageSize)
                    continue;
                place = new(row.Used, row.Top);
                _rows[i] = row with { Used = row.Used + width };
                return true;
            }
            if (_bottom + height > PageSize)
                return false;
            place = new(0, _bottom);
            _rows.Add((_bottom, height, width));
            _bottom += height;
            return true;
        }

        public void Draw(SKPath path, float outline, SKRectI place, float x, float y)
        {
            _canvas.SetMatrix(SKMatrix.CreateTranslation(place.Left + x, place.Top + y));
            (_pen.Style, _pen.StrokeWidth) = (outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, outline * 2);
            _canvas.DrawPath(path, _pen);
            var alphas = _shapes.GetPixelSpan();
            var pixels = MemoryMarshal.Cast<byte, uint>(_pixels.AsSpan());
            for (var row = place.Top; row < place.Bottom; row++)
                for (var i = row * PageSize + place.Left; i < row * PageSize + place.Right; i++)
                    pixels[i] = White | (uint)alphas[i] << 24;
            Texture.MarkChanged(new(place.Left, place.Top, place.Width, place.Height));
        }
    }
}
