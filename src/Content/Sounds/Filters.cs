/*
 * Splits each sample of one channel into a low, a band and a high part with one recursive filter,
 * Run. The public methods differ in their focus and in which part, or which mix of the three, they
 * pick. Run asks for the frequency anew at each sample, giving the time in seconds from the start
 * of the array. The input stays as it is, and the result is as long.
 */
namespace Content;

static class Filters
{
    public static float[] LowPass(float[] samples, Func<float, float> frequency) => Run(samples, frequency, 0.7f, (low, _, _) => low);

    public static float[] HighPass(float[] samples, float frequency) => Run(samples, _ => frequency, 0.5f, (_, _, high) => high);

    /// <summary>Makes what lies above a frequency so many times as loud.</summary>
    public static float[] Brighten(float[] samples, float frequency, float volume)
    {
        const float focus = 0.707f;
        return Run(samples, _ => frequency, focus, (low, band, high) => low + MathF.Sqrt(volume) * band / focus + volume * high);
    }

    public static float[] Band(float[] samples, Func<float, float> frequency, float focus) =>
        Run(samples, frequency, focus, (_, band, _) => band / focus);

    /// <summary>A state variable filter: stable while its frequency moves.</summary>
    static float[] Run(float[] samples, Func<float, float> frequency, float focus, Func<float, float, float, float> pick)
    {
        var result = new float[samples.Length];
        var (first, second) = (0f, 0f);
        var damping = 1 / focus;
        for (var i = 0; i < samples.Length; i++)
        {
            // The tangent grows without bound towards half the rate, so the frequency is capped at
            // 0.45 of it, 19845 Hz.
            var pitch = MathF.Tan(MathF.PI * Math.Min(frequency(i / (float)Sound.Rate), Sound.Rate * 0.45f) / Sound.Rate);
            var high = (samples[i] - (damping + pitch) * first - second) / (1 + pitch * (pitch + damping));
            var band = first + pitch * high;
            var low = second + pitch * band;
            first = band + pitch * high;
            second = low + pitch * band;
            result[i] = pick(low, band, high);
        }
        return result;
    }
}
