namespace Content;

/// <summary>
/// How loud sounds are heard, in decibels below the loudest possible; broadcasters measure in the same way. The peaks don't tell:
/// a click and a chord that reach as high are far from equally loud.
/// </summary>
static class Loudness
{
    /// <summary>In seconds. What is shorter is softer, and of a longer sound the loudest stretch counts.</summary>
    const float Stretch = 0.4f;

    /// <summary>A short sound, heard with both ears.</summary>
    public static float OfEffect(float[] samples) => Of([samples, samples], (int)(Stretch * Sound.Rate));

    /// <summary>The mean of a long one.</summary>
    public static float OfMusic(float[] left, float[] right) => Of([left, right], left.Length);

    static float Of(float[][] ears, int stretch)
    {
        var heard = Array.ConvertAll(ears, Weigh);
        var (sum, loudest) = (0.0, 0.0);
        for (var i = 0; i < heard[0].Length; i++)
        {
            sum += Energy(i);
            if (i >= stretch)
                sum -= Energy(i - stretch);
            loudest = Math.Max(loudest, sum);
        }
        return (float)(10 * Math.Log10(loudest / stretch) - 0.7);

        double Energy(int i) => heard.Sum(ear => (double)ear[i] * ear[i]);
    }

    // The head makes high tones louder, and the lowest are hardly heard.
    static float[] Weigh(float[] samples) => Filters.HighPass(Filters.Brighten(samples, 1682, 1.585f), 38);
}
