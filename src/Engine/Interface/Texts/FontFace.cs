using SkiaSharp;

namespace Engine;

/// <summary>
/// A letter's shape: the font that has it, its number there and how far it moves the pen, at size 1.
/// A number below 0 is that of a <see cref="DrawnSigns">drawn sign</see>.
/// </summary>
readonly record struct Glyph(FontFace Face, int Number, float Advance);

/// <summary>An open font. It measures at one large size, so that a text is as wide on every screen.</summary>
sealed class FontFace
{
    const float MeasuredSize = 1024f;

    readonly FontSet _set;
    readonly Dictionary<int, Glyph> _glyphs = [];
    readonly SKFont _measure;

    public FontFace(FontSet set, SKTypeface typeface)
    {
        _set = set;
        Typeface = typeface;
        _measure = new(typeface, MeasuredSize) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        var metrics = _measure.Metrics;
        Ascent = -metrics.Ascent / MeasuredSize;
        Descent = metrics.Descent / MeasuredSize;
    }

    public SKTypeface Typeface { get; }

    /// <summary>How far letters may reach above and below their line, at size 1.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    /// <summary>How much fatter its letters are drawn, at size 1: a thin stand-in would look lost among bold letters.</summary>
    public float Fattening { get; init; }

    public bool Has(int letter) => _measure.ContainsGlyph(letter);

    public Glyph this[int letter]
    {
        get
        {
            if (!_glyphs.TryGetValue(letter, out var glyph))
                _glyphs[letter] = glyph = Find(letter);
            return glyph;
        }
    }

    Glyph Find(int letter)
    {
        if (Has(letter))
            return Own(letter);
        if (DrawnSigns.Has(letter))
            return new(this, -letter, DrawnSigns.AdvanceOf(letter));
        return (_set.FindWith(letter) ?? this).Own(letter);
    }

    // Glyph 0 is the font's own box for what it doesn't have.
    Glyph Own(int letter)
    {
        var number = _measure.GetGlyph(letter);
        return new(this, number, AdvanceOf(number));
    }

    float AdvanceOf(ushort glyph)
    {
        Span<float> widths = stackalloc float[1];
        _measure.GetGlyphWidths([glyph], widths, default);
        return widths[0] / MeasuredSize;
    }
}
