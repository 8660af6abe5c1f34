/*
 * Holds a colour as four floats, with mixing and reading from hex text. TryParse widens each
 * accepted form to eight digits before splitting it into channels, and Hex wraps it for callers
 * who want an exception instead of false.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with straight alpha; channels run from 0 to 1 and may exceed 1 for glowing things.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// Tints channel by channel, alpha too; White leaves the other colour as it is.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA", with or without the number sign.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Failure leaves the result white.
        color = White;
        text = text.TrimStart('#');
        if (text.Length is not (3 or 6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            return false;
        // Spreads the digits apart, then doubles each: F80 becomes 0F0800, and times 0x11 gives
        // FF8800.
        if (text.Length == 3)
            bits = ((bits & 0xF00) << 8 | (bits & 0xF0) << 4 | bits & 0xF) * 0x11;
        // Without alpha digits the colour is opaque: FF8800 becomes FF8800FF.
        if (text.Length != 8)
            bits = bits << 8 | 0xFF;
        color = new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    public static Color Hex(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour.");
}
