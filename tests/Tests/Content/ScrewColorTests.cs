using Content.Painting;
using SkiaSharp;

namespace Tests;

public class ScrewColorTests
{
    /// <summary>So far apart that nobody takes one for the other at a glance, whatever the light on the toy.</summary>
    const float Unmistakable = 0.23f;

    // How much of red, green and blue light each kind of eye takes for red, green and blue.
    public static TheoryData<string, float, float[]> Eyes => new()
    {
        { "usual", 0.16f, [1, 0, 0, 0, 1, 0, 0, 0, 1] },
        { "weak green", 0.08f, [0.367f, 0.861f, -0.228f, 0.280f, 0.673f, 0.047f, -0.012f, 0.043f, 0.969f] },
        { "weak red", 0.08f, [0.152f, 1.053f, -0.205f, 0.115f, 0.786f, 0.099f, -0.004f, -0.048f, 1.052f] },
    };

    [Theory, MemberData(nameof(Eyes))]
    public void Any_two_screws_look_different_by_color_or_slot(string eye, float distance, float[] mix)
    {
        var seen = ScrewColors.All.Select(color => Seen(color, mix)).ToArray();
        for (var i = 0; i < seen.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.True(Vector3.Distance(seen[i], seen[j]) > (ScrewSlot.OfColors[i] == ScrewSlot.OfColors[j] ? Unmistakable : distance), $"{eye}: {i + 1} and {j + 1}");
    }

    static Vector3 Seen(Color color, float[] mix)
    {
        Span<float> light = [MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f)];
        Span<byte> channels = stackalloc byte[3];
        for (var i = 0; i < 3; i++)
        {
            var part = mix[i * 3] * light[0] + mix[i * 3 + 1] * light[1] + mix[i * 3 + 2] * light[2];
            channels[i] = (byte)(255 * MathF.Pow(Math.Clamp(part, 0, 1), 1 / 2.2f));
        }
        var (lightness, chroma, hue) = Perceived.From(new SKColor(channels[0], channels[1], channels[2]));
        var (sin, cos) = MathF.SinCos(hue * MathF.PI / 180);
        return new(lightness, chroma * cos, chroma * sin);
    }
}
