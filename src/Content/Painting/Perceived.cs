/*
 * Turns Skia colours into lightness, chroma and hue and back. From undoes the sRGB curve with
 * Linear, mixes the channels, takes cube roots and gives the result in polar form; ToColor runs
 * these steps backwards and ends in Channel. Alpha is dropped on the way in, and ToColor returns
 * opaque colours.
 */
using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// Colours as the eye sorts them (lightness, chroma, hue in degrees): equal steps look equal in every hue,
/// which red, green and blue values don't give. The numbers are those of the OKLab colour space.
/// </summary>
internal static class Perceived
{
    public static (float Lightness, float Chroma, float Hue) From(SKColor color)
    {
        var (r, g, b) = (Linear(color.Red), Linear(color.Green), Linear(color.Blue));
        var l = MathF.Cbrt(0.41222147f * r + 0.53633254f * g + 0.05144599f * b);
        var m = MathF.Cbrt(0.2119035f * r + 0.6806995f * g + 0.10739696f * b);
        var s = MathF.Cbrt(0.08830246f * r + 0.28171884f * g + 0.6299787f * b);
        var a = 1.9779985f * l - 2.4285922f * m + 0.4505937f * s;
        var c = 0.0259040f * l + 0.7827718f * m - 0.8086758f * s;
        // Atan2 gives hues from -180 to 180, not 0 to 360. A grey has almost no chroma, so its hue
        // is only rounding noise.
        return (0.21045426f * l + 0.7936178f * m - 0.00407205f * s, MathF.Sqrt(a * a + c * c), MathF.Atan2(c, a) * 180 / MathF.PI);
    }

    public static SKColor ToColor(float lightness, float chroma, float hue)
    {
        var (sin, cos) = MathF.SinCos(hue * MathF.PI / 180);
        var (a, b) = (chroma * cos, chroma * sin);
        var l = Cube(lightness + 0.39633778f * a + 0.21580376f * b);
        var m = Cube(lightness - 0.10556135f * a - 0.06385417f * b);
        var s = Cube(lightness - 0.08948418f * a - 1.2914855f * b);
        return new(
            Channel(4.0767417f * l - 3.3077116f * m + 0.23096993f * s),
            Channel(-1.268438f * l + 2.6097574f * m - 0.34131938f * s),
            Channel(-0.00419609f * l - 0.7034186f * m + 1.7076147f * s));
    }

    static float Cube(float value) => value * value * value;

    static float Linear(byte channel)
    {
        var value = channel / 255f;
        return value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }

    static byte Channel(float linear)
    {
        // Some lightness and chroma pairs lie outside sRGB. Each channel is cut on its own, so 1.2
        // becomes 1 and ends as 255; the hue may shift, and From won't give the same numbers back.
        linear = Math.Clamp(linear, 0, 1);
        var value = linear <= 0.0031308f ? linear * 12.92f : 1.055f * MathF.Pow(linear, 1 / 2.4f) - 0.055f;
        return (byte)MathF.Round(value * 255);
    }
}
